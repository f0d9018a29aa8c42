using MySkel;
using Velvet.Actions;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Moves the looks of a thing as one: they shake when touched, and hop and squash when they change.</summary>
public sealed class MapSkinAnim : Component
{
    /// <summary>Seconds, the way from the place of rest, and the size in parts of the own one.</summary>
    private static readonly (float Time, float X, float Y, float Width, float Height)[] Shake =
    [
        (0.13333334f, 0, 0, 1.041f, 0.935f),
        (0.18333334f, 0, 0, 1, 1),
    ];

    private static readonly (float Time, float X, float Y, float Width, float Height)[] Change =
    [
        (0.13333334f, 0.021f, 0.219f, 0.983f, 0.972f),
        (0.05f, 0.0065f, 0.219f, 0.995f, 0.955f),
        (0.033333335f, 0.005f, 0.0365f, 0.996f, 0.929f),
        (0.05f, 0, 0, 1, 1),
        (0.1f, -0.0045f, -0.158f, 1.037f, 0.923f),
        (0.1f, 0, 0, 1, 1),
    ];

    private Vector3 place;
    private Vector3 size;
    private JxActionState? action;

    public string CurrAnimName { get; private set; } = "";

    public void PlayAnim([Names<Animation>] string animName, bool loop, float startTime)
    {
        Recover();
        CurrAnimName = animName;
        if (animName == "shake") Move(Shake);
        else if (animName == "change") Move(Change);
        else if (animName.Length > 0) Owner.ShowSkelAnim(animName, loop, startTime);
    }

    /// <summary>Ends the movement where it began.</summary>
    public void Recover()
    {
        this.StopAction(action);
        (action, CurrAnimName) = (null, "");
        (Transform.LocalPosition, Transform.LocalScale) = (place, size);
    }

    protected override void OnCreate() => (place, size) = (Transform.LocalPosition, Transform.LocalScale);

    private void Move((float Time, float X, float Y, float Width, float Height)[] steps) =>
        action = Owner.RunActions([.. steps.Select(step => (JxFiniteTimeAction)new JxSpawn(
        new JxMoveTo(step.Time, place + new Vector3(step.X, step.Y, 0)),
        new JxScaleTo(step.Time, new Vector3(size.X * step.Width, size.Y * step.Height, size.Z))))]);
}
