namespace Velvet.HomeMap;

/// <summary>Clouds of dust that hide how a room changes.</summary>
internal static class RoomDust
{
    private const float Seconds = 1;
    private const int Clouds = 5;

    /// <summary>Rises all over a layer of the map.</summary>
    public static void Rise(SceneObject parent, MapLayer layer, int order)
    {
        for (var i = 0; i < Clouds; i++)
        {
            var turn = MathF.Tau * i / Clouds;
            var place = layer.Middle + new Vector2(MathF.Cos(turn), MathF.Sin(turn) * 0.5f) * (layer.Size.X / 4);
            parent.Add(DustCloud.New(place, layer.Size.X / 2, order, Seconds, delay: i * 0.05f));
        }
    }
}
