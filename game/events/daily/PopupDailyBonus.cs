using Popup;
using Velvet.Home;
using Velvet.People;
using Velvet.Popups;

namespace Velvet.Activities;

/// <summary>Seven days, and today's bonus to take. While there is none it tells when the next one comes.</summary>
public sealed partial class PopupDailyBonus : PresentPopup
{
    private const float FirstPack = 0.1f, PackInterval = 0.02f, PackTime = 0.5f;

    /// <summary>Pixels by which today's card is wider than usual. With more, the wide last one would reach over the edge of the window.</summary>
    private const float TodayGrows = 30;

    private int today;

    public required Hostess Hostess { get; init; }
    public required List<UIDailyBonusPack> dailyBonusUIPack { get; init; }
    public required MidnightClock nextRewardTime { get; init; }

    public override void Show()
    {
        base.Show();
        Hostess.Greet();
        Present = DailyBonusUtility.Available() ? DailyBonusUtility.Note() : null;
        today = DailyBonusUtility.GetCurrentDay();
        nextRewardTime.NewDay = CloseForNewDay;
        UpdateDailyBonusUIPack();
        foreach (var (i, pack) in dailyBonusUIPack.Index())
        {
            pack.SetDay(i + 1);
            var isToday = available && i == today;
            PopupAnimationUtility.AnimateScale(pack.Rect, Ease.OutBack, 0, isToday ? 1 + TodayGrows / pack.Rect.Width : 1, PackTime, FirstPack + i * PackInterval);
            if (isToday) pack.Rect.MoveLast();
        }
    }

    public void UpdateDailyBonusUIPack()
    {
        foreach (var (i, pack) in dailyBonusUIPack.Index())
        {
            if (i < today) pack.SetAsClaimed();
            else if (i == today && available) pack.SetAsCurrent();
            else pack.SetAsNext();
        }
        claimButton.Item.Active = x2RewardButton.Item.Active = available;
        nextRewardTime.Item.Active = !available;
    }

    protected override void ShowTaken() => dailyBonusUIPack[today].Stamp();

    /// <summary>Closes it, unless something lies over it.</summary>
    private bool CloseForNewDay()
    {
        if (!MidnightClock.CanClose(this)) return false;
        CloseInternal();
        return true;
    }
}
