namespace Velvet.Activities;

/// <summary>When the wheel can be turned, what stands on it, and what a turn gives.</summary>
public static class SpinUtility
{
    /// <summary>The level from which it stands at home.</summary>
    public const int levelUnlock = 10;

    private const string Source = "spin";
    private const int HoursBetweenAdverts = 4;

    /// <summary>In the order in which they come below the pointer.</summary>
    public static readonly IReadOnlyList<Pack> Segments =
    [
        new(Source, (RewardType.CurrencyGem, 100)),
        new(Source, (RewardType.IngameBoosterLighting, 1)),
        new(Source, (RewardType.StartBoosterMove, 1)),
        new(Source, (RewardType.IngameBoosterHammer, 1)),
        new(Source, (RewardType.StartBoosterBomb, 1)),
        new(Source, (RewardType.IngameBoosterBomb, 1)),
        new(Source, (RewardType.StartBoosterRocket, 1)),
        new(Source, (RewardType.CurrencyCoin, 500)),
    ];

    private static bool HasAllowance => PlayerData.current is { } player && player.freeSpinCount < PlayerData.MaxFreeSpinCount;

    /// <summary>A turn is free: one of those that are given once, or that of today.</summary>
    public static bool Available() =>
        HasAllowance || PlayerData.current is { } player
            && (player.lastSpinTime.Length == 0 || DateTimeUtility.Get(player.lastSpinTime).Date != DateTimeUtility.GetNow().Date);

    /// <summary>Seconds until an advert gives a free turn again.</summary>
    public static float GetRemainingFreeSpinAdsDuration() => PlayerData.current is { nextFreeSpinAdsTime: { Length: > 0 } next }
        ? MathF.Max((float)(DateTimeUtility.Get(next) - DateTimeUtility.GetUtcNow()).TotalSeconds, 0) : 0;

    /// <summary>Draws a segment, pays for the turn and credits what it gives, in one save: the wheel only shows it. None when it cannot be paid.</summary>
    /// <param name="gems">The price of a turn that is paid in gems.</param>
    public static int? Draw(SpinPayment payment, int gems = 0)
    {
        if (PlayerData.current is not { } player) return null;
        switch (payment)
        {
            case SpinPayment.Free when !Available():
            case SpinPayment.Gems when player.gemCount < gems:
                return null;
            case SpinPayment.Free when HasAllowance:
                player.freeSpinCount++;
                break;
            case SpinPayment.Gems:
                player.Receive(RewardType.CurrencyGem, -gems, Source);
                break;
            case SpinPayment.Advert:
                player.nextFreeSpinAdsTime = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow().AddHours(HoursBetweenAdverts));
                break;
        }
        var segment = JxRandom.Next(Segments.Count);
        Segments[segment].Credit(player);
        player.lastSpinTime = DateTimeUtility.ToText(DateTimeUtility.GetNow());
        Model.Instance.Save();
        return segment;
    }
}
