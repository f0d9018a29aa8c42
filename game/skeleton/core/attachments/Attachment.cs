namespace MySkel;

/// <summary>Something that a slot can show or hold.</summary>
public abstract class Attachment(string name)
{
    public readonly string name = name;

    public string Name => name;
}

/// <summary>An attachment that is seen: a part of an atlas page, tinted.</summary>
public interface IDrawnAttachment
{
    AtlasRegion Region { get; }
    (float R, float G, float B, float A) Color { get; set; }
}
