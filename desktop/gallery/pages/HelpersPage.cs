/*
 * Fills a page with four separate demonstrations, each made by its own method: a map to scroll,
 * beams and arches, a waiting row and a banner. They share no state, so one can be changed without
 * the others. Only the sky lies outside the returned page: it goes to the stage's things, and the
 * buttons in the page act on it.
 */
using JxCore.Effects;
using Velvet.Actions;
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Small components that help screens: a view over a part of its content, beams and arches, growing dots, movements that begin again.</summary>
[GalleryPage(PageGroup.Motion, "Helpers", "icons/magnet")]
internal static class HelpersPage
{
    private const float MapWidth = 1500, MapHeight = 700;

    public static SceneObject Build(GalleryStage stage) => new("Helpers", new RectTransform().Fill())
    {
        NewMap(),
        NewSky(stage),
        NewDots(),
        NewBanner(),
    };

    /// <summary>The middle of the map is scrolled over; its edges can be reached.</summary>
    private static SceneObject NewMap()
    {
        // One transform in three roles: the view scrolls it, the helper puts the map into it, and
        // the object "Holder" carries it. All three must get the same instance.
        var holder = At(0, 0, 0, 0);
        var view = new ScrollView { Content = holder, Across = true, HasEnds = false };
        var helper = new ScrollHelper(view, holder);
        var map = new SceneObject("Hills", At(0, 0, MapWidth, MapHeight)) { new Image { Sprite = Resources.Picture("backgrounds/room"), TakesTouches = false } };
        return new("Map", At(0, 520, 900, 380))
        {
            new ClipArea(),
            new Hitbox(),
            view,
            new SceneObject("Holder", holder),
            new Begins
            {
                Do = () =>
                {
                    // Waits for the first frame, when the view and its holder stand in the scene.
                    helper.SetContent(map, destroyOld: true);
                    // Leaves a margin of 200 at left and right and 100 above and below: of 1500 by
                    // 700, the inner 1100 by 500 remains.
                    helper.elasticRect = new(200, 100, MapWidth - 400, MapHeight - 200);
                },
            },
            new PushButton("Tour", ButtonLook.Small(Tint.Green), Pinned(Alignment.LowerRight, -16, 16, 220, 96))
            {
                Text = "Tour",
                Clicked = { () => helper.AutoScrollAction(true, new JxMoveTo(0.8f, new(90, 60, 0)), new JxMoveTo(0.8f, new(-90, -60, 0)), new JxMoveTo(0.6f, Vector3.Zero)) },
            },
        };
    }

    /// <summary>
    /// Star and sky have plain transforms with small world measures, while the buttons are laid out
    /// on the page in its own units. That is why they go to different parents.
    /// </summary>
    private static SceneObject NewSky(GalleryStage stage)
    {
        var star = new SceneObject("Star", new Transform { LocalPosition = new(2.6f, 1.2f, 0) })
        {
            new SpriteRenderer { Sprite = Resources.Picture("icons/shining-star"), Height = 1, SortingOrder = 3 },
        };
        var sky = new SceneObject("Sky", new Transform { LocalPosition = new(-1, 0.2f, 0) }) { star };
        stage.Things.Add(sky);
        // Keeps the target moving, 2.4 down and back again, so that a beam has something to
        // follow.
        Tween.MoveLocal(star.Transform, new(3.2f, -1.2f, 0), 2).Ease(Ease.InOutSine).Loop(backAndForth: true);
        return new("Shots", At(0, 0, 900, 560))
        {
            new PushButton("Beam", ButtonLook.Small(Tint.Purple), At(-330, 60, 240, 112)) { Text = "Beam", Clicked = { () => Shoot(sky, star) } },
            new PushButton("Arch", ButtonLook.Small(Tint.Purple), At(-330, -80, 240, 112)) { Text = "Arch", Clicked = { () => Throw(sky) } },
        };
    }

    /// <summary>Shoots a beam that follows the star until it has burnt out.</summary>
    private static void Shoot(SceneObject sky, SceneObject star)
    {
        // The end is given as the star's local position because the star is a child of the sky, as
        // the beam will be. The star itself is passed as well, since that position is only right
        // at the moment of the shot.
        var beam = LaserRay.CreateRender(
            sky.Transform,
            Vector3.Zero,
            star.Transform.LocalPosition,
            0.4f,
            VelvetEngine.ParticleEffect.Build("beam", tint: Color.Hex("FF6FB5")),
            star);
        // Each press makes a beam of its own, so two presses within 1.6 seconds leave two in the
        // sky for a while.
        World.Destroy(beam, 1.6f);
    }

    private static void Throw(SceneObject sky)
    {
        // The trail's end colour is its start colour with an alpha of zero, so it fades out
        // without changing its hue.
        var butterfly = new SceneObject("Butterfly")
        {
            new SpriteRenderer { Sprite = Resources.Picture("pieces/butterfly"), Height = 0.9f, SortingOrder = 3 },
            new TrailRenderer { StartWidth = 0.4f, Time = 0.5f, StartColor = Color.Hex("FFC233"), EndColor = Color.Hex("FFC23300"), SortingOrder = 2 },
        };
        // Start and end share the height of -2 and lie 5 apart, from -1.4 to 3.6, measured in the
        // sky.
        Trail.CreateRender(sky.Transform, new(-1.4f, -2, 0), new(3.6f, -2, 0), 0, 1.2f, default, butterfly);
    }

    private static Panel NewDots()
    {
        var text = new Caption("Dots", TextLook.Words with { Size = 50 }, Pinned(Alignment.MiddleLeft, 50, 0, 420, 90), "Loading", Alignment.MiddleLeft);
        // Added after the caption is made, because the effect needs the caption's finished label
        // to write its dots to.
        text.Add(new TextAddStringCycleEffect { text = text.Label });
        // The heart's tween makes two passes, there and back, and so ends at the size it began
        // with, ready for the next start.
        return new("Waiting", "kit/row", At(0, -380, 900, 150))
        {
            text,
            new SceneObject("Heart", Pinned(Alignment.MiddleRight, -60, 0, 110, 110))
            {
                new Image { Sprite = Resources.Picture("icons/heart"), TakesTouches = false },
                new PresetTween { Make = static heart => Tween.Scale(heart.Transform, 1.25f, 0.25f).Loop(2, backAndForth: true) },
                new ZephylLoopAnimation { delay = 1.4f },
            },
        };
    }

    private static PushButton NewBanner()
    {
        // Made before the banner, which changes the sprite of this very image. The banner also
        // serves the button twice: as a component inside it and as the receiver of its clicks.
        var picture = new Icon("Picture", "icons/fox", Pinned(Alignment.MiddleLeft, 40, 4, 120, 120));
        var banner = new GameCrossPromotion
        {
            banner = picture.Image,
            sprites = [Resources.Picture("icons/fox"), Resources.Picture("icons/rabbit")],
            weblink = "https://example.org",
        };
        return new("Another game", ButtonLook.Door("cream"), At(0, -560, 900, 170))
        {
            Text = "Another game",
            Inside = { banner, picture },
            Clicked = { banner.ButtonPressed },
        };
    }

    /// <summary>
    /// Runs a given action once, on the first frame, for set-up that needs the finished scene.
    /// </summary>
    private sealed class Begins : Component
    {
        public required Action Do { get; init; }

        protected override void OnFirstFrame() => Do();
    }
}
