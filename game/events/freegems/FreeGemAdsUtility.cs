using System.Runtime.CompilerServices;
using Velvet.Measuring;
using Yq.Tracker;

namespace Velvet.Activities;

/// <summary>
/// Seven packs to take one after the other: some for nothing, some for an advert, one for money. They begin anew a day after the player has
/// first looked at them.
/// </summary>
public static class FreeGemAdsUtility
{
    /// <summary>The level from which they are offered.</summary>
    public const int levelUnlock = 3;

    public const string Source = "free-gifts";

    /// <summary>How many levels were won since the packs were last offered unasked.</summary>
    private const string Wins = "win_count";
    private const int WinsBetween = 2;
    private const int Hours = 24;

    public static readonly IReadOnlyList<FreeGemAdsDataPack> rewardsData =
    [
        new(FreeGemType.Free, RewardType.CurrencyGem, "", 0, 0, 2),
        new(FreeGemType.Free, RewardType.CurrencyCoin, "", 0, 0, 100),
        new(FreeGemType.Ad, RewardType.IngameBoosterHammer, "", 0, 0, 1),
        new(FreeGemType.Free, RewardType.CurrencyStaminaInf, "", 0, 0, 900),
        new(FreeGemType.Ad, RewardType.StartBoosterRocket, "", 0, 0, 1),
        new(FreeGemType.IAP, RewardType.CurrencyGem, "free_gem_bundle_1", 1.99f, 0, 60),
        new(FreeGemType.Free, RewardType.IngameBoosterLighting, "", 0, 0, 2),
    ];

    private static readonly TimedPart<PlayerData> Programme = new(nameof(PlayerData.freeGemAdCounter), nameof(PlayerData.nextFreeGemAdTime))
    {
        Kind = TimeKind.Event,
        Own = static player => player.freeGemTime,
        Time = static player => Lasting.Until(player.nextFreeGemAdTime, Hours * 3600),
    };

    [ModuleInitializer]
    internal static void Register() => Deals.Add(new(Source)
    {
        Pay = static (player, claim, times) =>
        {
            IncreaseFreeGemAdCounter(player);
            return claim.Credit(player, times);
        },
    });

    /// <summary>The programme runs, or waits to begin.</summary>
    public static bool Available() => PlayerData.current is { } player
        && (player.nextFreeGemAdTime.Length == 0 || GetRemainingFreeGemAdsDuration() > 0);

    /// <summary>The next pack costs nothing, be it the first of a new programme.</summary>
    public static bool HasGift => GetRemainingFreeGemAdsDuration() <= 0 || GetCurrentRewardCount().type is FreeGemType.Free;

    /// <summary>In seconds.</summary>
    public static float GetRemainingFreeGemAdsDuration() => PlayerData.current is { } player
        ? Programme.Left(player) : 0;

    public static int GetRewardCounter() => Math.Clamp(PlayerData.current?.freeGemAdCounter ?? 0, 0, rewardsData.Count) % rewardsData.Count;

    /// <summary>The pack to take next.</summary>
    public static FreeGemAdsDataPack GetCurrentRewardCount() => rewardsData[GetRewardCounter()];

    /// <summary>Begins the programme when none runs.</summary>
    public static void SetTimeResetPack()
    {
        if (PlayerData.current is not { } player || GetRemainingFreeGemAdsDuration() > 0) return;
        Programme.SetAside(player);
        player.freeGemAdCounter = 0;
        player.nextFreeGemAdTime = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow().AddHours(Hours));
        Model.Instance.Save();
    }

    /// <summary>Gives the pack whose turn it is, for nothing, and goes on to the next, in one save.</summary>
    public static Pack Claim()
    {
        var pack = GetCurrentRewardCount().Reward;
        pack.Credit(PlayerData.current!);
        IncreaseFreeGemAdCounter(PlayerData.current!);
        Model.Instance.Save();
        return pack;
    }

    /// <summary>The same pack, for an advert.</summary>
    public static Deal NewClaim() => new() { kind = Source, pays = Deal.Note(GetCurrentRewardCount().Reward) };

    /// <summary>The pack for money was paid and is saved by whoever sells it. One that the store brings late changes nothing about the others.</summary>
    public static void PassPurchase(PlayerData player)
    {
        if (GetCurrentRewardCount().type is FreeGemType.IAP) IncreaseFreeGemAdCounter(player);
    }

    /// <summary>After the last pack comes the first.</summary>
    private static void IncreaseFreeGemAdCounter(PlayerData player)
    {
        var taken = GetRewardCounter() + 1;
        player.freeGemAdCounter = taken % rewardsData.Count;
        AppEventTracker.LogEventRewardAd($"free_gem_ad_{taken}", result: true);
        if (taken < rewardsData.Count || player.tempData.push_freeGems7th_event) return;
        player.tempData.push_freeGems7th_event = true;
        AppEventTracker.PushEvent7FreeGemByAdsRewardVideo();
        Tracker.LogEvent("7free_ads_gem");
    }

    /// <summary>They come by themselves after some wins.</summary>
    internal static bool IsDue(PlayerData player) =>
        player.match3Data.level >= levelUnlock && Preferences.GetInt(Wins) > WinsBetween;

    internal static void NoteGreeting() => Preferences.SetInt(Wins, 0);
}
