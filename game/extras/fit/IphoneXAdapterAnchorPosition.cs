namespace Velvet.Extras;

/// <summary>Moves its element out of the way of a notch.</summary>
public sealed class IphoneXAdapterAnchorPosition : Component
{
    public float offsetX { get; init; }
    public float offsetY { get; init; }

    protected override void OnCreate()
    {
        if (IphoneXAdapterManager.isIphoneX && Transform is RectTransform rect) rect.AnchoredPosition += new Vector2(offsetX, offsetY);
    }
}
