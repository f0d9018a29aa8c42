namespace Velvet.Developer;

/// <summary>What is carried goes with the pointer, and stays within the port.</summary>
public sealed class CursorManager : Component
{
    private const float Left = 0.15f, Right = 0.85f, Low = 0.2f, High = 0.73f;

    public required Image Picture { get; init; }

    /// <summary>The place below it; -1 between the places.</summary>
    public int m_truckindex => World.All<TruckScript>().FirstOrDefault(IsBelow)?.Gettruckindex() ?? -1;

    /// <summary>Where the pointer is, within what may be reached. Shares of the screen.</summary>
    public static Vector2 Hold(Vector2 pointer) => new(Math.Clamp(pointer.X, Left, Right), Math.Clamp(pointer.Y, Low, High));

    public void Set(Sprite sprite)
    {
        Picture.Sprite = sprite;
        Owner.Active = true;
        GoToPointer();
    }

    public void Clear() => Owner.Active = false;

    protected override void OnFrame() => GoToPointer();

    private bool IsBelow(TruckScript place) => ((RectTransform)place.Transform).Rect.Contains(place.Transform.PointToLocal(Transform.Position).XY);

    private void GoToPointer()
    {
        if (Camera.Main is not { } camera) return;
        var share = Hold(new(Pointer.Position.X / Screen.Width, Pointer.Position.Y / Screen.Height));
        Transform.Position = camera.ViewToWorld(new(share.X, share.Y)).WithZ(Transform.Position.Z);
    }
}
