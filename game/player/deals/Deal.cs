using System.Text.Json;

namespace Velvet.Players;

/// <summary>
/// Something that takes time between its beginning and its end: a level, an advert, the shop's question. Plain data, which any version of the game can keep.
/// </summary>
public sealed class Deal
{
    /// <summary>The <see cref="DealKind"/> that knows what to do with it.</summary>
    public string kind = "";

    /// <summary>Which one of its kind: a level, a present, a product.</summary>
    public string what = "";

    /// <summary>The local day that it counts for, however late its end comes. Empty for what belongs to no day.</summary>
    public string day = "";

    /// <summary>When it began, in universal time.</summary>
    public string since = "";

    /// <summary>How far it has come. Each kind counts for itself.</summary>
    public int step;

    /// <summary>The player has done all that it asks for: it pays whatever becomes of the game.</summary>
    public bool isEarned;

    /// <summary>What it gives, as it stood when it began.</summary>
    public DealReward[] pays = [];

    [KeepsMore] public Dictionary<string, JsonElement>? more;

    /// <summary>Credits what was noted, so many times, and answers with the receipt; the caller saves.</summary>
    /// <param name="item">Where it comes from, for measuring; its kind unless it says more.</param>
    internal Pack Credit(PlayerData player, int times = 1, string? item = null)
    {
        var given = new Pack(item ?? kind, [.. pays.Select(static reward => (reward.type, reward.count))]).Times(times);
        given.Credit(player);
        return given;
    }

    /// <summary>Writes down what a pack gives.</summary>
    public static DealReward[] Note(Pack pack) => [.. pack.Rewards.Select(static reward => new DealReward { type = reward.Type, count = reward.Count })];
}

/// <summary>One of the things that a deal gives.</summary>
public sealed class DealReward
{
    public RewardType type;
    public int count;
}
