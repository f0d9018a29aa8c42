using System.Runtime.CompilerServices;
using Analytics;
using Decor;
using Popup;
using Velvet.Measuring;
using Velvet.People;
using Velvet.Sessions;

namespace Dressup;

/// <summary>The character at home: what she owns and wears, what can be bought for her next, and the way from a coin to a new dress.</summary>
public sealed partial class DressupController : Component
{
    private const int MostOffered = 2;

    /// <summary>What she wears as long as the player has not been at home.</summary>
    private static readonly string[] Party = ["dress-party", "hair-long", "shoes-heels"];

    private static IReadOnlyList<string> worn = Party;

    /// <summary>What the things on the list cost when the player left home; none before that.</summary>
    private static int[]? prices;

    private readonly List<TaskView> remainingItems = [], unlockedItems = [], activeItemList = [];
    private ChapterLook look = new([], [], []);

    /// <summary>What is being bought or tried on.</summary>
    private TaskView? selectedItem;

    /// <summary>The variant that she tries on. It becomes the item's own when it is paid for.</summary>
    private int triedVariantIndex;

    /// <summary>What she has on, or is about to.</summary>
    private IReadOnlyList<string> outfit = [];

    /// <summary>The thing that ends the chapter.</summary>
    private TaskView? end;

    static DressupController() => World.OnReset(static () => (worn, prices) = (Party, null));

    public static DressupController? Instance { get; private set; }

    /// <summary>What she has on at home, or had when the player left it.</summary>
    public static IReadOnlyList<string> Worn => Instance is { } home && home.look.Compose() is { Count: > 0 } now ? now : worn;

    [ModuleInitializer]
    internal static void TellOthers()
    {
        DressedFigure.WornAtHome = static () => Worn;
        DressedFigure.WornByNerys = static () => NerysLook.WhileOthersAreDressed() ?? Worn;
        HomeScene.PictureOfPlace = GameDressupController.PrepareBgTexture;
        HomeScene.PayableThings = static () => PayableCount;
        HomeScene.ShowThings = static () => World.First<GameDressupController>()?.ShowPopupTask();
    }

    /// <summary>How many things on the list the player can pay for, also away from home. A list that is done counts as one, for the show waits.</summary>
    public static int PayableCount => (Instance?.Prices ?? prices) switch
    {
        null => 0,
        [] => PlayerData.current?.dressupData.AwaitsShow is true ? 1 : 0,
        var all => all.Count(static price => PlayerData.current?.cointCount >= price),
    };

    public required Heroine Character { get; init; }
    public required RoomView View { get; init; }
    public required FXController fxController { get; init; }

    /// <summary>They leave with the dressing gown.</summary>
    public required Flies FXFlies { get; init; }
    public required VariantSelectingUIView variantSelectView { get; init; }
    public required EditClothesUIView editClothesView { get; init; }
    public required CurrencyUIView currencyView { get; init; }

    /// <summary>The counter of coins on the open list, which the one at home makes room for.</summary>
    [Fresh] public CurrencyPill? Purse { get; set; }

    /// <summary>Something has been bought.</summary>
    [Fresh] public Action<TaskView>? UnlockItemFinishEvent;

    /// <summary>There are not enough coins for it.</summary>
    [Fresh] public Action<TaskView>? UnlockItemFailedEvent;

    public bool IsTouchEnabled { get; set; }

    /// <summary>Something is being bought or tried on.</summary>
    public bool IsDressing => selectedItem is not null;

    /// <summary>How much of the chapter is bought, from 0 to 1.</summary>
    public float TaskProgress => (float)unlockedItems.Count / Math.Max(unlockedItems.Count + remainingItems.Count, 1);

    public IReadOnlyList<TaskView> ActiveTasks => activeItemList;
    public bool IsAllItemUnlock => remainingItems.Count == 0;
    public int GetUnlockedItemCount() => unlockedItems.Count;

    public int GetRemainingItemCount() => remainingItems.Count;

    /// <summary>Something that is offered can be paid for, or nothing is left to offer.</summary>
    public bool CanUnlockTask
    {
        get
        {
            UpdateVisibleTask();
            return activeItemList.Count == 0 || activeItemList.Exists(CanPay);
        }
    }

    /// <summary>Something that she owns comes in variants: before that, the wardrobe would be empty.</summary>
    public bool HasVariants => unlockedItems.Exists(static item => item.taskType is TaskType.Variant);

    private int[] Prices
    {
        get
        {
            UpdateVisibleTask();
            return [.. activeItemList.Select(static item => item.primary.costToUnlock.value)];
        }
    }

    /// <summary>Brings a chapter into play, with what the player's record says is bought.</summary>
    public void Initialize(ChapterView chapterView)
    {
        foreach (var item in chapterView.taskView) (item.IsUnlocked() ? unlockedItems : remainingItems).Add(item);
        end = chapterView.taskView.LastOrDefault();
        look = new(chapterView.defaultSkin, unlockedItems, remainingItems);
        look.GoToStep(unlockedItems.Count);
        FXFlies.Owner.Active = look.HasSteps && unlockedItems.Count == 0;
        Dress(look.Compose());
        variantSelectView.ShowEvent = ShowItemVariant;
        variantSelectView.ChangeEvent = ChangeItemVariant;
        variantSelectView.ApplyValidateEvent = ApplyItemVariantValidate;
        variantSelectView.ExitEvent = ExitItemVariant;
        editClothesView.IconClickEvent = OnItemTouched;
        UpdateVisibleTask();
        IsTouchEnabled = true;
    }

    public void ShowWardrobe()
    {
        if (!IsTouchEnabled || IsDressing) return;
        DirectUIView.OnClickEditItem();
        editClothesView.Initialize(unlockedItems, look.Compose());
    }

    /// <summary>How she will look with something from the list, or looks now.</summary>
    public IReadOnlyList<string> LookWith(TaskView? task) => task is null ? look.Compose() : look.ComposeWith(task);

    /// <summary>
    /// At most two things are offered. Each waits for what comes before it, and the one that ends the chapter for all others; the last two come together.
    /// Only what ends the last chapter comes alone: nothing is put on after her song.
    /// </summary>
    public void UpdateVisibleTask()
    {
        var together = PlayerData.current?.dressupData.MoreContent is false ? 1 : MostOffered;
        foreach (var item in remainingItems)
        {
            if (activeItemList.Count >= MostOffered) return;
            if (!activeItemList.Contains(item) && (item != end && CheckPreviousItemUnlocked(item) || remainingItems.Count <= together)) activeItemList.Add(item);
        }
    }

    public bool CheckPreviousItemUnlocked(TaskView item) =>
        item.primary.previousId.Length == 0 || !remainingItems.Exists(other => other.primary.id == item.primary.previousId);

    /// <summary>Buys something from the list: coins fly to it, then it shows itself.</summary>
    public void OnTaskItemTouched(Transform targetTransform, TaskView item)
    {
        if (!IsTouchEnabled || item.IsUnlocked()) return;
        if (!CanPay(item))
        {
            // The list comes back after it.
            var opening = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary);
            if (opening.Open() is null) UnlockItemFailedEvent?.Invoke(item);
            else PopupUtility.OpenPopupLiteMessage(Texts.Of("tasks.needCoins"));
            return;
        }
        selectedItem = item;
        triedVariantIndex = Math.Max(item.primary.variantIndex, 0);
        Track(Feature_DRESSUP_TRACKING.TRACKING_TYPE._start, item, -1, item.primary.costToUnlock);
        IsTouchEnabled = false;
        // Only who closes the list takes it back. Whoever taps beside it wants to go on.
        PopupSystem.Instance?.SetBackBlockerPressedEventOfCurrentPopup(null);
        CoinFlight.Send("icons/coin", (Purse ?? currencyView.coinButton).Picture.Rect, targetTransform, () =>
        {
            // The player has left home meanwhile, and nothing is paid yet.
            if (this == null) return;
            IsTouchEnabled = true;
            if (selectedItem == item) Begin(item);
        });
    }

    /// <summary>The list closes: what its coins are still flying to is not bought.</summary>
    public void TakeBack()
    {
        if (!IsTouchEnabled) selectedItem = null;
    }

    /// <summary>The chapter is complete: to the show.</summary>
    public static void CompletedDressup()
    {
        Model.Instance.UpdatePlayerDressupData();
        Model.Instance.Save();
        PopupSystem.Instance?.CloseAllPopupsImmediately();
        LoadSceneUtility.LoadScene(LoadSceneUtility.FinishScene);
    }

    /// <summary>Tries on other variants of what is owned.</summary>
    public void OnItemTouched(TaskView item)
    {
        if (!IsTouchEnabled) return;
        selectedItem = item;
        triedVariantIndex = Math.Max(item.primary.variantIndex, 0);
        AudioManager.Play_SFX(AudioClipId.ItemSelect);
        Tell(UITransitionEventId.ShowVariant);
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroyed()
    {
        if (!ReferenceEquals(Instance, this)) return;
        (worn, prices) = (Worn, Prices);
        Instance = null;
    }

    private static bool CanPay(TaskView item) => PlayerData.current is { } player && player.cointCount >= item.primary.costToUnlock.value;

    private static void Track(Feature_DRESSUP_TRACKING.TRACKING_TYPE type, TaskView item, int index, Currency price)
    {
        if (PlayerData.current?.dressupData is { } record && record.GetChapterData() is { } chapter)
            AppEventTracker.LogEventDressup(type, item.primary.id, chapter.id, record.currentId, index, price.type, price.value);
    }

    private static void Tell(UITransitionEventId transition) => EventDispatcher<UITransitionEventId>.Instance.NotifyEvent(transition);

    /// <summary>
    /// Makes it the player's: the record gets the item and loses its price in one save, so whatever ends the game before that costs nothing.
    /// </summary>
    private void UnlockItem(TaskView item, int gems = 0)
    {
        remainingItems.Remove(item);
        activeItemList.Remove(item);
        unlockedItems.Add(item);
        item.primary.Unlock();
        FXFlies.Leave();
        Model.Instance.playCharacterData.unlockedItemCount++;
        GlobalEventObserver.InvokeDressupUnlockEvent();
        Model.Instance.UpdatePlayerDressupData();
        if (gems > 0) PlayerData.current?.Earn(-item.primary.costToUnlock.value, -gems, "dressup");
        else PlayerData.current?.AddCoin(-item.primary.costToUnlock.value, "dressup");
        UnlockItemFinishEvent?.Invoke(item);
    }
}
