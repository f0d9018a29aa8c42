namespace Popup;

/// <summary>How a popup is to open: <c>PopupSystem.GetOpenBuilder().SetType(PopupType.PopupLanguage).Open()</c>.</summary>
public sealed class PopupOpenBuilder
{
    public PopupType type { get; private set; }
    public CurrentPopupBehaviour currentPopupBehaviour { get; private set; } = CurrentPopupBehaviour.Close;

    /// <summary>What lies behind it is darkened.</summary>
    public bool backgroundEffectEnabled { get; private set; } = true;
    public bool cancelable { get; private set; } = true;

    /// <summary>Called by a touch beside it; closes it unless told otherwise, once it could be seen.</summary>
    public Action? backBlockerEvent { get; private set; } = static () =>
    {
        if (!HastyTouches.IsSurprise) PopupSystem.Instance?.ClosePopup();
    };
    public float delayTime { get; private set; }

    /// <summary>Tells the popup what it is about, before it is seen.</summary>
    public Action<PopupBase>? preparation { get; private set; }

    public PopupOpenBuilder SetType(PopupType value) => With(() => type = value);
    public PopupOpenBuilder SetCurrentPopupBehaviour(CurrentPopupBehaviour value) => With(() => currentPopupBehaviour = value);
    public PopupOpenBuilder SetBackgroundEffectEnabled(bool value) => With(() => backgroundEffectEnabled = value);
    public PopupOpenBuilder SetCancelable(bool value) => With(() => cancelable = value);
    public PopupOpenBuilder SetBackBlockerEvent(Action? value) => With(() => backBlockerEvent = value);
    public PopupOpenBuilder SetDelayTime(float seconds) => With(() => delayTime = seconds);
    public PopupOpenBuilder SetPreparation(Action<PopupBase> value) => With(() => preparation = value);

    /// <summary>The opened popup; none when there is no template of this type.</summary>
    public PopupBase? Open() => PopupSystem.Instance?.Open(this);

    public T? Open<T>() where T : PopupBase => (T?)Open();

    private PopupOpenBuilder With(Action set)
    {
        set();
        return this;
    }
}
