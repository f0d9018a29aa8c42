using Velvet.Skeletons;

namespace Velvet.GridCore;

public sealed partial class ElementTable
{
    /// <summary>A plate on a table.</summary>
    [Copied]
    public sealed class Plate
    {
        private const float ShakeTime = 0.9f;
        private const float DropingTime = 0.88f;

        public MySkeletonAnimation? anim;

        /// <summary>From 1 on, clockwise; plates fall to their own side.</summary>
        public int index;

        private PlateState state;
        private float stateTime, waitTimeToDie;

        private enum PlateState { Still, ShakingAlive, WaitingToDrop, Droping, InVisible }

        public bool IsLying => state is PlateState.Still or PlateState.ShakingAlive;
        public bool IsThere => state is not (PlateState.Droping or PlateState.InVisible);

        public void Begin(bool isThere) => Set(isThere ? PlateState.Still : PlateState.InVisible);

        public void Click()
        {
            if (IsLying) Play("click", false);
        }

        public void Shake()
        {
            if (IsLying) Set(PlateState.ShakingAlive);
        }

        /// <summary>Answers after how many seconds it really falls.</summary>
        public float FallAfter(float seconds)
        {
            if (state is PlateState.WaitingToDrop) return waitTimeToDie;
            Set(PlateState.WaitingToDrop);
            return waitTimeToDie = seconds;
        }

        public void Drop()
        {
            if (IsThere) Set(PlateState.Droping);
        }

        public void Update(float seconds)
        {
            stateTime += seconds;
            if (state is PlateState.ShakingAlive && stateTime > ShakeTime) Set(PlateState.Still);
            else if (state is PlateState.WaitingToDrop && stateTime > waitTimeToDie) Set(PlateState.Droping);
            else if (state is PlateState.Droping && stateTime > DropingTime) Set(PlateState.InVisible);
        }

        private void Set(PlateState now)
        {
            if (anim == null) return;
            (state, stateTime) = (now, 0);
            anim.Owner.Active = now is not PlateState.InVisible;
            switch (now)
            {
                case PlateState.Still: Play("still", true); break;
                case PlateState.ShakingAlive or PlateState.WaitingToDrop: Play("Shake", true); break;
                case PlateState.Droping: Play(index switch { 6 or 7 => "eliminate67", 2 or 3 => "eliminate23", _ => "eliminate1458" }, false); break;
            }
        }

        private void Play([Names<MySkel.Animation>] string name, bool loop) => anim!.Owner.ShowSkelAnim(name, loop);
    }
}
