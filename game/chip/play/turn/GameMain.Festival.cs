using System.Collections;
using Popup;

namespace Velvet.ChipCore;

/// <summary>The show after a win: every move that is left becomes a power, all powers go off, and each of them throws a coin.</summary>
public sealed partial class GameMain
{
    private const float BetweenPowers = 0.16f;
    private const float BetweenBlasts = 0.15f;
    private const float BetweenPasses = 0.4f;

    /// <summary>Seconds after which the words of praise leave; the show begins below them.</summary>
    private const float WordsTime = 2.4f;

    /// <summary>Seconds between the show and the party, and in which the board goes behind that.</summary>
    private const float LastLook = 0.5f, BoardFadeTime = 0.5f;

    private static readonly Powerup[] FestivalPowers = [Powerup.ColorHBomb, Powerup.ColorVBomb, Powerup.SimpleBomb];

    private Routine? festivalCoroutine;

    /// <summary>What the win pays, and what of it has arrived at the counter.</summary>
    private int currentBonusCoin, arrivedBonusCoin;

    public void AddBonusCoin(int add)
    {
        currentBonusCoin += add;
        ShowBonusCoin(add);
    }

    /// <summary>Coins that were added before have landed.</summary>
    public void ShowBonusCoin(int landed) => Match3GameUI.Instance.progressInfoView.UpdateBonusCoin(arrivedBonusCoin += landed, true);

    /// <summary>Pays the moves that are left and ends the show.</summary>
    public void SkipFestival()
    {
        if (festivalCoroutine is null) return;
        festivalCoroutine.Stop();
        // What was counted already stays.
        currentBonusCoin = Math.Max(currentBonusCoin, BonusOfWin + remainMoveCount * BonusOfMove);
        foreach (var coin in World.All<ThrownBonusCoin>().ToList()) SpawnPool.Despawn(coin.Owner);
        EndFestival(lastLook: 0);
    }

    public void Cheer() => StartRoutine(Hop());

    /// <summary>A hop runs across the board.</summary>
    private static IEnumerator Hop()
    {
        foreach (var column in BoardManager.main.Cells().GroupBy(static cell => cell.x).OrderBy(static column => column.Key).ToList())
        {
            foreach (var cell in column) cell.GetChip()?.Hop();
            yield return Wait.Seconds(0.04f);
        }
    }

    private void StartFestival()
    {
        currentBonusCoin = arrivedBonusCoin = BonusOfWin;
        var words = Show<PopupGameComplete>(PopupType.PopupGameComplete);
        var hasBegun = false;
        words.PreAnimateHideEvent = Begin;
        CallLater(() =>
        {
            if (PopupSystem.Instance?.IsOnTop(words) is true) Begin();
        }, WordsTime);

        void Begin()
        {
            if (hasBegun) return;
            hasBegun = true;
            festivalCoroutine = StartRoutine(ProcessSweetFestival());
        }
    }

    private IEnumerator ProcessSweetFestival()
    {
        Match3GameUI.Instance.OnFestivalStart();
        Match3GameUI.Instance.progressInfoView.UpdateBonusCoin(currentBonusCoin, false);
        isBonusTime = true;
        yield return Wait.Seconds(0.75f);
        BoardManager.main.boardData.AddChipTypeInRandomList();
        var made = 0;
        for (var pass = 0; ; pass++)
        {
            yield return Wait.Until(CanIWait);
            var powers = CellsWithPowers();
            var cells = SimpleCells();
            // A board on which nothing can become a power pays the rest.
            if (moveCount > 0 && cells.Count == 0 && powers.Count == 0) AddBonusCoin(Pay(moveCount));
            if (powers.Count == 0 && moveCount == 0) break;
            foreach (var cell in cells.Take(moveCount))
            {
                MoveCount--;
                SoundSFX.PlayCap(SFXIndex.Fusion);
                if (BoardManager.main.AddPowerup(cell.x, cell.y, FestivalPowers[made++ % FestivalPowers.Length], -1) is { } power)
                    power.CrushAction = () => ThrowCoin(power.Transform.Position);
                powers.Add(cell);
                yield return Wait.Seconds(BetweenPowers);
            }
            foreach (var cell in powers)
            {
                if (cell.GetChip() is not { destroying: false, chipType: not ChipType.SimpleChip } power || power == null) continue;
                power.DestroyChip(-1, Side.Null, false);
                if (pass == 0) yield return Wait.Seconds(BetweenBlasts);
            }
            yield return Wait.Seconds(BetweenPasses);
        }
        yield return Wait.Seconds(BetweenPasses);
        EndFestival();
    }

    private int Pay(int moves)
    {
        MoveCount = 0;
        return moves * BonusOfMove;
    }

    private static List<Slot> CellsWithPowers() =>
        [.. BoardManager.main.Cells()
            .Where(static cell => cell.canBeCrush
                && cell.GetChip() is { destroying: false, chipType: ChipType.SimpleBomb or ChipType.RainbowBomb or ChipType.HBomb or ChipType.VBomb or ChipType.CandyChip })];

    /// <summary>A coin counts when it is thrown: the show may be over before it lands. Powers that are left over go without one.</summary>
    private void ThrowCoin(Vector3 from)
    {
        if (festivalCoroutine is null) return;
        currentBonusCoin += ThrownBonusCoin.Worth;
        ChipPools.Take(ChipPools.Effects, "BonusCoin")?.Get<ThrownBonusCoin>()?.Play(from, Match3GameUI.Instance.GetBonusCoinGameCameraPosition());
    }

    private void EndFestival(float lastLook = LastLook)
    {
        festivalCoroutine = null;
        isBonusTime = false;
        currentBonusCoin = LevelDeal.Raise(currentBonusCoin);
        Measure(Analytics.Feature_LEVEL_TRACKING.TRACKING_TYPE._end, Analytics.Feature_LEVEL_TRACKING.TRACKING_STATUS._win);
        Match3GameUI.Instance.OnFestivalEnd();
        gemRound.SoundManager.StopBGM(true, 0.5f);
        SoundSFX.offTheSFX = true;
        CallLater(() => Attention.WhenFree(this, () => LevelAdverts.BeforeParty(OpenWin)), lastLook);
    }

    private void OpenWin()
    {
        var party = Show<PopupGameWin>(PopupType.PopupGameWin);
        party.SetBonusCoin(currentBonusCoin);
        party.PostAnimateShowEvent = HideBoard;
        party.PostAnimateHideEvent = static () => SoundSFX.offTheSFX = false;
    }

    /// <summary>Lets the board fade, once the party covers it.</summary>
    private void HideBoard()
    {
        gameCameraTargetDelegate.Switch(isOn: true);
        Tween.Tint(gameCameraTargetDelegate.GetMaterial(), new(1, 1, 1, 0), BoardFadeTime).On(this);
    }
}
