/*
 * Shows one of two views on a single card: the results of the played games, or the list of faults
 * that keep the stage from being played. Build makes the fixed parts once and hangs them under the
 * card; Show then reads the shared Manager, switches between the two views and fills the one in
 * use. Result parts are only restyled, while fault lines are destroyed and made anew.
 */
using Velvet.BoardCore;
using static Velvet.Developer.EditorLook;

namespace Velvet.Developer;

/// <summary>How often the stage is won, and with how many moves left; or all that has to be mended before anybody can play it.</summary>
internal sealed class BalanceCard : EditorPart
{
    /// <summary>
    /// Seven fault lines end at 38 + 6 * 33 + 30 = 266, just inside the 270 of their container. Two
    /// end at 101, above the hourglass at 116; a third would reach 134 and cover it.
    /// </summary>
    private const int Beads = 72, Bars = 12, MostFaults = 7, FewFaults = 2;
    private const float Radius = 57, BarHeight = 74, BarsBottom = 292;

    private readonly Caption played = NewWords("Played", 16, From(180, 10, 204, 34), Alignment.MiddleRight, Palette.Dusk);
    private readonly Caption share = new("Share", new(IsTitle: true, 36, Palette.Plum), From(42, 92, 104, 48));
    private readonly Caption verdict = new("Verdict", new(IsTitle: false, 22, Palette.Plum), From(184, 66, 200, 36), align: Alignment.MiddleLeft);
    private readonly Caption range = new("Range", new(IsTitle: false, 16, Palette.Mauve), From(184, 102, 200, 66), align: Alignment.UpperLeft);
    private readonly Caption earlier = NewWords("Earlier", 16, From(184, 158, 204, 26), color: Palette.Berry);
    private readonly Plate[] beads = [.. Enumerable.Range(0, Beads).Select(static i =>
    {
        // Sine for x and minus cosine for y start the ring at the top and run clockwise, 5 degrees
        // a bead: bead 0 is centred on (94, 59), bead 18 on (151, 116). Taking off 10 leads from
        // the centre to the corner of a plate 20 wide.
        var (sin, cos) = MathF.SinCos(2 * MathF.PI * i / Beads);
        return NewPlate("Bead", Shade, From(94 + Radius * sin - 10, 116 - Radius * cos - 10, 20, 20), 2.4f);
    })];
    /// <summary>
    /// One more than Bars: 0 to 11 moves left have a bar each, and the last gathers 12 and more.
    /// </summary>
    private readonly Plate[] bars = [.. Enumerable.Range(0, Bars + 1).Select(static i => NewPlate("Bar", Violet, From(24 + i * 27, 214, 23, BarHeight), 4))];
    private readonly Caption average = NewWords("Average", 17, From(200, 188, 184, 26), Alignment.MiddleRight);
    private readonly SceneObject results = new("Results", new RectTransform().Fill());
    private readonly SceneObject faults = new("Faults", From(12, 50, 376, 270));
    private readonly FlatButton play = new("Play many", From(18, 328, 364, 48), KeyLook.Violet, corner: 1) { Icon = "workshop/mark-again" };

    public static SceneObject Build()
    {
        var balance = new BalanceCard();
        var card = NewCard("Balance", 1504, 670, 400, 394);
        card.Add(balance);
        card.Add(NewText("Title", "workshop.editor.balance", 21, From(20, 10, 160, 34), Palette.Plum, Alignment.MiddleLeft));
        card.Add(balance.played);
        balance.results.Add(NewPlate("Tray", Shade, From(16, 212, 368, 108), 1.5f));
        Part[] shown = [.. balance.beads, balance.share, balance.verdict, balance.range, balance.earlier, balance.average, .. balance.bars];
        foreach (var part in shown) balance.results.Add(part);
        for (var i = 0; i <= Bars; i++)
            balance.results.Add(new Caption("Moves", new(IsTitle: false, 14, Palette.Dusk), From(24 + i * 27, BarsBottom + 2, 23, 22), i == Bars ? $"{i}+" : $"{i}"));
        balance.results.Add(NewText("Won", "workshop.editor.balance.won", 16, From(42, 132, 104, 24), Palette.Mauve));
        balance.results.Add(NewText("Left", "workshop.editor.balance.left", 17, From(20, 188, 240, 26), Palette.Plum, Alignment.MiddleLeft));
        card.Add(balance.results);
        card.Add(balance.faults);
        balance.play.PutIconLeft();
        balance.play.Clicked.Add(static () => Manager.PlayMany());
        card.Add(balance.play);
        return card;
    }

    protected override void Show()
    {
        var hasFaults = Manager.Faults.Count > 0;
        (results.Active, faults.Active) = (!hasFaults, hasFaults);
        play.CanBeUsed = !hasFaults && EditorManager.Players is not null;
        var balance = Manager.Balance;
        played.Key = ("workshop.editor.balance.played", balance.Played);
        play.Words(20, Color.White, left: 40)
            .Show((balance.Played == 0 ? "workshop.editor.balance.play" : "workshop.editor.balance.again", EditorManager.Games));
        if (hasFaults) ShowFaults();
        else ShowResults(balance);
    }

    private void ShowResults(StageBalance balance)
    {
        // The share is asked for Manager.Moves, as are the moves left below, so the figures follow
        // that number. Both bounds belong to the right range: only a share under LeastWon is hard,
        // and only one over MostWon is easy.
        var won = balance.WonShare(Manager.Moves);
        var (word, color) = won switch
        {
            < StageBalance.LeastWon => ("workshop.editor.balance.hard", Red),
            > StageBalance.MostWon => ("workshop.editor.balance.easy", Color.Hex("E88A1A")),
            _ => ("workshop.editor.balance.right", Green),
        };
        // Results that are out of date keep their figures but lose their colour. This has to come
        // before the verdict and the beads take the colour.
        if (Manager.IsBalanceOld) color = Palette.Dusk;
        verdict.Item.Active = balance.Played > 0;
        (verdict.Key, verdict.Label.Color) = (word, color);
        range.Key = ("workshop.editor.balance.range", StageBalance.LeastWon, StageBalance.MostWon);
        earlier.Item.Active = balance.Earlier is not null;
        earlier.Key = ("workshop.editor.balance.before", $"{balance.Earlier}%");
        share.Label.Text = balance.Played > 0 ? $"{won}%" : "–";
        for (var i = 0; i < Beads; i++)
        {
            // Whole-number division gives each bead the share at which it begins. At 50 percent
            // won, beads 0 to 35 are lit, as bead 36 stands for exactly 50; at 0 none is, at 100
            // all are. Unlit beads inside the wanted range are pale green, so the target can be
            // seen.
            var percent = 100 * i / Beads;
            beads[i].Image.Color = percent < won ? color : percent is >= StageBalance.LeastWon and <= StageBalance.MostWon ? Color.Hex("CFE9C4") : Shade;
        }
        var left = balance.MovesLeft(Manager.Moves, Bars);
        var usual = balance.AverageLeft(Manager.Moves);
        average.Item.Active = balance.Played > 0;
        average.Key = ("workshop.editor.balance.average", $"{usual:0}");
        for (var i = 0; i <= Bars; i++)
        {
            // Heights are relative to the fullest bar, from 4 up to 74: 5 against a most of 10
            // gives 39. Math.Max avoids a division by zero when nothing is counted, which leaves
            // each bar at 4. The position moves with the height, so that the feet stay at
            // BarsBottom.
            var height = 4 + (BarHeight - 4) * left[i] / Math.Max(1, left.Max());
            (bars[i].Rect.SizeDelta, bars[i].Rect.AnchoredPosition) = (new(23, height), new(24 + i * 27, height - BarsBottom));
            // An average beyond the last bar marks that bar: 14.6 rounds to 15 and is held to 12.
            var isUsual = balance.Played > 0 && i == Math.Min(Bars, (int)Math.Round(usual));
            (Manager.IsBalanceOld ? Palette.Dusk : isUsual ? KeyLook.Pink : KeyLook.Ticked).Dress(bars[i].Image);
        }
    }

    /// <summary>Each in a line; a touch leads to its cell.</summary>
    private void ShowFaults()
    {
        foreach (var child in faults.Transform.Children.ToArray()) World.Destroy(child.Owner);
        var count = Manager.Faults.Count;
        faults.Add(new Caption("Title", new(IsTitle: false, 20, Red), From(8, 0, 360, 34), align: Alignment.MiddleLeft)
        {
            Key = count == 1 ? "workshop.editor.balance.fault" : ("workshop.editor.balance.faults", count),
        });
        if (count <= FewFaults)
        {
            faults.Add(new Icon("Hourglass", "icons/hourglass", From(148, 116, 80, 80)));
            faults.Add(new Caption("Then", new(IsTitle: false, 18, Palette.Dusk), From(30, 204, 316, 56))
            {
                Key = ("workshop.editor.balance.then", EditorManager.Games),
            });
        }
        // Lines past MostFaults are left out, though the title counts all faults.
        foreach (var (i, fault) in Manager.Faults.Take(MostFaults).Index())
        {
            // Cell indices run row by row from 0, while the words count from 1. With a MaxX of 9,
            // cell 20 would read 3, 3. A fault without a cell gets no prefix.
            var place = fault.Cell is { } cell ? $"{cell % MatchDefine.MaxX + 1}, {cell / MatchDefine.MaxX + 1}: " : "";
            var line = new FlatButton($"Line {i + 1}", From(4, 38 + i * 33, 368, 30), Color.Hex("FFE0E4"), 2) { Clicked = { () => Manager.Seek(fault) } };
            line.Add(NewWords("Fault", 16, From(12, 0, 348, 30), color: Red, text: place + fault.Text));
            faults.Add(line);
        }
    }
}
