namespace MySkel;

/// <summary>What all constraints of a skeleton have in common; they run by rising order.</summary>
public abstract class ConstraintData(string name, int order)
{
    public readonly string name = name;
    public readonly int order = order;

    /// <summary>The bones that are moved, parents first.</summary>
    public readonly ExposedList<BoneData> bones = new();
}

/// <summary>Turns one bone, or a parent and its child, so that their end reaches a target.</summary>
public sealed class IkConstraintData(string name, int order, BoneData target) : ConstraintData(name, order)
{
    public readonly BoneData target = target;

    /// <summary>The side to which a pair of bones bends: 1 or -1.</summary>
    public int bendDirection = 1;
    public float mix = 1;
}

/// <summary>Pulls bones towards the place, rotation, scale and shear of a target.</summary>
public sealed class TransformConstraintData(string name, int order, BoneData target) : ConstraintData(name, order)
{
    public readonly BoneData target = target;
    public float rotateMix = 1, translateMix = 1, scaleMix = 1, shearMix = 1;
    public float offsetRotation, offsetX, offsetY, offsetScaleX, offsetScaleY, offsetShearY;
}

public enum PositionMode { Fixed, Percent }

public enum SpacingMode { Length, Fixed, Percent }

public enum RotateMode { Tangent, Chain, ChainScale }

/// <summary>Lines bones up along the path that a slot shows.</summary>
public sealed class PathConstraintData(string name, int order, SlotData target) : ConstraintData(name, order)
{
    public readonly SlotData target = target;
    public PositionMode positionMode = PositionMode.Percent;
    public SpacingMode spacingMode;
    public RotateMode rotateMode;
    public float offsetRotation, position, spacing;
    public float rotateMix = 1, translateMix = 1;
}
