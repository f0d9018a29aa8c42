using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>The bar between two carriages, and which of them lies over the other.</summary>
public sealed partial class ElementTrainCarriage
{
    private const float MinZOffset = 0.0001f;
    private const float ZTop = -0.05f;

    /// <summary>Where the bar to the next carriage begins, and where the one before it holds on.</summary>
    public BoneFollower? joint, jointHead;

    [Fresh] private Transform? jointScaler;
    [Fresh] private ElementTrainCarriage? nextTrainCarriage;

    public void SetNextCarriage(ElementTrainCarriage? next)
    {
        nextTrainCarriage = next;
        if (joint != null) joint.Owner.Active = next != null;
    }

    /// <summary>What is lower on the screen lies over what is higher.</summary>
    internal static int Compare(ElementTrainCarriage a, ElementTrainCarriage b) => b.Transform.Position.Y.CompareTo(a.Transform.Position.Y);

    internal void UpdateCarriageSortingZ(int index) => Transform.LocalPosition = Transform.LocalPosition.WithZ(ZTop - index * 2 * MinZOffset);

    /// <summary>Reaches to the next carriage.</summary>
    internal void UpdateJoint()
    {
        if (joint == null || jointScaler == null || nextTrainCarriage is not { jointHead: { } end } next || next == null) return;
        var way = end.Transform.Position - joint.Transform.Position;
        joint.Transform.Rotation = Quaternion.AboutZ(Vector2.SignedAngle(new(-1, 0), way.XY));
        jointScaler.LocalScale = new(way.XY.Length / joint.Transform.Scale.X, 1, 1);
        var depth = MathF.Max(Transform.LocalPosition.Z, next.Transform.LocalPosition.Z) + MinZOffset;
        jointScaler.LocalPosition = jointScaler.LocalPosition.WithZ(depth - Transform.LocalPosition.Z);
    }

    private void FindJoint()
    {
        if (joint != null && joint.Transform.ChildCount > 0) jointScaler = joint.Transform.GetChild(0);
    }

    private void HideJoint()
    {
        if (joint != null) joint.Owner.Active = false;
    }
}
