using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>
/// Who walks the stage map is not the player, but somebody with a record of their own. They stay while its screens and levels are open; any other scene
/// sends them home.
/// </summary>
public sealed class StageVisitor : Component
{
    private const int Gold = 1250, Mission = 3, HoursOfSale = 28;

    /// <summary>The stars of the stages behind them.</summary>
    private static readonly int[] Stars = [3, 3, 3, 2, 3, 3, 3, 3, 2, 3, 3, 1, 3, 2, 3, 3, 2];

    private GuestPlayer guest = null!;

    static StageVisitor() => World.OnReset(static () => Current = null);

    public static StageVisitor? Current { get; private set; }

    /// <summary>A stage that was won and is not celebrated yet.</summary>
    public PlayedStage? Played { get; set; }

    /// <summary>The one who is there, or a new one.</summary>
    public static StageVisitor Welcome()
    {
        if (Current != null) return Current;
        var visitor = new StageVisitor();
        Scenes.Keep(new("Stage visitor") { visitor });
        return visitor;
    }

    protected override void OnCreate()
    {
        Current = this;
        guest = new(LevelRoad.LevelsOf(LevelBoard.Jellies)[Stars.Length]);
        var data = new GameData();
        data.LoadData_PlayerPrefs();
        (data.MyGold, data.MyStar, data.CurrentPart, data.CurrentStage, data.NowMissionLevel) = (Gold, Stars.Sum(), 0, Stars.Length, Mission);
        data.FreeRewardnowindex = 0;
        for (var i = 0; i < Stars.Length; i++) data.SetBestStarCount(i + 1, Stars[i]);
        SecurityPlayerPrefs.SetLong("MissionTime", WallClock.Now.AddHours(HoursOfSale).Ticks);
        data.SaveData_PlayerPrefs();
    }

    protected override void OnSceneLoaded(Scene scene, bool alone)
    {
        if (scene.Name == StageMap.SceneName || Rehearsal.IsRunning) return;
        Current = null;
        guest.Leave();
        World.Destroy(Owner);
    }
}
