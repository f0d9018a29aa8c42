using System.Collections;

namespace Velvet.Ui;

/// <summary>Runs an operation later, for a component: when its object goes or is switched off before, nothing happens any more.</summary>
public static class ExecuteUtility
{
    /// <summary>The seconds are those of the game's clock.</summary>
    public static void ExecuteAfterSeconds(Component? caller, float time, Action? action) => Start(caller, Wait.Seconds(time), action);

    public static void ExecuteNextFrame(Component? caller, Action? action) => Start(caller, null, action);

    /// <summary>The condition is tested once a frame.</summary>
    public static void ExecuteWithCondition(Component? caller, Func<bool> condition, Action? action) => Start(caller, Wait.Until(condition), action);

    private static void Start(Component? caller, Wait? wait, Action? action)
    {
        if (caller != null) caller.StartRoutine(Body(wait, action));
    }

    private static IEnumerator Body(Wait? wait, Action? action)
    {
        yield return wait;
        action?.Invoke();
    }
}
