namespace Velvet.Players;

/// <summary>What lives in a player's record while it is loaded, and stands in its file as plain data.</summary>
internal sealed record LivingPart
{
    public required Action<PlayerData> Read { get; init; }
    public required Action<PlayerData> Write { get; init; }

    /// <summary>Called when a guest begins to play in the player's place, and when the player goes on.</summary>
    public Action<PlayerData> Rest { get; init; } = static _ => { };
    public Action<PlayerData> GoOn { get; init; } = static _ => { };
}
