using Popup;

namespace Velvet.Ui;

/// <summary>
/// Where the player looks. What comes by itself, as the end of a level or a lesson, waits until the screen is free;
/// only what the player asks for may lie over something else.
/// </summary>
public static class Attention
{
    /// <summary>Where else the player may look: at an advert, or at what a store asks. Added from a <c>[ModuleInitializer]</c>.</summary>
    internal static List<Func<bool>> Others { get; } = [];

    /// <summary>The curtain, a popup, a panel, an advert or a purchase is before the player.</summary>
    public static bool IsElsewhere =>
        LoadingScreenController.HidesScene ||
        PopupSystem.IsInstanceExisting && PopupSystem.Instance!.IsShowingPopup() || World.First<PopupPanel>() is not null ||
        IsAway;

    /// <summary>Something that is not the game's own is before the player: an advert, or what a store asks.</summary>
    public static bool IsAway => Others.Exists(static isThere => isThere());

    /// <summary>Runs an action as soon as the screen is free, unless the component that asks for it has gone by then.</summary>
    public static void WhenFree(Component caller, Action action)
    {
        if (IsElsewhere) ExecuteUtility.ExecuteWithCondition(caller, static () => !IsElsewhere, action);
        else action();
    }
}
