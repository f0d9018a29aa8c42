namespace MySkel;

/// <summary>Everything that a skeleton's file tells, shared by all skeletons that are made of it.</summary>
public sealed class SkeletonData
{
    public string name = "";
    public readonly ExposedList<BoneData> bones = new();
    public readonly ExposedList<SlotData> slots = new();
    public readonly ExposedList<Skin> skins = new();
    public Skin? defaultSkin;
    public readonly ExposedList<EventData> events = new();
    public readonly ExposedList<Animation> animations = new();
    public readonly ExposedList<IkConstraintData> ikConstraints = new();
    public readonly ExposedList<TransformConstraintData> transformConstraints = new();
    public readonly ExposedList<PathConstraintData> pathConstraints = new();
    public float width, height;
    public string? version, hash, imagesPath;
    public float fps;

    public string Name => name;

    /// <summary>The animation of that name; none when there is none.</summary>
    public Animation? FindAnimation(string animationName)
    {
        ThrowIfNull(animationName, nameof(animationName));
        for (var i = 0; i < animations.Count; i++)
            if (animations.Items[i].name == animationName) return animations.Items[i];
        return null;
    }

    /// <summary>The skin of that name; none when there is none.</summary>
    public Skin? FindSkin(string skinName)
    {
        ThrowIfNull(skinName, nameof(skinName));
        for (var i = 0; i < skins.Count; i++)
            if (skins.Items[i].name == skinName) return skins.Items[i];
        return null;
    }

    internal static void ThrowIfNull(object? value, string name)
    {
        if (value is null) throw new ArgumentNullException(name, $"{name} cannot be null.");
    }
}
