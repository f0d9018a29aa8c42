using System.Collections;

namespace Velvet.ChipCore;

/// <summary>What was bought flies in and is counted where it lands.</summary>
public sealed partial class Match3GameUI
{
    private const float ArrivalTime = 0.5f;
    private const float ThrowEffectTime = 1.5f;
    private const float TextTweenTime = 1.2f;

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
    public void ThrowPurchasedBoosterItemEffect(BoosterType booster, int count) =>
        StartRoutine(BuyEffect(BoosterGifts[(int)booster], Vector3.Zero, Boosters.GetBoosterButtonWithType(booster)!.Transform, count, UpdateTextBoosterCount));

    public void UpdateTextBoosterCount() => Boosters.UpdateTextBoosterCount();

    private void BringMoves(SpawnStringEffectType effect, int count, Vector3 start, System.Action arrived)
    {
        movesInFlight += count;
        GameMain.main.IncreaseMoveCount(count);
        StartRoutine(BuyEffect(effect, start, Counts.Moves.Transform, count, () =>
        {
            movesInFlight -= count;
            SetMoveCount(GameMain.main.MoveCount);
            arrived();
        }));
    }

    /// <summary>The level waits for it, and what was bought arrives also when there is nothing to show.</summary>
    private IEnumerator BuyEffect(SpawnStringEffectType effect, Vector3 start, Transform target, int count, System.Action arrived)
    {
        GameMain.main.throwingMoveEffectCount++;
        SoundSFX.PlayCap(SFXIndex.BuyBooster);
        if (SpawnStringEffect.GetSpawnEffectObject(effect) is { } item)
        {
            var place = item.Transform;
            (place.Position, place.LocalScale) = (start, Vector3.Zero);
            // Moves come in threes, fives and other numbers; a booster is its own picture.
            if (item.GetBelow<WorldLabel>() is { } number) number.Text = "+" + count;
            yield return Tween.Scale(place, 1, ArrivalTime).Ease(Ease.OutBack);
            Tween.MoveX(place, target.Position.X, ThrowEffectTime).Ease(Ease.InOutBack);
            Tween.MoveY(place, target.Position.Y, ThrowEffectTime).Ease(Ease.InOutCubic);
            Tween.Sequence().Append(Tween.Scale(place, 1.18f, ThrowEffectTime / 2)).Append(Tween.Scale(place, 0.5f, ThrowEffectTime / 2)).On(place);
            yield return Wait.Seconds(ThrowEffectTime);
            SpawnPool.Despawn(item);
        }
        SoundSFX.PlayCap(SFXIndex.IncreaseBooster);
        GameMain.main.throwingMoveEffectCount--;
        arrived();
        SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.UIEffectAddMove).ShowAt(target.Position.WithZ(0), 1);
        if (SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.TextEffectAddStuffs) is not { } words) yield break;
        words.ShowAt(target.Position.WithZ(0), TextTweenTime);
        words.Get<WorldLabel>()!.Text = "+" + count;
        Tween.MoveY(words.Transform, words.Transform.Position.Y + 30, TextTweenTime).Ease(Ease.OutBack);
    }
}
