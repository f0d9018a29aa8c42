/*
 * Draws a jagged line between two transforms and keeps it moving until one of them is gone.
 * CreateLightning takes a bolt from the content templates and fills in its ends, colour and number
 * of bends, which OnFirstFrame then uses to size the line. OnFrame follows the ends, renews the
 * bends at a fixed rate and places the points. A caller ends the bolt with Remove or by setting an
 * end to null, and Fade then plays the clip and destroys the object.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Velvet.ChipCore;

/// <summary>A bolt between two objects. It jitters as long as both are there and fades out where it was last.</summary>
public sealed class Lightning : Component
{
    /// <summary>How far its bends leave the straight line, as a share of its length.</summary>
    private const float Jitter = 0.1f;

    /// <summary>How white its colour glows.</summary>
    private const float Heat = 0.5f;
    private const string FadeOut = "LightningFadeOut";

    /// <summary>Points between the ends.</summary>
    public int bend = 2;

    /// <summary>New bends a second.</summary>
    public float frequency = 20;

    public Color color = Color.White;
    public Transform? start;
    public Transform? end;

    private Vector3 a;
    private Vector3 b;
    private Vector3[] bendPoint = [];
    /// <summary>
    /// Far enough in the past that the first frame already draws new bends instead of a straight
    /// line.
    /// </summary>
    private float lastTime = -100;
    private bool destroing;

    public required LineRenderer line { get; init; }
    public required ClipPlayer animation { get; init; }

    public static Lightning CreateLightning(int bend, Transform start, Transform end, Color color)
    {
        var bolt = ContentAssistant.main.GetItem("Lightning")!.Get<Lightning>()!;
        bolt.Transform.SetParent(BoardManager.main.slotGroup!.Transform);
        // Applied after SetParent, since the shift is meant within the slot group.
        bolt.Transform.LocalPosition -= new Vector3(0, 0, 1);
        (bolt.bend, bolt.start, bolt.end, bolt.color) = (bend, start, end, color);
        return bolt;
    }

    /// <summary>Lets it fade out.</summary>
    public void Remove()
    {
        // OnFrame comes here on each frame once an end is missing; the flag that Fade raises keeps
        // those calls from starting another fade.
        if (!destroing) StartRoutine(Fade());
    }

    protected override void OnFirstFrame()
    {
        // Sized once, so bend must be set before the first frame; raising it later would run past
        // this array.
        bendPoint = new Vector3[bend];
        line.Color = Color.Lerp(color, Color.White, Heat);
        line.PointCount = bend + 2;
    }

    protected override void OnFrame()
    {
        if (start is not { Owner.ActiveInScene: true } from || end is not { Owner.ActiveInScene: true } to || from == null || to == null)
        {
            Remove();
            return;
        }
        // While it fades, the ends stay at their last places even if both objects move on.
        if (!destroing) (a, b) = (from.Position, to.Position);
        if (Clock.Now > lastTime + 1 / frequency) Bend();
        for (var i = 0; i < line.PointCount; i++)
        {
            // With 5 bends there are 7 points: 0 and 6 sit on the ends, and 1 to 5 take bendPoint
            // 0 to 4.
            var isEnd = i == 0 || i > bend;
            line.Points[i] = Vector3.Lerp(a, b, i / (bend + 1f)) + (isEnd ? Vector3.Zero : bendPoint[i - 1]);
        }
    }

    private void Bend()
    {
        lastTime = Clock.Now;
        var reach = Vector3.Distance(a, b) * Jitter;
        for (var i = 0; i < bend; i++) bendPoint[i] = new(reach * RandomSource.Range(-1f, 1f), reach * RandomSource.Range(-1f, 1f));
    }

    private IEnumerator Fade()
    {
        destroing = true;
        while (animation.IsPlaying) yield return null;
        animation.Play(FadeOut);
        while (animation.IsPlaying) yield return null;
        World.Destroy(Owner);
    }

    [ModuleInitializer]
    internal static void Register() => Templates.Register("Chip/Content/Lightning", static () =>
    {
        var line = new LineRenderer { Width = 40, Sprite = Resources.Picture("effects/beam"), SortingLayer = ChipLooks.EffectLayer };
        var animation = new ClipPlayer { Clips = { new Clip(FadeOut, 0.35f).Change<LineRenderer>("", Opacity, Fade, Curve.Through([(0, 1), (0.35f, 0)])) } };
        return new SceneObject("Lightning") { line, animation, new Lightning { line = line, animation = animation } };

        static MotionValue Opacity(LineRenderer line) => line.StartColor.A;
        static void Fade(LineRenderer line, MotionValue alpha) => line.Color = line.StartColor with { A = (float)alpha.X };
    });
}
