namespace MySkel;

public enum BlendMode { Normal, Additive, Multiply, Screen }

/// <summary>A slot as the skeleton's file sets it up.</summary>
public sealed class SlotData(int index, string name, BoneData boneData)
{
    public readonly int index = index;
    public readonly string name = name;
    public readonly BoneData boneData = boneData;
    public float r = 1, g = 1, b = 1, a = 1;
    public string? attachmentName;
    public BlendMode blendMode;

    public string Name => name;
}
