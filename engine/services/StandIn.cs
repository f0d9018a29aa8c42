namespace VelvetEngine;

/// <summary>What a stand-in does when it is asked for something.</summary>
public enum StandInMood
{
    Ready,

    /// <summary>Never started: it answers neutrally or not at all.</summary>
    NotReady,

    /// <summary>It has nothing to offer.</summary>
    NoFill,
    LoadError,

    /// <summary>It loads, but cannot show.</summary>
    DisplayError,
}

/// <summary>A service that works offline and shows every way in which the real one can fail.</summary>
public abstract class StandIn
{
    private static readonly List<(double Due, Action Answer)> Waiting = [];

    static StandIn()
    {
        World.OnStep(Phase.Input, AnswerDue);
        World.OnReset(Waiting.Clear);
    }

    public StandInMood Mood { get; set; }

    /// <summary>Seconds that every answer takes longer than the next step.</summary>
    public float Delay { get; set; }

    protected void Later(Action answer) => Later(Delay, answer);
    protected static void Later(float seconds, Action answer) => Waiting.Add((Clock.ExactRealNow + seconds, answer));

    /// <summary>What a load ends with in the present mood; none when it succeeds.</summary>
    protected string? LoadFault => Mood switch
    {
        StandInMood.NotReady => "The service has not been started",
        StandInMood.NoFill => "There is nothing to show",
        StandInMood.LoadError => "The service does not answer",
        _ => null,
    };

    /// <summary>The same for an advert. Unit ids that end in "-unsold" never have any, so that the next one is asked in normal play.</summary>
    protected string? LoadFaultOf(string unitId) => LoadFault ?? (unitId.EndsWith("-unsold", StringComparison.Ordinal) ? "There is nothing to show" : null);

    private static void AnswerDue()
    {
        for (var i = 0; i < Waiting.Count; i++)
        {
            var (due, answer) = Waiting[i];
            if (due >= Clock.ExactRealNow) continue;
            Waiting.RemoveAt(i--);
            Guarded.Call(answer);
        }
    }
}
