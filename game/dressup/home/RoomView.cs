using Velvet.People;

namespace Dressup;

/// <summary>
/// Moves the room as if a camera came nearer. Places in it are told in the camera's units, as chapters tell where something sparkles:
/// "(0, 25, 0)" is her face.
/// </summary>
public sealed class RoomView : Component
{
    private const float NearSize = 30, CloseSize = 25;
    private const float CameraDefaultSize = RoomSpace.CameraSize;

    /// <summary>Seconds of the shortest way.</summary>
    private const float LeastTime = 0.25f;

    private static readonly Vector2 NearPosition = new(0, 7.27f), ClosePosition = new(0, 5.5f);

    public required HomeRoom Room { get; init; }

    /// <summary>How much is seen above and below the middle.</summary>
    private float Size => CameraDefaultSize / Transform.LocalScale.X;

    /// <summary>1 where the whole room is seen.</summary>
    private float Farness => Numbers.Clamp01((Size - CloseSize) / (CameraDefaultSize - CloseSize));

    public void ZoomCamera(CameraType type, Action? callback)
    {
        if (type is CameraType.ZoomIn) Go(NearSize, NearPosition, Farness, callback);
        else ZoomOutCamera(callback);
    }

    /// <summary>As near as it goes.</summary>
    public void ZoomInCamera(Action? callback) => Go(CloseSize, ClosePosition, Farness, callback);

    public void ZoomOutCamera(Action? callback) => Go(CameraDefaultSize, RoomSpace.CameraPosition, 1 - Farness, callback);

    /// <summary>Raises the room above a panel at the lower edge, so that her feet are seen.</summary>
    public void LookAbove(float panel, float seconds)
    {
        if (Size >= CameraDefaultSize) Tween.MoveAnchoredY((RectTransform)Transform, panel, seconds).Ease(Ease.InOutSine);
    }

    private void Go(float size, Vector2 position, float seconds, Action? callback)
    {
        var (room, scale) = ((RectTransform)Transform, CameraDefaultSize / size);
        var place = RoomSpace.PointOf(position) * -scale;
        // A panel may have raised the room without coming nearer.
        if (room.AnchoredPosition != place) seconds = MathF.Max(seconds, LeastTime);
        Tween.KillOf(Transform);
        Tween.Scale(Transform, scale, seconds).Ease(Ease.InOutSine);
        // From near, only she is in focus.
        var (haze, newHaze) = (Room.Haze, size < CameraDefaultSize ? 1 : 0);
        Tween.Run(seconds, share => Room.Haze = Numbers.Lerp(haze, newHaze, share)).On(Transform);
        Tween.MoveAnchored(room, place, seconds).Ease(Ease.InOutSine).Then(() => callback?.Invoke());
    }
}
