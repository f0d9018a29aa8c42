namespace Velvet.Ui;

/// <summary>Asks a panel to come or to go: what it shows, how it moves, and what reports are told.</summary>
public sealed record PopupPanelAnimInfo(Type popupPanelType)
{
    /// <summary>Where its template is.</summary>
    [Names<SceneObject>]
    public string url { get; init; } = "";
    public PopupPanelWayType wayType { get; init; }

    /// <summary>What the panel is about.</summary>
    public object? data { get; init; }
    public PopupPanelType trackV1 { get; init; }

    /// <summary>How it was closed.</summary>
    public PopupPanelCloseType trackV3 { get; init; }
    public string trackV4 { get; init; } = "";

    /// <summary>Called once, when the panel is about to come.</summary>
    public Action<PopupPanel>? onLoadDone { get; init; }
}

/// <summary>How a panel comes or goes.</summary>
public enum PopupPanelWayType
{
    /// <summary>Like jelly.</summary>
    Normal,

    /// <summary>It fades.</summary>
    Recover,
    SLIDE_UP,
    SLIDE_DOWN,
    SLIDE_LEFT,
    SLIDE_RIGHT,
}

public enum PopupPanelCloseType
{
    Close,
    OK,
    Goto,
}
