/*
 * Shows a bubble near the cell where the belt is cut or where something was refused, until the
 * user mends it or leaves it. Show takes the cell from the manager, picks the words and sets the
 * place; the two buttons call back into the manager, and a new Version brings the next Show.
 */
using Velvet.BoardCore;
using static Velvet.Developer.EditorLook;

namespace Velvet.Developer;

/// <summary>Tells beside the board why something cannot be so, and mends it when it can.</summary>
internal sealed class FaultBubble : EditorPart
{
    private const float Width = 416, Height = 204;
    /// <summary>
    /// One cell and 14 more, so the cell next to the fault stays uncovered.
    /// </summary>
    private const float Away = 106;

    private readonly Caption title = new("Title", new(IsTitle: false, 24, Red), From(82, 18, 320, 36), align: Alignment.MiddleLeft);
    private readonly Caption text = new("Text", new(IsTitle: false, 17, Palette.Mauve), From(82, 56, 316, 66), align: Alignment.UpperLeft);
    private readonly FlatButton mend = new("Mend", From(82, 130, 170, 52), KeyLook.Green), leave = new("Leave", From(262, 130, 130, 52), KeyLook.Cream);
    private SceneObject bubble = null!;

    public static SceneObject Build()
    {
        var fault = new FaultBubble();
        fault.mend.Words(22, Color.White).Show("workshop.editor.fault.add");
        fault.leave.Words(18, Palette.Dusk).Show("workshop.editor.fault.leave");
        fault.mend.Clicked.Add(static () => Manager.AddMissing());
        fault.leave.Clicked.Add(static () => Manager.LeaveFault());
        var card = NewCard("Fault", 0, 0, Width, Height);
        card.Add(NewPlate("Dot", Red, From(22, 22, 46, 46), 0.9f));
        card.Add(NewMark("Warn", "warn", From(29, 28, 32, 32), Color.White));
        foreach (var part in new Part[] { fault.title, fault.text, fault.mend, fault.leave }) card.Add(part);
        card.Item.Active = false;
        fault.bubble = card;
        // The component sits beside the card, not in it: hiding the card leaves the object active
        // whose Show has to bring it back.
        return new("Faults", new RectTransform().Fill()) { fault, card };
    }

    protected override void Show()
    {
        // A cut goes before a refusal.
        var at = Manager.IsFaultLeft ? null : Manager.Cut?.Missing ?? Manager.Refused;
        bubble.Active = at is not null;
        if (at is null) return;
        var isCut = Manager.Cut is not null;
        (title.Key, text.Key) = isCut
            ? ("workshop.editor.fault.corner", "workshop.editor.fault.corner.text")
            : ("workshop.editor.fault.big", (TextKey)"workshop.editor.fault.big.text");
        // AddMissing needs a missing cell, which a cut has and a refusal has not.
        mend.Item.Active = isCut;
        // Above or below the cell, with its neighbours in sight.
        var (x, y) = (EditorBoard.Corner.X + (at.X + 0.5f) * EditorBoard.Cell - Width / 2, EditorBoard.Corner.Y + at.Y * EditorBoard.Cell);
        // Clamp throws when its bounds cross, so the board must be at least 416 wide, which takes
        // five cells. For column 0 the middle would give 335, and 497 is used.
        x = Math.Clamp(x, EditorBoard.Corner.X, EditorBoard.Corner.X + MatchDefine.MaxX * EditorBoard.Cell - Width);
        // Rows 0 to 3 have the bubble below, later ones above: row 2 gives 532, row 5 gives 300.
        y += at.Y > 3 ? -Away - Height : EditorBoard.Cell + Away;
        ((RectTransform)bubble.Transform).AnchoredPosition = new(x, -y);
    }
}
