namespace Velvet.HomeMap;

/// <summary>A picture that a map is made of, apart from the things on it. Places are units from the middle of the map, y upwards.</summary>
public sealed record MapLayer(string Name, Vector2 Middle, Vector2 Size, int Order)
{
    /// <summary>The layers of a map by name.</summary>
    public static IReadOnlyDictionary<string, MapLayer> Of([Names<TextAsset>("map/")] string plan)
    {
        var layers = Resources.Load<TextAsset>("map/" + plan) is { } file ? JxJSON.Deserialize(file.Text)?["layers"] : null;
        return layers.Members().ToDictionary(static member => member.Key, static member => Read(member.Key, member.Value));
    }

    private static MapLayer Read(string name, JxJSONObject layer)
    {
        var size = new Vector2(layer.GetFloat("w"), layer.GetFloat("h"));
        return new(
            name, MapPlaces.Local(layer.GetFloat("x") + size.X / 2, layer.GetFloat("y") + size.Y / 2), size / MapPlaces.PixelsPerUnit, layer.GetInt("order"));
    }
}
