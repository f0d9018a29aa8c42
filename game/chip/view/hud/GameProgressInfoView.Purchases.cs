using System.Collections;
using Velvet.ChipCore;

namespace Match3;

/// <summary>What was bought flies in from the middle of the screen, or from where it was dug out.</summary>
public sealed partial class GameProgressInfoView
{
    private const float ArrivalTime = 0.5f;
    private const float ThrowEffectTime = 1.5f;
    private const float TextTweenTime = 1.2f;

    /// <summary>Where moves land.</summary>
    public Transform throwingTarget => TextMoveCount.Transform;

    /// <summary>The level waits for it, and what was bought arrives also when there is nothing to show.</summary>
    public IEnumerator BuyEffect(SpawnStringEffectType effect, Transform target, int count, Vector3 start, System.Action arrived)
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
        SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.UIEffectAddMove).ShowAt(GetGameCameraPosition(target), 1);
        if (SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.TextEffectAddStuffs) is not { } words) yield break;
        words.ShowAt(GetGameCameraPosition(target), TextTweenTime);
        words.Get<WorldLabel>()!.Text = "+" + count;
        Tween.MoveY(words.Transform, words.Transform.Position.Y + 30, TextTweenTime).Ease(Ease.OutBack);
    }
}
