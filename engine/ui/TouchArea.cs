namespace VelvetEngine;

/// <summary>Draws nothing and takes touches.</summary>
public sealed class TouchArea : Graphic
{
    protected internal override void Draw(DrawBatch batch, Color32 tint, Material material) { }
}
