/*
 * Builds a page with a gift that brings one reward more per click, and a caption that tells what
 * came. Build lays out the point above, the caption and the gift, and hands the first two to
 * RewardGift. Its OnClick clears the last round, takes the next number of rewards and has the
 * caption written through a callback.
 */
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.Extras;

namespace Velvet.Desktop.Gallery;

/// <summary>A gift that lets rewards fly out, more with every click.</summary>
[GalleryPage(PageGroup.Screens, "Rewards", "icons/gift")]
internal static class RewardsScene
{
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
        SceneSetup.AddCamera(new());
        Stage.AddBackdrop("backgrounds/room");
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        var above = RectTransform.At(0, 150, 0, 0);
        var screen = SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, Distance = 50 });
        var told = new Caption("Told", TextLook.Title with { Size = 48 }, RectTransform.At(0, -560, 900, 80), "Open the gift!");
        screen.Add(new SceneObject("Place", above));
        screen.Add(told);
        screen.Add(new SceneObject("Gift", RectTransform.At(0, -300, 300, 300))
        {
            new Image { Sprite = Resources.Picture("icons/gift") },
            new RewardGift { Place = above, Told = told.Label },
            new TouchFeel(),
        });
    }

    /// <summary>Its rewards stay around it until the next click.</summary>
    private sealed class RewardGift : Component, IClickHandler
    {
        private int count;

        public required Transform Place { get; init; }
        public required Label Told { get; init; }

        public void OnClick(PointerEvent e)
        {
            // All child objects of the gift go, whatever they are, so nothing lasting may be put
            // under it.
            foreach (var child in Transform.Children) World.Destroy(child.Owner);
            // Runs from 1 to 6 and round again: 0 gives 1, 5 gives 6, 6 gives 1. The slice below
            // therefore holds at least one reward.
            count = count % Rewards.Length + 1;
            // The callback captures this variable and reads it when it runs, so it needs a value
            // before the call: until the call returns, that is the empty list.
            List<Transform> views = [];
            views = MiscUtils.CreateGiftRewards(Rewards[..count], Transform, Place, () => Told.Text = Describe(views));
        }

        /// <summary>
        /// Fewer than two views have no distance to measure, so an empty list reads "One reward"
        /// too. Otherwise the first two are compared: x -90 and 90 give "180 apart".
        /// </summary>
        private static string Describe(List<Transform> views) => views.Count < 2
            ? "One reward"
            : $"{views.Count} rewards, {views[1].LocalPosition.X - views[0].LocalPosition.X:0} apart";
    }
}
