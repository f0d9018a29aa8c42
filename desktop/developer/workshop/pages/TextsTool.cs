/*
 * Checks texts whose keys are sought by what is typed, and lists the faults. Two checks, a plain
 * one and one for long names, each sit in a sample caption of the same size; the switch decides
 * which is active and which one the button runs. The config is loaded first, because the checks
 * draw on it.
 */
using Velvet.Desktop.Gallery;
using Velvet.Developer;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>Tries texts of the map in all its languages in a label of a usual size.</summary>
internal static class TextsTool
{
    public static SceneObject Build(GalleryStage _)
    {
        GameConfig.Instance!.LoadAtOnce();
        var start = new TextField("Start", Pinned(Alignment.UpperCenter, -150, -100, 560, 120));
        start.Field.Text = "button.";
        // Named like its card, so that Workshop finds the number of faults.
        var found = new FoundList("Texts", Pinned(Alignment.LowerCenter, 0, 70, 900, 720));
        var (simple, withNames) = (NewSample(new TextCheck()), NewSample(new TextCheckCloseUp()));
        var names = new Switch("Names", Pinned(Alignment.UpperRight, -60, -420, 0, 0));
        // Both captions fill the same panel, so one must go when the other comes.
        names.Changed.Add(isOn => (simple.Owner.Active, withNames.Owner.Active) = (!isOn, isOn));
        withNames.Owner.Active = false;
        return new("Texts", new RectTransform().Fill())
        {
            new Caption("Start", TextLook.Words, Pinned(Alignment.UpperCenter, 0, -24, 860, 70)) { Key = "workshop.texts.start" },
            start,
            new PushButton("Check", ButtonLook.Small(Tint.Green), Pinned(Alignment.UpperRight, -30, -100, 270, 120))
            {
                Key = "workshop.data.check",
                Clicked =
                {
                    () =>
                    {
                        var check = names.Toggle.IsChecked ? withNames : simple;
                        // The key must be set before CheckText runs, and Found is read after it.
                        // The key is taken afresh at each press.
                        check.findKey = start.Field.Text;
                        check.CheckText();
                        found.Show(check.Found);
                    },
                },
            },
            new Panel("Label", "kit/row", Pinned(Alignment.UpperCenter, 0, -240, 860, 160)) { simple.Owner, withNames.Owner },
            new Caption("Long names", TextLook.Words, Pinned(Alignment.UpperLeft, 60, -420, 600, 76), align: Alignment.MiddleLeft) { Key = "workshop.texts.names" },
            names,
            found,
        };
    }

    /// <summary>
    /// Returns the check and not the caption, which callers reach through check.Owner to place it
    /// or to turn it on and off.
    /// </summary>
    private static TextCheck NewSample(TextCheck check)
    {
        _ = new Caption("Sample", TextLook.Words, new RectTransform().Fill(30, 10, 30, 10)) { check };
        return check;
    }
}
