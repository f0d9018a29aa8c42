using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>The way through the stages: where somebody stands on it, and what the next step asks for. Stages count from 0.</summary>
public sealed class StageWay(GameData data)
{
    /// <summary>Moves left with which a stage is won with two stars, and with three.</summary>
    private const int GoodMoves = 3, BestMoves = 6;

    /// <summary>Stages of each part.</summary>
    public static readonly int[] StageCount = [25, 6];

    /// <summary>Stars that a stage wants to be reached.</summary>
    private static readonly Dictionary<int, int> Gates = new() { [25] = 50 };

    /// <summary>Gold in the boxes beside stages.</summary>
    private static readonly Dictionary<int, int> Boxes = new() { [9] = 50, [19] = 75 };

    public static int MaxStage => StageCount.Sum();

    public int CurrentPart => Math.Clamp(data.CurrentPart, 0, StageCount.Length - 1);

    /// <summary>The stage to be played next. A record from beyond the end stands on the last one.</summary>
    public int TotalnowStage => data.CurrentPart >= StageCount.Length ? MaxStage - 1 : Math.Clamp(FirstOf(CurrentPart) + data.CurrentStage, 0, MaxStage - 1);

    public static int FirstOf(int part) => StageCount.Take(part).Sum();
    public static int NeedStar(int stage) => Gates.GetValueOrDefault(stage);
    public static int GoldOf(int stage) => Boxes.GetValueOrDefault(stage);
    public static int StarsFor(int movesLeft) => movesLeft >= BestMoves ? 3 : movesLeft >= GoodMoves ? 2 : 1;

    public int StarsOf(int stage) => data.GetBestStarCount(stage + 1);

    public int BestScoreOf(int stage) => data.SSD_GetData(stage + 1).BestScore;

    public void NoteScore(int stage, int score)
    {
        var record = data.SSD_GetData(stage + 1);
        record.BestScore = Math.Max(record.BestScore, score);
        data.SSD_Save(stage + 1, record);
    }

    /// <summary>There are stars enough for the stage after this one. After the last one there is no gate.</summary>
    public bool GateWayChk() => data.MyStar >= NeedStar(TotalnowStage + 1);

    /// <summary>Credits a won stage: its new stars, the box beside it at the first win, and the step to the next stage if its gate lets in.</summary>
    public void Win(int stage, int stars)
    {
        var before = StarsOf(stage);
        if (before == 0) data.MyGold += GoldOf(stage);
        data.MyStar += Math.Max(0, stars - before);
        data.SetBestStarCount(stage + 1, stars);
        var now = TotalnowStage;
        if (StarsOf(now) > 0 && now < MaxStage - 1 && GateWayChk()) StandOn(now + 1);
        data.SaveData_PlayerPrefs();
    }

    private void StandOn(int stage)
    {
        data.CurrentPart = Enumerable.Range(0, StageCount.Length).Last(part => FirstOf(part) <= stage);
        data.CurrentStage = stage - FirstOf(data.CurrentPart);
    }
}
