/*
 * Carries a purchase from the moment its coins have landed until it is in the player's record.
 * Begin branches on the task type: skins, effects and animations run on to CompletePurchase, while
 * a variant waits in the selecting view for Apply or ExitItemVariant. Coins are taken only in
 * UnlockItem, near the end of either way, so a purchase broken off earlier costs none. The steps
 * share selectedItem, which must be set before Begin; Apply checks it again because an advert may
 * end late.
 */
using System.Collections;
using Analytics;
using Decor;
using Popup;
using Velvet.Adverts;

namespace Dressup;

/// <summary>How each kind of thing shows itself once its price has arrived.</summary>
public sealed partial class DressupController
{
    private const float LiftTime = 0.25f;

    /// <summary>Seconds in which a touch does not yet end what she does.</summary>
    private const float FirstLook = 1;
    private const string AdvertPlace = "unlock_variant";

    private void Begin(TaskView item)
    {
        // TakeBack drops selectedItem only while touch is off, so touch has to be on again before
        // the list is closed here.
        PopupSystem.Instance?.CloseAllPopupsImmediately();
        switch (item.taskType)
        {
            case TaskType.Variant:
                // The item is not among unlockedItems yet, hence one more: with 2 things owned she
                // is shown at step 3, where buying this will bring her.
                look.GoToStep(unlockedItems.Count + 1);
                View.ZoomCamera(item.variant!.cameraType, () =>
                {
                    AudioManager.Play_SFX(AudioClipId.ItemSelect);
                    Tell(UITransitionEventId.ShowVariant);
                });
                break;
            case TaskType.Animation:
                Tell(UITransitionEventId.ShowAnimationOrFX);
                ShowItemAnimation(item);
                break;
            case TaskType.FX:
                Tell(UITransitionEventId.ShowAnimationOrFX);
                ShowItemFX(item);
                break;
            default:
                SwapSkin();
                break;
        }
    }

    /// <summary>Something that is just worn from now on.</summary>
    private void SwapSkin()
    {
        if (selectedItem is not null) CompletePurchase(selectedItem);
    }

    private void ShowItemFX(TaskView item) => fxController.CreateTaskFX(item.fx!.items, () => CompletePurchase(item));

    private void ShowItemAnimation(TaskView item)
    {
        var animation = item.animation!;
        look.GoToStep(unlockedItems.Count + 1);
        Dress(look.Compose());
        // Each part of the animation moves the camera to its own place as it starts; the purchase
        // is completed only after the last.
        Character.PlayAll(animation.GetAnimations(), () => CompletePurchase(item), number => View.ZoomCamera(animation.items[number].cameraType, null));
        StartRoutine(FinishWithATouch());
    }

    /// <summary>
    /// Ends the wait on a touch or when she is done by herself, whichever comes first.
    /// </summary>
    private IEnumerator FinishWithATouch()
    {
        yield return Wait.Seconds(FirstLook);
        yield return Wait.Until(() => Pointer.WentDown || !Character.IsBusy);
        Character.Finish();
    }

    private void CompletePurchase(TaskView item)
    {
        // A second call for the same item stops here, so its price is taken once.
        if (item.IsUnlocked()) return;
        AudioManager.Play_SFX(AudioClipId.ItemApply);
        fxController.CreatePostFX(item.taskEffect.type, item.taskEffect.position, isStart: false);
        Tell(UITransitionEventId.ExitAnimationOrFX);
        // Must come before UnlockItem, which adds the item to the count and would make this one
        // step too many.
        if (item.taskType is TaskType.Animation) look.LeaveSteps();
        else look.GoToStep(unlockedItems.Count + 1);
        UnlockItem(item);
        // Composed only now, because the look reads the lists that UnlockItem has just changed.
        ChangeClothes(look.Compose());
        selectedItem = null;
    }

    private void ShowItemVariant()
    {
        if (selectedItem is not { } item) return;
        View.LookAbove(VariantSelectingUIView.Height / 2, LiftTime);
        variantSelectView.Setup(item, variant => look.Compose(item, variant));
        // Whoever comes back from the gem store finds the variant that the gems were for.
        variantSelectView.SelectVariantCoroutine(item.IsUnlocked() ? Math.Max(item.primary.variantIndex, 0) : triedVariantIndex);
    }

    private void ChangeItemVariant(int variantIndex)
    {
        if (selectedItem is not { } item) return;
        // Choosing the variant already tried on makes no sound.
        if (triedVariantIndex != variantIndex) AudioManager.Play_SFX(AudioClipId.ItemSelect);
        fxController.CreatePostFX(item.taskEffect.type, item.taskEffect.position, isStart: true);
        TryOn(look.Compose(item, variantIndex));
        triedVariantIndex = variantIndex;
    }

    /// <summary>Puts the chosen variant on once it is paid for.</summary>
    private void ApplyItemVariantValidate(Action response)
    {
        if (selectedItem is not { } item || !IsTouchEnabled) return;
        // Kept in a local, for the advert may end after another variant has been tried on.
        var index = triedVariantIndex;
        var cost = item.variant!.cost[index];
        // With a price of 30, a player with 30 gems pays and one with 29 is sent to the store.
        // What is not for sale is put on free.
        if (!item.IsForSale(index)) Apply(item, index, gems: 0, response);
        else if (cost.type is CurrencyType.Ads) AdvertisementManager.Instance?.ShowMeasuredAd(AdvertPlace, () => Apply(item, index, gems: 0, response));
        else if (PlayerData.current is { } player && player.gemCount >= cost.value) PayGems(item, index, cost.value, response);
        else OpenGemStore(cost.value);
    }

    /// <summary>It is hers at once; the gems only show what it has cost.</summary>
    private void PayGems(TaskView item, int index, int gems, Action response)
    {
        CoinFlight.Send(CoinFlight.Gem, currencyView.gemButton.Picture.Rect, variantSelectView.specialButton.Rect);
        Apply(item, index, gems, response);
    }

    /// <summary>Asks for more gems.</summary>
    private void OpenGemStore(int price)
    {
        if (PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGemStore).Open() is not { } store)
        {
            PopupUtility.OpenPopupLiteMessage(Texts.Of("level.needGems", price));
            return;
        }
        Tell(UITransitionEventId.ShowGemStore);
        store.PostAnimateHideEvent += static () => Tell(UITransitionEventId.HideGemStore);
    }

    private void Apply(TaskView item, int index, int gems, Action response)
    {
        // An answer that comes after she has left the variant, or a second one, finds another
        // selection and changes nothing.
        if (selectedItem != item) return;
        selectedItem = null;
        Track(Feature_DRESSUP_TRACKING.TRACKING_TYPE._apply, item, index, item.variant!.cost[index]);
        // Read before UnlockVariant, which may change the answer.
        var isBought = item.IsForSale(index);
        item.primary.UnlockVariant(index);
        item.SetVariant(index);
        AudioManager.Play_SFX(AudioClipId.ItemApply);
        fxController.CreatePostFX(item.taskEffect.type, item.taskEffect.position, isStart: false);
        Character.PlayAll(item.variant!.GetAnimations(), null);
        response();
        View.ZoomCamera(CameraType.ZoomOut, null);
        // A first purchase also owes its coins, so UnlockItem takes both prices together and tells
        // the others.
        if (!item.IsUnlocked())
        {
            UnlockItem(item, gems);
            return;
        }
        if (isBought) GlobalEventObserver.InvokeDressupUnlockEvent();
        Model.Instance.UpdatePlayerDressupData();
        if (gems > 0) PlayerData.current?.AddGem(-gems, "dressup");
        else Model.Instance.Save();
    }

    /// <summary>She wears again what she wore before. What was not bought has cost nothing.</summary>
    private void ExitItemVariant()
    {
        selectedItem = null;
        // Takes back the step ahead that Begin went.
        look.GoToStep(unlockedItems.Count);
        TryOn(look.Compose());
        View.ZoomCamera(CameraType.ZoomOut, null);
    }

    /// <summary>Nobody changes into what they have on.</summary>
    private void TryOn(IReadOnlyList<string> clothes)
    {
        // Compared as sets: neither order nor repeats count as a change.
        if (!outfit.ToHashSet().SetEquals(clothes)) ChangeClothes(clothes);
    }

    private void ChangeClothes(IReadOnlyList<string> clothes)
    {
        // Set before the change begins, so that TryOn meanwhile compares with what she is about to
        // wear.
        outfit = clothes;
        Character.Change.Begin(() => Character.Figure.Wear(clothes));
    }

    /// <summary>
    /// Dresses her at once, without the change that ChangeClothes plays, so an animation can start
    /// in the right clothes.
    /// </summary>
    private void Dress(IReadOnlyList<string> clothes)
    {
        outfit = clothes;
        Character.Figure.Wear(clothes);
    }
}
