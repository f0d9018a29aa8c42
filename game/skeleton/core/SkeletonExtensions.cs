namespace MySkel;

/// <summary>What code around skeletons often wants of them.</summary>
public static class SkeletonExtensions
{
    /// <summary>Poses a skeleton as an animation has it at a time, without playing it; an unknown name does nothing.</summary>
    public static void PoseWithAnimation(this Skeleton skeleton, string animationName, float time, bool loop)
    {
        if (skeleton.data.FindAnimation(animationName) is { } animation) skeleton.PoseWithAnimation(animation, time, loop);
    }

    public static void PoseWithAnimation(this Skeleton skeleton, Animation animation, float time, bool loop) =>
        animation.Apply(skeleton, 0, time, loop, null, 1, false, false);

    /// <summary>Moves the animations on and sets the bones' local transforms by them.</summary>
    internal static void Pose(this AnimationState state, Skeleton skeleton, float delta)
    {
        skeleton.Update(delta);
        state.Update(delta);
        state.Apply(skeleton);
    }

    /// <summary>Places all bones; those who want to change them then are called with the component, and all are placed once more.</summary>
    internal static void Place<T>(this Skeleton skeleton, Action<T>? changers, T shown)
    {
        skeleton.UpdateWorldTransform();
        if (changers is null) return;
        changers(shown);
        skeleton.UpdateWorldTransform();
    }

    /// <summary>Shows the skin that a component names. One that is not there is told, and the skeleton is seen without it.</summary>
    internal static void BeginWith(this Skeleton skeleton, string? skinName)
    {
        if (string.IsNullOrEmpty(skinName)) return;
        if (skeleton.data.FindSkin(skinName) is { } skin) skeleton.SetSkin(skin);
        else if (skinName != "default") Log.Error($"The skeleton \"{skeleton.data.name}\" has no skin \"{skinName}\"");
    }

    /// <summary>Drops skin, tint, turns and shifts; bones and slots stay as they are.</summary>
    internal static void Forget(this Skeleton skeleton)
    {
        skeleton.skin = null;
        skeleton.SetColor(Color.White);
        (skeleton.flipX, skeleton.flipY, skeleton.x, skeleton.y) = (false, false, 0, 0);
    }

    /// <summary>The tint of the whole skeleton.</summary>
    public static Color GetColor(this Skeleton skeleton) => new(skeleton.r, skeleton.g, skeleton.b, skeleton.a);

    public static void SetColor(this Skeleton skeleton, Color color) => (skeleton.r, skeleton.g, skeleton.b, skeleton.a) = (color.R, color.G, color.B, color.A);

    public static Color GetColor(this Slot slot) => new(slot.r, slot.g, slot.b, slot.a);

    public static void SetColor(this Slot slot, Color color) => (slot.r, slot.g, slot.b, slot.a) = (color.R, color.G, color.B, color.A);

    public static Color GetColor(this IDrawnAttachment attachment) => new(attachment.Color.R, attachment.Color.G, attachment.Color.B, attachment.Color.A);

    /// <summary>Tints an attachment, which all skeletons of the same data share.</summary>
    public static void SetColor(this IDrawnAttachment attachment, Color color) => attachment.Color = (color.R, color.G, color.B, color.A);
}
