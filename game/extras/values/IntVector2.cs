namespace Velvet.Extras;

/// <summary>Whole numbers for a place or a step. Parts of a step that are not whole are cut off.</summary>
public readonly record struct IntVector2(int x, int y)
{
    public static IntVector2 operator +(IntVector2 a, IntVector2 b) => new(a.x + b.x, a.y + b.y);
    public static IntVector2 operator -(IntVector2 a, IntVector2 b) => new(a.x - b.x, a.y - b.y);
    public static IntVector2 operator +(IntVector2 a, Vector2 b) => new(a.x + (int)b.X, a.y + (int)b.Y);
    public static IntVector2 operator -(IntVector2 a, Vector2 b) => new(a.x - (int)b.X, a.y - (int)b.Y);
    public static IntVector2 operator *(IntVector2 a, int factor) => new(a.x * factor, a.y * factor);
}
