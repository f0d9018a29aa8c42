namespace Velvet.HomeMap;

/// <summary>Something on the map with the looks that it can have, and what moves and shines in them. Places are pixels of its pictures.</summary>
/// <param name="Looks">How many there are beside the old one.</param>
internal sealed record MapLook(string Area, string Name, int Looks = 1)
{
    /// <summary>The look of what nobody has touched for forty years.</summary>
    public const int Old = -1;

    public Sway[] Sways { get; init; } = [];
    public Shine[] Shines { get; init; } = [];

    /// <summary>It stirs even when it is old.</summary>
    public bool IsAlive { get; init; }

    /// <summary>It stands outside of its room, so nobody lays a sheet over it while the room is built.</summary>
    public bool IsOutside { get; init; }

    /// <summary>What falls off it; empty for most.</summary>
    [Names<ParticleEffect>] public string Sheds { get; init; } = "";

    /// <summary>What is put into it part by part, as skins of a skeleton from "1" on, and how many these are; its own picture is empty then.</summary>
    public (string Skeleton, int Count)? Parts { get; init; }

    /// <summary>Where the switch of a lamp hangs on the wall, in pixels of the map from the foot of the thing; none for most.</summary>
    public (int X, int Y)? Switch { get; init; }

    public string Id => Area + Name;

    public MapPlace Place => MapPlaces.In(Area).First(place => place.Object == Name);

    public string PictureOf(int look) => $"map-{Area}/{Name}-{(look == Old ? "old" : look)}".ToLowerInvariant();
}
