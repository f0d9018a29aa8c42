/*
 * Turns a bone's local transform into its world matrix and back. Update places the bone from its
 * local values through the parent's matrix, so the parent must be placed first; a root takes the
 * skeleton's position and flips instead. The transform mode picks the helper that decides how much
 * of the parent's axes is kept. Constraints may change the matrix afterwards and clear
 * appliedValid, and UpdateAppliedTransform then recovers applied values from the matrix.
 */
namespace MySkel;

/// <summary>
/// A bone of a posed skeleton. Its local transform is what animations write; the applied one is what constraints made of it;
/// the matrix (a b worldX, c d worldY) maps points of the bone into the skeleton.
/// </summary>
public sealed class Bone(BoneData data, Skeleton skeleton, Bone? parent) : IUpdatable
{
    /// <summary>Whether the y axis of the world points down.</summary>
    public const bool yDown = false;

    public readonly BoneData data = data;
    public readonly Skeleton skeleton = skeleton;
    public readonly Bone? parent = parent;
    public readonly ExposedList<Bone> children = new();

    public float x = data.x, y = data.y, rotation = data.rotation;
    public float scaleX = data.scaleX, scaleY = data.scaleY;
    public float shearX = data.shearX, shearY = data.shearY;

    public float ax, ay, arotation, ascaleX, ascaleY, ashearX, ashearY;
    /// <summary>
    /// False once a constraint has written the matrix directly, which leaves the applied values
    /// behind it.
    /// </summary>
    public bool appliedValid;

    /// <summary>
    /// The pair (a, c) is the bone's x axis in the world and (b, d) its y axis; their lengths are
    /// the world scales.
    /// </summary>
    public float a, b, worldX;
    public float c, d, worldY;

    /// <summary>
    /// Used while the skeleton sorts its updates: cleared when a constraint moves a bone above this
    /// one, so that it is queued again.
    /// </summary>
    internal bool sorted;

    public BoneData Data => data;
    public float WorldX => worldX;
    public float WorldY => worldY;

    /// <summary>The direction of the bone's x axis in the skeleton, in degrees.</summary>
    public float WorldRotationX => MathUtils.Atan2(c, a) * MathUtils.RadDeg;

    /// <summary>
    /// A length, so it is never negative and does not show whether the axis is mirrored.
    /// </summary>
    public float WorldScaleX => MathF.Sqrt(a * a + c * c);
    public float WorldScaleY => MathF.Sqrt(b * b + d * d);

    public void Update() => UpdateWorldTransform();

    /// <summary>
    /// Starts from the local values on each pass, so what constraints did in the last one does not
    /// add up.
    /// </summary>
    public void UpdateWorldTransform() => UpdateWorldTransform(x, y, rotation, scaleX, scaleY, shearX, shearY);

    /// <summary>Places the bone by the given local transform, which becomes its applied one.</summary>
    public void UpdateWorldTransform(float x, float y, float rotation, float scaleX, float scaleY, float shearX, float shearY)
    {
        (ax, ay, arotation, ascaleX, ascaleY, ashearX, ashearY) = (x, y, rotation, scaleX, scaleY, shearX, shearY);
        appliedValid = true;
        if (parent is null)
        {
            PlaceRoot(x, y);
            return;
        }
        // The position goes through the parent's full matrix in every mode; the modes differ only
        // in the axes.
        worldX = parent.a * x + parent.b * y + parent.worldX;
        worldY = parent.c * x + parent.d * y + parent.worldY;
        switch (data.transformMode)
        {
            case TransformMode.Normal:
                Follow(parent);
                break;
            case TransformMode.OnlyTranslation:
                (a, b, c, d) = Local(rotation, scaleX, scaleY);
                Flip();
                break;
            case TransformMode.NoRotationOrReflection:
                FollowScale(parent);
                Flip();
                break;
            // Takes NoScale and NoScaleOrReflection, which FollowRotation tells apart at its end.
            default:
                FollowRotation(parent);
                break;
        }
    }

    /// <summary>Works the applied transform out of the matrix, after a constraint wrote the matrix.</summary>
    public void UpdateAppliedTransform()
    {
        appliedValid = true;
        if (parent is null)
        {
            (ax, ay) = (worldX, worldY);
            arotation = MathUtils.Atan2(c, a) * MathUtils.RadDeg;
            (ascaleX, ascaleY) = (MathF.Sqrt(a * a + c * c), MathF.Sqrt(b * b + d * d));
            (ashearX, ashearY) = (0, MathUtils.Atan2(a * b + c * d, a * d - b * c) * MathUtils.RadDeg);
            return;
        }
        var (pa, pb, pc, pd) = (parent.a, parent.b, parent.c, parent.d);
        // The inverse of the parent's matrix undoes its effect: with a and d of 2, b and c of 0
        // and dx of 10, pid is 0.25 and ax is 10 * 2 * 0.25 = 5.
        var pid = 1 / (pa * pd - pb * pc);
        var (dx, dy) = (worldX - parent.worldX, worldY - parent.worldY);
        ax = dx * pd * pid - dy * pb * pid;
        ay = dy * pa * pid - dx * pc * pid;

        var (ra, rb) = (pid * pd * a - pid * pb * c, pid * pd * b - pid * pb * d);
        var (rc, rd) = (pid * pa * c - pid * pc * a, pid * pa * d - pid * pc * b);
        // The matrix cannot tell a shear of the x axis from a rotation, so the rotation takes it
        // all.
        ashearX = 0;
        ascaleX = MathF.Sqrt(ra * ra + rc * rc);
        if (ascaleX > 0.0001f)
        {
            // An unsheared bone with ra 2 and rd 3 has a determinant of 6, which gives an ascaleY
            // of 3 and an ashearY of 0.
            var det = ra * rd - rb * rc;
            ascaleY = det / ascaleX;
            ashearY = MathUtils.Atan2(ra * rb + rc * rd, det) * MathUtils.RadDeg;
            arotation = MathUtils.Atan2(rc, ra) * MathUtils.RadDeg;
        }
        else
        {
            // A collapsed x axis has no direction, so the rotation is read from the y axis: one at
            // 90 degrees means 0.
            ascaleX = 0;
            ascaleY = MathF.Sqrt(rb * rb + rd * rd);
            ashearY = 0;
            arotation = 90 - MathUtils.Atan2(rd, rb) * MathUtils.RadDeg;
        }
    }

    /// <summary>Maps a point of the bone into the skeleton.</summary>
    public (float X, float Y) LocalToWorld(float localX, float localY) =>
        (a * localX + b * localY + worldX, c * localX + d * localY + worldY);

    /// <summary>
    /// Resets only the local values; the matrix follows at the next update.
    /// </summary>
    public void SetToSetupPose()
    {
        (x, y, rotation) = (data.x, data.y, data.rotation);
        (scaleX, scaleY, shearX, shearY) = (data.scaleX, data.scaleY, data.shearX, data.shearY);
    }

    /// <summary>Turns the matrix by an angle in radians.</summary>
    internal void Rotate(float radians)
    {
        // Both axes turn about the bone's own origin, so worldX and worldY stay.
        var (cos, sin) = (MathUtils.Cos(radians), MathUtils.Sin(radians));
        (a, b, c, d) = (cos * a - sin * c, cos * b - sin * d, sin * a + cos * c, sin * b + cos * d);
    }

    /// <summary>
    /// Runs before the update pass for bones whose applied values a constraint reads before their
    /// own turn; the matrix is left as it was.
    /// </summary>
    internal void ResetApplied()
    {
        (ax, ay, arotation, ascaleX, ascaleY, ashearX, ashearY) = (x, y, rotation, scaleX, scaleY, shearX, shearY);
        appliedValid = true;
    }

    private void PlaceRoot(float x, float y)
    {
        (a, b, c, d) = Local(arotation, ascaleX, ascaleY);
        // Flips the parameters and the matrix only, so the applied values stay unflipped.
        if (skeleton.flipX) (x, a, b) = (-x, -a, -b);
        if (skeleton.flipY != yDown) (y, c, d) = (-y, -c, -d);
        worldX = x + skeleton.x;
        worldY = y + skeleton.y;
    }

    private void Follow(Bone parent)
    {
        var (la, lb, lc, ld) = Local(arotation, ascaleX, ascaleY);
        a = parent.a * la + parent.b * lc;
        b = parent.a * lb + parent.b * ld;
        c = parent.c * la + parent.d * lc;
        d = parent.c * lb + parent.d * ld;
    }

    private void FollowScale(Bone parent)
    {
        var (pa, pb, pc, pd) = (parent.a, parent.b, parent.c, parent.d);
        var s = pa * pa + pc * pc;
        float turn;
        if (s > 0.0001f)
        {
            // Puts a y axis at a right angle to the parent's x axis, keeping the parent's area but
            // dropping its reflection. The parent's own rotation is taken off below: a parent
            // turned by 90 degrees and scaled by 2 leaves an unrotated bone unrotated, at scale 2.
            s = MathF.Abs(pa * pd - pb * pc) / s;
            (pb, pd) = (pc * s, pa * s);
            turn = MathUtils.Atan2(pc, pa) * MathUtils.RadDeg;
        }
        else
        {
            (pa, pc) = (0, 0);
            turn = 90 - MathUtils.Atan2(pd, pb) * MathUtils.RadDeg;
        }
        var (la, lb, lc, ld) = Local(arotation - turn, ascaleX, ascaleY);
        a = pa * la - pb * lc;
        b = pa * lb - pb * ld;
        c = pc * la + pd * lc;
        d = pc * lb + pd * ld;
    }

    private void FollowRotation(Bone parent)
    {
        var (pa, pb, pc, pd) = (parent.a, parent.b, parent.c, parent.d);
        var (cos, sin) = (MathUtils.CosDeg(arotation), MathUtils.SinDeg(arotation));
        // Sends the direction of the bone's x axis through the parent and cuts it to length 1,
        // which keeps the turn and drops the scale.
        var (za, zc) = (pa * cos + pb * sin, pc * cos + pd * sin);
        var s = MathF.Sqrt(za * za + zc * zc);
        if (s > 0.00001f) (za, zc) = (za / s, zc / s);
        s = MathF.Sqrt(za * za + zc * zc);
        var upright = MathUtils.PI / 2 + MathUtils.Atan2(zc, za);
        var (zb, zd) = (MathUtils.Cos(upright) * s, MathUtils.Sin(upright) * s);
        // The rotation is already in za and zc, so only shear and scale are added here.
        var (la, lb, lc, ld) = Local(0, ascaleX, ascaleY);
        a = za * la + zb * lc;
        b = za * lb + zb * ld;
        c = zc * la + zd * lc;
        d = zc * lb + zd * ld;
        // NoScale mirrors when the parent's matrix does. The other mode looks only at the
        // skeleton's flips, where two flips make a half turn and cancel out.
        var mirrored = data.transformMode == TransformMode.NoScale ? pa * pd - pb * pc < 0 : skeleton.flipX != skeleton.flipY;
        if (mirrored) (b, d) = (-b, -d);
    }

    /// <summary>
    /// For modes that do not get the skeleton's flips through the parent's axes.
    /// </summary>
    private void Flip()
    {
        if (skeleton.flipX) (a, b) = (-a, -b);
        if (skeleton.flipY) (c, d) = (-c, -d);
    }

    /// <summary>The matrix of a rotation with the applied shears and the given scales.</summary>
    private (float A, float B, float C, float D) Local(float rotation, float scaleX, float scaleY)
    {
        // Reads the shears from the applied fields, so these must be stored before the call.
        // Rotation 30 with an ashearY of 10 puts the axes at 30 and 130 degrees.
        var (toX, toY) = (rotation + ashearX, rotation + 90 + ashearY);
        return (
            MathUtils.CosDeg(toX) * scaleX, MathUtils.CosDeg(toY) * scaleY,
            MathUtils.SinDeg(toX) * scaleX, MathUtils.SinDeg(toY) * scaleY);
    }
}
