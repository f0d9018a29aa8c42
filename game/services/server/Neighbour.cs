namespace Velvet.Services;

/// <summary>Somebody with a house of their own near Thimble Hill, who becomes a friend when the player likes.</summary>
public sealed record Neighbour(string Id, string Name, [property: Names<Sprite>] string Picture)
{
    public static readonly Neighbour[] All =
    [
        new("mila", "Mila", "letters/neighbour-mila"),
        new("noor", "Noor", "letters/neighbour-noor"),
        new("ines", "Ines", "letters/neighbour-ines"),
        new("yuki", "Yuki", "letters/neighbour-yuki"),
        new("tomas", "Tomas", "letters/neighbour-tomas"),
        new("anouk", "Anouk", "letters/neighbour-anouk"),
        new("kofi", "Kofi", "letters/neighbour-kofi"),
        new("linh", "Linh", "letters/neighbour-linh"),
    ];

    /// <summary>None for strangers.</summary>
    public static Neighbour? Find(string id) => Array.Find(All, neighbour => neighbour.Id == id);
}
