namespace VelvetEngine;

/// <summary>
/// Stands on whatever spends, arms or begins something that can't be taken back. Where it has come to lie under a finger that was touching something else,
/// it answers only once it could be read; at once when the pointer was elsewhere in between.
/// </summary>
public sealed class Costly : Component
{
    /// <summary>Seconds in which somebody reads what a touch would cost.</summary>
    private const float Reading = 1.5f;

    /// <summary>How far inside its edge it is looked for: at the very edge others could be met.</summary>
    private const float Inside = 0.05f;

    private static readonly List<Costly> Shown = [];

    /// <summary>It fills the screen behind other things, so that it has come wherever the finger is.</summary>
    public bool IsAround { get; init; }

    /// <summary>When it came beside the last touch; long ago for what the pointer has met there, none where it does not lie.</summary>
    private float? came;

    static Costly() => World.OnReset(Shown.Clear);

    /// <summary>A touch of that object would be too soon.</summary>
    internal static bool WaitsAt(SceneObject? touched, Vector2 point) =>
        touched?.GetAbove<Costly>() is { came: { } since } && Clock.UnscaledNow - since < Reading && HastyTouches.IsBesideLast(point);

    /// <summary>Notes what comes to lie beside the last touch, before anybody hears of this step's.</summary>
    internal static void Watch()
    {
        if (HastyTouches.LastPoint is not { } touch) return;
        foreach (var item in Shown) item.Watch(touch);
    }

    protected internal override void OnEnabled() => Shown.Add(this);

    protected internal override void OnDisabled()
    {
        Shown.Remove(this);
        came = null;
    }

    private void Watch(Vector2 touch)
    {
        if (!LiesBeside(touch)) came = null;
        else if (HastyTouches.HasComeNow) came = float.NegativeInfinity;
        else came ??= Clock.UnscaledNow;
    }

    private bool LiesBeside(Vector2 touch)
    {
        if (IsAround) return true;
        if (Transform is not RectTransform rect || rect.GetAbove<Canvas>()?.Viewer is not { } viewer) return false;
        var (place, area) = (rect.PointToLocal(viewer.ScreenToWorld(touch)).XY, rect.Rect);
        var nearest = new Vector2(Math.Clamp(place.X, area.X, area.Right), Math.Clamp(place.Y, area.Y, area.Top));
        var point = viewer.WorldToScreen(rect.PointToWorld(Vector2.Lerp(nearest, area.Center, Inside))).XY;
        return HastyTouches.IsBesideLast(point) && PointerTarget.At(point)?.Object is { } hit && hit.Transform.IsWithin(rect);
    }
}
