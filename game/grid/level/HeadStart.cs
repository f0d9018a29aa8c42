using Velvet.Activities;
using Velvet.Sessions;

namespace Velvet.GridCore;

/// <summary>Bombs that the player has brought along or bought. They take the place of jellies, and wait while there is no room.</summary>
internal sealed class HeadStart(LevelController controller)
{
    private const float FormAnimTime = 0.5f, FormInterval = 0.1f;

    private readonly List<ElementModel> elementBuffer = [];

    /// <summary>Chosen props that lie on the board.</summary>
    private readonly HashSet<StartPropType> placed = [];

    /// <summary>Bombs that the lucky streak gives and that have found no place yet; none until they are asked for, once an attempt.</summary>
    private List<AutoStartPropType>? lsActivityAward;

    public int RemainLsActivityAward(AutoStartPropType type) => lsActivityAward?.Count(award => award == type) ?? 0;

    /// <summary>Puts the bombs of won and chosen props onto the board. Tells whether there were any.</summary>
    public bool UseStartProps()
    {
        lsActivityAward ??= [.. AwardsOfStreak()];
        if (GameManager_N.Instance is not { } game || lsActivityAward.Count == 0 && game.SelectedStartPropDict.Keys.All(placed.Contains)) return false;
        if (GetCellsPropReplace() is not { } cells) return false;
        var places = new Queue<CellModel>(cells);
        PlaceAwards(places, cells.Length);
        PlaceSelected(places, cells.Length);
        if (places.Count == cells.Length) return false;
        Engine.Instance!.isStable = false;
        return true;
    }

    /// <summary>Jellies that can go: those that no goal needs first, and last those behind closed curtains, where nobody would see what came.</summary>
    public CellModel[]? GetCellsPropReplace()
    {
        var jellies = controller.GetAvailableJammingTimeCells();
        var unlimited = controller.level.itemGeneratorManager?.countUnlimitedJelly;
        CellModel[] cells =
        [
            .. jellies.Where(cell => Missing(cell) < 1),
            .. jellies.Where(cell => Missing(cell) > 0 && unlimited?.Contains(cell.element!.color) is true),
        ];
        return cells.Length > 0 ? [.. cells.OrderBy(static cell => cell.IsUnderClosedCurtain)] : null;

        int Missing(CellModel cell) => controller.level.CheckThenGetRemainNumOfTarget(ItemType_N.Element, (int)cell.element!.type, cell.element.color);
    }

    /// <summary>What came with more moves: bombs for the board, and spoons for the stock.</summary>
    public void GiveAddFiveAwards(IEnumerable<SystemAwardItem> boosters)
    {
        foreach (var booster in boosters)
        {
            if (booster is { type: SysteItemType.Prop, subType: PropsType.Spoon }) UserModel.Current?.GetAward(booster, TrackGotSource.AddMoves);
            if (booster.type is not SysteItemType.StartProp) continue;
            for (var i = 0; i < booster.num; i++) BombsOf((StartPropType)booster.subType).ForEach(AddElementToBuffer);
        }
    }

    public void AddElementToBuffer(ElementModel element) => elementBuffer.Add(element);

    /// <summary>The latest comes first. Tells whether any found its place.</summary>
    public bool AddElementFromBufferToBoard()
    {
        if (elementBuffer.Count == 0 || GetCellsPropReplace() is not { } cells) return false;
        for (var i = 0; i < cells.Length && elementBuffer.Count > 0; i++)
        {
            Replace(cells[i], elementBuffer[^1], i);
            elementBuffer.RemoveAt(elementBuffer.Count - 1);
        }
        Engine.Instance!.isStable = false;
        return true;
    }

    private static IEnumerable<AutoStartPropType> AwardsOfStreak()
    {
        const ActivityType Streak = ActivityType.DailyEvent_LuckyStreak;
        if (ActivityManager.Instance is not { } activities || !activities.GetIsShowAwardsInLevel(Streak)) return [];
        var awards = (activities.GetController(Streak) as LuckyStreakActivityController)?.GetAwards(isPlayingLevel: true) ?? [];
        return awards.SelectMany(static award => Enumerable.Repeat((AutoStartPropType)award.subType, award.num));
    }

    private void PlaceAwards(Queue<CellModel> places, int all)
    {
        for (var i = lsActivityAward!.Count - 1; i >= 0 && places.Count > 0; i--)
        {
            var award = lsActivityAward[i];
            var bomb = award switch
            {
                AutoStartPropType.Line => NewBomb(RandomSource.Range(0, 2) == 0 ? BombType.Horizontal : BombType.Vertical),
                AutoStartPropType.Square => NewBomb(BombType.Cross),
                AutoStartPropType.ColorBomb => NewBomb(BombType.Color),
                _ => null,
            };
            if (bomb is null) continue;
            Replace(places.Dequeue(), bomb, all - places.Count - 1);
            lsActivityAward.RemoveAt(i);
            controller.levelLog.AddAutoStartPropUsed(award, 1);
        }
    }

    /// <summary>A prop counts when all of its bombs have found a place, and leaves the stock with the first move.</summary>
    private void PlaceSelected(Queue<CellModel> places, int all)
    {
        if (GameManager_N.Instance is not { } game) return;
        foreach (var (prop, count) in game.SelectedStartPropDict.ToArray())
        {
            var bombs = BombsOf(prop);
            if (count < 1 || bombs.Count == 0 || places.Count < bombs.Count || !placed.Add(prop)) continue;
            foreach (var bomb in bombs) Replace(places.Dequeue(), bomb, all - places.Count - 1);
            controller.levelLog.AddStartPropUsed(prop, 1);
            LevelDeal.BringAlong(() => game.UseSelectedStartProp(prop));
        }
    }

    private static List<ElementModel> BombsOf(StartPropType prop) => prop switch
    {
        StartPropType.Stripe => [NewBomb(BombType.Horizontal), NewBomb(BombType.Vertical)],
        StartPropType.Square => [NewBomb(BombType.Cross)],
        StartPropType.ColorBomb => [NewBomb(BombType.Color)],
        _ => [],
    };

    private static ElementModel NewBomb(BombType type) => ElementModel.CreateBomb(type, ElementColor.None);

    /// <summary>One after another.</summary>
    private static void Replace(CellModel cell, ElementModel bomb, int place) =>
        Engine.Instance!.ReplaceElementWithEffect(cell.element!, bomb, FormAnimTime, place * FormInterval);
}
