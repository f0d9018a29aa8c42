using MySkel;

namespace Velvet.GridCore;

/// <summary>How views play: an animation that the skeleton lacks changes nothing.</summary>
public abstract partial class ItemView
{
    private static readonly string[] WaySuffixes = ["", "_u", "_d", "_l", "_r", "_lu", "_ru", "_ld", "_rd"];

    /// <summary>Plays an animation from its start, or from some seconds later.</summary>
    public void ShowAnim([Names<Animation>] string animName, bool loop, float startTime = 0, bool setUpPose = true)
    {
        if (anim is not { Skeleton: { } skeleton } shown || !Knows(skeleton, animName)) return;
        shown.AnimationName = null;
        shown.loop = loop;
        if (setUpPose) skeleton.SetToSetupPose();
        shown.AnimationName = animName;
        shown.Update(startTime);
    }

    /// <summary>Plays an animation after the present one.</summary>
    public void AddAnim([Names<Animation>] string animName, bool loop, float delay)
    {
        if (anim is { state: { } state, Skeleton: { } skeleton } && Knows(skeleton, animName)) state.AddAnimation(0, animName, loop, delay);
    }

    /// <summary>Dresses the skeleton and plays an animation, if one is named.</summary>
    public void SetAnimSkin(string? skinName, [Names<Animation>] string? animName, bool loop, float startTime)
    {
        if (skinName is null || anim is not { Skeleton: { } skeleton } shown) return;
        if (skeleton.data.FindSkin(skinName) is null)
        {
            Log.Warning($"{model?.name} has no skin \"{skinName}\"");
            return;
        }
        shown.initialSkinName = skinName;
        skeleton.SetSkin(skinName);
        if (isGridMasked) Mask(shown.Owner);
        if (animName is not null) ShowAnim(animName, loop, startTime);
    }

    public string GetAnimSkin() => anim?.initialSkinName ?? "";

    /// <summary>What a view asks for and its look lacks stands in the log, which the content check reads.</summary>
    private bool Knows(Skeleton skeleton, string animName)
    {
        if (skeleton.data.FindAnimation(animName) is not null) return true;
        Log.Warning($"{model?.name} has no animation \"{animName}\"");
        return false;
    }

    /// <summary>The end of an animation's name that goes with a step; without sides a slanted one counts as up or down.</summary>
    public static string GetDirectionalName(Vector2 direction, bool hasHorizontalInfo)
    {
        if (!hasHorizontalInfo && direction.X != 0 && direction.Y != 0) direction = new(0, direction.Y);
        return WaySuffixes[(int)DirectionUtil.v2ToDir(direction)];
    }
}
