namespace Match3;

/// <summary>The guide piece by piece around things that are seen: margins and offsets count as the camera does.</summary>
public partial class TutorialView
{
    private static float scaleFromCameraToCanvas => Camera.Main is { } camera ? Screen.Height / (2 * camera.Size) : 0;

    public void HighlightTarget(RectTransform target, Vector2 paddingCameraSpace, Vector3 offset = default) =>
        LightUp(ScreenPlace.Of(target), paddingCameraSpace, offset);

    public void HighlightTarget(SpriteRenderer spriteRenderer, Vector2 paddingCameraSpace, Vector3 offset = default) =>
        LightUp(ScreenPlace.Of([spriteRenderer.Bounds.Center], spriteRenderer.Bounds.Size), paddingCameraSpace, offset);

    /// <summary>A touch just beside it counts too.</summary>
    public void SetupTriggerButton(Vector2 worldSize) =>
        ((RectTransform)triggerButton.Transform).Size = worldSize * scaleFromCameraToCanvas + new Vector2(Grace, Grace);

    public void SetHand(Transform target, Vector2 offset = default) => PutHand(ScreenPlace.PointOf(target) + offset * scaleFromCameraToCanvas);

    /// <summary>What stands in round brackets has a colour, named by six digits.</summary>
    public void SetTextColor([NamesText] string text, string colorHex)
    {
        Write(Coloured(text, '(', ')', colorHex));
        ShowText();
    }

    private void LightUp(Rect seen, Vector2 padding, Vector3 offset)
    {
        var size = seen.Size + padding * scaleFromCameraToCanvas;
        var middle = seen.Center + offset.XY * scaleFromCameraToCanvas;
        ClearMasks();
        Place(IsRound ? "effects/circle" : "kit/light", middle, size, 0);
        triggerButton.Owner.Active = true;
        ((RectTransform)triggerButton.Transform).AnchoredPosition = middle;
        SetupTriggerButton(size / scaleFromCameraToCanvas);
    }
}
