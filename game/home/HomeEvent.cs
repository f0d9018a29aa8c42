using Popup;

namespace Velvet.Home;

/// <summary>
/// Something at home that the player can open for a while or every day: an offer, a gift, a game.
/// Its row tells all that others need of it, and is added from its own folder.
/// </summary>
public record HomeEvent(PopupType Popup)
{
    private static readonly List<HomeEvent> Rows = [];

    public static IReadOnlyList<HomeEvent> All => Rows;

    /// <summary>Names another popup that opens in place of the usual one; none while the usual one opens.</summary>
    public Func<PopupType?>? InPlace { get; init; }

    /// <summary>It is there for the player at this moment.</summary>
    public required Func<PlayerData, bool> IsRunning { get; init; }

    /// <summary>Something is there to take: its button says so.</summary>
    public Func<PlayerData, bool>? IsWaiting { get; init; }

    /// <summary>What kind of thing that is: one button at a time calls, the most pressing one.</summary>
    public HomeCall WaitsAs { get; init; } = HomeCall.Present;

    /// <summary>Seconds until it ends, which its button tells; infinite while it has no end.</summary>
    public Func<float>? Remaining { get; init; }

    /// <summary>Seconds that have passed, for events that count upwards.</summary>
    public Func<float>? Elapsed { get; init; }

    /// <summary>The seconds that its button tells, if any.</summary>
    public float? TimeToTell() => (Remaining ?? Elapsed)?.Invoke() is { } seconds && float.IsFinite(seconds) ? seconds : null;

    /// <summary>Shown in place of the picture of its button, always or while something waits.</summary>
    [Names<Sprite>] public string? Picture { get; init; }
    [Names<Sprite>] public string? WaitingPicture { get; init; }

    public HomeButton? Button { get; init; }

    /// <summary>Called when its button is pressed.</summary>
    public Action? Pressed { get; init; }

    /// <summary>How it comes by itself when the player comes home.</summary>
    public Greeting? Greeting { get; init; }

    /// <summary>Shows its button to who sees it for the first time.</summary>
    public HomeNews? News { get; init; }

    /// <summary>Calls the player back.</summary>
    public Reminder? Reminder { get; init; }

    /// <summary>Call it from a <c>[ModuleInitializer]</c>.</summary>
    public static void Add(params IEnumerable<HomeEvent> rows) => Rows.AddRange(rows);

    public PopupBase? Open(CurrentPopupBehaviour behaviour = CurrentPopupBehaviour.Close)
    {
        News?.Know();
        return PopupSystem.GetOpenBuilder().SetType(InPlace?.Invoke() ?? Popup).SetCurrentPopupBehaviour(behaviour).Open();
    }
}
