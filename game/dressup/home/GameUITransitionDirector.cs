using System.Collections;
using Dressup;
using Popup;
using Velvet.Adverts;

namespace Decor;

/// <summary>Decides alone which view at home is seen: the buttons, the variants of a piece, or the wardrobe.</summary>
public sealed class GameUITransitionDirector : Component
{
    private const float LookAtRest = 0.4f;

    private Dictionary<UITransitionEventId, Action<object?>>? responses;

    /// <summary>The panel has made room for the gem store and comes back after it.</summary>
    private bool isInStore;

    /// <summary>Something that was bought shows itself.</summary>
    private bool isShowing;

    public required VariantSelectingUIView variantSelectView { get; init; }
    public required EditClothesUIView editClothesView { get; init; }
    public required DirectUIView directView { get; init; }

    /// <summary>The character comments on something, or is about to.</summary>
    public bool IsTalking { get; private set; }

    /// <summary>Neither a panel nor the wardrobe is open.</summary>
    public bool IsHomeShown => !isInStore && !variantSelectView.Owner.Active && !editClothesView.Owner.Active;

    /// <summary>Nothing stands at the lower edge where a banner comes. The wardrobe leaves its place free, as home does.</summary>
    public bool HasRoomForBanner => !isInStore && !variantSelectView.Owner.Active && !IsTalking;

    /// <summary>Makes room for a popup or comes back after it; a panel that is open stays.</summary>
    public void ForceCloseAllView(bool flag, CurrencyInfo? info)
    {
        if (!IsHomeShown || isShowing || IsTalking) return;
        if (flag) ShowButtons();
        else if (info is not null) directView.Hide(info.showCurrency, info.showSetting, info.showMoreGem, info.showMoreCoin);
        else HideButtons();
    }

    protected override void OnCreate()
    {
        responses = new()
        {
            [UITransitionEventId.ShowVariant] = _ => ShowVariant(),
            [UITransitionEventId.ApplyOrExitVariant] = _ => LeaveVariant(),
            [UITransitionEventId.ShowAnimationOrFX] = _ => Clear(),
            [UITransitionEventId.ExitAnimationOrFX] = _ => ComeBack(),
            [UITransitionEventId.ShowEdit] = _ => ShowEdit(),
            [UITransitionEventId.HideEdit] = _ => HideEdit(),
            [UITransitionEventId.ShowDialog] = _ => MakeRoomForTalk(true),
            [UITransitionEventId.HideDialog] = _ => MakeRoomForTalk(false),
            [UITransitionEventId.ShowGemStore] = _ => LeaveForStore(),
            [UITransitionEventId.HideGemStore] = _ => ComeFromStore(),
        };
        foreach (var (id, response) in responses) EventDispatcher<UITransitionEventId>.Instance.RegisterEvent(id, response);
    }

    protected override void OnDestroyed()
    {
        foreach (var (id, response) in responses!) EventDispatcher<UITransitionEventId>.Instance.RemoveEvent(id, response);
    }

    private static void ShowBanner(bool isShown)
    {
        if (isShown) AdvertisementManager.Instance?.ShowBannerAd();
        else AdvertisementManager.Instance?.HideBannerAd();
    }

    private void ShowButtons() => directView.Show(showMoreGem: true, showMoreCoin: true);

    private void HideButtons()
    {
        directView.Hide(showCurrency: CoinFlight.IsUnderWay, showSetting: false, showMoreGem: true, showMoreCoin: true);
        if (CoinFlight.IsUnderWay) StartRoutine(HidePurse());
    }

    /// <summary>Hides the purse once it has paid, and the player has seen what is left.</summary>
    private IEnumerator HidePurse()
    {
        yield return Wait.Until(static () => !CoinFlight.IsUnderWay);
        yield return Wait.Seconds(LookAtRest);
        if (!directView.IsShown && !variantSelectView.Owner.Active) HideButtons();
    }

    private void LeaveForStore()
    {
        isInStore = true;
        variantSelectView.Hide(animation: true, null);
    }

    private void ComeFromStore()
    {
        isInStore = false;
        variantSelectView.Show(null);
    }

    private void ShowVariant()
    {
        ShowBanner(false);
        PopupSystem.Instance?.CloseAllPopupsImmediately();
        directView.Hide(showCurrency: true, showSetting: false, showMoreGem: false, showMoreCoin: false);
        variantSelectView.Show(null);
    }

    private void LeaveVariant()
    {
        ShowBanner(true);
        if (editClothesView.Owner.Active)
        {
            HideButtons();
            editClothesView.OnApplyOrExitSelectVariant();
        }
        else
        {
            ShowButtons();
        }
        variantSelectView.Hide(animation: true, null);
    }

    private void ComeBack()
    {
        isShowing = false;
        ShowButtons();
    }

    private void Clear()
    {
        isShowing = true;
        PopupSystem.Instance?.CloseAllPopupsImmediately();
        HideButtons();
    }

    private void MakeRoomForTalk(bool isTalking)
    {
        IsTalking = isTalking;
        ShowBanner(!isTalking);
        if (isTalking) HideButtons();
        else ShowButtons();
    }

    private void ShowEdit()
    {
        directView.Hide(showCurrency: false, showSetting: false, showMoreGem: false, showMoreCoin: false);
        editClothesView.Show();
    }

    private void HideEdit()
    {
        ShowButtons();
        editClothesView.Hide();
    }
}
