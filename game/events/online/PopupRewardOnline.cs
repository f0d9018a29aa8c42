using System.Collections;
using Popup;
using Velvet.Popups;

namespace Velvet.Activities;

/// <summary>An alarm clock whose hours are presents: a golden ring follows the time that was played today.</summary>
public sealed partial class PopupRewardOnline : PresentPopup
{
    private const int Minutes = 60;

    /// <summary>The present that the cells show as next; none before they have been shown.</summary>
    private (int Pack, bool IsAvailable, bool IsDone, bool IsDue)? shown;

    public required List<UIRewardOnlinePack> rewardOnlineUIPack { get; init; }
    public required Caption timeText { get; init; }

    /// <summary>Until the next present, in place of the buttons.</summary>
    public required SceneObject Countdown { get; init; }
    public required Label CountdownText { get; init; }

    /// <summary>In their place, too: the present is due, but could not be doubled.</summary>
    public required Caption NoAdvert { get; init; }

    public required ClockRing Ring { get; init; }
    public required RectTransform Hand { get; init; }
    public required SceneObject Next { get; init; }
    public required Image NextPicture { get; init; }
    public required Sticker NextCount { get; init; }
    public required Caption DoneText { get; init; }

    public override void Show()
    {
        base.Show();
        (Present, shown) = (null, null);
        foreach (var (i, pack) in rewardOnlineUIPack.Index())
        {
            pack.SetMinute((i + 1) * RewardOnlineBonusUtility.Interval / 60);
            pack.SetCallback(ClaimButtonPressed);
            PopupAnimationUtility.AnimateScale(pack.Rect, Ease.OutBack, 0, 1, 0.35f, 0.1f + 0.05f * i);
        }
        StartRoutine(Follow());
    }

    protected override void ShowTaken()
    {
        if (shown is not var (index, _, _, _)) return;
        rewardOnlineUIPack[index].SetAsClaimed();
        rewardOnlineUIPack[index].Stamp();
    }

    private IEnumerator Follow()
    {
        while (true)
        {
            if (!IsClaiming)
            {
                UpdateCells();
                UpdateTime();
            }
            yield return Wait.Seconds(1);
        }
    }

    private void UpdateTime()
    {
        // One that waits since yesterday stands beside the time that has brought it.
        var online = Present is { } present && present.day != PlayerData.current!.onlineDay
            ? RewardOnlineBonusUtility.Interval * (RewardOnlineBonusUtility.IndexOf(present) + 1) : RewardOnlineBonusUtility.Online;
        timeText.Label.Text = TimeUtil.HourMinuteSecond(online);
        CountdownText.Text = TimeUtil.HourMinuteSecond(MathF.Max(RewardOnlineBonusUtility.Interval * (RewardOnlineBonusUtility.GetCurrentPack() + 1) - online, 0));
        var minutes = MathF.Min(online / 60, Minutes);
        Ring.Share = minutes / Minutes;
        Hand.LocalAngles = new(0, 0, -6 * minutes);
    }

    private void UpdateCells()
    {
        if (RewardOnlineBonusUtility.Available()) Present ??= RewardOnlineBonusUtility.Note();
        var index = Present is { } present ? RewardOnlineBonusUtility.IndexOf(present) : RewardOnlineBonusUtility.GetCurrentPack();
        var now = (Pack: index, IsAvailable: available, RewardOnlineBonusUtility.IsDone, RewardOnlineBonusUtility.IsDue);
        if (shown == now) return;
        shown = now;
        foreach (var (i, cell) in rewardOnlineUIPack.Index())
        {
            if (now.IsDone || i < now.Pack) cell.SetAsClaimed();
            else if (i == now.Pack && now.IsAvailable) cell.SetAsCurrent();
            else cell.SetAsNext();
        }
        foreach (var button in new[] { claimButton, x2RewardButton })
        {
            // They may still be on their way out after the present before.
            if (now.IsAvailable) button.Item.FadeIn();
            else button.Item.Active = false;
        }
        Countdown.Active = !now.IsAvailable && !now.IsDone && !now.IsDue;
        NoAdvert.Item.Active = !now.IsAvailable && now.IsDue;
        (Next.Active, DoneText.Item.Active) = (!now.IsDone, now.IsDone);
        var (type, count) = RewardOnlineBonusUtility.Packs[now.Pack].Rewards[0];
        NextPicture.Sprite = RewardSpriteTable.Get(type);
        NextCount.Text = $"{count}";
    }
}
