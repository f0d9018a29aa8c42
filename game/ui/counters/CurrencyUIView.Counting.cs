using System.Collections;
using Popup;

namespace Velvet.Ui;

/// <summary>Coins and gems: set at once, counted down when some are spent, counted up while a reward flies in.</summary>
public sealed partial class CurrencyUIView
{
    private const float SoundInterval = 0.15f;

    /// <summary>New particles a second for each coin of a reward.</summary>
    private const int ParticleRate = 3;

    /// <summary>The sound of coins goes on.</summary>
    private bool canPlayAddCoinSFX;

    public required CollectParticles coinCollectParticles { get; init; }
    public required CollectParticles gemCollectParticles { get; init; }

    public void UpdateCoin(int value) => coinButton.Number.ShowAtOnce(value);
    public void UpdateGem(int value) => gemButton.Number.ShowAtOnce(value);

    private void UpdateCoin(object? value) => UpdateCoin((int)value!);
    private void UpdateGem(object? value) => UpdateGem((int)value!);
    private void UpdateCoinAnim(object? reward) =>
        CountUp(coinButton, coinCollectParticles, PlayerData.current?.cointCount ?? 0, reward as CurrencyChangeParams);
    private void UpdateGemAnim(object? reward) => CountUp(gemButton, gemCollectParticles, PlayerData.current?.gemCount ?? 0, reward as CurrencyChangeParams);

    private void ShowSpentCoins(int change) => ShowSpent(coinButton.Number, change);
    private void ShowSpentGems(int change) => ShowSpent(gemButton.Number, change);

    /// <summary>
    /// Only what is spent is shown at once: what is won counts up as it flies in. It may be spent before that, so that more is taken than is shown.
    /// </summary>
    private static void ShowSpent(CountingNumber number, int change)
    {
        if (change < 0) number.Value = Math.Max(number.Value + change, 0);
    }

    /// <summary>The number begins to count when the first particle arrives. Without a reward nothing flies, nor to a bar that waits below a popup.</summary>
    private void CountUp(CurrencyPill pill, CollectParticles particles, int total, CurrencyChangeParams? reward)
    {
        if (!Owner.ActiveInScene)
        {
            pill.Number.ShowAtOnce(total);
            return;
        }
        var (delay, seconds) = (particles.GetParticleMoveDuration(), particles.GetDuration());
        pill.Number.CountTo(total, seconds, delay);
        if (reward is null) return;
        Send(particles, PopupSystem.PlaceFor(Transform, reward.sourcePosition), reward.rewardCount);
        CallLater(() =>
        {
            if (pill == coinButton) StartRoutine(PlayAddSounds(pill.Picture.Rect, reward.rewardCount));
            else Ring(pill.Picture.Rect);
        }, delay);
        CallLater(() =>
        {
            canPlayAddCoinSFX = false;
            reward.callback?.Invoke();
        }, delay + seconds);
    }

    private static void Send(CollectParticles particles, Vector3 source, int count)
    {
        var way = particles.targetTransform!.Transform.Position - source;
        particles.Transform.Position = source.WithZ(0);
        particles.SetRotateAngle(MathF.Atan2(way.Y, way.X) / Numbers.Radians - 90);
        particles.SetSpawnRate(count * ParticleRate);
        particles.Play();
    }

    /// <summary>Gems ring once, however many come.</summary>
    private static void Ring(RectTransform icon)
    {
        AudioManager.Play_SFX(AudioClipId.AddGem);
        Hop(icon);
    }

    /// <summary>Rings once for each coin, as long as the number counts.</summary>
    private IEnumerator PlayAddSounds(RectTransform icon, int maxCount)
    {
        canPlayAddCoinSFX = true;
        for (var count = 1; canPlayAddCoinSFX; count++)
        {
            AudioManager.Play_SFX(AudioClipId.AddCoin);
            Hop(icon);
            if (count == maxCount) yield break;
            yield return Wait.Seconds(SoundInterval);
        }
    }

    private static void Hop(RectTransform icon)
    {
        Tween.KillOf(icon);
        icon.LocalScale = new(1.22f, 1.22f, 1);
        Tween.Scale(icon, 1, SoundInterval).Ease(Ease.OutQuad);
    }
}
