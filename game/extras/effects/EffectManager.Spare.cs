namespace Velvet.BoardCore;

/// <summary>Bursts that no piece of the board has.</summary>
public sealed partial class EffectManager
{
    private static readonly EffectRecipe Splinters = new("crumbs", "effects/shard") { IsColoured = true };
    private static readonly EffectRecipe Shot = new("shot", Star, Gold, 1.2f);

    /// <summary>A jelly that bursts into splinters.</summary>
    public void BrustEffect_NormalPiece(Vector3 pos, ColorType color)
    {
        BrustEffect(pos, color);
        Show(Splinters.TemplateFor(color), pos);
    }

    public void BigShotEffect(Vector3 pos) => Show(Shot.TemplateFor(ColorType.None), pos);
}
