/*
 * Moves, shears or scales a bone by a keyed pair of numbers. The three timelines share the key
 * layout, SetFrame and ValueAt, and differ in PropertyId and in the bone fields they write.
 * Translate and shear add the pair to the set-up values through the protected Apply. Scale
 * multiplies instead and has its own mixing, because a change of sign needs care there.
 */
namespace MySkel;

/// <summary>A bone's place, added to the set-up pose.</summary>
public class TranslateTimelineN(int frameCount) : CurveTimeline_N(frameCount, ENTRIES)
{
    public const int ENTRIES = 3;
    protected const int PREV_TIME = -3, PREV_X = -2, PREV_Y = -1, X = 1, Y = 2;

    public int BoneIndex { get; set; }
    public override int PropertyId => Property(TimelineType.Translate, BoneIndex);

    public void SetFrame(int frameIndex, float time, float x, float y)
    {
        Frames[frameIndex * ENTRIES] = time;
        Frames[frameIndex * ENTRIES + X] = x;
        Frames[frameIndex * ENTRIES + Y] = y;
    }

    public override void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        var bone = skeleton.bones.Items[BoneIndex];
        Apply(ref bone.x, ref bone.y, bone.data.x, bone.data.y, time, alpha, setupPose);
    }

    /// <summary>Writes a pair of values that the keys add to their set-up ones.</summary>
    protected void Apply(ref float x, ref float y, float setupX, float setupY, float time, float alpha, bool setupPose)
    {
        // Before the first key there is no earlier key to interpolate from, so this check has to
        // come before ValueAt.
        if (IsBefore(time))
        {
            if (setupPose) (x, y) = (setupX, setupY);
            return;
        }
        var (keyX, keyY) = ValueAt(time);
        // With a set-up of 10, a key of 4 and alpha 0.5, the set-up branch gives 12; from a
        // current 20 the other gives 17, halfway to 14.
        x = setupPose ? setupX + keyX * alpha : x + (setupX + keyX - x) * alpha;
        y = setupPose ? setupY + keyY * alpha : y + (setupY + keyY - y) * alpha;
    }

    protected (float X, float Y) ValueAt(float time)
    {
        var frame = Find(time);
        return (frame.Value(PREV_X, X), frame.Value(PREV_Y, Y));
    }
}

/// <summary>A bone's shear, added to the set-up pose.</summary>
public sealed class ShearTimelineN(int frameCount) : TranslateTimelineN(frameCount)
{
    public override int PropertyId => Property(TimelineType.Shear, BoneIndex);

    public override void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        var bone = skeleton.bones.Items[BoneIndex];
        Apply(ref bone.shearX, ref bone.shearY, bone.data.shearX, bone.data.shearY, time, alpha, setupPose);
    }
}

/// <summary>A bone's scale, as factors of the set-up pose.</summary>
public sealed class ScaleTimelineN(int frameCount) : TranslateTimelineN(frameCount)
{
    public override int PropertyId => Property(TimelineType.Scale, BoneIndex);

    public override void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        var bone = skeleton.bones.Items[BoneIndex];
        var (setupX, setupY) = (bone.data.scaleX, bone.data.scaleY);
        if (IsBefore(time))
        {
            if (setupPose) (bone.scaleX, bone.scaleY) = (setupX, setupY);
            return;
        }
        // The keys hold factors, so a key of 1 means the set-up scale, not an addition of 1.
        var (x, y) = ValueAt(time);
        (x, y) = (x * setupX, y * setupY);
        // At full alpha the keyed scale stands with its own sign, and no sign is borrowed.
        if (alpha == 1)
        {
            (bone.scaleX, bone.scaleY) = (x, y);
            return;
        }
        bone.scaleX = Mix(setupPose ? setupX : bone.scaleX, x, alpha, mixingOut);
        bone.scaleY = Mix(setupPose ? setupY : bone.scaleY, y, alpha, mixingOut);
    }

    /// <summary>Mixes two scales without passing through 0: the one that fades takes over the other's sign.</summary>
    private static float Mix(float from, float to, float alpha, bool mixingOut)
    {
        // From 2 to -1 at alpha 0.5, mixing out turns the target into 1 and gives 1.5; otherwise
        // the start becomes -2 and the result is -1.5.
        if (mixingOut) to = WithSignOf(from, to);
        else from = WithSignOf(to, from);
        return from + (to - from) * alpha;
    }

    /// <summary>A scale of 0 has no sign to take over.</summary>
    private static float WithSignOf(float other, float scale) => other == 0 ? scale : MathF.CopySign(scale, other);
}
