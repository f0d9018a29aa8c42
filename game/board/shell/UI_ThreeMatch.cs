using System.Collections;

namespace Velvet.BoardCore;

/// <summary>Moves, goals and scores of the level, and the words that praise.</summary>
public sealed partial class UI_ThreeMatch : UI_Base
{
    private readonly List<CollectBlockPlayView> goals = [];

    /// <summary>The moves that are left, and how many of them the display has still to count up to.</summary>
    private int moves, uncounted;

    public static UI_ThreeMatch Instance { get; private set; } = null!;

    public required CountingNumber Moves { get; init; }
    public required Label Title { get; init; }
    public required RectTransform GoalRow { get; init; }

    /// <summary>Over everything else of the level.</summary>
    public required Text_Ani Words { get; init; }

    public void UI_Init()
    {
        var stage = MatchManager.Instance.m_StageIndex;
        Title.Show(("level.title", stage >= LevelRoad.FirstBeside ? $"S{stage % 10}" : stage));
    }

    /// <summary>Shows nothing: the score is only seen as what a score goal still lacks.</summary>
    public void ScoreUpdate(int score, bool init) { }

    public void MoveLimitSetting(int cnt)
    {
        moves = cnt;
        Moves.ShowAtOnce(int.Max(0, moves - uncounted));
        Hop(Moves.Transform, 0.05f);
    }

    public void MissionInit(List<MissionInfo> listInfo, bool isScoreMission)
    {
        const float Gap = 10;
        foreach (var goal in goals) World.Destroy(goal.Item);
        goals.Clear();
        var width = float.Min(GoalRow.Rect.Width / listInfo.Count, 260);
        foreach (var (i, info) in listInfo.Index())
        {
            var goal = new CollectBlockPlayView(
                info.kind.ToString(),
                GoalItem.PictureOf(info),
                RectTransform.At((i - (listInfo.Count - 1) / 2f) * width, -8, width - Gap, 112),
                info.count);
            goal.Rect.LocalScale = Vector3.Zero;
            GoalRow.Owner.Add(goal);
            goals.Add(goal);
        }
    }

    /// <summary>Shows the goals in the pieces' new look.</summary>
    public void DressGoals(List<MissionInfo> listInfo)
    {
        foreach (var (goal, info) in goals.Zip(listInfo)) goal.Picture = GoalItem.PictureOf(info);
    }

    /// <summary>Lets the goals hop in, one after another.</summary>
    public void ShowGoals()
    {
        foreach (var (i, goal) in goals.Index()) Tween.Scale(goal.Rect, 1, 0.3f).Ease(Ease.OutBack).Delay(0.12f * i);
    }

    public void MissionUpdate(int index, MissionInfo info)
    {
        var goal = goals[index];
        if (info.count < goal.Count)
        {
            goal.Feed(goal.Count - int.Max(0, info.count));
            if (info.kind != MissionKind.Score) EffectManager.Instance.GoalEffect(goal.Target.Position);
        }
        else goal.Show(int.Max(0, info.count));
    }

    /// <summary>Counts up to moves that have come, one by one.</summary>
    public IEnumerator CO_ADMoveLimitSetting(int total, int cnt)
    {
        const float StepTime = 0.5f;
        (moves, uncounted) = (total, uncounted + cnt);
        for (var i = 0; i < cnt; i++)
        {
            Hop(Moves.Transform, StepTime / 2);
            yield return Wait.Seconds(StepTime);
            uncounted--;
            Moves.ShowAtOnce(int.Max(0, moves - uncounted));
        }
    }

    protected override void OnCreate() => Instance = this;

    private static void Hop(Transform part, float halfTime)
    {
        Tween.KillOf(part, toEnd: true);
        Tween.Scale(part, 1.25f, halfTime).Loop(2, backAndForth: true);
    }
}
