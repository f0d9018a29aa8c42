using Velvet.ChipCore;

namespace Match3;

/// <summary>What stands above the board of chips: the level, the moves that are left, and the goals or, after a win, its coins.</summary>
public sealed partial class GameProgressInfoView : Component
{
    /// <summary>From here on each move is pointed out.</summary>
    private const int FewMoves = 5;

    /// <summary>Seconds between two stars over a goal.</summary>
    private const float StarPause = 0.1f;

    private readonly Dictionary<CollectBlockType, CollectBlockPlayView> dicCollectObjs = [];
    private bool enableCreateCollectEffect = true;

    public required RectTransform GoalGroupTransform { get; init; }
    public required Label TextLevel { get; init; }
    public required CountingNumber TextMoveCount { get; init; }

    /// <summary>A new level: its number and its goals.</summary>
    public void Reset(MapData level)
    {
        TextLevel.Show(("level.title", level.gid));
        bonusCoin.Owner.Active = false;
        foreach (var counter in dicCollectObjs.Values) World.Destroy(counter.Item);
        dicCollectObjs.Clear();
        var goals = ChipGoals.Of(level);
        var width = float.Min(GoalGroupTransform.Rect.Width / int.Max(goals.Count, 1), 260);
        foreach (var (i, goal) in goals.Index())
        {
            var counter = new CollectBlockPlayView(
                goal.Type.ToString(), goal.Picture, RectTransform.At((i - (goals.Count - 1) / 2f) * width, -8, width - 10, 112), goal.Count);
            GoalGroupTransform.Owner.Add(counter);
            dicCollectObjs[goal.Type] = counter;
        }
        AnimationController.Instance?.RegistGoalAnimation(dicCollectObjs.Keys);
    }

    /// <summary>Shows the goals in the chips' new look.</summary>
    public void DressGoals()
    {
        foreach (var (type, counter) in dicCollectObjs) counter.Picture = ChipGoals.PictureOf(type, MapData.main);
    }

    public void UpdateTextMoveCount(int count)
    {
        TextMoveCount.ShowAtOnce(count);
        if (count > FewMoves || GameMain.main.isBonusTime) return;
        Tween.KillOf(TextMoveCount.Transform, toEnd: true);
        Tween.Scale(TextMoveCount.Transform, 2, 0.2f).Loop(2, backAndForth: true);
    }

    public void UpdateCollect(CollectBlockType type, int count)
    {
        if (GetCollectObject(type) is not { } counter) return;
        if (count < counter.Count) counter.Feed();
        counter.Show(count);
        if (!enableCreateCollectEffect) return;
        enableCreateCollectEffect = false;
        CallLater(SetEnableCreateCollectEffect, StarPause);
        SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.BringDownUIEffectDecrease).ShowAt(counter.Target.Position, 0.9f);
    }

    /// <summary>None for what the level does not ask for.</summary>
    public CollectBlockPlayView? GetCollectObject(CollectBlockType type) => dicCollectObjs.GetValueOrDefault(type);

    /// <summary>The middle of all goals for what the level does not ask for.</summary>
    public Vector3 GetCollectObjectPosition(CollectBlockType type) => (GetCollectObject(type)?.Target ?? GoalGroupTransform).Position;

    /// <summary>Where something on the screen lies among the pieces.</summary>
    public static Vector3 GetGameCameraPosition(Transform place) => place.Position.WithZ(0);

    private void SetEnableCreateCollectEffect() => enableCreateCollectEffect = true;
}
