namespace VelvetEngine;

/// <summary>Places or sizes rectangles in the layout phase: first across, from the outermost to the innermost, then down.</summary>
public abstract class LayoutRule : Component
{
    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>How deep in the tree it stands.</summary>
    internal int Depth { get; private set; }

    /// <summary>Works out places and widths, or places and heights.</summary>
    internal abstract void Apply(bool across);

    internal void FindDepth()
    {
        Depth = 0;
        for (var at = Transform.Parent; at is not null; at = at.Parent) Depth++;
    }

    protected internal override void OnEnabled() => Layouts.Enter(this);
    protected internal override void OnDisabled() => Layouts.Leave(this);

    private protected static void Change<T>(ref T field, T value)
    {
        field = value;
        Layouts.MarkStale();
    }
}
