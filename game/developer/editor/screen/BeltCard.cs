/*
 * Runs a set of checks on the latest belt and shows its length and a line for each check. Build
 * lays out a line per entry of Checks and keeps its parts in lines at the same index; Show runs
 * the checks again and recolours those lines. The card is hidden unless belts are being painted
 * and the latest belt has cells.
 */
using Velvet.BoardCore;
using static Velvet.Developer.EditorLook;

namespace Velvet.Developer;

/// <summary>While a belt is drawn: how long it is, and what each of its checks says. It lies over the table of new pieces.</summary>
internal sealed class BeltCard : EditorPart
{
    /// <summary>The check that has other words when it holds.</summary>
    private const int Corner = 1;

    /// <summary>
    /// Order matters: Show treats index 0 as a hint and index Corner as the one with other words
    /// and a button. The first holds only if each cell is Mid, so a belt with a start or an end is
    /// open. An empty belt would pass each TrueForAll, but Show returns before that.
    /// </summary>
    private static readonly (TextKey Text, Func<List<EBoard>, bool> Holds)[] Checks =
    [
        ("workshop.editor.belt.meets", static belt => belt.TrueForAll(static cell => cell.m_ConveyerBeltInfo.Type == ConveyerBeltType.Mid)),
        ("workshop.editor.belt.corner", static belt => Manager.Cut is null && Manager.FaultOf(belt) is null),
        ("workshop.editor.belt.clear", static belt => belt.TrueForAll(static cell => cell.CheckPossbleItem())),
        // What it crosses is left in pieces.
        ("workshop.editor.belt.alone", static belt => !Manager.Faults.Exists(fault =>
            fault.Cell is { } cell && Manager.GetEBoard(cell) is { HasBelt: true } other && !belt.Contains(other))),
    ];

    private readonly Caption length = NewWords("Length", 17, From(200, 10, 182, 34), Alignment.MiddleRight, Palette.Dusk);
    private readonly List<(Plate Line, Plate Dot, Icon Mark, Caption Text)> lines = [];
    /// <summary>
    /// Stands on the line of Corner, which begins at 56 + 56 = 112 and is 50 high: 118 leaves 6
    /// above and below the button, which is 38 high. It has to move if Corner does.
    /// </summary>
    private readonly FlatButton show = new("Show", From(306, 62 + 56, 74, 38), Color.Hex("FFE0E4"), 2) { Clicked = { static () => Manager.ShowBeltFault() } };
    private SceneObject card = null!;

    public static SceneObject Build()
    {
        var belt = new BeltCard();
        var card = NewCard("Belt", 1504, 325, 400, 331);
        card.Add(NewText("Title", "workshop.editor.belt", 21, From(20, 10, 180, 34), Palette.Plum, Alignment.MiddleLeft));
        card.Add(belt.length);
        foreach (var (i, (text, _)) in Checks.Index())
        {
            var line = NewPlate("Line", Shade, From(14, 56 + i * 56, 372, 50), 1.5f);
            var (dot, mark) = (NewPlate("Dot", Green, From(12, 9, 32, 32), 1.3f), NewMark("Mark", "tick", From(17, 14, 22, 22), Color.White));
            var words = NewText("Check", text, 18, From(56, 0, 306, 50), Palette.Plum, Alignment.MiddleLeft);
            line.Add(dot);
            line.Add(mark);
            line.Add(words);
            card.Add(line);
            belt.lines.Add((line, dot, mark, words));
        }
        belt.show.Words(18, Red).Show("workshop.editor.fault.show");
        card.Add(belt.show);
        belt.card = card;
        // The part is a sibling of the card, not its child, so that Show can switch the card off
        // without switching off the part itself.
        return new("Belts", new RectTransform().Fill()) { belt, card };
    }

    protected override void Show()
    {
        var belt = Manager.LatestBelt;
        card.Active = Manager.PaintsBelt && belt.Count > 0;
        if (!card.Active) return;
        length.Key = ("workshop.editor.belt.cells", belt.Count);
        show.Item.Active = !Checks[Corner].Holds(belt);
        foreach (var (i, (line, dot, mark, words)) in lines.Index())
        {
            var holds = Checks[i].Holds(belt);
            if (i == Corner) words.Key = holds ? "workshop.editor.belt.whole" : Checks[i].Text;
            // An open belt is no fault.
            var color = holds ? Green : i == 0 ? Palette.Dusk : Red;
            (line.Image.Color, dot.Image.Color, words.Label.Color) = (holds || i == 0 ? Color.Hex("EDF6E4") : Color.Hex("FFE0E4"), color, color);
            mark.Image.Sprite = Resources.Picture(holds ? "workshop/mark-tick" : i == 0 ? "workshop/mark-minus" : "workshop/mark-warn");
        }
    }
}
