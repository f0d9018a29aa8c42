namespace Velvet.HomeMap;

/// <summary>Clouds of dust that hide how a room changes.</summary>
internal static class RoomDust
{
    private const float GrowTime = 0.3f, ClearTime = 0.6f, Smallest = 0.4f, Largest = 1.1f;
    private const int Clouds = 5;

    /// <summary>Rises all over a layer of the map.</summary>
    public static void Rise(SceneObject parent, MapLayer layer, int order)
    {
        for (var i = 0; i < Clouds; i++)
        {
            var turn = MathF.Tau * i / Clouds;
            var place = layer.Middle + new Vector2(MathF.Cos(turn), MathF.Sin(turn) * 0.5f) * (layer.Size.X / 4);
            Rise(parent, place, layer.Size.X / 2, order, delay: i * 0.05f);
        }
    }

    private static void Rise(SceneObject parent, Vector2 place, float width, int order, float delay)
    {
        var sprite = Resources.Picture("map-site/dust");
        var cloud = new LivingSprite { Sprite = sprite with { PixelsPerUnit = sprite.FullSize.X / width }, SortingOrder = order };
        var item = new SceneObject("Dust", new Transform { LocalPosition = place, LocalScale = new(Smallest, Smallest, 1) }) { cloud };
        parent.Add(item);
        Tween.Scale(item.Transform, new Vector3(Largest, Largest, 1), GrowTime).Ease(Ease.OutQuad).Delay(delay);
        Tween.Run(ClearTime, share => cloud.Color = Color.White.WithA(1 - share)).On(cloud).Delay(delay + GrowTime).Then(() => World.Destroy(item));
    }
}
