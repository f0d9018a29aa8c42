namespace Velvet.Players;

/// <summary>Coins, boosters and the like that are given together, such as for a purchase or an advert.</summary>
/// <param name="Item">What measuring calls the source of its coins and gems.</param>
public sealed record Pack(string Item, params IReadOnlyList<(RewardType Type, int Count)> Rewards)
{
    /// <summary>The same several times over.</summary>
    public Pack Times(int count) => this with { Rewards = [.. Rewards.Select(reward => (reward.Type, reward.Count * count))] };

    /// <summary>Credits everything; the caller saves.</summary>
    public void Credit(PlayerData player)
    {
        foreach (var (type, count) in Rewards) player.Receive(type, count, Item);
    }
}
