using System.Collections;

namespace Velvet.Foundation;

/// <summary>A component that calls operations later. Nothing is started while its own object is switched off.</summary>
public abstract class DelayBehaviour : Component
{
    /// <summary>Calls at the end of the current frame.</summary>
    public void DelayDo(Action? action) => Run(After(Wait.EndOfFrame, action));

    /// <summary>Calls when a wait is over.</summary>
    public void DelayDo(Wait wait, Action? action) => Run(After(wait, action));

    /// <summary>Calls when work under way is done.</summary>
    public void DelayDo(IWaitable wait, Action? action) => Run(After(wait, action));

    /// <summary>Calls once a condition, tested at the end of each frame, no longer holds.</summary>
    public void LoopDelayDo(Func<bool> condition, Action? action) => Run(While(condition, action));

    /// <summary>A body for a routine: sends a request and calls with it when it is done, well or not.</summary>
    protected static IEnumerator StartVantorWeb(WebRequest request, Action<WebRequest>? callback)
    {
        yield return request.Send();
        callback?.Invoke(request);
    }

    /// <summary>The same for callers that only want what was downloaded.</summary>
    protected static IEnumerator StartVantorWeb(WebRequest request, Action<byte[]>? callback) =>
        StartVantorWeb(request, done => callback?.Invoke(done.Bytes));

    private void Run(IEnumerator body)
    {
        if (Owner.Active) StartRoutine(body);
    }

    private static IEnumerator After(object wait, Action? action)
    {
        yield return wait;
        action?.Invoke();
    }

    private static IEnumerator While(Func<bool> condition, Action? action)
    {
        do yield return Wait.EndOfFrame;
        while (condition());
        action?.Invoke();
    }
}
