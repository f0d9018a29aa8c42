using MySkel;

namespace Velvet.Skeletons;

/// <summary>Keeps its object on a bone of a skeleton.</summary>
public sealed class BoneFollower : Component
{
    public MySkeletonRenderer? skeletonRenderer;
    public string boneName = "";
    public bool followBoneRotation = true;

    /// <summary>The followed bone; none while the skeleton is not there or has no such bone.</summary>
    [Fresh]
    public Bone? bone;

    private Skeleton? followed;

    protected override void OnFirstFrame() => Follow();

    protected override void OnAfterFrame() => Follow();

    /// <summary>Goes to the bone at once.</summary>
    public void Follow()
    {
        if (skeletonRenderer == null || skeletonRenderer.skeleton is not { } skeleton) return;
        if (!ReferenceEquals(skeleton, followed)) (followed, bone) = (skeleton, skeleton.FindBone(boneName));
        if (bone is null) return;
        var home = skeletonRenderer.Transform;
        var place = home.PointToWorld(new(bone.worldX, bone.worldY));
        Transform.Position = place.WithZ(Transform.Position.Z);
        if (followBoneRotation) Transform.Rotation = home.Rotation * Quaternion.AboutZ(bone.WorldRotationX);
    }
}
