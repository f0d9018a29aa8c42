namespace Velvet.ChipCore;

/// <summary>
/// What the level asks for. Each goal is counted twice: when a piece of it leaves the board, which ends the player's moves in time,
/// and when the piece has landed at the goal, which wins the level.
/// </summary>
public sealed partial class GameMain
{
    /// <summary>By goal: still to land, and still on the board.</summary>
    [Fresh] public int[] countOfEachTargetCount { get; } = new int[(int)CollectBlockType.Max];
    [Fresh] public int[] countOfEachTargetCountPreValue { get; } = new int[(int)CollectBlockType.Max];

    [Fresh] public bool isCollectMode { get; private set; }
    [Fresh] public bool reachedTheTarget { get; private set; }

    /// <summary>Objects to bring down: asked for, still to come, and made so far.</summary>
    [Fresh] public int targetBringDownCount { get; private set; }
    [Fresh] public int targetBringDownRemainCount { get; set; }
    [Fresh] public int createdBringDownCount { get; set; }

    /// <summary>Milk rises to the highest bell; crackers come when it has risen far enough.</summary>
    [Fresh] public int targetCreamMilkHeight { get; set; }
    [Fresh] public int curCreamMilkHeight { get; set; }
    [Fresh] public bool canMakeCreamCracker { get; set; }

    /// <summary>Pastry bags may throw chocolate; not after a jail was taken.</summary>
    [Fresh] public bool canMakeChocolateJail { get; set; }

    public bool IdNeedCollected(int id) => id >= 0 && id < countOfEachTargetCountPreValue.Length && countOfEachTargetCountPreValue[id] > 0;

    /// <summary>Whether nothing is left to do; <paramref name="isPreValueCheck"/> counts also what is still flying.</summary>
    public bool IsGameSuccess(bool isPreValueCheck)
    {
        var counts = isPreValueCheck ? countOfEachTargetCountPreValue : countOfEachTargetCount;
        return reachedTheTarget = isCollectMode && Array.TrueForAll(counts, static count => count <= 0);
    }

    /// <summary>A piece of a goal leaves the board.</summary>
    public void PrevThrowCollectItem(CollectBlockType type)
    {
        if (countOfEachTargetCountPreValue[(int)type] > 0) countOfEachTargetCountPreValue[(int)type]--;
        if (type == CollectBlockType.ChocolateJail) canMakeChocolateJail = false;
        // Pieces of the last goal still fly, and nothing can keep them from arriving.
        if (IsGameSuccess(true)) LevelDeal.Win();
    }

    /// <summary>A piece of a goal has arrived. <paramref name="countPrevValue"/> says that it leaves the board only now.</summary>
    public void DecreaseCollect(CollectBlockType type, bool countPrevValue)
    {
        if (countPrevValue) PrevThrowCollectItem(type);
        if (countOfEachTargetCount[(int)type] <= 0) return;
        countOfEachTargetCount[(int)type]--;
        Score += ScoreManager.GetScoreUnit(ScoreType.CollectItem);
        Match3GameUI.Instance.progressInfoView.UpdateCollect(type, countOfEachTargetCount[(int)type]);
    }

    private void SetGoals()
    {
        isCollectMode = false;
        Array.Clear(countOfEachTargetCount);
        Array.Clear(countOfEachTargetCountPreValue);
        foreach (var goal in MapData.main.collectBlocks.Where(static goal => goal is { blockType: not "", count: > 0 }))
        {
            var type = goal.GetCollectBlockType();
            if (type == CollectBlockType.Null) continue;
            countOfEachTargetCount[(int)type] = countOfEachTargetCountPreValue[(int)type] = goal.count;
            isCollectMode = true;
            if (type is CollectBlockType.CreamCracker or CollectBlockType.BringDown) targetBringDownRemainCount = targetBringDownCount = goal.count;
        }
        AppEventManager.m_TempBox.SetTotalCollectCount(countOfEachTargetCount);
    }
}
