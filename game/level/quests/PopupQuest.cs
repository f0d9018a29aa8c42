/*
 * Shows the quests of the day and pays out for them. Show fills the rows, sorts them and lets them
 * appear one after another. Claims, replacements and chests all go through QuestUtility, which
 * decides whether they succeed; after that UpdateAllQuestViews redraws rows, track and chests from
 * the current state. Rows are addressed by their index in the quest list, whatever their place on
 * the screen.
 */
using System.Collections;
using Popup;
using Velvet.Adverts;
using Velvet.Home;
using Velvet.Popups;
using Yq;

namespace Velvet.Levels;

/// <summary>The ten quests of the day, and the chests for those who do three, seven or all of them.</summary>
public sealed partial class PopupQuest : CardPopup
{
    private const string AdvertPlace = "refresh_quest";
    private const float RowInterval = 0.055f, RowTime = 0.25f;

    public required MidnightClock timeText { get; init; }
    public required ProgressBar progressImage { get; init; }
    public required QuestUIView[] questViews { get; init; }
    public required QuestChest[] Chests { get; init; }

    /// <summary>Stands where the chests were.</summary>
    public required Caption AllDone { get; init; }

    /// <summary>
    /// Needs a loaded player; without one this throws.
    /// </summary>
    private static List<Quest> Quests => PlayerData.current!.questData.allQuest;

    /// <summary>
    /// False sorts before true: a finished, unclaimed quest has (false, false) and comes first, an
    /// unfinished one (false, true), a claimed one (true, false). Moving each row to the end in
    /// that order leaves them sorted.
    /// </summary>
    public override void Show()
    {
        base.Show();
        timeText.NewDay = CloseForNewDay;
        UpdateAllQuestViews();
        // What can be collected stands above, what was collected below.
        foreach (var view in questViews.OrderBy(view => Quests.ElementAtOrDefault(view.index) is { } quest ? (quest.Claimed(), !quest.IsCompleted()) : default))
            view.Rect.MoveLast();
        StartRoutine(LetRowsIn());
    }

    public QuestUIView? GetQuestView(int idx) => questViews.ElementAtOrDefault(idx);

    /// <summary>The gems are the player's at once; they only fly afterwards.</summary>
    public void OnClaim(int idx)
    {
        // A result of null or 0 means nothing was paid, and no sound, stamp or flight of gems
        // follows.
        if (QuestUtility.Claim(idx) is not (> 0 and var gems)) return;
        AudioManager.Play_SFX(AudioClipId.Purchased);
        UpdateAllQuestViews();
        questViews[idx].Stamp();
        EventDispatcher<GlobalEventId>.Instance.NotifyEvent(
            GlobalEventId.GemAnimChange, new CurrencyChangeParams { rewardCount = gems, sourcePosition = questViews[idx].gemIcon.Transform.Position });
    }

    public void OnRefresh(int idx) => AdvertisementManager.Instance?.ShowMeasuredAd(AdvertPlace, () =>
    {
        // Replacing comes before the check below, so the new quest stays even if the popup has
        // gone by the time the callback runs; only the drawing is skipped.
        QuestUtility.Replace(idx);
        if (this == null) return;
        UpdateAllQuestViews();
        PopupAnimationUtility.AnimateScale(questViews[idx].Rect, Ease.OutBack, 0.25f, 1, RowTime);
    });

    /// <summary>
    /// Takes the index of the chest, not the number of quests.
    /// </summary>
    public void UnboxProgress_3Quests() => Unbox(0);
    public void UnboxProgress_7Quests() => Unbox(1);
    public void UnboxProgress_10Quests() => Unbox(2);

    public void UpdateAllQuestViews()
    {
        foreach (var (i, view) in questViews.Index())
        {
            // Rows without a quest are hidden: with eight quests the rows at index 8 and 9
            // disappear.
            view.Item.Active = i < Quests.Count;
            if (i < Quests.Count) view.SetupWithQuest(Quests[i], i, OnClaim, OnRefresh);
        }
        var completed = QuestUtility.CompletedCount;
        // The cast keeps the fraction: 7 of 10 gives 0.7, where whole numbers would give 0.
        progressImage.Value = (float)completed / QuestUtility.QuestsOfDay;
        foreach (var (i, chest) in Chests.Index()) chest.Show(completed >= QuestUtility.ChestAt[i], QuestUtility.CanOpen(i), QuestUtility.IsOpened(i));
        AllDone.Item.Active = Enumerable.Range(0, Chests.Length).All(QuestUtility.IsOpened);
    }

    private void Unbox(int chest)
    {
        // OpenChest returns null when there is nothing to hand out, and then nothing is redrawn.
        if (QuestUtility.OpenChest(chest) is not { } reward) return;
        AudioManager.Play_SFX(AudioClipId.Purchased);
        UpdateAllQuestViews();
        PopupReward.OpenFor(this, reward);
        AdButtonUtility.ShowAds(true);
    }

    private IEnumerator LetRowsIn()
    {
        // All rows shrink to nothing first, or the later ones would stand there in full before
        // their turn. Sorting by sibling index follows the order that Show has set. With ten rows
        // the last one starts 9 × 0.055, about half a second, after the first.
        foreach (var view in questViews) view.Rect.LocalScale = Vector3.Zero;
        foreach (var view in questViews.OrderBy(static view => view.Rect.SiblingIndex))
        {
            PopupAnimationUtility.AnimateScale(view.Rect, Ease.OutBack, 0.25f, 1, RowTime);
            yield return Wait.Seconds(RowInterval);
        }
    }

    /// <summary>
    /// The result tells the clock whether the popup has really closed; while CanClose refuses, it
    /// stays open with the old quests.
    /// </summary>
    private bool CloseForNewDay()
    {
        if (!MidnightClock.CanClose(this)) return false;
        CloseInternal();
        return true;
    }
}
