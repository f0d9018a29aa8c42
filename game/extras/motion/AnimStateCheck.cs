namespace Velvet.Extras;

/// <summary>
/// Plays a sound at a moment of an animator's state: <c>new AnimatorState("open", clip) { Listener = new AnimStateCheck { sfxName = "box_open", sfxTime =
/// 0.3f } }</c>.
/// </summary>
public sealed class AnimStateCheck : StateListener
{
    /// <summary>Seconds in the state of each animator that has still to be heard; all copies of an object share its states.</summary>
    private readonly Dictionary<Animator, float> time = [];

    [Names<SoundClip>] public required string sfxName { get; init; }

    /// <summary>Seconds into the state.</summary>
    public float sfxTime { get; init; }

    public override void OnEnter(Animator animator, AnimatorState state, int layer) => time[animator] = 0;

    public override void OnUpdate(Animator animator, AnimatorState state, int layer)
    {
        if (!this.time.TryGetValue(animator, out var time)) return;
        this.time[animator] = time += Clock.Delta;
        if (time <= sfxTime) return;
        this.time.Remove(animator);
        SoundManager_N.Instance?.PlayAnimStateSoundEffect(sfxName);
    }

    public override void OnExit(Animator animator, AnimatorState state, int layer) => time.Remove(animator);
}
