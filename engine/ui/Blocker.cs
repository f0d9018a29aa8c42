namespace VelvetEngine;

/// <summary>Covers the whole canvas, whatever its rectangle, and keeps the pointer from all that lies behind it.</summary>
public sealed class Blocker : Graphic, IClickHandler, IFullCover
{
    public Blocker() => Color = new(0, 0, 0, 0.6f);

    /// <summary>Covers the canvas with a picture instead of one colour.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>Called when it is clicked, as beside a popup.</summary>
    public Handlers Clicked { get; } = [];

    Renderer? IFullCover.DrawnBy => DrawnBy;
    bool IFullCover.HidesAll => Sprite is null && IsSolid;

    public void OnClick(PointerEvent e) => Clicked.Call();

    protected internal override void OnEnabled() => FullCover.Add(this);

    protected internal override void OnDisabled() => FullCover.Remove(this);

    protected internal override bool Contains(Vector2 point) => true;

    protected internal override void Draw(DrawBatch batch, Color32 tint, Material material)
    {
        if (Canvas?.Root.Transform is not RectTransform all) return;
        var quads = new QuadWriter(batch, all.ToWorld, tint, material);
        if (Sprite is null) quads.Plain(all.Rect);
        else quads.Stretched(Sprite, all.Rect, 1, fromRight: false);
    }
}
