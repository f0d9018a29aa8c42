/*
 * Builds one card of text samples around a story whose frame changes its width with a slider. The
 * round buttons change the alignment, size or text of that one story label in place, so their
 * effects add up for as long as the page stands. Type plays the story back with a tween and tells
 * the stage when it has ended. The other captions only show a look each and are not touched again.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>How texts wrap, line up, shrink, glow and type themselves. A slider changes the width that they have.</summary>
[GalleryPage(PageGroup.Content, "Texts", "icons/pencil")]
internal static class TextsPage
{
    /// <summary>
    /// The caption and Type use the same string, so the typing ends with the very text that the
    /// page began with.
    /// </summary>
    private const string Story =
        "The <color=#D8387C>velvet parade</color> begins at noon. Bring a <color=#2F86E0>blue hat</color>, two <color=#FF941F>oranges</color> and <color=#35B34A>a friend</color>, and wave when the big drum comes round the corner.";

    public static SceneObject Build(GalleryStage stage)
    {
        var story = new Caption("Story", TextLook.Words, new RectTransform().Fill(40, 30, 40, 30), Story) { Label = { IsRich = true, LeastSize = 0 } };
        // The width of 880 is what the slider's formula gives for 1, the value it is made with:
        // 340 + 540 × 1. At 0.5 the frame is 610 wide and at 0 it is 340, and the story inside,
        // which fills the frame, has to wrap anew.
        var frame = new Panel("Frame", "kit/row", At(0, 440, 880, 330)) { story };
        var fitted = new Caption("Fitted", TextLook.Number, At(-200, -60, 380, 70), "Shrinks to fit its place");
        return new SceneObject("Texts", new RectTransform().Fill())
        {
            new Panel("Card", "kit/card", new RectTransform().Fill(40, 190, 40, 200))
            {
                frame,
                new SliderBar("Width", At(0, 225, 800, 32), 1) { Changed = { share => frame.Rect.Width = 340 + 540 * share } },
                Choice("Left", "kit/glyph-left", -330, () => story.Label.Align = Alignment.MiddleLeft),
                Choice("Middle", "kit/glyph-menu", -200, () => story.Label.Align = Alignment.Center),
                Choice("Right", "kit/glyph-right", -70, () => story.Label.Align = Alignment.MiddleRight),
                Choice("Smaller", "kit/glyph-minus", 70, () => story.Label.Size -= 4),
                Choice("Larger", "kit/glyph-plus", 200, () => story.Label.Size += 4),
                Choice("Type", "kit/glyph-play", 330, () => Type(story.Label, stage)),
                fitted,
                new Caption("Outline", new TextLook(true, 76, Color.White), At(220, -60, 420, 110), "Outline")
                {
                    Label = { OutlineColor = Palette.Berry, OutlineWidth = 7 },
                },
                new PushButton("Lip", ButtonLook.Small(Tint.Green), At(-220, -210, 360, 112)) { Text = "On a lip" },
                new Caption(
                    "Shadow",
                    TextLook.Title with { Color = Color.Hex("FFD34D"), LipColor = Color.Hex("7B2D6B66"), Lip = 10, Size = 84 },
                    At(220, -210, 420, 110),
                    "Shadow"),
                new Caption("Gradient", TextLook.Title with { Lip = 0, Size = 104 }, At(0, -350, 800, 130), "Sunset letters")
                {
                    new Gradient { StartColor = Color.Hex("E2417F"), EndColor = Color.Hex("FFAB2E") },
                },
                new Caption("Bold", TextLook.Words, At(-220, -480, 400, 60), "Bold words") { Label = { Style = TextStyle.Bold } },
                new Caption("Italic", TextLook.Words, At(220, -480, 400, 60), "Slanted words") { Label = { Style = TextStyle.Italic } },
                new Caption("Mixed", TextLook.Words with { Size = 34 }, At(0, -580, 860, 110), "1,250 × 3 = 3,750 • «oui» — 頑張って! Привет, مرحبا, 안녕"),
            },
        };
    }

    /// <summary>
    /// All choices stand in one row at height 110. They are 110 wide and 130 apart, with 140
    /// between the third and the fourth.
    /// </summary>
    private static PushButton Choice(
        string name,
        string glyph,
        float x,
        System.Action act) => new(name, ButtonLook.Round(Tint.Cream), At(x, 110, 110, 110)) { Icon = glyph, Clicked = { act } };

    private static void Type(Label label, GalleryStage stage)
    {
        // A second press may come while the first typing still runs; without this, two tweens
        // would write into the same label by turns.
        Tween.KillOf(label);
        // Linear easing adds letters at an even pace over 3 seconds. The length counts the color
        // tags too, so a share of 0.5 is half of the source string and not half of the visible
        // letters.
        Tween.Run(3, share => label.Text = Story[..(int)(Story.Length * share)]).Ease(Ease.Linear).On(label).Then(() => stage.Say("The end"));
    }
}
