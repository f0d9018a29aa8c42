namespace Velvet.Extras;

/// <summary>Lets the clips of a chip start one another.</summary>
public sealed class ChipAnimationEvent : Component
{
    private const float FadeTime = 0.2f;

    private ClipPlayer? aniComponent;

    public void PlayAnimation(string name)
    {
        if (aniComponent == null) aniComponent = Get<ClipPlayer>();
        if (aniComponent != null) aniComponent.Play(name, FadeTime);
    }
}
