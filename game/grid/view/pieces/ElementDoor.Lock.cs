/*
 * Runs the animations of one door lock as a state machine driven by time. SetState enters a state
 * and starts its animation, and WaitThen puts a delay before that. Update has to be fed the
 * passing seconds, or no timed state ends: Shaking and Click fall back to Still, Eliminate ends in
 * InVisible.
 */
using Velvet.Skeletons;

namespace Velvet.GridCore;

public sealed partial class ElementDoor
{
    /// <summary>A lock on a door.</summary>
    [Copied]
    public sealed class Lock
    {
        public MySkeletonAnimation? anim;

        private State state, next;
        private float stateTime, delay;

        public enum State { Still, Waiting, Shaking, Click, Eliminate, InVisible }

        public bool IsThere => state is not State.InVisible;

        public void SetState(State now)
        {
            // Without an animation the state stays as it was.
            if (anim == null) return;
            (state, stateTime) = (now, 0);
            anim!.Transform.Parent!.Owner.Active = now is not State.InVisible;
            switch (now)
            {
                case State.Still: Play("still", true); break;
                case State.Shaking: Play("shake", true); break;
                case State.Click: Play("click", false); break;
                case State.Eliminate:
                    SoundManager_N.Instance?.PlaySoundDoorAndKey(SoundManager_N.DoorAndKeySoundType.ClearLock);
                    Play("eliminate", false);
                    break;
            }
        }

        /// <summary>Each lock moves a little after its neighbour. One that is springing off does not listen.</summary>
        public void WaitThen(State then, float seconds)
        {
            // Waiting starts no animation, so the former one plays on until the delay is over.
            if (state is State.Eliminate or State.InVisible) return;
            (state, stateTime, next, delay) = (State.Waiting, 0, then, seconds);
        }

        public void Update(float seconds)
        {
            stateTime += seconds;
            // SetState zeroes stateTime, so overshoot is dropped: with a delay of 0.1 and steps of
            // 0.06, next starts from 0 at 0.12.
            if (state is State.Waiting && stateTime >= delay) SetState(next);
            else if (state is State.Shaking && stateTime >= 0.633f || state is State.Click && stateTime >= 0.667f) SetState(State.Still);
            else if (state is State.Eliminate && stateTime >= 1.1f) SetState(State.InVisible);
        }

        private void Play([Names<MySkel.Animation>] string name, bool loop) => anim!.Owner.ShowSkelAnim(name, loop);
    }
}
