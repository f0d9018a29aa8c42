namespace Velvet.GridCore;

/// <summary>How many hidden things of a kind and size an attempt has.</summary>
public sealed record CollectRandomConfigUnit(CollectionType type, int rowSpan, int colSpan, int numInConf)
{
    /// <summary>Things of the board have this key when their larger span comes first.</summary>
    public string key => $"{type}_{rowSpan}_{colSpan}";
}

/// <summary>Which of the possible hidden things of a board an attempt has.</summary>
public sealed class CollectRandomConfig
{
    /// <summary>Reads the record of a seed; each entry of a list counts only with its first member.</summary>
    public void ParseJson(JxJSONObject seed)
    {
        var wanted = seed["collR"];
        var entries = wanted is { isList: true } ? wanted.Entries().SelectMany(static entry => entry.Members().Take(1)) : wanted.Members();
        foreach (var (key, number) in entries)
        {
            confList.Add(ReadUnit(key, number.i));
            collNumConf[key] = number.i;
        }
        if (seed["presetCollR"] is not { isNull: false } preset) return;
        presetCollR = [.. preset.Numbers().Chunk(2).Where(static pair => pair.Length == 2).Select(static pair => new GridPosition(pair[0], pair[1]))];
    }

    public List<CollectRandomConfigUnit> confList { get; } = [];

    /// <summary>How many of each kind and size there are.</summary>
    public Dictionary<string, int> collNumConf { get; } = [];

    /// <summary>Places that are taken when no choice fits.</summary>
    public HashSet<GridPosition>? presetCollR { get; private set; }

    private CollectRandomConfigUnit ReadUnit(string key, int number)
    {
        var parts = key.Split('_');
        if (parts.Length != 3 || confList.Exists(unit => unit.key == key)) throw new FormatException($"\"collR\" has a wrong or repeated key \"{key}\"");
        return new(DataUtil.ParseEnum<CollectionType>(parts[0]), Span(parts[1]), Span(parts[2]), number);

        static int Span(string text) => int.TryParse(text, out var span) ? span : 0;
    }

    /// <summary>Writes into the record of the seed, where it was read.</summary>
    public void UpdateJsonData(JxJSONObject seed)
    {
        if (confList.Count > 0) seed["collR"] = confList.Json(static unit => JsonParts.From([KeyValuePair.Create(unit.key, unit.numInConf)]));
        if (presetCollR != null) seed["presetCollR"] = JsonParts.From(presetCollR.SelectMany(static place => new[] { place.row, place.col }));
    }
}
