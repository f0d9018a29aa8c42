namespace Velvet.Home;

/// <summary>Where an event stands at home, and what it looks like there.</summary>
/// <param name="Place">Those with a lower number stand above it.</param>
/// <param name="Rank">Of several where something equally pressing waits, the lowest calls.</param>
public sealed record HomeButton(string Name, bool IsLeft, int Place, int Rank, [Names<Sprite>] string Picture)
{
    /// <summary>Its name, told while it calls and has no time to tell.</summary>
    [NamesText] public string NameKey { get; init; } = "";

    /// <summary>Its event; none while that does not run.</summary>
    public HomeEvent? FindRunning() =>
        PlayerData.current is { } player ? HomeEvent.All.FirstOrDefault(row => row.Button == this && row.IsRunning(player)) : null;

    /// <summary>Opens the event, as a press on the button does.</summary>
    public void Open()
    {
        if (FindRunning() is not { } running) return;
        running.Pressed?.Invoke();
        running.Open();
        CallingButton.MarkSeen(this);
    }
}
