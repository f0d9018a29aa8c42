using Velvet.App;
using Velvet.Foundation;
using Velvet.Popups;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>A gift that lets rewards fly out, more with every click.</summary>
internal static class RewardsScene
{
    public const string Name = "rewards";

    private static readonly SystemAwardItem[] Rewards =
    [
        new(SysteItemType.Diamond, 0, 1250),
        new(SysteItemType.UnlimitEnergy, 0, 1800),
        new(SysteItemType.Prop, PropsType.Cross, 2),
        new(SysteItemType.Energy, 0, 5),
        new(SysteItemType.StartProp, StartPropType.Square, 1),
        new(SysteItemType.Star, 0, 3),
    ];

    public static void Build()
    {
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        new SceneObject("Room") { new SpriteRenderer { Sprite = Resources.Picture("backgrounds/room"), SortingOrder = -10 } }.Transform.Position = new(0, 0, 1);
        _ = new SceneObject("Events") { new EventSystem() };
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        var gift = new SceneObject("Gift", RectTransform.At(0, -300, 300, 300)) { new Image { Sprite = Resources.Picture("icons/gift") } };
        var above = RectTransform.At(0, 150, 0, 0);
        gift.Add(new RewardGift { Place = above });
        _ = new SceneObject("UI", new RectTransform()) { new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 50 }, new CanvasTouches(), new SceneObject("Place", above), gift };
    }

    /// <summary>Its rewards stay around it until the next click.</summary>
    private sealed class RewardGift : Component, IClickHandler
    {
        private int count;

        public required Transform Place { get; init; }

        public void OnClick(PointerEvent e)
        {
            foreach (var child in Transform.Children) World.Destroy(child.Owner);
            count = count % Rewards.Length + 1;
            MiscUtils.CreateGiftRewards(Rewards[..count], Transform, Place, null);
        }
    }
}
