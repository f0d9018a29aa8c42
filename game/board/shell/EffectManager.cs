using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>Shows the short effects of the board at their places; each goes by itself.</summary>
public sealed partial class EffectManager : Component
{
    /// <summary>Before the pieces.</summary>
    private const float Depth = -2;

    private static readonly EffectRecipe SwitchEffectRecipe = new("glimmer", "effects/star", "FFF1B0", 0.6f);
    private static readonly EffectRecipe ItemChangeEffectRecipe = new("arrive", "effects/star", "FFF1B0", 0.8f);
    private static readonly EffectRecipe BlockEffectRecipe = new("glimmer", "effects/puff", "FFF1B0", 0.5f);
    private static readonly EffectRecipe BombBigEffectRecipe = new("shockwave", "effects/star", "FFB45A", 2.2f);
    private static readonly EffectRecipe SmokeEffectRecipe = new("puff", "effects/puff", "F3E3FF", 1f);
    private static readonly EffectRecipe RainbowX2EffectRecipe = new("prism", "effects/star", "FFFFFF", 2.2f);
    private static readonly EffectRecipe CashItemEffectRecipe = new("shine", "effects/star", "FFF1B0", 1f);
    private static readonly EffectRecipe S_TreeEffectRecipe = new("leaves", "effects/leaf", "4CC93F", 0.7f);
    private static readonly EffectRecipe JamEffectRecipe = new("splash", "effects/drop", "C01F45", 0.6f);
    private static readonly EffectRecipe JewelTreeEffectRecipe = new("sparkle", "effects/star", "FFF1B0", 0.7f);
    private static readonly EffectRecipe MagicColorEffectRecipe = new("prism", "effects/star", "FFFFFF", 0.7f);
    private static readonly EffectRecipe BigBrustEffectRecipe = new("shockwave", "effects/star", "FF7A3C", 2.6f);
    private static readonly EffectRecipe SpiralEffectRecipe = new("crumble", "effects/shard", "D9A066", 0.7f);
    private static readonly EffectRecipe DonutEffectRecipe = new("crumble", "effects/shard", "F28BB8", 0.7f);
    private static readonly EffectRecipe ChameleonEffectRecipe = new("confetti", "effects/puff", "FFFFFF", 0.6f);
    private static readonly EffectRecipe HammerEffectRecipe = new("shockwave", "effects/star", "FFF1B0", 0.9f);
    private static readonly EffectRecipe BreadEffectRecipe = new("crumble", "effects/shard", "E8B870", 0.9f);
    private static readonly EffectRecipe BreadEffect2Recipe = new("crumble", "effects/shard", "E8B870", 0.6f);
    private static readonly EffectRecipe WaferEffectRecipe = new("crumble", "effects/shard", "D48A3A", 0.8f);
    private static readonly EffectRecipe WaferEffect2Recipe = new("crumble", "effects/shard", "D48A3A", 0.55f);
    private static readonly EffectRecipe LollyCageEffectRecipe = new("crumble", "effects/shard", "FF5C7A", 0.8f);
    private static readonly EffectRecipe LollyCageEffect2Recipe = new("glimmer", "effects/star", "FFFFFF", 0.6f);
    private static readonly EffectRecipe IceCageEffectRecipe = new("crumble", "effects/shard", "BFE9FF", 0.8f);
    private static readonly EffectRecipe IceCreamEffectRecipe = new("splash", "effects/drop", "FFE6F0", 0.6f);
    private static readonly EffectRecipe SteleHideEffectRecipe = new("crumble", "effects/shard", "5FC4C4", 0.8f);
    private static readonly EffectRecipe CrackerEffectRecipe = new("crumble", "effects/shard", "E9A24C", 0.8f);
    private static readonly EffectRecipe CakeEffectRecipe = new("crumble", "effects/shard", "FF9EC4", 0.8f);
    private static readonly EffectRecipe BottleEffectRecipe = new("crumble", "effects/shard", "D6F3E8", 0.8f);
    private static readonly EffectRecipe BottleEffect2Recipe = new("crumble", "effects/shard", "D6F3E8", 0.6f);
    private static readonly EffectRecipe BottleEffect3Recipe = new("glimmer", "effects/star", "D6F3E8", 0.7f);
    private static readonly EffectRecipe PounderEffectRecipe = new("arrive", "effects/star", size: 0.7f) { IsColoured = true };
    private static readonly EffectRecipe BonusBombEffectRecipe = new("shockwave", "effects/star", "FFD56B", 1f);
    private static readonly EffectRecipe PieceEffectRecipe = new("splash", "effects/drop", size: 0.72f) { IsColoured = true };
    private static readonly EffectRecipe BrustEffectRecipe = new("splash", "effects/drop", size: 0.8f) { IsColoured = true };
    private static readonly EffectRecipe BrustEffet_NotPieceRecipe = new("splash", "effects/drop", size: 0.72f) { IsColoured = true };
    private static readonly EffectRecipe TimeBombEffectRecipe = new("shockwave", "effects/star", size: 0.8f) { IsColoured = true };
    private static readonly EffectRecipe LineBombEffectRecipe = new("glimmer", "effects/star", size: 0.6f) { IsColoured = true };
    private static readonly EffectRecipe BombEffectRecipe = new("shockwave", "effects/star", size: 1.3f) { IsColoured = true };

    public static EffectManager Instance { get; private set; } = null!;

    public void SwitchEffect(Vector3 pos) => Show(SwitchEffectRecipe, pos);
    public void ItemChangeEffect(Vector3 pos) => Show(ItemChangeEffectRecipe, pos);
    public void BlockEffect(Vector3 pos) => Show(BlockEffectRecipe, pos);
    public void BombBigEffect(Vector3 pos) => Show(BombBigEffectRecipe, pos);
    public void SmokeEffect(Vector3 pos) => Show(SmokeEffectRecipe, pos);
    public void RainbowX2Effect(Vector3 pos) => Show(RainbowX2EffectRecipe, pos);
    public void CashItemEffect(Vector3 pos) => Show(CashItemEffectRecipe, pos);
    public void S_TreeEffect(Vector3 pos) => Show(S_TreeEffectRecipe, pos);
    public void JamEffect(Vector3 pos) => Show(JamEffectRecipe, pos);
    public void JewelTreeEffect(Vector3 pos) => Show(JewelTreeEffectRecipe, pos);
    public void MagicColorEffect(Vector3 pos) => Show(MagicColorEffectRecipe, pos);
    public void BigBrustEffect(Vector3 pos) => Show(BigBrustEffectRecipe, pos);
    public void SpiralEffect(Vector3 pos) => Show(SpiralEffectRecipe, pos);
    public void DonutEffect(Vector3 pos) => Show(DonutEffectRecipe, pos);
    public void ChameleonEffect(Vector3 pos) => Show(ChameleonEffectRecipe, pos);
    public void HammerEffect(Vector3 pos) => Show(HammerEffectRecipe, pos);
    public void BreadEffect(Vector3 pos, int index) => Show(BreadEffectRecipe, pos);
    public void BreadEffect2(Vector3 pos, int index) => Show(BreadEffect2Recipe, pos);
    public void WaferEffect(Vector3 pos, int index) => Show(WaferEffectRecipe, pos);
    public void WaferEffect2(Vector3 pos, int index) => Show(WaferEffect2Recipe, pos);
    public void LollyCageEffect(Vector3 pos, int index) => Show(LollyCageEffectRecipe, pos);
    public void LollyCageEffect2(Vector3 pos, int index) => Show(LollyCageEffect2Recipe, pos);
    public void IceCageEffect(Vector3 pos, int index) => Show(IceCageEffectRecipe, pos);
    public void IceCreamEffect(Vector3 pos, int index) => Show(IceCreamEffectRecipe, pos);
    public void SteleHideEffect(Vector3 pos, int index) => Show(SteleHideEffectRecipe, pos);
    public void CrackerEffect(Vector3 pos, int index) => Show(CrackerEffectRecipe, pos);
    public void CakeEffect(Vector3 pos, int index) => Show(CakeEffectRecipe, pos);
    public void BottleEffect(Vector3 pos, int index) => Show(BottleEffectRecipe, pos);
    public void BottleEffect2(Vector3 pos, int index) => Show(BottleEffect2Recipe, pos);
    public void BottleEffect3(Vector3 pos, int index) => Show(BottleEffect3Recipe, pos);
    public void PounderEffect(Vector3 pos, ColorType color) => Show(PounderEffectRecipe, pos, color);
    public void BonusBombEffect(Vector3 pos, ColorType color) => Show(BonusBombEffectRecipe, pos, color);
    public void PieceEffect(Vector3 pos, ColorType color) => Show(PieceEffectRecipe, pos, color);
    public void BrustEffect(Vector3 pos, ColorType color) => Show(BrustEffectRecipe, pos, color);
    public void BrustEffet_NotPiece(Vector3 pos, ColorType color) => Show(BrustEffet_NotPieceRecipe, pos, color);
    public void TimeBombEffect(Vector3 pos, ColorType color) => Show(TimeBombEffectRecipe, pos, color);
    public void LineBombEffect(Vector3 pos, ColorType color) => Show(LineBombEffectRecipe, pos, color);
    public void BombEffect(Vector3 pos, ColorType color) => Show(BombEffectRecipe, pos, color);

    public LineEffect GetLineEffect() => ObjectPool.Instance.GetObject<LineEffect>(Templates.Find(LineEffectTemplate.Path)!, MatchManager.Instance.GameField.Transform);

    protected override void OnCreate() => Instance = this;

    private static SceneObject Show(EffectRecipe recipe, Vector3 pos, ColorType color = ColorType.None)
    {
        var effect = ObjectPool.Instance.GetObject(recipe.TemplateFor(color), MatchManager.Instance.GameField.Transform);
        effect.Transform.Position = pos + new Vector3(0, 0, Depth);
        return effect;
    }
}
