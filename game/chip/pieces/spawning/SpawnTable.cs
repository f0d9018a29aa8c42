namespace Velvet.ChipCore;

/// <summary>Names of templates by the numbers of their kinds.</summary>
internal sealed class SpawnTable
{
    private readonly Dictionary<int, string> names = [];

    /// <summary>The name of a kind; empty for one without a row.</summary>
    public string this[Enum type] => Find(Convert.ToInt32(type));

    public string Find(int type) => names.GetValueOrDefault(type, "");

    public SpawnTable Add(Enum type, string name)
    {
        names[Convert.ToInt32(type)] = name;
        return this;
    }

    /// <summary>One for each colour: the stem and the colour's letter, or its word.</summary>
    public SpawnTable AddColours(Enum first, string stem, bool words = false)
    {
        for (var i = 0; i < ChipColours.Names.Length; i++) names[Convert.ToInt32(first) + i] = stem + (words ? ChipColours.Names : ChipColours.Letters)[i];
        return this;
    }

    /// <summary>Kinds that are named like their templates.</summary>
    public SpawnTable AddOwnNames<T>(T first, T last) where T : struct, Enum
    {
        foreach (var type in Enum.GetValues<T>())
            if (Convert.ToInt32(type) >= Convert.ToInt32(first) && Convert.ToInt32(type) <= Convert.ToInt32(last)) Add(type, type.ToString());
        return this;
    }
}
