namespace Velvet.Extras;

/// <summary>
/// Words whose letters come to their places one after another. The first child of each letter carries its picture, on the "brightness" shader.
/// </summary>
public abstract class LetterBanner : Component
{
    private const string Brightness = "_Brightness";

    public Curve scaleUpCurve = Curve.Through((0, 0), (0.7f, 1.2f), (1, 1));

    /// <summary>From white to the letter's own colour.</summary>
    public Curve birghtCurve = Curve.Through((0, 1), (0.3f, 0.8f), (1, 0));
    public Curve dropCurve = Curve.Through((0, 0), (0.55f, 1.08f), (0.8f, 0.97f), (1, 1));

    /// <summary>Lets the letters come, from the beginning even while they are still coming.</summary>
    public abstract void Play();

    /// <summary>Hides a letter at some distance above its place.</summary>
    protected static void Hide(Transform letter, float distance)
    {
        Tween.KillOf(letter, toEnd: true);
        letter.LocalScale = Vector3.Zero;
        letter.Position += new Vector3(0, distance);
    }

    /// <summary>Lets a hidden letter grow, move back to its place and flash.</summary>
    protected void Show(Transform letter, float distance, float seconds, float delay, float flashDelay)
    {
        Tween.Scale(letter, 1, 0.25f).Delay(delay).Ease(scaleUpCurve);
        Tween.MoveY(letter, letter.Position.Y - distance, seconds).Delay(delay).Ease(dropCurve);
        var material = letter.GetChild(0).Owner.Get<Renderer>()!.OwnMaterial;
        material.Set(Brightness, 0);
        Tween.Change(material, Brightness, 1, 0.8f).Delay(flashDelay).Ease(birghtCurve).On(letter);
    }
}
