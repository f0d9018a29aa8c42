namespace Popup;

/// <summary>
/// Opens popups over everything else, the latest on top: <c>PopupSystem.GetOpenBuilder().SetType(PopupType.PopupLanguage).Open()</c>.
/// It darkens what lies behind the one on top, keeps touches from it, and brings back what was hidden for a while.
/// </summary>
public sealed partial class PopupSystem : SingletonStagehandBehaviour<PopupSystem>
{
    private readonly Stack<PopupInfo> popupInfoStack = [];

    /// <summary>A popup is there, perhaps still to be shown.</summary>
    public Action<PopupBase>? ShowPopupEvent;

    /// <summary>The popup on top closes.</summary>
    public Action<PopupBase>? ClosePopupEvent;

    /// <summary>The last popup has closed.</summary>
    public Action? ClearPopupEvent;

    /// <summary>The moments at which the sounds of popups are heard.</summary>
    public Action<PopupType>? PlaySFXOnShowEvent, PlaySFXOnCloseEvent;

    /// <summary>Names the builder of a popup's template; it stands beside the popup's class.</summary>
    public static void Register(PopupType type, Func<SceneObject> build) => Templates.Register(PathOf(type), build);

    /// <summary>Asks for the pictures of a popup that opens soon.</summary>
    public static void Prepare(PopupType type) => Templates.Find(PathOf(type));

    public static PopupOpenBuilder GetOpenBuilder() => new();

    public bool IsShowingPopup() => popupInfoStack.Count > 0;

    public bool IsOpen(PopupType type) => popupInfoStack.Any(info => info.instance.type == type);

    public bool IsOnTop(PopupBase popup) => popupInfoStack.TryPeek(out var top) && top.instance == popup;

    public PopupBase? Open(PopupOpenBuilder builder)
    {
        if (Templates.Find(PathOf(builder.type))?.Get<PopupBase>() is not { } template) return null;
        var popup = Templates.Copy(template, rootTransform);
        (popup.type, popup.cancelable, popup.Owner.Name) = (builder.type, builder.cancelable, builder.type.ToString());
        builder.preparation?.Invoke(popup);
        popup.Owner.Active = builder.delayTime <= 0;
        ShowPopupEvent?.Invoke(popup);
        if (popupInfoStack.TryPeek(out var covered)) Cover(covered, builder.currentPopupBehaviour);
        var info = new PopupInfo(popup, builder.backgroundEffectEnabled, builder.backBlockerEvent) { IsDelayed = builder.delayTime > 0 };
        popupInfoStack.Push(info);
        // The blocker begins anew, so that a second touch of what has opened the popup does not close it again.
        backBlocker.Owner.Active = false;
        PlaceBlocker();
        if (info.IsDelayed) ExecuteUtility.ExecuteAfterSeconds(this, builder.delayTime, () => ShowFirst(info));
        else ShowFirst(info);
        return popup;
    }

    /// <summary>The same in one call; without <paramref name="exitByBackBlocker"/> touches beside it do nothing.</summary>
    public PopupBase? ShowPopup(PopupType type, CurrentPopupBehaviour behaviour, bool exitByBackBlocker, bool enableBackgroundEffect, float delayTime) =>
        ShowPopup(type, behaviour, exitByBackBlocker ? ClosePopup : null, enableBackgroundEffect, delayTime);

    public PopupBase? ShowPopup(
        PopupType type, CurrentPopupBehaviour behaviour, Action? backBlockerPressedEvent, bool enableBackgroundEffect, float delayTime) =>
        Open(GetOpenBuilder()
            .SetType(type)
            .SetCurrentPopupBehaviour(behaviour)
            .SetBackBlockerEvent(backBlockerPressedEvent)
            .SetBackgroundEffectEnabled(enableBackgroundEffect)
            .SetDelayTime(delayTime));

    /// <summary>Closes the popup on top, if it lets itself be closed.</summary>
    public void ClosePopup()
    {
        if (!popupInfoStack.TryPeek(out var top) || !top.instance.CanClose()) return;
        popupInfoStack.Pop();
        ClosePopupEvent?.Invoke(top.instance);
        top.Close(forceDestroying: true);
        PlaySFXOnCloseEvent?.Invoke(top.instance.type);
        PlaceBlocker();
        if (!popupInfoStack.TryPeek(out var next)) ClearPopupEvent?.Invoke();
        else if (!next.IsHidden) next.instance.OnCovered(false);
        else if (!next.IsDelayed) next.Show();
        RefreshBackdrop();
    }

    public void CloseAllPopupsImmediately()
    {
        PopupInfo[] open = [.. popupInfoStack];
        popupInfoStack.Clear();
        foreach (var info in open) info.Close(forceDestroying: true);
        PlaceBlocker();
        RefreshBackdrop();
    }

    /// <summary>Lets the popup on top answer the back key; false when there is none.</summary>
    public bool GoBack()
    {
        if (!popupInfoStack.TryPeek(out var top)) return false;
        top.instance.GoBack();
        return true;
    }

    /// <summary>Changes what a touch beside the popup on top does.</summary>
    public void SetBackBlockerPressedEventOfCurrentPopup(Action? action)
    {
        if (!popupInfoStack.TryPeek(out var top)) return;
        top.backBlockerPressedEvent = action;
        PlaceBlocker();
    }

    private static string PathOf(PopupType type) => "PopupSystem/" + type;

    private void Cover(PopupInfo covered, CurrentPopupBehaviour behaviour)
    {
        if (behaviour is CurrentPopupBehaviour.KeepShowing)
        {
            covered.instance.OnCovered(true);
            return;
        }
        if (behaviour is CurrentPopupBehaviour.Close) popupInfoStack.Pop();
        covered.Close(forceDestroying: behaviour is CurrentPopupBehaviour.Close);
    }

    /// <summary>One that was closed while it waited for its time does not appear; one that was covered meanwhile comes when it is on top again.</summary>
    private void ShowFirst(PopupInfo info)
    {
        info.IsDelayed = false;
        if (!info.IsHidden || !popupInfoStack.TryPeek(out var top) || top != info) return;
        info.Show();
        RefreshBackdrop();
        PlaySFXOnShowEvent?.Invoke(info.instance.type);
    }
}
