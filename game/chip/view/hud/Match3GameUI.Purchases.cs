namespace Velvet.ChipCore;

/// <summary>What was bought flies in and is counted where it lands.</summary>
public sealed partial class Match3GameUI
{
    /// <summary>What flies in, by <see cref="BoosterType"/>.</summary>
    private static readonly SpawnStringEffectType[] BoosterGifts =
        [SpawnStringEffectType.SuccessBuyMagicHammer, SpawnStringEffectType.SuccessBuyCandyPack, SpawnStringEffectType.SuccessBuyBoosterHBomb];

    /// <summary>Moves that count already and still fly to their number.</summary>
    private int movesInFlight;

    /// <summary>Brings moves to the counter; play goes on when they have come.</summary>
    public void ThrowPurchasedItemEffect(SpawnStringEffectType effect, int count) =>
        BringMoves(effect, count, Vector3.Zero, static () => GameMain.main.DoGameContinue());

    /// <summary>Brings moves that were dug out from their place on the board.</summary>
    public void ThrowPurchasedItemEffectForDigging(SpawnStringEffectType effect, int count, Vector3 start) =>
        BringMoves(effect, count, start, static () => { });

    /// <summary>Brings boosters to their card.</summary>
    public void ThrowPurchasedBoosterItemEffect(BoosterType booster, int count)
    {
        var card = boosterPanelView.GetBoosterButtonWithType(booster)!.Transform;
        StartRoutine(progressInfoView.BuyEffect(BoosterGifts[(int)booster], card, count, Vector3.Zero, UpdateTextBoosterCount));
    }

    public void UpdateTextBoosterCount() => boosterPanelView.UpdateTextBoosterCount();

    private void BringMoves(SpawnStringEffectType effect, int count, Vector3 start, System.Action arrived)
    {
        movesInFlight += count;
        GameMain.main.IncreaseMoveCount(count);
        StartRoutine(progressInfoView.BuyEffect(effect, progressInfoView.throwingTarget, count, start, () =>
        {
            movesInFlight -= count;
            SetMoveCount(GameMain.main.MoveCount);
            arrived();
        }));
    }
}
