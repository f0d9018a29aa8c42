/*
 * Shows a score as a label from the spawn pool that rises, fades and goes back to the pool after
 * 1.2 seconds. SetScoreEffect does nothing when no label can be had.
 */
using System.Runtime.CompilerServices;

namespace Velvet.ChipCore;

/// <summary>A score that rises from the board, in the colour of what gave it.</summary>
public static class ScoreEffect
{
    private const float TweenPosYValue = 60;
    private const float TweenTimeValue = 1.2f;
    private const int HighScore = 2000;

    private const int MostDigits = 6;

    public static void SetScoreEffect(int score, Vector3 position, int colorId)
    {
        if (SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.ScoreEffect) is not { } item) return;
        var (text, digits) = (item.Get<WorldLabel>()!, $"{score}");
        (text.Text, text.Color) = (digits[Math.Max(0, digits.Length - MostDigits)..], ChipLooks.ColorOf(colorId));
        // Must come before the rise, whose goal is worked out from the local height that this
        // position gives.
        item.Transform.Position = position;
        // Set in both cases, since a label from the pool may still have the large scale of its
        // last use.
        item.Transform.LocalScale = score >= HighScore ? new(1.4f, 1.4f, 1) : Vector3.One;
        Tween.MoveLocalY(item.Transform, item.Transform.LocalPosition.Y + TweenPosYValue, TweenTimeValue).Ease(Ease.OutBack);
        // Waits 0.9 seconds and fades for 0.3, so it is gone just when the label is despawned at
        // 1.2.
        Tween.Fade(text, 0, TweenTimeValue / 4).Delay(TweenTimeValue * 3 / 4);
        SpawnPool.Despawn(item, TweenTimeValue);
    }

    [ModuleInitializer]
    internal static void Register() => Templates.Register("Chip/GameEffect/ScoreEffect", static () => new("ScoreEffect")
    {
        new WorldLabel { SortingLayer = ChipLooks.EffectLayer, SortingOrder = 20, Font = Fonts.Title, Size = 30, OutlineColor = Color.White, OutlineWidth = 4 },
    });
}
