namespace Velvet.Extras;

/// <summary>Plays all movements of its object together. Switched off, it puts the object back where it was made.</summary>
public sealed class KinetorResetter : Component
{
    private List<PresetTween> tweeners = [];
    private Vector3 defaultPosition;
    private Vector3 defaultScale;
    private Vector3 defaultRotation;

    public bool usingDefault { get; init; } = true;

    /// <summary>Begins anew, or goes on with what still runs.</summary>
    public void Play(bool withReset)
    {
        foreach (var tweener in tweeners)
        {
            if (withReset || !tweener.IsPlaying) tweener.Restart();
        }
    }

    protected override void OnCreate()
    {
        tweeners = [.. Owner.GetAll<PresetTween>()];
        (defaultPosition, defaultScale, defaultRotation) = (Transform.LocalPosition, Transform.LocalScale, Transform.LocalAngles);
    }

    protected override void OnDisabled()
    {
        foreach (var tweener in tweeners) tweener.Stop();
        if (usingDefault) (Transform.LocalPosition, Transform.LocalScale, Transform.LocalAngles) = (defaultPosition, defaultScale, defaultRotation);
    }
}
