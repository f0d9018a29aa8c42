/*
 * Animates a hand while it is enabled: it grows from nothing and then sways without end, until
 * disabling kills both tweens.
 */
namespace Velvet.BoardCore;

/// <summary>A hand that taps the air before what it points at.</summary>
public sealed class PointingHand : Component
{
    private const float Way = 22;
    private const float TapTime = 0.4f;

    private float rest;

    public static SceneObject New(string name, [Names<Sprite>] string picture, RectTransform place) => new Icon(name, picture, place) { new PointingHand() };

    protected override void OnCreate() => rest = ((RectTransform)Transform).AnchoredPosition.Y;

    protected override void OnEnabled()
    {
        var rect = (RectTransform)Transform;
        // A tween killed midway leaves the hand off its place, so each enabling starts again from
        // the height kept at creation.
        rect.AnchoredPosition = new(rect.AnchoredPosition.X, rest);
        Transform.LocalScale = Vector3.Zero;
        Tween.Scale(Transform, 1, 0.3f).Ease(Ease.OutBack);
        Tween.MoveAnchoredY(rect, rest + Way, TapTime).Ease(Ease.InOutSine).Loop(backAndForth: true);
    }

    protected override void OnDisabled() => Tween.KillOf(Transform);
}
