using Popup;
using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.Ui;

/// <summary>
/// A panel of the home map and its levels. <see cref="PopupPanelManager"/> opens it by its class; it closes itself with <see cref="Close"/>,
/// and is destroyed then unless there is only one of its kind.
/// </summary>
public abstract partial class PopupPanel : Component, IEscape
{
    /// <summary>Events that tell the name of a view when it begins to come, and when it stands there.</summary>
    public const string ShowStartEvent = "UI_VIEW_SHOW_START", ShowFinishedEvent = "UI_VIEW_SHOW_FINISHED";

    /// <summary>"Extra moves" is only left by its buttons.</summary>
    private const string NameThatStays = "Add5";

    private bool isWantedBack;

    protected PopupPanel() => Info = new(GetType());

    public event Action? OnShowDone, OnHideDone;

    /// <summary>What the panel wants to see of the top bar while it is open.</summary>
    public UserInfoParams? userInfoParams { get; set; }

    /// <summary>What it was last asked for.</summary>
    public PopupPanelAnimInfo Info { get; private set; }

    /// <summary>The veil behind it.</summary>
    protected UIBoxOverlayInfo? uiBoxOverlayInfo { get; private set; }

    public bool IsShowing() => showing;
    public bool IsHiding() => hiding;
    public bool IsShowingOrHiding() => showing || hiding;

    /// <summary>Another panel, a popup, an advert or a purchase lies over it.</summary>
    public bool IsCovered => UIBoxOverlay.Top != uiBoxOverlayInfo || PopupSystem.Instance?.IsShowingPopup() is true || Attention.IsAway;

    /// <summary>Comes on top of the other panels.</summary>
    public void ShowPopupPanel(PopupPanelAnimInfo info)
    {
        HastyTouches.SurpriseUnlessAsked();
        HastyTouches.HoldBack();
        isWantedBack = true;
        StopAnim();
        isWantedBack = false;
        Info = info;
        Transform.MoveLast();
        info.onLoadDone?.Invoke(this);
        OnShowEffectStart();
        StartElementEffects(static effect => effect.ShowAnim());
        Come(GetEffectTypeByWayType(info.wayType));
    }

    public void HidePopupPanel(PopupPanelAnimInfo info)
    {
        if (hiding) return;
        HastyTouches.HoldBack();
        StopAnim();
        Info = info;
        OnHideEffectStart();
        StartElementEffects(static effect => effect.HideAnim());
        Go(GetEffectTypeByWayType(info.wayType));
    }

    /// <summary>Hides it in the way of its class.</summary>
    public void Close(PopupPanelCloseType closeType = PopupPanelCloseType.Close, PopupPanelWayType wayType = PopupPanelWayType.Normal, string trackV4 = "") =>
        HidePopupPanel(Info with { trackV3 = closeType, wayType = wayType, trackV4 = trackV4 });

    /// <summary>An open panel answers the back key even if it does nothing with it, so that nothing happens behind it.</summary>
    public virtual bool CanEscape()
    {
        OnEscape();
        return true;
    }

    /// <summary>What the back key does here; nothing unless told.</summary>
    protected virtual void OnEscape() { }

    /// <summary>A touch beside the panel.</summary>
    protected virtual void BoxOverlayClick() { }

    protected virtual void OnShowEffectStart()
    {
        showing = true;
        Owner.Active = true;
        TakeTouches(true);
        uiBoxOverlayInfo?.Show();
        PlayShowEffectSound();
        SetUserInfo(true);
        EventManager.ExecuteEvent(ShowStartEvent, Owner.Name);
    }

    protected virtual void PlayShowEffectSound() => SoundManager_N.Instance?.WindowOpen(1);

    protected virtual void OnShowEffectDone()
    {
        showing = false;
        OnShowDone?.Invoke();
        EventManager.ExecuteEvent(ShowFinishedEvent, Owner.Name);
    }

    protected virtual void OnHideEffectStart()
    {
        hiding = true;
        TakeTouches(false);
        uiBoxOverlayInfo?.Hide();
        PlayHideEffectSound();
    }

    protected virtual void PlayHideEffectSound() => SoundManager_N.Instance?.WindowClose(1);

    protected virtual void OnHideEffectDone()
    {
        hiding = false;
        SetUserInfo(false);
        Owner.Active = false;
        OnHideDone?.Invoke();
        if (isWantedBack) return;
        if (UIManager_N.Instance?.GetCacheSceneObject(GetType()) is null) World.Destroy(Owner);
        else StopAnim();
    }

    protected override void OnCreate()
    {
        Owner.Name = Owner.Name.Replace("(Clone)", "", StringComparison.Ordinal);
        uiBoxOverlayInfo = Owner.GetOrAdd<UIBoxOverlayInfo>();
        // A veil behind a panel that cares for no touch beside it only covers.
        Action beside = BoxOverlayClick;
        if (Owner.Name != NameThatStays && beside.Method.DeclaringType != typeof(PopupPanel)) uiBoxOverlayInfo.BoxOverlayClick = beside;
        UpdateOriginalPos();
        UpdateOriginalScale();
    }

    protected override void OnDestroyed()
    {
        if (!GameManager_N.GameIsActive) return;
        if (AssetBundleManager.Instance is { } bundles && bundles.IsBundleAsset(Info.url)) bundles.UnloadAssetsByTag(Info.url);
        SetUserInfo(false);
    }

    /// <summary>An answer counts once, however often its button is pressed while the panel goes.</summary>
    private void TakeTouches(bool takes) => Owner.GetOrAdd<FadeGroup>().BlocksTouches = takes;

    private void SetUserInfo(bool show)
    {
        if (UserInfo.Current is not { } bar || userInfoParams is not { } wanted) return;
        if (show) bar.Show(wanted);
        else bar.Hide(wanted);
    }
}
