namespace Velvet.HomeMap;

/// <summary>Shows below the cards along an edge that there are more, or folds them again.</summary>
public sealed class MapButtonGroupArrow : Component
{
    private bool isUp;

    public required PushButton Button { get; init; }

    /// <summary>It points up while the cards can be folded.</summary>
    public bool toUp
    {
        get => isUp;
        set
        {
            isUp = value;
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

    public void Switch() => toUp = !toUp;
}
