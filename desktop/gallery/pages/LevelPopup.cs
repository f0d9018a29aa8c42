using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>What the next level asks for, and helpers to begin it with.</summary>
internal static class LevelPopup
{
    public static PopupShell New(GalleryStage stage)
    {
        var popup = new PopupShell("Level popup", 900, 1080, 40) { Title = "Level 12" };
        popup.Add(new Caption("Collect", TextLook.Heading, At(0, 375, 700, 64), "Collect"));
        popup.Add(new Panel("Goals", "kit/row", At(0, 213, 768, 236))
        {
            new GoalCounter("Strawberries", "pieces/strawberry", At(-239, 0, 160, 186), 24),
            new GoalCounter("Ice", "pieces/ice", At(0, 0, 160, 186), 10),
            new GoalCounter("Pancakes", "pieces/pancakes", At(239, 0, 160, 186), 2),
        });
        popup.Add(new Caption("Choose", TextLook.Heading, At(0, 28, 760, 64), "Choose a head start"));
        popup.Add(new Panel("Helpers", "kit/row", At(0, -137, 768, 241))
        {
            Helper("Clock", "yellow", "icons/stopwatch", -239, stage),
            Helper("Rocket", "sky", "icons/rocket", 0, stage),
            Helper("Bomb", "lilac", "icons/bomb", 239, stage),
        });
        popup.Add(new PushButton("Play", ButtonLook.Large(Tint.Green), At(0, -384, 500, 180)) { Text = "Play", Clicked = { popup.Close } });
        return popup;
    }

    /// <summary>A click chooses it or lets it go.</summary>
    private static PushButton Helper(string name, string color, string icon, float x, GalleryStage stage)
    {
        var button = new PushButton(name, ButtonLook.Tile(color), At(x, 1, 190, 190)) { Icon = icon };
        var isChosen = false;
        var mark = new Badge("Chosen", Tint.Green, Pinned(Alignment.UpperRight, 16, 16, 64, 64)) { new Icon("Check", "kit/glyph-check", At(0, 0, 34, 34)) };
        mark.Item.Active = false;
        button.Item.Add(mark);
        button.Clicked.Add(() =>
        {
            isChosen = !isChosen;
            mark.Item.Active = isChosen;
            stage.Say(isChosen ? $"{name} comes along" : $"{name} stays here");
        });
        return button;
    }
}
