using MySkel;

namespace Velvet.GridCore;

/// <summary>The bar of a mower: an animation that is moved on by what comes in.</summary>
public sealed partial class ElementLawnmower
{
    private const int ProgressTrack = 1;
    private const float GrogressAnimTime = 2;
    private const float ProgressGrowingTime = 0.6f;
    private const float DelayTimeAddprogress = 0.5f;

    [Fresh] private TrackEntry? progress;
    [Fresh] private float growTime = ProgressGrowingTime;
    [Fresh] private float before;
    [Fresh] private float target;

    /// <summary>Shown full where a mower flies to its goal.</summary>
    public void FullProgress()
    {
        growTime = ProgressGrowingTime;
        if (progress != null) progress.trackTime = GrogressAnimTime;
    }

    protected override void OnAfterFrame()
    {
        if (progress == null || growTime >= ProgressGrowingTime) return;
        growTime = MathF.Min(ProgressGrowingTime, growTime + Clock.Delta);
        progress.trackTime = before + (target - before) * growTime / ProgressGrowingTime;
        if (growTime >= ProgressGrowingTime && currentCount >= targetCount) ShowShakeAnim();
    }

    private void StartProgress()
    {
        growTime = ProgressGrowingTime;
        progress = anim?.state?.SetAnimation(ProgressTrack, "plus", false);
        if (progress != null) (progress.timeScale, progress.trackTime) = (0, 0);
    }

    private void GrowProgress()
    {
        if (progress == null || targetCount <= 0) return;
        (growTime, before, target) = (0, progress.trackTime, currentCount * GrogressAnimTime / targetCount);
    }
}
