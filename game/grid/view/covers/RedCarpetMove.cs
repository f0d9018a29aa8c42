using Velvet.Actions;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>The roll of a carpet that is being laid.</summary>
public sealed class RedCarpetMove : Component
{
    private const float FadeInTime = 0.12f;
    private const float FadeOutTime = 0.1f;
    private const float LeavingStep = -0.2f;

    public SpriteRenderer? sprite;
    public bool isLeft;

    /// <summary>It rolls on a little and is gone.</summary>
    public void FadeAway() => Owner.RunActions(
        new JxSpawn(new JxFadeOut(FadeOutTime), new JxMoveBy(FadeOutTime, LeavingStep, 0, 0)),
        new JxCallFunc(() => World.Destroy(Owner)));

    protected override void OnEnabled()
    {
        Owner.ShowSkelAnim("go", loop: true);
        Owner.SetAlpha(1);
        if (sprite == null) return;
        sprite.Color = Color.White.WithA(0);
        sprite.Owner.RunActions(new JxFadeIn(FadeInTime));
    }
}
