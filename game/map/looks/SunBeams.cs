namespace Velvet.HomeMap;

/// <summary>Light that falls across the hill from the upper left, and breathes.</summary>
internal static class SunBeams
{
    private const int Order = 7300;
    private const float Slope = -62, Length = 26;

    private static readonly Material Light = new("sun beams") { Blend = Blend.Screen };
    private static readonly Color Sun = Color.Hex("FFF1C0");

    /// <summary>Where each crosses the middle of the map, how wide and how strong it is, and its time.</summary>
    private static readonly (float X, float Width, float Strength, float Time)[] Beams = [(-2.6f, 2.2f, 0.16f, 9), (0.1f, 1.5f, 0.11f, 7), (2.4f, 2, 0.1f, 11)];

    public static void AddTo(SceneObject scenery)
    {
        var sprite = Resources.Picture("effects/trail");
        foreach (var (x, width, strength, time) in Beams)
        {
            var place = new Transform
            {
                LocalPosition = new(x, 0),
                LocalAngles = new(0, 0, Slope),
                LocalScale = new(Length / sprite.Size.X, width / sprite.Size.Y, 1),
            };
            scenery.Add(new SceneObject("Beam", place)
            {
                new LivingSprite { Sprite = sprite, Color = Sun.WithA(strength), SortingOrder = Order, SharedMaterial = Light },
                new BreathingLight { Time = time },
            });
        }
    }
}
