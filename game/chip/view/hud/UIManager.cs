namespace Velvet.ChipCore;

/// <summary>Tells boosters that nobody may aim any more.</summary>
public static class UIManager
{
    public static Handlers eventCancelBooster { get; private set; } = new();

    static UIManager() => World.OnReset(static () => eventCancelBooster = new());

    public static void CancelBooster() => eventCancelBooster.Call();
}
