namespace Velvet.Players;

/// <summary>What becomes of deals of one kind. The room that begins them registers its row with <see cref="Deals.Add"/>.</summary>
/// <param name="Name">Stands in the records of players, so it stays.</param>
public sealed record DealKind(string Name)
{
    /// <summary>
    /// Gives what the deal is about, so many times, in whichever record it belongs to, and answers with the receipt. It is called once a deal; the caller saves.
    /// </summary>
    public Func<PlayerData, Deal, int, Pack> Pay { get; init; } = static (player, deal, times) => deal.Credit(player, times);

    /// <summary>Called at the next start when the game has ended while the deal was open. Most come to nothing then.</summary>
    public Action<PlayerData, Deal> CutOff { get; init; } = static (_, _) => { };

    /// <summary>It stays open over restarts: its answer comes from outside, as that of the store, or it is a present that can still be taken.</summary>
    public bool Waits { get; init; }
}
