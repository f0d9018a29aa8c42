namespace Velvet.GridCore;

/// <summary>A dye rug as levels describe it.</summary>
public sealed record DyeRugConfig(ElementColor color = ElementColor.None)
{
    public DyeRugConfig(int colorIndex) : this((ElementColor)colorIndex) { }
}
