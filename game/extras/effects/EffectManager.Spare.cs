namespace Velvet.BoardCore;

/// <summary>Bursts that no piece of the board has.</summary>
public sealed partial class EffectManager
{
    private static readonly EffectRecipe Splinters = new("crumbs", "effects/shard") { IsColoured = true };
    private static readonly EffectRecipe Shot = new("shot", Star, Gold, 1.2f);
    private static readonly EffectRecipe Touched = new("arrive", Star, Pale, 0.6f);

    /// <summary>A jelly that bursts into splinters.</summary>
    public void BrustEffect_NormalPiece(Vector3 pos, ColorType color)
    {
        BrustEffect(pos, color);
        Show(Splinters.TemplateFor(color), pos);
    }

    /// <summary>Light on something that was touched.</summary>
    public void TouchEffect(SceneObject target) => Show(Touched.TemplateFor(ColorType.None), target.Transform.Position);

    public void BigShotEffect(Vector3 pos) => Show(Shot.TemplateFor(ColorType.None), pos);
}
