/*
 * Puts together the scene in which a chapter's show is played and hands its pieces to the
 * component that plays it. BuildScene makes the camera and the screen and leaves the rest to Fill,
 * which builds heroine, effects and closing word once and uses the same objects twice: as parts of
 * the stage and as properties of the controller. Whether more chapters follow decides the word and
 * the finale here and, through Finale being null or not, the controller's timing, saving and next
 * scene.
 */
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Dressup;

public sealed partial class FinishGameController
{
    internal static void BuildScene()
    {
        SceneSetup.AddCamera(new());
        var stage = new SceneObject("Stage", new RectTransform().Fill());
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera }).Add(stage);
        Fill(stage);
    }

    /// <summary>The stage with her on its podium. Where no chapter follows, her friends need the place below, and the word hangs above her.</summary>
    public static void Fill(SceneObject stage)
    {
        // Without player data this compares null with false, so the show counts as one that a
        // chapter follows.
        var isLast = PlayerData.current?.dressupData.MoreContent is false;
        var (behind, before) = (new SceneObject("Behind her", new RectTransform().Fill()), new SceneObject("Before her", new RectTransform().Fill()));
        var heroine = new Heroine("Heroine", Pinned(Alignment.LowerCenter, 0, 392, 786, 1180));
        var effects = new FXController();
        var petals = ParticleEffect.Build("drift", picture: "effects/petal", tint: Color.Hex("FF8FB4"), size: ParticleEffect.OnCanvas);
        petals.Transform.LocalPosition = new(0, 900);
        var finish = new SceneObject("Finish", new RectTransform().Fill())
        {
            (isLast
                ? new FinishWord("finish.encore", Pinned(Alignment.UpperCenter, 0, -20, 1040, 300))
                : new FinishWord("finish.word", Pinned(Alignment.LowerCenter, 0, -12, 1040, 300))).Item,
            petals,
            new Velvet.Shop.Flurry(At(0, 0, Screen.Width, 1920), "effects/petal", Color.Hex("FF8FB4"), count: 16, size: 46, speed: 120),
            new Velvet.Shop.Flurry(At(0, 0, Screen.Width, 1920), "effects/petal", Color.Hex("FF6F9E"), count: 9, size: 92, speed: 230),
        };
        // Stays hidden until StartShow fades it in; being switched on is also what makes the word
        // swell.
        finish.Active = false;
        // The list runs from back to front: "behind" comes ahead of podium and heroine, "before"
        // after the lamps, and the closing word lies over them all.
        foreach (var part in new SceneObject[]
        {
            new("Back", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("stage/back") } },
            new Aura("Light", 0, 80),
            Drape("Left drape", 0, 1),
            Drape("Right drape", 1, -1),
            behind,
            new Icon("Podium", "stage/podium", Pinned(Alignment.LowerCenter, 0, 228, 900, 300)),
            heroine,
            new("Sparkles", At(0, 0, 0, 0)) { effects },
            new("Valance", Pinned(Alignment.UpperCenter, 0, 0, Screen.Width, 500))
            {
                new Image { Sprite = Resources.Picture("stage/valance"), TakesTouches = false },
            },
            Lamp("Left lamp", -436, 1),
            Lamp("Right lamp", 436, -1),
            before,
            finish,
        }) stage.Add(part);
        var snapshot = new SnapshotController { snapCam = SnapshotCamera.AddTo(stage) };
        stage.Add(snapshot);
        stage.Add(new FinishGameController
        {
            Character = heroine,
            fxController = effects,
            effectFinish = finish,
            Snapshot = snapshot,
            Finale = isLast ? new(heroine, behind, before) : null,
        });
    }

    /// <summary>
    /// Hangs from an upper corner, the left one for side 0 and the right one for side 1. The pivot
    /// is the drape's own left edge, so the right drape needs a mirror of -1 to reach into the
    /// screen; with 1 its 480 pixels would lie beyond the edge. The reward popup multiplies this
    /// scale when it opens, from -1.4 back to -1, so the sign has to survive.
    /// </summary>
    internal static SceneObject Drape(string name, float side, float mirror) =>
        new(name, new RectTransform { Anchor = new(side, 1), Pivot = new(0, 1), SizeDelta = new(480, 1700), LocalScale = new(mirror, 1, 1) })
        {
            new Image { Sprite = Resources.Picture("stage/drape"), TakesTouches = false },
        };

    private static SceneObject Lamp(string name, float x, float mirror) =>
        new Icon(name, "stage/lamp", new() { SizeDelta = new(220, 260), AnchoredPosition = new(x, 560), LocalScale = new(mirror, 1, 1) });
}
