namespace Velvet.Services;

/// <summary>Somebody with a house of their own near Thimble Hill, who becomes a friend when the player likes.</summary>
public sealed record Neighbour(string Id, string Name, [property: Names<Sprite>] string Picture)
{
    public static readonly Neighbour[] All =
    [
        new("mila", "Mila", "neighbours/mila"),
        new("noor", "Noor", "neighbours/noor"),
        new("ines", "Ines", "neighbours/ines"),
        new("yuki", "Yuki", "neighbours/yuki"),
        new("tomas", "Tomas", "neighbours/tomas"),
        new("anouk", "Anouk", "neighbours/anouk"),
        new("kofi", "Kofi", "neighbours/kofi"),
        new("linh", "Linh", "neighbours/linh"),
    ];

    /// <summary>None for strangers.</summary>
    public static Neighbour? Find(string id) => Array.Find(All, neighbour => neighbour.Id == id);
}
