namespace Velvet.Players;

/// <summary>An offer to go on after a level was lost so many times: moves, and presents that come with them.</summary>
public sealed class AddMovesData
{
    public AddMovesData(JxJSONObject json)
    {
        (Id, Cost, AddMove) = (json.GetInt("Id"), json.GetInt("Cost"), json.GetInt("AddMove"));
        AddBoosters = [.. json["AddBooster"].Entries().Select(SystemAwardItem.FromJson)];
        foreach (var item in AddBoosters) item.trackSource = TrackGotSource.AddMoves;
    }

    public int Id { get; }

    /// <summary>Gems.</summary>
    public int Cost { get; }
    public int AddMove { get; }
    public SystemAwardItem[] AddBoosters { get; }
}

/// <summary>The offers of more moves.</summary>
public sealed class AddMovesConfig : Singleton<AddMovesConfig>
{
    private readonly List<AddMovesData> data = [];

    public void Init()
    {
        data.Clear();
        ConfigTable.Read("AddMoves", "AddMovesConfig::Init: Config", (_, row) => data.Add(new(row)));
    }

    /// <summary>The offer for so many losses, or the last one before it; none when all are for more.</summary>
    public AddMovesData? GetAddMovesData(int times) =>
        data.Find(offer => offer.Id == times) ?? data.Where(offer => offer.Id < times).MaxBy(static offer => offer.Id);
}
