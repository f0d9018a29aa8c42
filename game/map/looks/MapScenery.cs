namespace Velvet.HomeMap;

/// <summary>What a map is made of beneath its things: sky, ground, walls, clouds. Much of it stirs a little all the time.</summary>
public static partial class MapScenery
{
    /// <summary>Lays a map onto its ground.</summary>
    public static void AddTo(SceneObject ground, MapType map)
    {
        var scenery = new SceneObject("Scenery");
        ground.Add(scenery);
        if (map == MapType.House) AddHouse(scenery);
        else AddIsland(scenery);
    }

    /// <summary>A layer in its place, with what stirs in it.</summary>
    internal static LivingSprite Add(SceneObject parent, MapLayer layer, string folder, Sway[]? sways = null, float cell = 60)
    {
        var sprite = Resources.Picture($"{folder}/{layer.Name}".ToLowerInvariant());
        var picture = new LivingSprite
        {
            Sprite = sprite with { PixelsPerUnit = sprite.FullSize.X / layer.Size.X },
            SortingOrder = layer.Order,
            Sways = sways ?? [],
            Cell = cell,
        };
        parent.Add(new SceneObject(layer.Name, new Transform { LocalPosition = layer.Middle }) { picture });
        return picture;
    }
}
