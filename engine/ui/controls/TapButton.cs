namespace VelvetEngine;

/// <summary>A button that floats over something that is played with. Only a tap after a pause means it; a swipe that begins on it or crosses it means what lies below.</summary>
public sealed class TapButton : Button
{
    /// <summary>Pixels of the virtual screen by which a tap trembles.</summary>
    private const float Still = 24;

    internal static bool IsSwipe(Vector2 from, Vector2 to) => Vector2.Distance(from, to) > Still;

    internal static bool LiesAt(Vector2 point) => PointerTarget.At(point)?.Object.GetAbove<TapButton>() is not null;

    public override void OnClick(PointerEvent e)
    {
        if (!HastyTouches.TapsOn && !IsSwipe(e.PressPosition, e.Position)) base.OnClick(e);
    }
}
