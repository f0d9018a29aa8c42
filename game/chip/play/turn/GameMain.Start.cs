using System.Collections;
using Match3;
using Velvet.Sessions;
using Velvet.Tutorials;

namespace Velvet.ChipCore;

/// <summary>How a level begins: the board grows in, its goals are shown, and what the player brings along is placed.</summary>
public sealed partial class GameMain
{
    private const float OpeningDelay = 0.5f;
    private const float OpeningTime = 0.8f;

    /// <summary>Moves for an advert that was watched before the level, and for the head start of that name.</summary>
    private const int AdvertMoves = 4;
    private const int HeadStartMoves = 3;

    /// <summary>An advert for moves was watched before the level.</summary>
    [Fresh] public bool rewardMove3ByADStart { get; private set; }

    /// <summary>What was chosen before the level, by kind.</summary>
    [Fresh] public int[] headstartBooster { get; } = new int[3];

    /// <summary>Starts a level by its number.</summary>
    public void StartProto(int level) => StartProto(new MapData(level));

    public void StartProto(MapData level)
    {
        MapData.main = level;
        gameCameraTargetDelegate.Switch(isOn: false);
        SoundSFX.offTheSFX = false;
        (level.currentBoardDataIndex, level.currentLineDataIndex) = (0, 0);
        AppEventManager.m_TempBox.InitGamePlay();
        // Moves for an advert are to be had again.
        AppTempData.watch_ads_reward_3moves_count = 0;
        BoardManager.main.StartBoard();
        StartSession(level.target);
        AudioManager.Instance?.CrossOut(2, true, null);
        var screen = Match3GameUI.Instance;
        screen.Reset(level);
        screen.Hide(false);
        gemRound.SoundManager.StopBGM(false, 0.5f);
        StartRoutine(SoundConnectDelay(1.5f));
        MeasureStart();
        ShowGoals(BoardManager.main.slotGroup!.Transform);
    }

    /// <summary>Starts what goes on throughout the level.</summary>
    public void StartSession(GoalTarget sessionType)
    {
        StopAllRoutines();
        if (sessionType != GoalTarget.Jelly) Slot.isFirstJellyComplete = true;
        StartRoutine(GamePlaySession());
        if (sessionType == GoalTarget.Lanternway) StartRoutine(LanternwayRoutine());
        StartRoutine(ShowingHintRoutine());
        StartRoutine(FindingSolutionsRoutine());
        SetBestMovesNull();
        // It outlives its scene, and so would the goals of the last level.
        AnimationController.Instance?.ClearAnimationQueueGoalAndStopAllCoroutines();
        AnimationController.Instance?.ProcessAnimation();
    }

    /// <summary>The goals have been read.</summary>
    public void OnMessageStartCompleted()
    {
        // The player may have left while the goals went.
        if (this == null) return;
        Match3GameUI.Instance.UpdateTextBoosterCount();
        canSwap = false;
        var isRoad = MapData.main.target == GoalTarget.Lanternway;
        if (MapData.main.target == GoalTarget.Jelly)
        {
            BoardManager.main.GenerateJellyFirst();
            BoardManager.main.GenerateEmptyTile();
        }
        isPlaying = !isRoad;
        StartRoutine(FirstDyanmicBoard(isRoad ? 1 : 0));
        Match3GameUI.Instance.Show(true);
        var moves = (rewardMove3ByADStart ? AdvertMoves : 0) + (headstartBooster[(int)HeadStartBoosterType.Move] > 0 ? HeadStartMoves : 0);
        if (moves == 0) StartRoutine(PlaceHeadStartBooster());
        else StartRoutine(GiveFirst(moves));
        // The cells as they stand now: parts of the board may slide or turn before the player is shown what is new.
        Slot?[] cells = [.. Board.slots];
        FirstSight.Tell(
            TraySights.In(Board.boardData),
            sight => Sight.InAreas(TaughtMatch(sight) ?? sight.Example)
                .Select(area => PlaceOf(area.Select(cell => cells[BoardManager.KeyOf((int)cell.X, (int)cell.Y)]!)))
                .Concat(sight.Key == TraySights.Road && Board.MilkSource is { } bottle ? [PlaceOf([bottle])] : []),
            () => canSwap && CanIWait() && Slot.isFirstJellyComplete,
            () => PlaceOf(cells.OfType<Slot>()));
    }

    /// <summary>Where cells are now.</summary>
    private static Rect PlaceOf(IEnumerable<Slot> cells) => PlaceOf(cells.Select(static cell => cell.Transform.Position));

    private static Rect PlaceOf(IEnumerable<Vector3> cells) =>
        ScreenPlace.Of(cells, Board.GetSlotPosition(1, 1) - Board.GetSlotPosition(0, 0));

    /// <summary>The board grows in as soon as the player sees it, and tells its goals; play begins when they have gone.</summary>
    private void ShowGoals(Transform cells)
    {
        var size = cells.LocalScale;
        doingStartCameraTween = true;
        cells.LocalScale = new(size.X * 0.7f, size.Y * 0.7f, 1);
        Attention.WhenFree(this, () =>
        {
            Tween.Scale(cells, size, OpeningTime).Ease(Ease.OutQuad).Delay(OpeningDelay).Then(() => doingStartCameraTween = false);
            PopupGameMessageStart.Open(Goals, OnMessageStartCompleted);
        });
    }

    private IEnumerator GiveFirst(int moves)
    {
        yield return Wait.Seconds(0.35f);
        rewardMove3ByADStart = false;
        Match3GameUI.Instance.ThrowPurchasedItemEffect(SpawnStringEffectType.SuccessBuyMove, moves);
        yield return Wait.Seconds(1.65f);
        yield return PlaceHeadStartBooster();
    }

    /// <summary>Turns simple chips into the powers that the player brought along.</summary>
    private IEnumerator PlaceHeadStartBooster()
    {
        (isBonusTime, canSwap) = (true, false);
        yield return Wait.Seconds(0.75f);
        // Parts of the board may still be on their way, and what they bring together bursts.
        yield return Wait.Until(() => !isFirstBoardSetting && actors.Count == 0);
        var cells = new Queue<Slot>(SimpleCells());
        if (headstartBooster[(int)HeadStartBoosterType.Rocket] > 0) yield return Place(cells, Powerup.ColorHBomb, Powerup.ColorVBomb);
        if (headstartBooster[(int)HeadStartBoosterType.Bomb] > 0) yield return Place(cells, Powerup.SimpleBomb, Powerup.SimpleBomb);
        System.Array.Clear(headstartBooster);
        (canSwap, isBonusTime) = (true, false);
    }

    private static IEnumerator Place(Queue<Slot> cells, params Powerup[] powers)
    {
        foreach (var power in powers)
        {
            if (!cells.TryDequeue(out var cell)) yield break;
            SoundSFX.PlayCap(SFXIndex.Fusion, "");
            BoardManager.main.AddPowerup(cell.x, cell.y, power, -1);
            yield return Wait.Seconds(0.4f);
        }
    }

    /// <summary>Cells whose simple chip may become a power, in any order. Last come those where it could not be swapped, or a crow would take it.</summary>
    private static List<Slot> SimpleCells()
    {
        var loose = Neighbours().Where(static pair => pair.From.GetBlock() == null && pair.To.GetBlock() == null)
            .SelectMany(static pair => new[] { pair.From, pair.To }).ToHashSet();
        var cells = BoardManager.main.Cells()
            .Where(static cell => cell.canBeCrush && cell.GetChip() is { chipType: ChipType.SimpleChip, destroying: false }).ToList();
        Utils.Shuffle(cells);
        return [.. cells.OrderBy(cell => !loose.Contains(cell) || System.Array.Exists(Utils.straightSides, side => cell[side]?.GetBlock() is MagicalCrow))];
    }

    private IEnumerator SoundConnectDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        PlayGameBGM();
    }

    private static void PlayGameBGM() => gemRound.SoundManager.PlayBGM("bakery", loop: true, useFade: true, volume: 1);
}
