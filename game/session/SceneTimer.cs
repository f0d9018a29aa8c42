namespace Velvet.Sessions;

/// <summary>Counts the seconds that the player spends in a scene. It stands still while the game is in the background.</summary>
internal sealed class SceneTimer
{
    private long counted;
    private long? runningSince = Now;

    public long Seconds => counted + (Now - runningSince ?? 0);

    private static long Now => TimeUtil.GetUTCTimestamp(second: true);

    public void Restart() => (counted, runningSince) = (0, Now);

    public void Stop() => (counted, runningSince) = (Seconds, null);

    public void Resume() => runningSince ??= Now;
}
