/*
 * Puts PiggyBankTest on a page: it gets three labels to write into, and the buttons call its
 * methods straight. The guest is set to the level at which the piggy bank is to show, so the bank
 * can be tried without playing up to it.
 */
using Velvet.Desktop.Gallery;
using Velvet.Developer;
using Velvet.Shop;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>The piggy bank of a guest: filled, smashed and begun anew by buttons.</summary>
internal static class PiggyTool
{
    public static SceneObject Build(GalleryStage _)
    {
        // Made before the page, because the bank needs their labels when it is created.
        var (level, gems, time) = (
            new Caption("Level", TextLook.Heading, At(0, 20, 800, 90)),
            new Caption("Gems", TextLook.Number with { Size = 70 }, At(0, -90, 800, 100)),
            new Caption("Time", TextLook.Words, At(0, -200, 860, 80)));
        var bank = new PiggyBankTest { levelText = level.Label, gemText = gems.Label, timetext = time.Label };
        // The buttons all give x = 0, as the Row spreads them: 3 * 270 + 2 * 24 = 858, which fits
        // the 900 of their parent.
        return new("Piggy bank", new RectTransform().Fill())
        {
            new GuestOfPage(PiggyBankUtility.levelToShow),
            bank,
            new Icon("Pig", "daily/pig-fed", At(0, 360, 600, 600)),
            level,
            gems,
            time,
            new SceneObject("Buttons", At(0, -420, 900, 150))
            {
                new Row { Spacing = 24 },
                new PushButton("Fill", ButtonLook.Small(Tint.Green), At(0, 0, 270, 120)) { Key = "workshop.piggy.fill", Clicked = { bank.Stash } },
                new PushButton("Smash", ButtonLook.Small(Tint.Orange), At(0, 0, 270, 120)) { Key = "workshop.piggy.smash", Clicked = { bank.Smash } },
                new PushButton("New", ButtonLook.Small(Tint.Purple), At(0, 0, 270, 120)) { Key = "workshop.piggy.new", Clicked = { bank.ResetPiggyBank } },
            },
        };
    }
}
