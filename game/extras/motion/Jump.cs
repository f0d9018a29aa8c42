/*
 * Times two movements against each other: its own way up and down, and single cycles of the spring
 * before take-off and before landing.
 */
using System.Collections;

namespace Velvet.Extras;

/// <summary>Crouches, jumps and lands on its feet, which are the <see cref="Spring"/> beside it.</summary>
public sealed class Jump : UpAndDown
{
    private Spring? spring;

    public int UpMove { get; set; } = 10;
    public int DownMove { get; set; } = 10;
    public float DelayTime { get; set; } = 0.2f;
    public float RepeatTime { get; set; } = 0.6f;

    protected override bool CanPlay => spring is { IsOn: true };

    protected override void OnCreate()
    {
        // The base notes the height that MoveBy counts from.
        base.OnCreate();
        spring = Get<Spring>();
    }

    protected override IEnumerator Cycle()
    {
        // A spring's cycle waits twice for its RepeatTime.
        var springTime = 2 * spring!.RepeatTime;
        yield return Wait.Seconds(DelayTime);
        spring.Once();
        yield return Wait.Seconds(springTime);
        MoveBy(UpMove, RepeatTime);
        yield return Wait.Seconds(RepeatTime);
        MoveBy(-DownMove, RepeatTime);
        // With 0.6 and a springTime of 0.4 the spring starts 0.2 seconds into the fall, so that
        // its cycle ends with the landing.
        yield return Wait.Seconds(RepeatTime - springTime);
        spring.Once();
        yield return Wait.Seconds(springTime);
    }
}
