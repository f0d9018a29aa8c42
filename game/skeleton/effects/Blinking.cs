using MySkel;

namespace Velvet.Skeletons;

/// <summary>Shuts the eyes of a skeleton now and then, whatever it plays and each in its own time. Eyes are the bones whose names begin with "eye".</summary>
public sealed class Blinking : Component
{
    private const float Length = 0.16f;
    private const float ShortestRest = 1.2f;
    private const float LongestRest = 6;

    /// <summary>Random numbers of its own, so that blinking changes nothing of what the board deals.</summary>
    private static Random chance = new(1);

    private readonly List<Bone> eyes = [];
    private Skeleton? skeleton;

    /// <summary>When the eyes begin to shut; a new skeleton first chooses its time.</summary>
    private float next = float.MinValue;

    static Blinking() => World.OnReset(static () => chance = new(1));

    protected override void OnCreate()
    {
        if (Owner.Get<MySkeletonAnimation>() is { } shown) shown.UpdateComplete += seen => Blink(seen.skeleton!);
        if (Owner.Get<MySkeletonGraphic>() is { } graphic) graphic.UpdateComplete += seen => Blink(seen.Skeleton!);
    }

    /// <summary>Flattens the placed bones, which the next frame places anew.</summary>
    private void Blink(Skeleton shown)
    {
        if (Clock.Now < next) return;
        var share = (Clock.Now - next) / Length;
        if (share >= 1)
        {
            next = Clock.Now + ShortestRest + chance.NextSingle() * (LongestRest - ShortestRest);
            return;
        }
        if (!ReferenceEquals(skeleton, shown)) FindEyes(shown);
        var open = 0.1f + 0.9f * MathF.Abs(2 * share - 1);
        foreach (var eye in eyes) (eye.b, eye.d) = (eye.b * open, eye.d * open);
    }

    private void FindEyes(Skeleton shown)
    {
        skeleton = shown;
        eyes.Clear();
        foreach (var bone in shown.bones)
            if (bone.data.name.StartsWith("eye", StringComparison.Ordinal)) eyes.Add(bone);
    }
}
