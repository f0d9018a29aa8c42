namespace VelvetEngine;

/// <summary>Four numbers: shader values, tangents, the game's own numbers of a particle.</summary>
public readonly record struct Vector4(float X, float Y, float Z, float W)
{
    public static Vector4 Zero => default;

    public Vector3 XYZ => new(X, Y, Z);
}
