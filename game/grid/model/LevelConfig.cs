using Velvet.Foundation;

namespace Velvet.GridCore;

/// <summary>A level as its table describes it.</summary>
public sealed partial class LevelConfig(JxJSONObject json)
{
    public int id { get; } = json.GetInt("id");
    public int moves { get; } = json.GetInt("moves");

    /// <summary>The boards that an attempt can begin with; none until they are read from a table of their own.</summary>
    public JxJSONObject? seeds { get; private set; } = json["seeds"];

    public void SetSeeds(JxJSONObject list) => seeds = list;
}
