namespace VelvetEngine;

/// <summary>An act in the words of a recording that is done whenever it can be.</summary>
public sealed class Habit(string text)
{
    private readonly RecordedAct act = text.Split(' ', 2) is [var verb, var rest] ? RecordedAct.Read(verb, rest) : RecordedAct.Read(text, "");

    public string Text => text;

    /// <summary>Call it in the step before a trial: only what rests is touched.</summary>
    public void Watch() => act.Watch();

    /// <summary>Begins the act; false when there is nothing to do.</summary>
    public bool TryBegin(Hand hand) => act.Begin(hand) is null && hand.IsBusy;
}
