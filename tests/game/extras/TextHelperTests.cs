/*
 * Checks two text helpers: one fits a label's font size to its box, the other adds dots to a text
 * and starts over. The first test calls the fitter directly and reads the size back from the
 * label. The second builds a small screen and steps the game, watching how the text changes.
 */
using Velvet.Extras;

namespace Velvet.Tests.Ui;

public sealed class TextHelperTests : GameTest
{
    [Fact]
    public void ATextShrinksIntoItsLabelAndNeverToNothing()
    {
        var label = new Label { Wraps = false };
        _ = new SceneObject("Label", RectTransform.At(0, 0, 1000, 1000)) { label };
        TextUtil.SetContentWithAdjustFont(label, "Velvet", checkH: true, checkW: false, 40);
        Assert.Equal(40, label.Size);

        // PreferredHeight was measured at size 40, so half of it leaves room for 20.
        label.Rect.Height = label.PreferredHeight / 2;
        TextUtil.SetContentWithAdjustFont(label, "Velvet", checkH: true, checkW: false, 40);
        Assert.Equal(20, label.Size);

        label.Rect.Size = new(1, 1);
        TextUtil.SetContentWithAdjustFont(label, "Velvet", checkH: true, checkW: true, 0);
        Assert.Equal(1, label.Size);
    }

    [Fact]
    public void DotsGrowAndBeginAnew()
    {
        var text = new Label { Text = "Wait" };
        _ = new SceneObject("Screen", new RectTransform())
        {
            new Canvas(),
            new SceneObject("Text", new RectTransform()) { text, new TextAddStringCycleEffect { text = text } },
        };
        List<string> seen = [];
        // Just the changes are recorded, so the number of steps a dot lasts doesn't matter.
        for (var i = 0; i < 80; i++)
        {
            Steps(1);
            if (seen.Count == 0 || seen[^1] != text.Text) seen.Add(text.Text);
        }
        Assert.Equal(["Wait", "Wait.", "Wait..", "Wait...", "Wait"], seen);
    }
}
