using System.Text.Json;

namespace Velvet.Players;

/// <summary>
/// Notes that something has run out while there were rewards in it that were earned and not taken. The note stays until the player has been told.
/// </summary>
public sealed class EndingNote
{
    /// <summary>The key of what the player calls it.</summary>
    [NamesText] public string title = "";

    /// <summary>The place that was reached, from 1, and how many there were; 0 for what has none.</summary>
    public int place, places;

    /// <summary>What was in it, as far as the dressing room has a word for it. All of it has been given but the times without limits.</summary>
    public DealReward[] rewards = [];

    /// <summary>The rest, as the home map calls it: "StartProp-ColorBomb-1".</summary>
    public string[] things = [];

    [KeepsMore] public Dictionary<string, JsonElement>? more;
}
