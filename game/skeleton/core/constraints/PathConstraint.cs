/*
 * Apply moves, turns and, in one mode, stretches bones in world space while the target slot shows
 * a path and a mix is above zero. It works in a fixed order over shared buffers: MeasureSpaces
 * fills the spaces and lengths, ComputeWorldPositions turns the spaces into points on the path,
 * and PlaceBones carries the bones to them. The buffers are refilled on each run, so the order
 * must stay.
 */
namespace MySkel;

/// <summary>Lines bones up along the path that a slot shows.</summary>
public sealed partial class PathConstraint : IUpdatable
{
    public readonly PathConstraintData data;
    public readonly ExposedList<Bone> bones;
    public readonly Slot target;
    public float position, spacing, rotateMix, translateMix;

    /// <summary>The way from each point to the one before it.</summary>
    private readonly ExposedList<float> spaces = new();

    /// <summary>x, y and the angle of the path for each space.</summary>
    private readonly ExposedList<float> positions = new();

    /// <summary>The bones' lengths in the pose.</summary>
    private readonly ExposedList<float> lengths = new();

    public PathConstraint(PathConstraintData data, Skeleton skeleton)
    {
        this.data = data;
        bones = skeleton.Pick(data.bones);
        target = skeleton.slots.Items[data.target.index];
        SetToSetupPose();
    }

    public int Order => data.order;

    public void Update() => Apply();

    public void Apply()
    {
        if (target.Attachment is not PathAttachment path || rotateMix <= 0 && translateMix <= 0) return;
        // Chain modes aim each bone at the next point, so three bones need four points; Tangent
        // reads the angle at the bone's own point and needs three.
        MeasureSpaces(data.rotateMode == RotateMode.Tangent ? bones.Count : bones.Count + 1);
        ComputeWorldPositions(path, data.rotateMode == RotateMode.Tangent);
        PlaceBones();
    }

    internal void SetToSetupPose() =>
        (position, spacing, rotateMix, translateMix) = (data.position, data.spacing, data.rotateMix, data.translateMix);

    private void MeasureSpaces(int count)
    {
        spaces.Resize(count);
        lengths.Resize(bones.Count);
        spaces.Items[0] = 0;
        for (var i = 1; i < count; i++)
        {
            var bone = bones.Items[i - 1];
            var length = lengths.Items[i - 1] = bone.data.length * bone.WorldScaleX;
            // A spacing of -60 after a bone of length 50 gives 0 instead of -10, so bones never
            // run backwards along the path.
            spaces.Items[i] = data.spacingMode == SpacingMode.Length ? MathF.Max(0, length + spacing) : spacing;
        }
    }

    private void PlaceBones()
    {
        var at = positions.Items;
        var (boneX, boneY) = (at[0], at[1]);
        var offset = data.offsetRotation;
        var keepsTips = offset == 0 && data.rotateMode == RotateMode.Chain;
        var holder = target.bone;
        // A mirrored holder turns the other way round: 90 degrees become about 1.57 radians, or
        // -1.57 when the determinant is not positive.
        offset *= holder.a * holder.d - holder.b * holder.c > 0 ? MathUtils.DegRad : -MathUtils.DegRad;

        for (var i = 0; i < bones.Count; i++)
        {
            var bone = bones.Items[i];
            bone.worldX += (boneX - bone.worldX) * translateMix;
            bone.worldY += (boneY - bone.worldY) * translateMix;
            var next = (i + 1) * PointNumbers;
            var (x, y) = (at[next], at[next + 1]);
            var (dx, dy) = (x - boneX, y - boneY);
            if (data.rotateMode == RotateMode.ChainScale && lengths.Items[i] != 0)
            {
                // Only the bone's x axis is stretched: a gap of 60 for a length of 40 at half mix
                // gives 1.25.
                var scale = (MathF.Sqrt(dx * dx + dy * dy) / lengths.Items[i] - 1) * rotateMix + 1;
                (bone.a, bone.c) = (bone.a * scale, bone.c * scale);
            }
            (boneX, boneY) = (x, y);
            if (rotateMix > 0)
            {
                var turn = Direction(i, dx, dy) - MathUtils.Atan2(bone.c, bone.a);
                if (keepsTips)
                {
                    // The next bone begins where this one ends, not where the path would have it.
                    var (cos, sin) = (MathUtils.Cos(turn), MathUtils.Sin(turn));
                    boneX += (bone.data.length * (cos * bone.a - sin * bone.c) - dx) * rotateMix;
                    boneY += (bone.data.length * (sin * bone.a + cos * bone.c) - dy) * rotateMix;
                }
                else turn += offset;
                bone.Rotate(MathUtils.WrapOnce(turn) * rotateMix);
            }
            // The world values were changed directly, so the applied local ones must be worked out
            // again before another constraint uses them.
            bone.appliedValid = false;
        }
    }

    private float Direction(int bone, float dx, float dy)
    {
        if (data.rotateMode == RotateMode.Tangent) return positions.Items[bone * PointNumbers + 2];
        // Without space both points coincide and give no direction, so the path's own angle,
        // stored for just this case, is taken.
        return spaces.Items[bone + 1] == 0 ? positions.Items[(bone + 1) * PointNumbers + 2] : MathUtils.Atan2(dy, dx);
    }
}
