namespace MySkel;

/// <summary>What a bone takes over from its parent.</summary>
public enum TransformMode
{
    Normal = 0,
    NoRotationOrReflection = 1,
    NoScale = 2,
    NoScaleOrReflection = 6,
    OnlyTranslation = 7,
}

/// <summary>A bone as the skeleton's file sets it up.</summary>
public sealed class BoneData(int index, string name, BoneData? parent)
{
    public readonly int index = index;
    public readonly string name = name;
    public readonly BoneData? parent = parent;
    public float length;
    public float x, y, rotation;
    public float scaleX = 1, scaleY = 1;
    public float shearX, shearY;
    public TransformMode transformMode;

    public string Name => name;
}
