namespace Velvet.GridCore;

/// <summary>The way in which the honey of a jar splashes.</summary>
public enum HoneyJarType
{
    None,
    Horizontal,
    Vertical,
}
