using Popup;
using Velvet.Home;
using Velvet.People;
using Velvet.Popups;

namespace Velvet.Activities;

/// <summary>Seven days, and today's bonus to take. While there is none it tells when the next one comes.</summary>
public sealed partial class PopupDailyBonus : PresentPopup
{
    private const float FirstPack = 0.1f, PackInterval = 0.02f, PackTime = 0.5f;

    /// <summary>By so many pixels, which leaves the wide last card inside of the window.</summary>
    private const float TodayGrows = 30;

    private bool hasBonus;

    public required Hostess Hostess { get; init; }
    public required List<UIDailyBonusPack> dailyBonusUIPack { get; init; }
    public required MidnightClock nextRewardTime { get; init; }

    public override bool available => hasBonus;

    protected override bool IsDue => DailyBonusUtility.Available();

    public override void Show()
    {
        base.Show();
        Hostess.Greet();
        hasBonus = IsDue;
        nextRewardTime.NewDay = CloseForNewDay;
        UpdateDailyBonusUIPack();
        foreach (var (i, pack) in dailyBonusUIPack.Index())
        {
            pack.SetDay(i + 1);
            var isToday = hasBonus && i == DailyBonusUtility.GetCurrentDay();
            PopupAnimationUtility.AnimateScale(pack.Rect, Ease.OutBack, 0, isToday ? 1 + TodayGrows / pack.Rect.Width : 1, PackTime, FirstPack + i * PackInterval);
            if (isToday) pack.Rect.MoveLast();
        }
    }

    public void UpdateDailyBonusUIPack()
    {
        var today = DailyBonusUtility.GetCurrentDay();
        foreach (var (i, pack) in dailyBonusUIPack.Index())
        {
            if (i < today) pack.SetAsClaimed();
            else if (i == today && hasBonus) pack.SetAsCurrent();
            else pack.SetAsNext();
        }
        claimButton.Item.Active = x2RewardButton.Item.Active = hasBonus;
        nextRewardTime.Item.Active = !hasBonus;
    }

    protected override Pack? Take(int multiplier)
    {
        var today = DailyBonusUtility.GetCurrentDay();
        if (DailyBonusUtility.Claim(multiplier) is not { } bonus) return null;
        hasBonus = false;
        dailyBonusUIPack[today].Stamp();
        return bonus;
    }

    /// <summary>Only when nothing lies over it.</summary>
    private bool CloseForNewDay()
    {
        if (!MidnightClock.CanClose(this)) return false;
        CloseInternal();
        return true;
    }
}
