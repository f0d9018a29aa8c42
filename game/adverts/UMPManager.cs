using Velvet.Measuring;
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>Asks the player, once, whether adverts may be personal. Adverts start after that, whatever the answer.</summary>
public sealed class UMPManager : SingletonStagehandBehaviour<UMPManager>
{
    private enum Outcome { Agreed, Denied, Failed }

    private readonly List<(Action<bool>? OnConsent, Action? OnDenied)> waiting = [];

    /// <summary>The question is before the player, who may take any time.</summary>
    public bool IsAsking { get; private set; }

    /// <summary>
    /// One of the two is called: the first with true when adverts may be requested, or with false after an error. Who comes while others wait hears the
    /// same answer.
    /// </summary>
    public void Init(Action<bool>? onConsent, Action? onDenied)
    {
        waiting.Add((onConsent, onDenied));
        if (waiting.Count > 1) return;
        Guarded.Ask(Begin, Ask);
    }

    private void Begin()
    {
        if (Platform.Consent.MayRequestAdverts) Finish(Outcome.Agreed);
        else Platform.Consent.Update(Ask);
    }

    private void Ask(string? fault)
    {
        if (fault is not null)
        {
            Fail("UMP_consent_error", fault);
            return;
        }
        IsAsking = true;
        Guarded.Ask(() => Platform.Consent.ShowFormIfRequired(Answer), Answer);
    }

    private void Answer(string? fault)
    {
        IsAsking = false;
        if (fault is not null)
        {
            Fail("UMP_consent_show_error", fault);
            return;
        }
        Guarded.Ask(Decide, Answer);
    }

    private void Decide()
    {
        var isAgreed = Platform.Consent.MayRequestAdverts;
        YqTracker.LogEvent(isAgreed ? "UMP_consent_accepted" : "UMP_consent_denied");
        Finish(isAgreed ? Outcome.Agreed : Outcome.Denied);
    }

    private void Fail(string eventName, string fault)
    {
        YqTracker.LogEvent(eventName);
        Logger.Warning("The player could not be asked for consent: " + fault);
        Finish(Outcome.Failed);
    }

    private void Finish(Outcome outcome)
    {
        if (outcome != Outcome.Failed) Logger.Info(outcome == Outcome.Agreed ? "UMP Agree" : "UMP Denied");
        var answered = waiting.ToArray();
        waiting.Clear();
        YqEventDispatcher.Notify(YqEventId.UMPAgree);
        foreach (var (onConsent, onDenied) in answered)
        {
            if (outcome == Outcome.Denied) Guarded.Call(onDenied);
            else Guarded.Call(onConsent, outcome == Outcome.Agreed);
        }
    }
}
