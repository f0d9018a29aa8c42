/*
 * Builds the loading screen in code and hands the builder to LoadSceneManager. Build first makes
 * the parts that both the controller and the scene tree need, then joins them, and returns the
 * screen asleep. StartAnimating or Reveal wakes it, and the end of the petals' way back puts it to
 * sleep again.
 */
using System.Runtime.CompilerServices;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.Ui;

public sealed partial class LoadingScreenController
{
    /// <summary>Far from what other cameras see.</summary>
    private static readonly Vector3 Place = new(0, 20000);

    [ModuleInitializer]
    internal static void Register() => LoadSceneManager.NewCurtain = Build;

    /// <summary>A stage of its own, with a camera that draws over the scene and its popups, so that petals can fly before the curtain.</summary>
    internal static LoadingScreenController Build()
    {
        var camera = new Camera { Depth = 20 };
        var curtain = new Curtain("Curtain");
        var tip = new FadeGroup();
        var speaker = At(0, 130, 750, 1000);
        // Takes touches over the whole screen until OpenCurtain switches it off, once the curtain
        // is less than half closed.
        var cover = new SceneObject("Cover", new RectTransform().Fill()) { new Hitbox() };
        var words = new Caption("Words", TextLook.Heading, new RectTransform().Fill(70, 40, 70, 40));
        // Order -10 here and 10 on the card leave a gap for the petals, over the curtain but under
        // the words.
        var canvas = new SceneObject("Canvas", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Camera = camera, SortingOrder = -10 },
            new CanvasTouches(),
            cover,
            curtain,
            new SceneObject("Tip", new RectTransform().Fill())
            {
                tip,
                new SceneObject("Light", At(0, 120, 1150, 1150))
                {
                    new Image { Sprite = Resources.Picture("effects/glow"), Color = Color.Hex("FFD98A").WithA(0.75f), TakesTouches = false },
                },
                new SceneObject("Speaker", speaker),
                // Petals fly behind what is to be read.
                new Panel("Card", "kit/card", At(0, -500, 940, 330)) { new Canvas { OverridesSorting = true, SortingOrder = 10 }, words },
            },
        };
        var effect = new RewindParticleSystem
        {
            leftLeaf = NewLeaves(),
            rightLeaf = NewLeaves(),
            backLeaf = NewLeaves(),
            glow = new() { Layer = Effect("limelight") },
            Curtain = curtain,
            subObjects = [canvas],
        };
        var screen = new LoadingScreenController { loadingObj = effect, Cover = cover, textLoading = words.Label, Speaker = speaker, Tip = tip };
        _ = new SceneObject("Loading screen", new Transform { Position = Place })
        {
            screen,
            effect,
            new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -100) }) { camera },
            new SceneObject("Leaves from the left") { effect.leftLeaf },
            new SceneObject("Leaves from the right", new Transform { LocalScale = new(-1, 1, 1) }) { effect.rightLeaf },
            new SceneObject("Leaves from below", new Transform { LocalAngles = new(0, 0, 70) }) { effect.backLeaf },
            new SceneObject("Glow") { effect.glow },
            canvas,
        };
        // Owner is set only once the tree above has taken the screen in. Left active, the curtain
        // would cover the scene at once, since it starts closed.
        screen.Owner.Active = false;
        return screen;
    }

    /// <summary>
    /// Each side needs a system of its own, as RewindParticleSystem gives them the seeds 1, 2 and
    /// 3.
    /// </summary>
    private static ParticleSystem NewLeaves() => new() { Layer = Effect("petals") };

    /// <summary>
    /// Only the first layer is used; a name that can't be loaded fails here with a null reference.
    /// </summary>
    private static ParticleLayer Effect([Names<ParticleEffect>] string name) => Resources.Load<ParticleEffect>(name)!.Layers[0];
}
