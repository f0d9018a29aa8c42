namespace Velvet.HomeMap;

/// <summary>A line of a talk. Who speaks stands first, who listens second, each with a mood; an empty id is nobody.</summary>
public sealed record CloseupItem(string id, string[] objectId, string[] anim, string nextId)
{
    /// <summary>Nobody to be seen.</summary>
    public const string Nobody = "P0_None";

    /// <summary>The part that somebody has in this line: 0 speaks, 1 listens, -1 isn't there.</summary>
    public int HasCharactor(string character) => Array.IndexOf(objectId, character);

    public string SkinName(int index) => objectId[index] switch
    {
        "" => "",
        MapCast.Ghost => Nobody,
        var character => $"{character}_{anim[index]}",
    };
}
