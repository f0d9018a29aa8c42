/*
 * Builds the gallery page on which components each show one movement. Build puts an object pool on
 * the stage, then lets a row of helpers fill a Specimens page, which it returns. A helper makes
 * the objects of its card and passes the action that starts the movement, or null where the card
 * needs none. Components that an action reaches later are held in locals, so that the handler and
 * the card share one instance.
 */
using Velvet.BoardCore;
using Velvet.Developer;
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Components that move one thing each. What does not move by itself does when its card is touched.</summary>
[GalleryPage(PageGroup.Motion, "Small motions", "icons/balloon")]
internal static class SmallMotionsPage
{
    /// <summary>
    /// Keys lie 0.7 apart, so the last is at 999 * 0.7 = 699.3. Even turns have the value 0 and odd
    /// ones 1, which makes the curve go up and down.
    /// </summary>
    private const int Turns = 1000;

    public static SceneObject Build(GalleryStage stage)
    {
        // AddRestored takes its copies from ObjectPool.Instance, and the page makes no other pool
        // than this one.
        stage.Things.Add(new SceneObject("Pool") { new ObjectPool() });
        var page = new Specimens("Small motions", stage);
        page.AddThing("Bobs", null, NewBobbing(stage));
        AddCloth(page);
        page.Add("Along a curve", null, new SceneObject("Curve", At(0, 0, 0, 0))
        {
            // The curve is read over the whole time and does not begin anew, so it has a key for each turn.
            new AnimationTest { aniCurve = Curve.Through([.. Enumerable.Range(0, Turns).Select(static turn => (turn * 0.7f, turn % 2f))]), distance = 50 },
            new Icon("Star", "icons/shining-star", At(0, 0, 120, 120)),
        });
        AddButton(page);
        AddRestored(page);
        AddChained(page);
        AddFade(page);
        AddCover(page);
        AddEffect(page);
        return page;
    }

    private static SceneObject NewBobbing(GalleryStage stage) => new("Palm")
    {
        new SpriteRenderer { Sprite = Resources.Picture("icons/palm"), Height = 1.5f, SortingOrder = 3 },
        new BoxCollider { Size = new(1.5f, 1.5f) },
        new IconTouchHandler { OnPointerClickAction = () => stage.Say("It was touched") },
    };

    private static void AddCloth(Specimens page)
    {
        // t starts at 2, the value with which the tween ends (2 * 1), so the cloth rests in the
        // same state before a touch and after it. At a share of 0.5, t is 1.
        var cloth = new TextMeshAnimationController { t = 2, sortingOrder = 3 };
        var picture = new SceneObject("Picture", new Transform { LocalPosition = new(-1.2f, 0), LocalScale = new(0.08f, 0.12f, 1) })
        {
            cloth,
            new MeshRenderer { SharedMaterial = new("cloth") { MainTexture = Resources.Picture("stage/logo").Texture } },
        };
        page.AddThing("Cloth", () => Tween.Run(1.2f, share => cloth.t = 2 * share).On(cloth), picture);
    }

    /// <summary>A button that plays how it comes in, and then its idle movement.</summary>
    private static void AddButton(Specimens page)
    {
        var animator = new Animator
        {
            States = new()
            {
                new AnimatorLayer("Base")
                {
                    // Idle starts and ends at scale 1, so its loop has no jump. Display also ends
                    // at 1, where AtEnd hands over to Idle, and calls ButtonDisplayEnd at that
                    // same last moment, 0.7.
                    new AnimatorState("Idle", new Clip("Idle", 1.6f) { Loops = true }.Scale("", (0, 1), (0.8f, 1.06f), (1.6f, 1))),
                    new AnimatorState("Display", new Clip("Display", 0.7f)
                        .Scale("", (0, 0), (0.4f, 1.2f), (0.7f, 1))
                        .Call<ButtonAniManager>(0.7f, static button => button.ButtonDisplayEnd())),
                    new AnimatorChange("Idle", "Display") { When = "BUTTON_DISPLAY" },
                    new AnimatorChange("Display", "Idle") { AtEnd = true },
                },
            },
        };
        var button = new ButtonAniManager { default_ani = true, button_diplay = true };
        page.Add("Button", button.Init, new SceneObject("Button", At(0, 0, 150, 150))
        {
            new Image { Sprite = Resources.Picture("icons/gift"), TakesTouches = false },
            animator,
            button,
        });
    }

    /// <summary>A copy comes out of the pool, and goes back when its animation has ended.</summary>
    private static void AddRestored(Specimens page)
    {
        // The fade reaches 0 at 0.6, the length of the clip, so the copy is out of sight by the
        // time it goes back.
        var clip = new Clip("Burst", 0.6f).Scale("", (0, 0.2f), (0.6f, 1.4f)).Fade("", (0, 1), (0.3f, 1), (0.6f, 0));
        var burst = new SceneObject("Burst", At(0, 0, 150, 150))
        {
            new Image { Sprite = Resources.Picture("icons/burst"), TakesTouches = false },
            new Animator { States = new() { new AnimatorLayer("Base") { new AnimatorState("Burst", clip) } } },
            new AnimatorRestore(),
        };
        // burst is only the pattern for the copies. It is made inactive before home takes it in,
        // so that it does not play itself.
        burst.Active = false;
        var home = new SceneObject("Home", At(0, 0, 0, 0)) { burst };
        // With the pattern inactive, home shows nothing until a copy comes, hence the play sign.
        page.Add("Comes and goes", () => ObjectPool.Instance.GetObject(burst, home.Transform), Specimens.NewPlaySign(), home);
    }

    /// <summary>The first clip starts the second one.</summary>
    private static void AddChained(Specimens page)
    {
        // Swell calls for Turn at 0.39, just before its own end at 0.4, and Turn goes on from the
        // scale of 1.3 that Swell reaches. It ends at 1 after a full circle, ready for the next
        // start. The string given to PlayAnimation must match the name of the second clip.
        var clips = new ClipPlayer
        {
            Clips =
            {
                new Clip("Swell", 0.4f).Scale("", (0, 1), (0.4f, 1.3f)).Call<ChipAnimationEvent>(0.39f, static chip => chip.PlayAnimation("Turn")),
                new Clip("Turn", 0.8f).Scale("", (0, 1.3f), (0.8f, 1)).Turn("", (0, 0), (0.8f, 360)),
            },
        };
        page.Add("One after another", () => clips.Play("Swell"), new SceneObject("Chip", At(0, 0, 130, 130))
        {
            new Image { Sprite = Resources.Picture("icons/sun"), TakesTouches = false },
            clips,
            new ChipAnimationEvent(),
        });
    }

    private static void AddFade(Specimens page)
    {
        var fade = new ImageFade();
        page.Add("Fades in", () => fade.FadeInAnim(), new SceneObject("Moon", At(0, 0, 150, 150))
        {
            new Image { Sprite = Resources.Picture("icons/moon"), TakesTouches = false },
            fade,
        });
    }

    private static void AddCover(Specimens page)
    {
        var scene = new SceneObject("Scene", At(0, 0, 200, 160)) { new Image { Sprite = Resources.Picture("icons/painting"), KeepsAspect = true, TakesTouches = false } };
        page.Add("First scene", () => scene.Add(new SceneObject("Cover", new RectTransform().Fill())
        {
            new Image { Color = Color.Black, TakesTouches = false },
            new FullScreenFadeIn { changeTime = 1.2f },
        }), scene);
    }

    /// <summary>The director knows the effect by its name, and lends it.</summary>
    private static void AddEffect(Specimens page)
    {
        var sparkle = new MyTweenerActor();
        // The effect is asked for by name, so this must agree with the name of the object that
        // holds sparkle.
        var effect = new EffectActpr { EffectName = "Sparkle" };
        page.AddThing("Borrowed effect", effect.Actor, new SceneObject("Effects")
        {
            new SceneObject("Sparkle")
            {
                // The manager below lists this same instance. The tween beside it has
                // StartsByItself off, so it waits until the effect is borrowed.
                sparkle,
                new SpriteRenderer { Sprite = Resources.Picture("icons/sparkles"), Height = 1.4f, SortingOrder = 4 },
                new PresetTween { StartsByItself = false, Make = static star => Tween.RotateLocal(star.Transform, 180, 0.8f) },
            },
            new AnimationManager { EarlyEffectActors = { sparkle } },
            new SceneObject("Place") { effect },
        }, Specimens.NewPlaySign());
    }
}
