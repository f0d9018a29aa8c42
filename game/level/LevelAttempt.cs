using Yq.Tracker;

namespace Velvet.Levels;

/// <summary>Tells measuring once when an attempt at a level of the road begins, and once how it ends, whatever the player touches meanwhile.</summary>
internal static class LevelAttempt
{
    /// <summary>The attempt that runs. It doesn't keep its board alive, since the gallery drops boards without ending their levels.</summary>
    private static (WeakReference Board, int Level, DateTime Since)? open;

    static LevelAttempt() => World.OnReset(Leave);

    /// <summary>A board calls this once or twice for an attempt: while it is built, and when it begins.</summary>
    public static void Begin(ILevelEngine board)
    {
        if (Rehearsal.IsRunning || board.IsBesideRoad || open?.Board.Target == board || PlayerData.current is not { } player) return;
        open = (new(board), player.match3Data.level, DateTimeUtility.GetNow());
        player.match3Data.turnPlay++;
        Tracker.TrackLevelStart(player.match3Data.level);
    }

    /// <summary>Has to be called before the player goes on to the next level.</summary>
    public static void Win()
    {
        if (open is var (_, level, since)) Tracker.TrackLevelWin(level, since);
        Leave();
    }

    public static void Fail()
    {
        if (open is var (_, level, since)) Tracker.TrackLevelFail(level, PlayerData.current?.match3Data.turnPlay ?? 0, since);
        Leave();
    }

    /// <summary>Forgets the attempt without telling of a result.</summary>
    public static void Leave() => open = null;
}
