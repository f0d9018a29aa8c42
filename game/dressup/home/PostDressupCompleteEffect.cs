namespace Dressup;

/// <summary>Celebrates a chapter that is complete.</summary>
public sealed class PostDressupCompleteEffect : Component
{
    /// <summary>Stands on an object of its own, which is off until then.</summary>
    public required DressupCompleteEffect fx { get; init; }

    /// <summary>Shines behind her from then on.</summary>
    public required SceneObject brightEffect { get; init; }

    public void Play(float delayTime, Action? CompleteEvent)
    {
        fx.AnimationCompleteEvent = () =>
        {
            fx.Owner.Active = false;
            AudioManager.Play_SFX(AudioClipId.BrightStart);
            brightEffect.Active = true;
            CompleteEvent?.Invoke();
        };
        ExecuteUtility.ExecuteAfterSeconds(this, delayTime, () =>
        {
            fx.Owner.Active = true;
            AudioManager.Play_SFX(AudioClipId.DecorComplete);
        });
    }
}
