/*
 * The inherited run counts the time, and its Update changes nothing.
 */
namespace Velvet.Actions;

/// <summary>Only waits.</summary>
public sealed class JxDelayTime(float duration) : JxFiniteTimeAction(duration)
{
    public override JxFiniteTimeAction Reverse() => new JxDelayTime(Duration);
}
