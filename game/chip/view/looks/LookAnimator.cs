namespace Velvet.ChipCore;

/// <summary>Moves a look when it is told to: by a name that all looks know, or by one that a feature has taught them.</summary>
public sealed class LookAnimator : Component
{
    /// <summary>Seconds that what bursts is still seen; for the later half it is white.</summary>
    public const float SwellTime = 0.06f;
    private const string Swelling = "setBurst";

    private static readonly Dictionary<string, Func<Transform, Tween>> Motions = new()
    {
        ["setClick"] = static look => Tween.Sequence()
            .Append(Tween.Scale(look, new Vector3(1.18f, 0.86f, 1), 0.08f))
            .Append(Tween.Scale(look, new Vector3(0.92f, 1.1f, 1), 0.12f))
            .Append(Tween.Scale(look, 1, 0.2f).Ease(Ease.OutBack)),
        ["setBounce"] = static look => Tween.Sequence()
            .Append(Tween.Scale(look, new Vector3(1.12f, 0.84f, 1), 0.07f))
            .Append(Tween.Scale(look, new Vector3(0.96f, 1.06f, 1), 0.1f))
            .Append(Tween.Scale(look, 1, 0.12f)),
        [Swelling] = static look => Tween.Scale(look, 1.15f, SwellTime),
        [AnimationController.IdleAnimationName] = static look => Tween.Sequence()
            .Append(Tween.RotateLocal(look, 8, 0.15f))
            .Append(Tween.RotateLocal(look, -8, 0.25f).Loop(2, backAndForth: true))
            .Append(Tween.RotateLocal(look, 0, 0.15f)),
    };

    private static readonly Material Flash = NewFlash();

    private Tween playing;
    private string current = "";

    /// <summary>Gives all looks a movement more.</summary>
    public static void Teach(string name, Func<Transform, Tween> motion) => Motions[name] = motion;

    /// <summary>Starts a movement in the place of another; names that nobody has taught end it.</summary>
    public void SetTrigger(string name)
    {
        Rest();
        if (Motions.TryGetValue(name, out var motion)) (playing, current) = (motion(Transform).On(this), name);
    }

    /// <summary>Swells and turns white, and stays so until it is hidden.</summary>
    public void Swell()
    {
        SetTrigger(Swelling);
        CallLater(TurnWhite, SwellTime / 2);
    }

    /// <summary>Whether a movement is still going on.</summary>
    public bool Plays(string name) => current == name && !playing.IsDone;

    /// <summary>Ends a movement; false when it was over.</summary>
    public bool Stop(string name)
    {
        if (!Plays(name)) return false;
        Rest();
        return true;
    }

    protected override void OnDisabled() => Rest();

    private void TurnWhite()
    {
        if (GetBelow<SpriteRenderer>() is { } picture) picture.SharedMaterial = Flash;
    }

    private static Material NewFlash()
    {
        var flash = new Material("chip in a flash", "brightness");
        flash.Set("_Brightness", 0.8f);
        return flash;
    }

    private void Rest()
    {
        playing.Kill();
        current = "";
        (Transform.LocalScale, Transform.LocalAngles, Transform.LocalPosition) = (Vector3.One, Vector3.Zero, Vector3.Zero);
    }
}
