namespace Velvet.Tutorials;

/// <summary>Takes all touches but those of some places, which count from the middle of the screen.</summary>
internal sealed class TouchesAround : Graphic
{
    public Rect[] Open { get; set; } = [];

    protected override bool Contains(Vector2 point) => !Array.Exists(Open, place => place.Contains(point));

    protected override void Draw(DrawBatch batch, Color32 tint, Material material) { }
}
