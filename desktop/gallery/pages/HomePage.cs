using System.Linq;
using Dressup;
using Popup;
using Velvet.Desktop.Staging;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>The room with its bars. Everything on it can be touched, and "Play" opens the popup of the next level.</summary>
[GalleryPage(PageGroup.Screens, "Home", "icons/house", IsWhole = true)]
internal static class HomePage
{
    private static readonly (string Name, string Icon, int Count)[] Left = [("Daily", "icons/calendar", 1), ("Quests", "icons/scroll", 3), ("Piggy", "icons/piggy", 0)];
    private static readonly (string Name, string Icon, int Count)[] Right = [("Shop", "icons/shopping-bags", 0), ("Spin", "icons/ferris-wheel", 0), ("Slots", "icons/slot-machine", 0)];

    private static readonly string[][] Outfits =
    [
        ["dress-party", "hair-long", "shoes-heels"],
        ["dress-lemon", "hair-waves", "shoes-sandals", "hat-straw"],
        ["dress-midnight", "hair-bun", "shoes-evening", "earring-star", "makeup-evening"],
        ["top-stripes", "bottom-tartan", "hair-long", "hat-beret", "socks-tights", "shoes-ballerinas"],
    ];

    public static SceneObject Build(GalleryStage _)
    {
        var page = new SceneObject("Home", new RectTransform().Fill());
        var outfit = 0;
        var room = new HomeRoom("Room");
        page.Add(room);
        TrialPlayer.Begin();
        page.Add(new CurrencyBar("Currencies"));
        AddSide(page, Left, Alignment.UpperLeft, 36);
        AddSide(page, Right, Alignment.UpperRight, -36);
        page.Add(new PushButton("Wardrobe", ButtonLook.Side, Pinned(Alignment.LowerLeft, 60, 118, 170, 170)) { Icon = "icons/dress", Count = 2, Clicked = { ChangeDress } });
        page.Add(new PushButton("Play", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, 110, 500, 180)) { Text = "Play", Subtitle = "Level 12", Clicked = { static () => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameStart).Open() } });
        page.Add(new PushButton("House", ButtonLook.Side, Pinned(Alignment.LowerRight, -60, 118, 170, 170)) { Icon = "icons/house", Clicked = { () => PopupUtility.OpenPopupLiteMessage("Home, sweet home") } });
        return page;

        void ChangeDress()
        {
            outfit = (outfit + 1) % Outfits.Length;
            room.Heroine.Change.Begin(() => room.Heroine.Figure.Wear(Outfits[outfit]));
        }
    }

    private static void AddSide(SceneObject page, (string Name, string Icon, int Count)[] buttons, Alignment corner, float x)
    {
        foreach (var (i, (name, icon, count)) in buttons.Index())
        {
            page.Add(new PushButton(name, ButtonLook.Side, Pinned(corner, x, -230 - i * 186, 150, 150)) { Icon = icon, Plate = name, Count = count, Clicked = { () => PopupUtility.OpenPopupLiteMessage(name) } });
        }
    }
}
