namespace VelvetEngine;

/// <summary>Draws nothing and takes touches.</summary>
public sealed class Hitbox : Graphic
{
    protected internal override void Draw(DrawBatch batch, Color32 tint, Material material) { }
}
