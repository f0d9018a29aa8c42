namespace Velvet.HomeMap;

/// <summary>Shows below the cards along an edge that there are more, or folds them again. The column stands upright, so "left" means up in these names.</summary>
public sealed class MapButtonGroupArrow : Component
{
    private bool isLeft;

    public required PushButton Button { get; init; }

    /// <summary>While the cards can be folded.</summary>
    public bool toLeft
    {
        get => isLeft;
        set
        {
            isLeft = value;
            // The button itself springs back to its own size after each touch.
            Button.Item.Find("Face")!.Transform.LocalScale = new(1, value ? -1 : 1, 1);
        }
    }

    public bool isVisible
    {
        get => Button.Item.Active;
        set
        {
            if (Button.Item.Active != value) Button.Item.Active = value;
        }
    }

    public void SetImgToLeft() => toLeft = true;
    public void SetImgToRight() => toLeft = false;
    public void SetImageAlpha(float alpha) => Button.Image.Color = Color.White.WithA(alpha);

    /// <summary>A single child needs no arrow.</summary>
    public void UpdataVisible(int childCount) => isVisible = childCount > 1;
    public void Switch() => toLeft = !toLeft;
}
