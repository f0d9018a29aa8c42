using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>The number on an alarm clock.</summary>
public sealed class AlarmClockNumber : Component
{
    public void InitNumber(int number) { }
    public void SetNumber(int number) { }
    public void PlayCountDownAnim(int from, int to) { }
    public void PrepareForMask() { }
    public void Hide(float seconds) { }
}
