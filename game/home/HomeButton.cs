namespace Velvet.Home;

/// <summary>Where an event stands at home, and what it looks like there.</summary>
/// <param name="Place">Those with a lower number stand above it.</param>
/// <param name="Rank">Of several where something equally pressing waits, the lowest calls.</param>
public sealed record HomeButton(string Name, bool IsLeft, int Place, int Rank, [Names<Sprite>] string Picture)
{
    /// <summary>How often the player has opened something here: those that share a place take turns in it.</summary>
    private static readonly Dictionary<HomeButton, int> Turns = [];

    static HomeButton() => World.OnReset(Turns.Clear);

    /// <summary>Its name, told while it calls and has no time to tell.</summary>
    [NamesText] public string NameKey { get; init; } = "";

    /// <summary>What ends first is in front, until it has been looked at; none while nothing runs.</summary>
    public HomeEvent? FindRunning()
    {
        if (PlayerData.current is not { } player) return null;
        var running = HomeEvent.All.Where(row => row.Button == this && row.IsRunning(player))
            .OrderBy(static row => row.Remaining?.Invoke() ?? float.MaxValue).ToArray();
        return running.Length == 0 ? null : running[Turns.GetValueOrDefault(this) % running.Length];
    }

    /// <summary>It was pressed.</summary>
    public void Open()
    {
        if (FindRunning() is not { } running) return;
        running.Pressed?.Invoke();
        running.Open();
        Turns[this] = Turns.GetValueOrDefault(this) + 1;
        CallingButton.MarkSeen(this);
    }
}
