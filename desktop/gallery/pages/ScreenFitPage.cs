/*
 * Shows how cards, a bell and edge stars settle when the screen turns or gets a notch. Cards carry
 * one placement for each orientation, the bell and the safe area react to the notch, and the stars
 * are placed again by SpriteAutoFixScreenEdge whenever the orientation changes. The two buttons
 * change static state of the screen and the notch manager, which StandsUpAgain puts back when the
 * page is destroyed.
 */
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>What finds its place when the screen is laid down, when it has a notch, and at its edges.</summary>
[GalleryPage(PageGroup.Parts, "Screen fit", "icons/window", IsWhole = true)]
internal static class ScreenFitPage
{
    /// <summary>
    /// Upright places the cards in a column, 320 apart; lying places them in a row, 560 apart.
    /// </summary>
    private static readonly (string Icon, Vector2 Upright, Vector2 Lying)[] Cards =
    [
        ("icons/dress", new(0, 480), new(-560, 60)),
        ("icons/house", new(0, 160), new(0, 60)),
        ("icons/cat", new(0, -160), new(560, 60)),
    ];

    public static SceneObject Build(GalleryStage stage)
    {
        // The stars are drawn by sprite renderers and not as part of the page's layout, so they go
        // to the stage's things instead of the page.
        stage.Things.Add(NewEdges());
        var safe = new SceneObject("Safe area", new RectTransform().Fill())
        {
            new Image { Sprite = Resources.Picture("kit/input"), Color = new(1, 1, 1, 0.35f), TakesTouches = false },
            new IphoneXAdapterBounds(),
        };
        var top = new SceneObject("Top", new RectTransform().Fill());
        var page = new SceneObject("Screen fit", new RectTransform().Fill())
        {
            new StandsUpAgain(),
            new Image { Sprite = Resources.Picture("backgrounds/hills"), TakesTouches = false },
            safe,
            top,
            new PushButton("Turn", ButtonLook.Small(Tint.Purple), Pinned(Alignment.LowerCenter, -240, 120, 440, 112))
            {
                Text = "Turn the screen",
                Clicked = { static () => Screen.LiesDown = !Screen.LiesDown },
            },
            new PushButton("Notch", ButtonLook.Small(Tint.Green), Pinned(Alignment.LowerCenter, 240, 120, 440, 112))
            {
                Text = "With a notch",
                Clicked =
                {
                    () =>
                    {
                        // The flag must be set before the bell is made again, or the new bell
                        // would still find no notch.
                        IphoneXAdapterManager.isIphoneX = true;
                        RingBell();
                    },
                },
            },
        };
        RingBell();
        foreach (var card in Cards) page.Add(NewCard(card.Icon, card.Upright, card.Lying));
        return page;

        // A new bell each time: it looks for the notch only when it is made.
        void RingBell()
        {
            // Clears the old bell before the new one is added, so the loop cannot catch the new
            // one.
            foreach (var old in top.Transform.Children) World.Destroy(old.Owner);
            top.Add(new Icon("Bell", "icons/bell", Pinned(Alignment.UpperCenter, 200, -10, 110, 110)) { new IphoneXAdapterAnchorPosition { offsetY = -110 } });
        }
    }

    /// <summary>
    /// The panel starts with no place or size of its own; TransformInfo holds both for either
    /// orientation.
    /// </summary>
    private static Panel NewCard([Names<Sprite>] string icon, Vector2 upright, Vector2 lying) => new(icon, "kit/card", At(0, 0, 0, 0))
    {
        new Icon("Icon", icon, new RectTransform().Fill(40, 40, 40, 40)),
        new TransformInfo { propertiesPortrait = Place(upright, new(760, 280)), propertiesLandscape = Place(lying, new(480, 520)) },
    };

    /// <summary>
    /// At serves here only to pack place and size into a rect transform, from which the properties
    /// are taken.
    /// </summary>
    private static TransformProperties Place(Vector2 at, Vector2 size)
    {
        var place = new TransformProperties { localRotation = Quaternion.Identity };
        place.SetPropertiesBaseTransform(At(at.X, at.Y, size.X, size.Y));
        return place;
    }

    /// <summary>A star in the middle of each edge.</summary>
    private static SceneObject NewEdges()
    {
        // The order matters below: top, bottom, left, right. Each star is both named as a
        // fixObject and added as a child, so the component moves the very objects that are shown.
        SceneObject[] stars = [NewStar(), NewStar(), NewStar(), NewStar()];
        var edges = new SpriteAutoFixScreenEdge
        {
            offset = 0.7f,
            topObj = [new() { fixObject = stars[0] }],
            bottomObj = [new() { fixObject = stars[1] }],
            leftObj = [new() { fixObject = stars[2] }],
            rightObj = [new() { fixObject = stars[3] }],
        };
        var all = new SceneObject("Edges") { edges, new Follows { Edges = edges } };
        foreach (var star in stars) all.Add(star);
        return all;
    }

    private static SceneObject NewStar() => new("Star") { new SpriteRenderer { Sprite = Resources.Picture("icons/shining-star"), Height = 1, SortingOrder = 3 } };

    private sealed class Follows : Component
    {
        public required SpriteAutoFixScreenEdge Edges { get; init; }

        /// <summary>
        /// Places the stars once by itself, since the event only reports later turns.
        /// </summary>
        protected override void OnFirstFrame()
        {
            Edges.Execute();
            DeviceOrientationInfo.instance.orientationChanged.Add(Fit);
        }

        /// <summary>
        /// DeviceOrientationInfo.instance is shared and can outlive this page, so without this a
        /// later turn would call Execute on edges that are gone. Remove finds the handler because
        /// the same method on the same object makes an equal delegate.
        /// </summary>
        protected override void OnDestroyed() => DeviceOrientationInfo.instance.orientationChanged.Remove(Fit);

        private void Fit(bool isLandscape) => Edges.Execute();
    }

    private sealed class StandsUpAgain : Component
    {
        /// <summary>
        /// Both values are static, so they would otherwise carry over to whatever is shown after
        /// this page.
        /// </summary>
        protected override void OnDestroyed() => (Screen.LiesDown, IphoneXAdapterManager.isIphoneX) = (false, false);
    }
}
