namespace MySkel;

/// <summary>Turns one bone, or a parent and its child, so that their end reaches a target.</summary>
public sealed class IkConstraint : IUpdatable
{
    public readonly IkConstraintData data;
    public readonly ExposedList<Bone> bones;
    public readonly Bone target;
    public float mix;
    public int bendDirection;

    public IkConstraint(IkConstraintData data, Skeleton skeleton)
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
        if (bones.Count == 1) Apply(bones.Items[0], target.worldX, target.worldY, mix);
        else Apply(bones.Items[0], bones.Items[1], target.worldX, target.worldY, bendDirection, mix);
    }

    internal void SetToSetupPose() => (mix, bendDirection) = (data.mix, data.bendDirection);

    /// <summary>Turns a bone towards a point of the skeleton.</summary>
    public static void Apply(Bone bone, float targetX, float targetY, float alpha)
    {
        if (!bone.appliedValid) bone.UpdateAppliedTransform();
        var (x, y) = Frame.Around(bone).ToLocal(targetX, targetY);
        var turn = MathUtils.Atan2(y - bone.ay, x - bone.ax) * MathUtils.RadDeg - bone.ashearX - bone.arotation;
        if (bone.ascaleX < 0) turn += 180;
        turn = MathUtils.WrapDegreesOnce(turn);
        bone.UpdateWorldTransform(bone.ax, bone.ay, bone.arotation + turn * alpha, bone.ascaleX, bone.ascaleY, bone.ashearX, bone.ashearY);
    }

    /// <summary>Bends a parent and its child so that the child's tip reaches a point of the skeleton.</summary>
    public static void Apply(Bone parent, Bone child, float targetX, float targetY, int bendDir, float alpha)
    {
        if (alpha == 0)
        {
            child.UpdateWorldTransform();
            return;
        }
        if (!parent.appliedValid) parent.UpdateAppliedTransform();
        if (!child.appliedValid) child.UpdateAppliedTransform();

        var (psx, psy, csx) = (MathF.Abs(parent.ascaleX), MathF.Abs(parent.ascaleY), MathF.Abs(child.ascaleX));
        var parentTurn = parent.ascaleX < 0 ? 180 : 0;
        var childTurn = child.ascaleX < 0 ? 180 : 0;
        var side = parent.ascaleX < 0 != parent.ascaleY < 0 ? -1 : 1;

        var uniform = MathF.Abs(psx - psy) <= 0.0001f;
        var (cx, cy) = (child.ax, uniform ? child.ay : 0);
        var (childX, childY) = parent.LocalToWorld(cx, cy);

        var frame = Frame.Around(parent);
        var (tx, ty) = frame.ToLocal(targetX, targetY);
        (tx, ty) = (tx - parent.ax, ty - parent.ay);
        var (dx, dy) = frame.ToLocal(childX, childY);
        (dx, dy) = (dx - parent.ax, dy - parent.ay);
        var l1 = MathF.Sqrt(dx * dx + dy * dy);
        var l2 = child.data.length * csx;
        var (a1, a2) = uniform ? BendCircle(tx, ty, l1, l2 * psx, bendDir) : BendEllipse(tx, ty, l1, l2, psx, psy, bendDir);

        var offset = MathUtils.Atan2(cy, cx) * side;
        var turn = MathUtils.WrapDegreesOnce((a1 - offset) * MathUtils.RadDeg + parentTurn - parent.arotation);
        parent.UpdateWorldTransform(parent.ax, parent.ay, parent.arotation + turn * alpha, parent.ascaleX, parent.ascaleY, 0, 0);
        turn = MathUtils.WrapDegreesOnce(((a2 + offset) * MathUtils.RadDeg - child.ashearX) * side + childTurn - child.arotation);
        child.UpdateWorldTransform(cx, cy, child.arotation + turn * alpha, child.ascaleX, child.ascaleY, child.ashearX, child.ashearY);
    }

    /// <summary>The angles of two bones of fixed lengths that reach a point.</summary>
    private static (float Parent, float Child) BendCircle(float tx, float ty, float l1, float l2, int bendDir)
    {
        var reach = 2 * l1 * l2;
        // A bone without a length has no angle of its own.
        var cos = reach == 0 ? 1 : Math.Clamp((tx * tx + ty * ty - l1 * l1 - l2 * l2) / reach, -1, 1);
        var bend = MathF.Acos(cos) * bendDir;
        var (along, across) = (l1 + l2 * cos, l2 * MathUtils.Sin(bend));
        return (MathUtils.Atan2(ty * along - tx * across, tx * along + ty * across), bend);
    }

    /// <summary>The same below a parent with unequal scales, where the child's tip runs on an ellipse.</summary>
    private static (float Parent, float Child) BendEllipse(float tx, float ty, float l1, float l2, float psx, float psy, int bendDir)
    {
        var (a, b) = (psx * l2, psy * l2);
        var (aa, bb, dd) = (a * a, b * b, tx * tx + ty * ty);
        var ta = MathUtils.Atan2(ty, tx);
        var (c0, c1, c2) = (bb * l1 * l1 + aa * dd - aa * bb, -2 * bb * l1, bb - aa);
        var disc = c1 * c1 - 4 * c2 * c0;
        if (disc >= 0)
        {
            var q = MathF.Sqrt(disc);
            q = -(c1 + (c1 < 0 ? -q : q)) / 2;
            var (r0, r1) = (q / c2, c0 / q);
            var r = MathF.Abs(r0) < MathF.Abs(r1) ? r0 : r1;
            if (r * r <= dd)
            {
                var y = MathF.Sqrt(dd - r * r) * bendDir;
                return (ta - MathUtils.Atan2(y, r), MathUtils.Atan2(y / psy, (r - l1) / psx));
            }
        }

        var near = new Tip(MathUtils.PI, l1 - a, 0);
        var far = new Tip(0, l1 + a, 0);
        var angle = MathF.Acos(Math.Clamp(-a * l1 / (aa - bb), -1, 1));
        var turned = new Tip(angle, a * MathUtils.Cos(angle) + l1, b * MathUtils.Sin(angle));
        if (turned.Distance < near.Distance) near = turned;
        if (turned.Distance > far.Distance) far = turned;
        var chosen = dd <= (near.Distance + far.Distance) / 2 ? near : far;
        return (ta - MathUtils.Atan2(chosen.Y * bendDir, chosen.X), chosen.Angle * bendDir);
    }

    /// <summary>Where the child's tip is at an angle of the child; distances are squared.</summary>
    private readonly record struct Tip(float Angle, float X, float Y)
    {
        public float Distance => X * X + Y * Y;
    }

    /// <summary>The space that a bone's local values are measured in: its parent, or the skeleton itself for the root.</summary>
    private readonly record struct Frame(float A, float B, float C, float D, float X, float Y)
    {
        public static Frame Around(Bone bone) => bone.parent is { } parent
            ? new(parent.a, parent.b, parent.c, parent.d, parent.worldX, parent.worldY)
            : new(bone.skeleton.flipX ? -1 : 1, 0, 0, bone.skeleton.flipY != Bone.yDown ? -1 : 1, bone.skeleton.x, bone.skeleton.y);

        public (float X, float Y) ToLocal(float worldX, float worldY)
        {
            var det = A * D - B * C;
            // Inside of a bone that is scaled to nothing there is no place to reach for.
            var id = det == 0 ? 0 : 1 / det;
            var (x, y) = (worldX - X, worldY - Y);
            return ((x * D - y * B) * id, (y * A - x * C) * id);
        }
    }
}
