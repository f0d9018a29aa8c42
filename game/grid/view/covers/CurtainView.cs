/*
 * Runs a curtain through four states and keeps its shadow on the same animation. SwitchState
 * starts a movement, and Arrive ends it in the matching state of rest. Arrive is reached from the
 * end of the animation or from the timer in OnFrame, whichever comes first. SetState is the one
 * place that changes the state, and it writes isOpen to the model, from which InitView later
 * restores the curtain at rest.
 */
using MySkel;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A curtain in front of three by three cells. Its model counts as open or closed from the moment it starts to move.</summary>
public sealed class CurtainView : ItemView
{
    private const float MinTimeBetweenShake = 0.2f;
    private const float OpeningTime = 1.533f;
    private const float ClosingTime = 1.267f;

    /// <summary>Its shadow on the pieces.</summary>
    public required MySkeletonAnimation shadowAnim { get; init; }

    [Fresh] private float stateTime;
    /// <summary>
    /// Starts one interval in the past, so a shake at time 0 passes: 0 + 0.2 is not below 0.2.
    /// </summary>
    [Fresh] private float lastShakeTimePoint = -MinTimeBetweenShake;

    public enum State { Opend, Closed, Opening, Closing }

    [Fresh] public State state { get; private set; }

    private CurtainModel Curtain => (CurtainModel)model!;

    public void SetState(State state)
    {
        (this.state, stateTime) = (state, 0);
        Curtain.isOpen = state is State.Opend or State.Opening;
        Play(state switch { State.Opend => "still_2", State.Closed => "still_1", State.Opening => "open", _ => "close" });
    }

    public void SwitchState()
    {
        // A curtain still on its way turns round: Closing becomes Opening, and Opening becomes
        // Closing, with the time counted from zero again.
        SetState(state is State.Closed or State.Closing ? State.Opening : State.Closing);
        SoundManager_N.Instance?.PlaySoundCurtains();
    }

    /// <summary>Something went off behind it.</summary>
    public void Shake(bool onlyWhenClosed)
    {
        if (Clock.Now - lastShakeTimePoint < MinTimeBetweenShake) return;
        // The time is noted even if the state lets no shake play, so such a call also holds off
        // the next one.
        lastShakeTimePoint = Clock.Now;
        if (state is State.Closed) Play("shank_1");
        else if (state is State.Opend && !onlyWhenClosed) Play("shank_2");
    }

    public override void UpdateAnimSkin(string? animName, bool loop, float startTime) { }

    protected override void InitView()
    {
        base.InitView();
        SetState(Curtain.isOpen ? State.Opend : State.Closed);
    }

    protected override void OnAnimCompleteDelegate(TrackEntry entry)
    {
        if (entry.Animation.Name is "open" or "close") Arrive();
    }

    protected override void OnFrame()
    {
        // The time runs on at rest too, but Arrive then matches neither state and does nothing.
        // For the same reason a second arrival is harmless.
        stateTime += Clock.Delta;
        if (stateTime >= (state is State.Opening ? OpeningTime : ClosingTime)) Arrive();
    }

    private void Play([Names<Animation>] string animation)
    {
        ShowAnim(animation, loop: false);
        shadowAnim.Owner.ShowSkelAnim(animation, loop: false);
    }

    private void Arrive()
    {
        if (state is State.Opening) SetState(State.Opend);
        if (state is State.Closing) SetState(State.Closed);
    }
}
