namespace Velvet.Ui;

/// <summary>Something in a picture that moves to and fro, most in its middle. All in pixels from the upper left.</summary>
/// <param name="Right">How far it goes.</param>
/// <param name="Up">The same upwards.</param>
/// <param name="Seconds">To and fro.</param>
public readonly record struct Sway(float X, float Y, float Width, float Height, float Right, float Up, float Seconds)
{
    /// <summary>Seconds that a movement takes for a pixel, so that it runs through cloth in waves.</summary>
    private const float Lag = 0.0022f;

    /// <summary>How far a pixel goes when the middle goes all the way.</summary>
    public Vector2 Reach(Vector2 pixel)
    {
        var (x, y) = ((pixel.X - X) / Width * 2, (pixel.Y - Y) / Height * 2);
        var rest = 1 - x * x - y * y;
        return rest <= 0 ? default : new Vector2(Right, -Up) * (rest * rest);
    }

    /// <summary>No two swings are alike: a slower one makes them larger and smaller.</summary>
    public Vector2 At(Vector2 pixel, float time)
    {
        var reach = Reach(pixel);
        if (reach == default) return default;
        var turn = 2 * MathF.PI / Seconds * (time - Lag * (pixel.Y + 0.6f * pixel.X));
        return reach * MathF.Sin(turn) * (0.7f + 0.3f * MathF.Sin(0.31f * turn + X));
    }
}
