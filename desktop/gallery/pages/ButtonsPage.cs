/*
 * Lays out a large button for each Tint in two columns, and below them buttons with a subtitle,
 * with an icon and with a switch for others. Most presses just tell the stage a line. "Wake it" is
 * different: it changes whether the sleeper and the palette can be used.
 */
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Large and small buttons in all colours, with icons, with a second line, and one that cannot be used.</summary>
[GalleryPage(PageGroup.Parts, "Buttons", "icons/hand-down")]
internal static class ButtonsPage
{
    /// <summary>
    /// Indexed by the number of a Tint, so a new tint needs a word here, in the same order, or
    /// Build throws.
    /// </summary>
    private static readonly string[] Words = ["Play", "Buy", "Yes!", "Leave", "Next", "Spin", "Later", "Wait"];

    public static SceneObject Build(GalleryStage stage)
    {
        // Made before the page because the handler of "Wake it" has to hold on to it, as it does
        // to the colours below.
        var sleeper = new PushButton("Sleeper", ButtonLook.Small(Tint.Green), At(250, -520, 440, 112))
        {
            Text = "Asleep",
            CanBeUsed = false,
            Clicked = { () => stage.Say("It is awake") },
        };
        var bulb = new HighLightButton { Clicked = { () => stage.Say("The bulb lights up") } };
        // Starts unusable like the sleeper, and is woken by the same press.
        var colours = new HighLightButtonBak { CanBeUsed = false, Clicked = { () => stage.Say("The colours are back") } };
        var page = new SceneObject("Buttons", new RectTransform().Fill())
        {
            new PushButton("Play", ButtonLook.Large(Tint.Green), At(-250, -320, 460, 180))
            {
                Text = "Play",
                Subtitle = "Level 12",
                Clicked = { () => stage.Say("Play level 12") },
            },
            new PushButton("Buy", ButtonLook.Large(Tint.Orange), At(250, -320, 460, 180))
            {
                Text = "250",
                Icon = "icons/gem",
                Clicked = { () => stage.Say("Bought for 250") },
            },
            new PushButton("Wake", ButtonLook.Small(Tint.Cream), At(-250, -520, 440, 112))
            {
                Text = "Wake it",
                Clicked =
                {
                    () =>
                    {
                        // The right side is read once and goes to both, so they stay in step: both
                        // false, then both true, then both false.
                        sleeper.CanBeUsed = colours.CanBeUsed = !sleeper.CanBeUsed;
                        // Read after the change, so the label names the new state.
                        sleeper.Text = sleeper.CanBeUsed ? "Awake" : "Asleep";
                    },
                },
            },
            sleeper,
            new Icon("Bulb", "icons/light-bulb", At(-250, -670, 140, 140)) { Image = { TakesTouches = true }, Inside = { bulb } },
            new Icon("Colours", "icons/palette", At(250, -670, 140, 140)) { Image = { TakesTouches = true }, Inside = { colours } },
        };
        foreach (var tint in Enum.GetValues<Tint>())
        {
            var (row, word) = ((int)tint, Words[(int)tint]);
            // Even numbers go left and odd ones right, with a new row after each two: number 3
            // stands at (250, 388), number 7 at (250, -36).
            var place = new Vector2(row % 2 * 500 - 250, 600 - row / 2 * 212);
            page.Add(new PushButton($"Large {tint}", ButtonLook.Large(tint), At(place.X, place.Y, 460, 180))
            {
                Text = word,
                Clicked = { () => stage.Say($"The large {tint} button") },
            });
        }
        return page;
    }
}
