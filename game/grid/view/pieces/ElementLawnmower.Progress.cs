using MySkel;

namespace Velvet.GridCore;

/// <summary>The bar of a mower: an animation that is moved on by what comes in.</summary>
public sealed partial class ElementLawnmower
{
    private const int ProgressTrack = 1;
    private const float GROGRESS_ANIM_TIME = 2;
    private const float PROGRESS_GROWING_TIME = 0.6f;
    private const float DELAY_TIME_ADDPROGRESS = 0.5f;

    [Fresh] private TrackEntry? _progress;
    [Fresh] private float _growTime = PROGRESS_GROWING_TIME;
    [Fresh] private float _before;
    [Fresh] private float _target;

    /// <summary>Shown full where a mower flies to its goal.</summary>
    public void FullProgress()
    {
        _growTime = PROGRESS_GROWING_TIME;
        if (_progress != null) _progress.trackTime = GROGRESS_ANIM_TIME;
    }

    protected override void OnAfterFrame()
    {
        if (_progress == null || _growTime >= PROGRESS_GROWING_TIME) return;
        _growTime = MathF.Min(PROGRESS_GROWING_TIME, _growTime + Clock.Delta);
        _progress.trackTime = _before + (_target - _before) * _growTime / PROGRESS_GROWING_TIME;
        if (_growTime >= PROGRESS_GROWING_TIME && currentCount >= targetCount) ShowShakeAnim();
    }

    private void StartProgress()
    {
        _growTime = PROGRESS_GROWING_TIME;
        _progress = anim?.state?.SetAnimation(ProgressTrack, "plus", false);
        if (_progress != null) (_progress.timeScale, _progress.trackTime) = (0, 0);
    }

    private void GrowProgress()
    {
        if (_progress == null || targetCount <= 0) return;
        (_growTime, _before, _target) = (0, _progress.trackTime, currentCount * GROGRESS_ANIM_TIME / targetCount);
    }
}
