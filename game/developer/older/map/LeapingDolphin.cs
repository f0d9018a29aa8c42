/*
 * Runs an endless loop while the component is enabled: a random pause, a splash on the left, an
 * arc of the dolphin to the right, a splash where it lands. Live keeps that order, Leap places the
 * body for a share of the arc, and Splash restarts the one splash picture that serves both ends.
 */
using System.Collections;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>Leaps out of the water now and then. The lower edge of its place is the water.</summary>
internal sealed class LeapingDolphin : Component
{
    private const float Reach = 84, Height = 62, Depth = 90, LeapTime = 1.5f, SplashTime = 0.7f;
    private const float Size = 0.66f, Tilt = 42;

    private readonly Icon body = new("Dolphin", "stage-map/dolphin", new RectTransform { Size = new(180, 124), LocalScale = new(Size, Size, 1) });
    private readonly Icon splash = new("Splash", "stage-map/splash", Pinned(Alignment.LowerCenter, 0, -12, 188, 72));

    protected override void OnCreate()
    {
        // The clip area hides the body while it is below the water; the splash is added outside it
        // and is not cut.
        Owner.Add(new SceneObject("Air", new RectTransform().Fill()) { new ClipArea(), body });
        Owner.Add(splash);
        splash.Image.Color = Color.Clear;
        body.Item.Active = false;
    }

    protected override void OnEnabled() => StartRoutine(Live());
    protected override void OnDisabled() => StopAllRoutines();

    private IEnumerator Live()
    {
        while (true)
        {
            yield return Wait.Seconds(RandomSource.Range(1.5f, 6));
            body.Item.Active = true;
            Splash(-Reach);
            yield return Tween.Run(LeapTime, Leap).On(this);
            body.Item.Active = false;
            Splash(Reach);
        }
    }

    private void Leap(float share)
    {
        var floor = -((RectTransform)Transform).Size.Y / 2 - Depth;
        // The factor 4 * share * (1 - share) is 0 at both ends and 1 halfway, so the body starts
        // 90 below the water and peaks 62 above it.
        body.Rect.AnchoredPosition = new(Numbers.Lerp(-Reach, Reach, share), floor + (Height + Depth) * 4 * share * (1 - share));
        body.Rect.LocalAngles = new(0, 0, Numbers.Lerp(Tilt, -Tilt, share));
    }

    private void Splash(float x)
    {
        splash.Rect.AnchoredPosition = splash.Rect.AnchoredPosition.WithX(x);
        (splash.Rect.LocalScale, splash.Image.Color) = (new(0.3f, 0.3f, 1), Color.White);
        Tween.Scale(splash.Rect, 0.8f, SplashTime).Ease(VelvetEngine.Ease.OutQuad);
        Tween.Fade(splash.Image, 0, SplashTime).Ease(VelvetEngine.Ease.InQuad);
    }
}
