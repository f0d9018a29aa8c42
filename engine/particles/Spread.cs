namespace VelvetEngine;

/// <summary>A number, or any number between two.</summary>
public readonly record struct Spread(float Low, float High)
{
    /// <summary>The number at a share of the way from low to high.</summary>
    public float At(float share) => Low + (High - Low) * share;

    public static implicit operator Spread(float value) => new(value, value);

    /// <summary>One or two numbers, as data files hold them.</summary>
    internal static Spread Of(float[] numbers) => numbers.Length > 1 ? new Spread(numbers[0], numbers[1]) : numbers[0];
}
