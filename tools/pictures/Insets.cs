namespace Velvet.Tools.Pictures;

/// <summary>Distances from the four edges of a picture, in pixels.</summary>
public readonly record struct Insets(int Left, int Right, int Top, int Bottom)
{
    public override string ToString() => $"{Left},{Right},{Top},{Bottom}";
}
