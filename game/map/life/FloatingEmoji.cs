/*
 * Shows a sign over a head and steps from Delaying through Showing to Hided. Over takes an object
 * from the template registered at module load, puts it beside the head's parent, and calls Show
 * and then Follow before the next frame, since OnAfterFrame hides a sign that follows nobody. From
 * then on OnAfterFrame runs the timers down and moves the sign along, and SetState gives the
 * object back through PoolDestroy once it is hidden.
 */
using System.Runtime.CompilerServices;
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>A little sign that floats over somebody for a while, wherever he goes.</summary>
public sealed class FloatingEmoji : Component
{
    private const string Path = "Map/FloatingEmoji";
    private const int AboveThings = 8600;

    /// <summary>
    /// Starts as Hided, so OnAfterFrame leaves the sign alone until Show is called.
    /// </summary>
    private State state = State.Hided;
    private float delay, showTime;
    private bool loop, isPaused;
    private Vector3 offset;
    private Transform? followed;
    private FloatEmojiType type;

    /// <summary>In the order of their types.</summary>
    public required MySkeletonAnimation[] Skeletons { get; init; }

    private enum State
    {
        Delaying,
        Showing,
        Hided,
    }

    /// <summary>Shows how somebody feels.</summary>
    public static FloatingEmoji? Over(Transform head, FloatEmojiType type, float seconds = 2)
    {
        var emoji = AssetUtility.InstantiatePrefab(Path)?.Get<FloatingEmoji>();
        if (emoji is null) return null;
        // The sign becomes a sibling of the head's parent. The head must therefore have a parent,
        // or this line throws.
        emoji.Transform.SetParent(head.Parent!.Parent, keepWorld: false);
        emoji.Show(type, seconds, Vector3.Zero, 0, loop: false);
        emoji.Follow(head);
        return emoji;
    }

    public void Follow(Transform target) => followed = target;
    public bool IsHided() => state == State.Hided;
    public MySkeletonAnimation GetCurAnimation() => Skeletons[(int)type];
    public void Hide() => SetState(State.Hided);

    public void Show(FloatEmojiType emojiType, float showTime, Vector3 offset, float delay, bool loop)
    {
        (type, this.showTime, this.offset, this.delay, this.loop, isPaused) = (emojiType, showTime, offset, delay, loop, false);
        SetState(State.Delaying);
    }

    public void PauseOrResume(bool pause)
    {
        if (IsHided() || pause == isPaused) return;
        isPaused = pause;
        Owner.Active = !pause;
    }

    protected override void OnAfterFrame()
    {
        if (state == State.Hided) return;
        // Takes one step a frame, so the showing time starts to run only in the frame after the
        // delay has ended. A delay of 0.5 and a showing time of 2 give about 2.5 seconds in all.
        if (followed == null) SetState(State.Hided);
        else if (state == State.Delaying && (delay -= Clock.Delta) <= 0) SetState(State.Showing);
        else if (state == State.Showing && (showTime -= Clock.Delta) <= 0) SetState(State.Hided);
        if (followed != null) Transform.Position = followed!.Position + offset;
    }

    private void SetState(State next)
    {
        state = next;
        if (next == State.Delaying)
        {
            // Switches every figure off first, because Showing switches on just one and another
            // may still be on from earlier use.
            foreach (var skeleton in Skeletons) skeleton.Owner.Active = false;
            // Without a delay it goes on to Showing within the same call, so a sign from Over is
            // already visible when Over returns.
            if (delay <= 0) SetState(State.Showing);
        }
        else if (next == State.Showing)
        {
            var shown = GetCurAnimation();
            shown.Owner.Active = true;
            shown.state?.ClearTrack(0);
            shown.state?.SetAnimation(0, "animation", loop);
        }
        else AssetUtility.PoolDestroy(Owner);
    }

    /// <summary>
    /// Runs when the module loads, so the template is known before Over can ask for it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Templates.Register(Path, Build);

    private static SceneObject Build()
    {
        // GetCurAnimation uses the type's number as an index, so this order must match
        // FloatEmojiType: Surprise is 3 and gets the fourth figure.
        MySkeletonAnimation[] skeletons = [
            MapFigure.New("Map/Life/emotion-heart"), MapFigure.New("Map/Life/emotion-anger"), MapFigure.New("Map/Life/emotion-sleep"), MapFigure.New("Map/Life/emotion-question"),
        ];
        var item = new SceneObject("FloatingEmoji") { new FloatingEmoji { Skeletons = skeletons } };
        foreach (var skeleton in skeletons) item.Add(MapFigure.Place(skeleton, "Sign", AboveThings));
        return item;
    }
}
