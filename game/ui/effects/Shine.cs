namespace Velvet.Ui;

/// <summary>A light in a picture that grows and fades.</summary>
/// <param name="Least">What remains of it when it is weakest, as a share.</param>
public readonly record struct Shine(float X, float Y, float Size, Color Color, float Seconds, float Least = 0)
{
    public float At(float time) => Least + (1 - Least) * (0.5f + 0.5f * MathF.Sin(2 * MathF.PI * time / Seconds + X * 0.7f + Y));
}
