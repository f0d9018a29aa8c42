namespace Velvet.ChipCore;

/// <summary>A sign beside a cell that can nod: it tells where things come from that are brought down, or where they go.</summary>
public abstract class AnimationBringdownMark : AnimationObject
{
    public override void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop)
    {
        foreach (var player in Owner.GetAllBelow<ClipPlayer>()) player.Play(player.Clips[0].Name);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        aniType = AnimationController.IdleAnimationType.BringdownEntryExit;
    }
}

public sealed class AnimationBringdownEntry : AnimationBringdownMark;

public sealed class AnimationBringdownExit : AnimationBringdownMark;
