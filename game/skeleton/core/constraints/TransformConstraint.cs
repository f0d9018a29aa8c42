/*
 * Blends bones towards a target bone by writing straight into their world matrices. The skeleton's
 * update pass calls Update after the target and the bones have been placed, and Apply then runs
 * the rotate, translate, scale and shear steps on one bone after another. The mixes start from
 * data and may change later; SetToSetupPose brings them back.
 */
namespace MySkel;

/// <summary>Pulls bones towards the place, rotation, scale and shear of a target.</summary>
public sealed class TransformConstraint : IUpdatable
{
    public readonly TransformConstraintData data;
    public readonly ExposedList<Bone> bones;
    public readonly Bone target;
    public float rotateMix, translateMix, scaleMix, shearMix;

    public TransformConstraint(TransformConstraintData data, Skeleton skeleton)
    {
        this.data = data;
        bones = skeleton.Pick(data.bones);
        target = skeleton.bones.Items[data.target.index];
        SetToSetupPose();
    }

    public int Order => data.order;

    public void Update() => Apply();

    public void Apply()
    {
        // Rotation and translation also act with a negative mix, while scale and shear need one
        // above zero.
        if (rotateMix == 0 && translateMix == 0 && scaleMix <= 0 && shearMix <= 0) return;
        var toRadians = target.a * target.d - target.b * target.c > 0 ? MathUtils.DegRad : -MathUtils.DegRad;
        for (var i = 0; i < bones.Count; i++)
        {
            var bone = bones.Items[i];
            if (rotateMix != 0) Rotate(bone, data.offsetRotation * toRadians);
            if (translateMix != 0) Translate(bone);
            if (scaleMix > 0) Scale(bone);
            if (shearMix > 0) Shear(bone, data.offsetShearY * toRadians);
            // The matrix has moved away from the applied transform, which stays outdated until
            // UpdateAppliedTransform runs.
            bone.appliedValid = false;
        }
    }

    internal void SetToSetupPose() =>
        (rotateMix, translateMix, scaleMix, shearMix) = (data.rotateMix, data.translateMix, data.scaleMix, data.shearMix);

    private void Rotate(Bone bone, float offset)
    {
        var turn = MathUtils.Atan2(target.c, target.a) - MathUtils.Atan2(bone.c, bone.a) + offset;
        // Wrapped before it is mixed: directions of 170 and -170 degrees differ by 340, and half
        // of that would swing the bone far round.
        bone.Rotate(MathUtils.WrapOnce(turn) * rotateMix);
    }

    private void Translate(Bone bone)
    {
        var (x, y) = target.LocalToWorld(data.offsetX, data.offsetY);
        bone.worldX += (x - bone.worldX) * translateMix;
        bone.worldY += (y - bone.worldY) * translateMix;
    }

    private void Scale(Bone bone)
    {
        var x = Factor(bone.WorldScaleX, target.WorldScaleX, data.offsetScaleX);
        (bone.a, bone.c) = (bone.a * x, bone.c * x);
        var y = Factor(bone.WorldScaleY, target.WorldScaleY, data.offsetScaleY);
        (bone.b, bone.d) = (bone.b * y, bone.d * y);
    }

    /// <summary>
    /// Gives the factor for an axis, not its new length: own 2, wanted 3, no offset and a mix of
    /// 0.5 give 2.5 / 2 = 1.25. The check keeps a collapsed axis out of the division.
    /// </summary>
    private float Factor(float own, float wanted, float offset) =>
        own > 0.00001f ? (own + (wanted - own + offset) * scaleMix) / own : own;

    private void Shear(Bone bone, float offset)
    {
        var upright = MathUtils.Atan2(bone.d, bone.b);
        var wanted = MathUtils.Atan2(target.d, target.b) - MathUtils.Atan2(target.c, target.a);
        var turn = MathUtils.WrapOnce(wanted - (upright - MathUtils.Atan2(bone.c, bone.a)));
        // Only the y axis turns. With the bone's axes at 0 and 60 degrees, the target's 90 apart
        // and a mix of 0.5, it goes to 75.
        var angle = upright + (turn + offset) * shearMix;
        var scale = bone.WorldScaleY;
        (bone.b, bone.d) = (MathUtils.Cos(angle) * scale, MathUtils.Sin(angle) * scale);
    }
}
