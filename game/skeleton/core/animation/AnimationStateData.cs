using System.Runtime.CompilerServices;

namespace MySkel;

/// <summary>How long animations of a skeleton take to fade into one another; shared by all its animation states.</summary>
public sealed class AnimationStateData
{
    public readonly SkeletonData skeletonData;
    private readonly Dictionary<Pair, float> animationToMixTime = [];
    private readonly HashSet<string> missing = [];

    /// <summary>The fade of all pairs that have none of their own, in seconds.</summary>
    public float defaultMix;

    public AnimationStateData(SkeletonData skeletonData)
    {
        SkeletonData.ThrowIfNull(skeletonData, nameof(skeletonData));
        this.skeletonData = skeletonData;
    }

    public SkeletonData SkeletonData => skeletonData;
    public float DefaultMix { get => defaultMix; set => defaultMix = value; }

    public void SetMix(string fromName, string toName, float duration) => SetMix(Find(fromName), Find(toName), duration);

    public void SetMix(Animation from, Animation to, float duration)
    {
        SkeletonData.ThrowIfNull(from, nameof(from));
        SkeletonData.ThrowIfNull(to, nameof(to));
        animationToMixTime[new(from, to)] = duration;
    }

    public float GetMix(Animation from, Animation to)
    {
        SkeletonData.ThrowIfNull(from, nameof(from));
        SkeletonData.ThrowIfNull(to, nameof(to));
        return animationToMixTime.TryGetValue(new(from, to), out var duration) ? duration : defaultMix;
    }

    /// <summary>The animation of that name. An unknown name is an error, and the log tells once which skeleton lacks it.</summary>
    internal Animation Find(string name)
    {
        if (skeletonData.FindAnimation(name) is { } found) return found;
        if (missing.Add(name)) Log.Error($"The skeleton \"{skeletonData.name}\" has no animation \"{name}\"");
        throw new ArgumentException($"Animation not found: {name}", nameof(name));
    }

    /// <summary>Two animations by identity.</summary>
    private readonly record struct Pair(Animation From, Animation To)
    {
        public override int GetHashCode() => RuntimeHelpers.GetHashCode(From) * 33 ^ RuntimeHelpers.GetHashCode(To);
    }
}
