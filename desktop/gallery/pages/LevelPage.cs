using System.Linq;
using Popup;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A level as it looks while it is played. Touched pieces fly to the goals, helpers can be chosen.</summary>
[GalleryPage(PageGroup.Screens, "Level", "pieces/strawberry", IsWhole = true)]
internal static class LevelPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        var play = new LevelPlay
        {
            Moves = new(),
            Progress = new("Progress", new RectTransform { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), AnchoredPosition = new(0, -326), SizeDelta = new(-120, 44) }, 0.46f),
            Goals =
            [
                new("strawberry", "pieces/strawberry", At(-183, -1, 160, 186), 24),
                new("ice", "pieces/ice", At(0, -1, 160, 186), 10),
                new("pancakes", "pieces/pancakes", At(183, -1, 160, 186), 2),
            ],
        };
        var page = new SceneObject("Level", new RectTransform().Fill())
        {
            play,
            new SceneObject("Hills", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("backgrounds/hills") } },
            new Panel("Moves", "kit/card", Pinned(Alignment.UpperLeft, 40, -36, 230, 250))
            {
                new Caption("Name", TextLook.Words, Pinned(Alignment.UpperCenter, 0, -22, 200, 48), "Moves"),
                new SceneObject("Number", Pinned(Alignment.UpperCenter, 0, -49, 218, 160)) { (TextLook.Number with { Size = 120, Color = Palette.Berry }).NewLabel(), play.Moves },
            },
            new Panel("Goals", "kit/card", Pinned(Alignment.UpperLeft, 294, -36, 602, 250)) { play.Goals[0], play.Goals[1], play.Goals[2] },
            new PushButton("Settings", ButtonLook.Small(Tint.Pink), Pinned(Alignment.UpperRight, -48, -36, 112, 112)) { Icon = "icons/gear", Clicked = { () => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSetting).Open() } },
            play.Progress,
            LevelBoard.New(play),
        };
        play.Moves.Value = 17;
        (string Name, string Icon, int Count)[] boosters = [("Hammer", "icons/hammer", 3), ("Bomb", "icons/bomb", 1), ("Lightning", "icons/lightning", 0), ("Balloon", "icons/balloon", 0)];
        foreach (var (i, (name, icon, count)) in boosters.Index())
        {
            var card = new BoosterCard(name, icon, Pinned(Alignment.LowerLeft, 50 + i * 760 / 3f, 90, 220, 230), count);
            card.Clicked.Add(() => card.IsChosen = !card.IsChosen);
            page.Add(card);
        }
        return page;
    }
}
