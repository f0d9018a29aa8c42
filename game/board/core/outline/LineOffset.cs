namespace Velvet.BoardCore;

/// <summary>Where a line lies, seen from the points along which it runs.</summary>
public enum LineOffset
{
    Centered,
    Inner,
    Outer,
}
