using System.Collections;
using Velvet.ChipCore;
using Velvet.Sessions;

namespace Velvet.Developer;

/// <summary>
/// Starts any level of chips, or many one after the other. Somebody else plays them, in a rehearsal: the player's own level stays as it is.
/// </summary>
public sealed class Match3GameMainTest : Component
{
    /// <summary>So long each level is seen when all are shown.</summary>
    private const float TimeForEach = 0.6f;

    /// <summary>All levels that there are.</summary>
    public static int LevelCount
    {
        get
        {
            ChipBoard.ReadLevels();
            return MapData.LevelCount;
        }
    }

    public int level { get; init; }
    public int totalLevels { get; init; } = 800;

    /// <summary>Begins with this level and goes on with those behind it.</summary>
    public bool ShowsAll { get; init; }

    /// <summary>Opens a level that leads back when it is over.</summary>
    public static void Open(int level, bool showsAll, Action goBack)
    {
        if (!GameManager_N.IsCheat) return;
        Rehearsal.Begin(level, () =>
        {
            ChipStage.BuildScene(null);
            _ = new SceneObject("Level test") { new Match3GameMainTest { level = level, totalLevels = LevelCount, ShowsAll = showsAll } };
        }, goBack);
    }

    public void Restart() => Begin(Math.Clamp(level, 1, totalLevels));

    public void TakeAllScreenshots() => StartRoutine(ShowAll());

    protected override void OnFirstFrame()
    {
        if (ShowsAll) TakeAllScreenshots();
        else Restart();
    }

    private static void Begin(int number)
    {
        if (!Rehearsal.IsRunning) return;
        PlayerData.current!.match3Data.level = number;
        GameMain.main.StartProto(number);
    }

    private IEnumerator ShowAll()
    {
        for (var number = level; number <= totalLevels; number++)
        {
            Begin(number);
            yield return Wait.Seconds(TimeForEach);
        }
        Rehearsal.End(isWon: null);
    }
}
