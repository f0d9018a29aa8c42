namespace Popup;

/// <summary>What happens to the popup on top when another one opens.</summary>
public enum CurrentPopupBehaviour
{
    /// <summary>It is seen below the new one.</summary>
    KeepShowing,

    /// <summary>It is gone until those above it have closed.</summary>
    HideTemporary,
    Close,
}
