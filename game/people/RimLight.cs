using Velvet.Skeletons;

namespace Velvet.People;

/// <summary>
/// The low sun on one side of a figure: her outline once more, in light, a little aside. Its object comes before hers: it lies behind her, and only its edge
/// is seen.
/// </summary>
public sealed class RimLight : Graphic
{
    private readonly Material sun = new("rim light", "silhouette");

    public required MySkeletonGraphic Figure { get; init; }

    /// <summary>How far the light reaches beyond her outline.</summary>
    public Vector2 Reach { get; set; } = new(-4.5f, 2);

    protected override void Draw(DrawBatch batch, Color32 tint, Material material)
    {
        sun.Set("_Color", Color);
        Figure.DrawShape(batch, Figure.Rect.ToWorld.Moved(Rect.ToWorld.Direction(Reach)), sun, tint.A / 255f);
    }
}
