namespace VelvetEngine;

/// <summary>Does what can be done, the first of several ways before the others, until it has led to a goal.</summary>
internal sealed class TryingAct(RecordedAct goal, RecordedAct[] ways) : RecordedAct
{
    /// <summary>Steps from one try to the next: a touch shows only after its end what it has done.</summary>
    private const int Pause = 30;

    /// <summary>The most tries: whoever has not got there by then never will.</summary>
    private const int MostTries = 500;

    private int tries;
    private long next;

    public override void Watch()
    {
        foreach (var way in ways) way.Watch();
    }

    public override string? Begin(Hand hand)
    {
        if (goal.Begin(hand) is not { } obstacle) return null;
        var before = hand.Acts;
        if (Clock.Step >= next && tries < MostTries && ways.Any(way => way.Begin(hand) is null && hand.Acts > before))
        {
            tries++;
            next = Clock.Step + Pause;
        }
        return obstacle;
    }
}
