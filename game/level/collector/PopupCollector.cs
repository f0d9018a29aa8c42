using System.Collections;
using Popup;
using Velvet.Adverts;
using Velvet.Home;
using Velvet.People;
using Velvet.Popups;

namespace Velvet.Levels;

/// <summary>The twenty presents of the collector along their track. First the gold on it runs on by what was gathered since the last time.</summary>
public sealed partial class PopupCollector : CardPopup
{
    private const float PackInterval = 0.04f, PackTime = 0.25f;
    private const float ScrollRest = 0.4f, ScrollTime = 0.8f, CountRest = 0.5f, LastTime = 0.5f;

    private PlayerCollectorData collectorData = new();
    private Routine? playing;

    public required ProgressBar levelProgress { get; init; }
    public required Caption levelProgressText { get; init; }
    public required Caption Words { get; init; }
    public required Caption collectorTimeText { get; init; }
    public required CollectorTrack progress { get; init; }
    public required ScrollView View { get; init; }
    public required Image collectorItemIcon { get; init; }

    /// <summary>A chip and a piece of the house, of the same colour.</summary>
    public required Image[] OtherPieces { get; init; }
    public required UICollectorPack[] collectorPacks { get; init; }
    public required CollectorItem collectorItem { get; init; }
    public required Heroine Heroine { get; init; }

    /// <summary>The gold has come to rest: presents can be taken, and the popup closed.</summary>
    public bool canClick { get; private set; }

    public override bool CanClose() => base.CanClose() && canClick;

    public override void GoBack()
    {
        FinishPlaying();
        base.GoBack();
    }

    public override void Show()
    {
        base.Show();
        // A touch beside the card stops the gold and closes the popup, as Escape does.
        PopupSystem.Instance?.SetBackBlockerPressedEventOfCurrentPopup(GoBack);
        collectorData = PlayerData.current!.collectorData;
        canClick = false;
        progress.Value = collectorData.LastProgressValue;
        collectorItem.Item.Active = false;
        collectorItemIcon.Sprite = CollectIconTable.Instance?.GetSprite(collectorData.PictureName);
        foreach (var (i, picture) in JewelPack.OtherPieces(collectorData.colorType).Index()) OtherPieces[i].Sprite = picture;
        ShowSegment(collectorData.LastCountValue, collectorData.LastTargetCountValue);
        foreach (var index in collectorPacks.Index().Select(static pair => pair.Index)) ShowPack(index);
        StartRoutine(LetPacksIn());
        StartRoutine(TimeUpdate());
        playing = StartRoutine(PlayIn());
    }

    /// <summary>The present is the player's at once; the gift over the track only shows it.</summary>
    public void OnCollectorPackClaim(int index)
    {
        if (!canClick || CollectorUtility.Claim(index) is not { } pack) return;
        collectorPacks[index].SetAsClaimed();
        collectorPacks[index].Stamp();
        AudioManager.Play_SFX(AudioClipId.Purchased);
        Heroine.Play("happy");
        PopupReward.Open(CurrentPopupBehaviour.KeepShowing, pack.Rewards, 1.5f, 3.5f);
    }

    /// <summary>Another event at once, for an advert. What was gathered for this one is gone with it.</summary>
    public void ResetCollectorWithAds()
    {
        if (canClick) PopupMessage.Ask(Texts.Of("collector.another"), BeginAnother);
    }

    /// <summary>A player who touches anything has seen enough, and may mean to close it.</summary>
    protected override void OnFrame()
    {
        var isTurned = Pointer.Wheel != Vector2.Zero;
        if (Pointer.WentDown || isTurned) FinishPlaying();
        // The list follows the hand, and goes nowhere by itself meanwhile.
        if (View.IsDragged || isTurned) Tween.KillOf(View);
    }

    private static void BeginAnother() => AdvertisementManager.Instance?.ShowAdFor(
        CollectorUtility.NewClaim(), static _ => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupCollector).SetDelayTime(0.75f).Open());

    private void ShowSegment(float count, float target)
    {
        levelProgress.Value = count / target;
        levelProgressText.Label.Text = $"{count:0}/{target:0}";
        var isLast = target == CollectorUtility.CollectorCheckpoint[^1].point - CollectorUtility.CollectorCheckpoint[^2].point && count >= target;
        Words.Key = isLast ? "collector.grand" : "collector.text";
    }

    /// <summary>A present that the gold has still to reach stays locked until then.</summary>
    private void ShowPack(int index)
    {
        var pack = collectorPacks[index];
        if (collectorData.claimedPacks.Contains(index)) pack.SetAsClaimed();
        else if (collectorData.claimedPackIndex >= index || (!collectorData.SliderCanMove && CollectorUtility.CanClaim(index)))
            pack.SetAsReadyClaim(index, OnCollectorPackClaim);
        else pack.SetAsLocked();
    }

    private IEnumerator LetPacksIn()
    {
        foreach (var pack in collectorPacks) pack.Rect.LocalScale = Vector3.Zero;
        foreach (var pack in collectorPacks)
        {
            PopupAnimationUtility.AnimateScale(pack.Rect, Ease.OutBack, 0.25f, 1, PackTime);
            yield return Wait.Seconds(PackInterval);
        }
    }

    private IEnumerator PlayIn()
    {
        yield return Wait.Until(() => canClose);
        yield return Wait.Seconds(ScrollRest);
        yield return ScrollTo(Math.Max(0, FirstToSee()));
        if (collectorData.SliderCanMove)
        {
            if (collectorData.itemCount > collectorData.claimedItemCount) yield return CountIn(collectorData.itemCount - collectorData.claimedItemCount);
            ShowSegment(collectorData.CountValue, collectorData.TargetCountValue);
            yield return RunGold();
        }
        Settle();
    }

    private void Settle()
    {
        canClick = true;
        if (!collectorData.SliderCanMove) return;
        collectorData.SliderCanMove = false;
        Model.Instance.Save();
    }

    /// <summary>Shows the gold at its end at once.</summary>
    private void FinishPlaying()
    {
        if (canClick || !canClose) return;
        StopRoutine(playing);
        foreach (var moving in new WorldItem[] { this, collectorItem.Item }) Tween.KillOf(moving);
        collectorItem.Item.Active = false;
        Settle();
        progress.Value = collectorData.ProgressValue;
        ShowSegment(collectorData.CountValue, collectorData.TargetCountValue);
        for (var index = 0; index < collectorPacks.Length; index++) ShowPack(index);
        ScrollTo(FirstToSee());
    }

    /// <summary>The first present that can be taken, else the last one that was reached.</summary>
    private int FirstToSee() =>
        Enumerable.Range(0, collectorData.claimedPackIndex + 1).Where(CollectorUtility.CanClaim).Append(collectorData.claimedPackIndex).First();

    private Tween CountIn(int count)
    {
        collectorItem.Item.Active = true;
        collectorItem.SetIcon(collectorItemIcon.Sprite);
        collectorItem.SetCount($"x{count}");
        PopupAnimationUtility.AnimateScale(collectorItem.Rect, Ease.OutBack, 0, 1, PackTime);
        return collectorItem.CollectWithTarget(levelProgress.Rect.Position, PackTime + CountRest);
    }

    /// <summary>A checkpoint a second; each that is reached opens its present.</summary>
    private IEnumerator RunGold()
    {
        var reached = CollectorUtility.GetPackIndex(collectorData.itemCount);
        for (var index = collectorData.claimedPackIndex + 1; index <= reached; index++)
        {
            ScrollTo(index);
            yield return RunTo(CollectorUtility.GetProgress(index), (CollectorUtility.GetProgress(index) - progress.Value) * collectorPacks.Length);
            collectorPacks[index].Co_SetAsReadyClaim(index, OnCollectorPackClaim);
        }
        yield return RunTo(collectorData.ProgressValue, LastTime);
    }

    private Tween RunTo(float value, float seconds) => Tween.To(() => progress.Value, to => progress.Value = to, value, seconds).On(this);

    /// <summary>Brings a checkpoint into the upper half of what is seen.</summary>
    private Tween ScrollTo(int index)
    {
        Tween.KillOf(View);
        var way = View.Content!.Height - View.Rect.Height;
        return Tween.ScrollDown(View, 1 - Numbers.Clamp01((CollectorTrack.PlaceOf(index) - View.Rect.Height / 3) / way), ScrollTime).Ease(Ease.InOutSine);
    }

    private IEnumerator TimeUpdate()
    {
        for (string? end = null; ;)
        {
            var left = CollectorUtility.GetRemainingTimeInSeconds();
            end ??= collectorData.collectorExpiredTime;
            collectorTimeText.Label.Text = TimeUtil.HourMinuteSecond(left);
            yield return Wait.Seconds(1);
            // A computer that slept through the pause wakes in the next event.
            if ((left <= 0 || collectorData.collectorExpiredTime != end) && EndEvent()) yield break;
        }
    }

    /// <summary>Closes the popup, unless something lies over it.</summary>
    private bool EndEvent()
    {
        if (!MidnightClock.CanClose(this)) return false;
        CloseInternal();
        return true;
    }
}
