using System.Collections;

namespace Velvet.Services;

/// <summary>Lets an advert slide up from below the screen, not before the curtain is gone, and down again when it has to go.</summary>
internal sealed class SlidingAdvert : Component, IDisposable
{
    private const float InTime = 0.3f, OutTime = 0.15f;

    private Vector2 place;

    private RectTransform Rect => (RectTransform)Transform;
    private Vector2 Below => new(place.X, -Rect.Height);

    /// <summary>At the end the object above it, which holds nothing else, is gone.</summary>
    public void Dispose()
    {
        if (this == null) return;
        StopAllRoutines();
        Tween.KillOf(Rect);
        Owner.GetOrAdd<FadeGroup>().BlocksTouches = false;
        Tween.MoveAnchored(Rect, Below, OutTime).Ease(Ease.InQuad).Then(() => World.Destroy(Transform.Parent!.Owner));
    }

    protected override void OnCreate()
    {
        place = Rect.AnchoredPosition;
        Rect.AnchoredPosition = Below;
        StartRoutine(Come());
    }

    private IEnumerator Come()
    {
        yield return Wait.Until(static () => !LoadingScreenController.IsInSight);
        yield return Tween.MoveAnchored(Rect, place, InTime);
    }
}
