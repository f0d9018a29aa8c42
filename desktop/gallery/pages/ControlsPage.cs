/*
 * Puts the controls one below another on a single card, each reporting to the stage what it was
 * set to. The slider also drives the three bars, which is why they are made before the page.
 */
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Tabs, switches, sliders, bars and a line to type in.</summary>
[GalleryPage(PageGroup.Parts, "Controls", "icons/toolbox")]
internal static class ControlsPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        var bars = new ProgressBar[]
        {
            new("Yellow", At(0, -90, 780, 44), 0.3f),
            new("Green", At(0, -170, 780, 44), 0.5f, "green"),
            new("Pink", At(0, -250, 780, 44), 0.7f, "pink"),
        };
        var name = new TextField("Name", At(0, -500, 780, 96), "Your name", 18);
        // An empty line is a case of its own, so that no greeting goes out without a name.
        name.Field.Ended.Add(text => stage.Say(text.Length > 0 ? $"Hello, {text}!" : "No name?"));
        var locked = new Switch("Locked", At(170, 330, 0, 0), isOn: true);
        // It is on from the start and cannot be changed, so it has no handler.
        locked.Toggle.CanBeUsed = false;
        return new SceneObject("Controls", new RectTransform().Fill())
        {
            new Panel("Card", "kit/card", new RectTransform().Fill(50, 200, 50, 200))
            {
                // Tabs are numbered from 0, so "Today" is told as "Tab 1".
                new TabRow("Tabs", At(0, 600, 860, 92), "Today", "This week", "Ever") { Changed = { number => stage.Say($"Tab {number + 1}") } },
                Heading("Switches", 460),
                new Switch("Plain", At(-170, 330, 0, 0)) { Changed = { on => stage.Say(on ? "On" : "Off") } },
                locked,
                Heading("Slider and bars", 170),
                new SliderBar("Slider", At(0, 50, 780, 32), 0.3f)
                {
                    Changed =
                    {
                        share =>
                        {
                            // The bars start at 0.3, 0.5 and 0.7, and the first move of the slider
                            // brings them to one value.
                            foreach (var bar in bars) bar.Value = share;
                            stage.Say($"{share:P0}");
                        },
                    },
                },
                bars[0],
                bars[1],
                bars[2],
                Heading("Text", -395),
                name,
            },
        };
    }

    /// <summary>
    /// The text serves twice, as the object's name and as the words shown.
    /// </summary>
    private static Caption Heading(string text, float y) => new(text, TextLook.Heading, At(0, y, 780, 64), text);
}
