using Popup;
using Velvet.Popups;

namespace Velvet.Shop;

/// <summary>The weekly membership: no adverts, more lives and spins, cheaper moves and a gift each day.</summary>
public sealed class SeniorMemberManager : SingletonStagehandBehaviour<SeniorMemberManager>
{
    public const string ProductId = "membership_weekly";

    private const string Source = "senior-member";
    private const int GiftGems = 50, PaidDays = 7;

    private static readonly TimedPart<PlayerData> PaidTime = new(nameof(PlayerData.seniorMemberExpiredTime))
    {
        Kind = TimeKind.Duration,
        Own = static player => player.memberTime,
        Time = static player => Lasting.Until(player.seniorMemberExpiredTime, PaidDays * Lasting.Day),
        Move = static (player, seconds) => player.seniorMemberExpiredTime = Lasting.Later(player.seniorMemberExpiredTime, seconds),
    };

    /// <summary>What a member is welcomed with, the first time only.</summary>
    internal static readonly Pack Welcome = new(
        Source,
        (RewardType.CurrencyGem, 1500),
        (RewardType.CurrencyCoin, 2000),
        (RewardType.IngameBoosterLighting, 2),
        (RewardType.IngameBoosterHammer, 2),
        (RewardType.IngameBoosterBomb, 2));

    /// <summary>What is in a membership for somebody: nothing for who comes back.</summary>
    internal static Pack WelcomeOf(PlayerData player) => player.subSeniorMemberTime.Length == 0 ? Welcome : new(Source);

    /// <summary>The popup calls its <see cref="PopupBase.AcceptEvent"/> when the membership was bought.</summary>
    public static PopupSubscription? ShowPopup(CurrentPopupBehaviour behaviour) =>
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSubscription).SetCurrentPopupBehaviour(behaviour).Open<PopupSubscription>();

    public bool isSeniorMember() => PlayerData.current is { isSeniorMember: true, subSeniorMemberTime.Length: > 0 };

    public bool isDiscountOutOfMoveReady() =>
        isSeniorMember() && IsDue(static player => player.nextDiscountOutOfMoveTime);

    public bool isGiftReady() => isSeniorMember() && PlayerData.current!.nextFreeSeniorGiftTime.Length > 0 && IsDue(static player => player.nextFreeSeniorGiftTime);

    /// <summary>Today's cheaper moves are taken; the caller saves.</summary>
    public static void UseDiscount(PlayerData player) => player.nextDiscountOutOfMoveTime = Tomorrow(player);

    /// <summary>The gift of the day; forced, it comes again.</summary>
    public void ApplySeniorMemberGift(bool force)
    {
        if (PlayerData.current is not { } player || !(force || isGiftReady())) return;
        player.ResetFreeSpins();
        player.nextFreeSeniorGiftTime = Tomorrow(player);
        player.AddGem(GiftGems, Source);
        PopupReward.Open(CurrentPopupBehaviour.HideTemporary, [(RewardType.CurrencyGem, GiftGems)], 10, 3)?.SetTitle(Texts.Of("shop.premium"));
    }

    /// <summary>Adverts come back, unless they were removed for good.</summary>
    public void ResetSeniorMemeber()
    {
        if (PlayerData.current is not { } player) return;
        player.isSeniorMember = false;
        player.nextFreeSeniorGiftTime = "";
        player.noAds = player.alreadyNoAds;
        player.stamina.count = Math.Min(player.stamina.count, PlayerData.MaxStaminaCount);
        Model.Instance.Save();
    }

    /// <summary>Until the paid time is over.</summary>
    public static float SecondsLeft => PlayerData.current is { } player ? PaidTime.Left(player) : 0;

    /// <summary>Ends a membership whose paid time is over. One that ended only because the clock was wrong is there again.</summary>
    public void EndWhenOver()
    {
        if (PlayerData.current is not { subSeniorMemberTime.Length: > 0, seniorMemberExpiredTime.Length: > 0 } player) return;
        var isPaid = PaidTime.IsOn(player);
        if (player.isSeniorMember && !isPaid) ResetSeniorMemeber();
        else if (!player.isSeniorMember && isPaid) Resume(player);
    }

    private static void Resume(PlayerData player)
    {
        player.isSeniorMember = player.noAds = true;
        var tomorrow = Tomorrow(player);
        if (player.nextFreeSeniorGiftTime.Length == 0) player.nextFreeSeniorGiftTime = tomorrow;
        Model.Instance.Save();
    }

    /// <summary>What the purchase changes beside its welcome; the caller saves.</summary>
    internal static void Begin(PlayerData player)
    {
        player.alreadyNoAds |= player.noAds && !player.isSeniorMember;
        player.isSeniorMember = player.noAds = true;
        player.ResetFreeSpins();
        player.nextFreeSeniorGiftTime = Tomorrow(player);
        PaidTime.SetAside(player);
        player.seniorMemberExpiredTime = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow().AddDays(PaidDays));
        if (player.subSeniorMemberTime.Length > 0) return;
        player.subSeniorMemberTime = DateTimeUtility.ToText(DateTimeUtility.GetNow());
        player.stamina.Add(PlayerData.MaxStaminaCount, ignoreInfinity: false);
    }

    /// <summary>Due from midnight on, not a day after the last time.</summary>
    private static bool IsDue(Func<PlayerData, string> next) =>
        !PlayerDay.Has(PlayerData.current!, player => next(player) is { Length: > 0 } time ? DateTimeUtility.Get(time).AddDays(-1) : default);

    private static string Tomorrow(PlayerData player) => DateTimeUtility.ToText(PlayerDay.Now(player).AddDays(1));
}
