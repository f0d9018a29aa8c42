/*
 * Plays the board's particle effects with pooled objects. A public method calls Show, which takes
 * that method's own name as the key into Recipes, lets the recipe find or build a template for the
 * colour and the hits left, gets an object from ObjectPool under the game field, then places and
 * starts it. Explosions go through Blast, which also pushes nearby pieces aside. An effect thus
 * needs a method and a recipe of the same name. The instances of this manager, ObjectPool and
 * MatchManager must exist before a call.
 */
using System.Runtime.CompilerServices;

namespace Velvet.BoardCore;

/// <summary>Shows the short effects of the board at their places; each goes by itself.</summary>
public sealed partial class EffectManager : Component
{
    /// <summary>In front of the pieces.</summary>
    private const float Depth = -2;

    private const string Star = "effects/star";
    private const string Gold = "FFD34D";
    private const string Pale = "FFF1B0";

    /// <summary>By the name of the method that shows it.</summary>
    private static readonly Dictionary<string, EffectRecipe> Recipes = new()
    {
        [nameof(SwitchEffect)] = new("twinkle", "effects/spark", Pale, 0.7f),
        [nameof(ItemChangeEffect)] = new("arrive", Star, Pale, 0.8f),
        [nameof(BlockEffect)] = new("twinkle", "effects/spark", Pale, 0.5f),
        [nameof(MagicColorEffect)] = new("prism", Star, size: 0.35f),
        [nameof(CashItemEffect)] = new("sparkle", Star, Pale, 1.2f),
        [nameof(GoalEffect)] = new("arrive", Star, Gold, 0.6f) { Order = BeforeScreen },
        [nameof(ConfettiEffect)] = new("sides", "effects/confetti", size: 1) { Order = BeforeScreen },

        [nameof(PieceEffect)] = new("jelly-burst", "effects/jelly") { IsColoured = true, Pictures = BoardPictures.Coloured("splash") },
        [nameof(BrustEffect)] = new("jelly-burst", "effects/jelly") { IsColoured = true, Pictures = BoardPictures.Coloured("splash") },
        [nameof(BrustEffet_NotPiece)] = new("jelly-burst", "effects/jelly", size: 0.9f) { IsColoured = true, Pictures = BoardPictures.Coloured("splash") },
        [nameof(PounderEffect)] = new("arrive", Star, size: 0.7f) { IsColoured = true },
        [nameof(LineBombEffect)] = new("twinkle", "effects/spark", size: 0.8f) { IsColoured = true },

        [nameof(BombEffect)] = new("blast", Star, size: 0.8f) { IsColoured = true },
        [nameof(TimeBombEffect)] = new("blast", Star, size: 0.55f) { IsColoured = true },
        [nameof(BonusBombEffect)] = new("blast", Star, "FFD56B", 0.7f),
        [nameof(BombBigEffect)] = new("blast", Star, "FFB45A", 1.5f),
        [nameof(BigBrustEffect)] = new("blast", Star, "FF7A3C", 1.9f),
        [nameof(HammerEffect)] = new("blast", Star, Pale, 0.55f),
        [nameof(RainbowX2Effect)] = new("prism", Star, size: 1.6f),
        [nameof(SmokeEffect)] = new("puff", "effects/puff", "F3E3FF", 1.2f),

        [nameof(SpiralEffect)] = new("crumbs", "board/crumb-bread"),
        [nameof(DonutEffect)] = new("crumbs", "board/crumb-cake"),
        [nameof(ChameleonEffect)] = new("prism", "effects/puff", size: 0.4f),
        [nameof(BreadEffect)] = new("crumbs", "board/crumb-bread", size: 0.9f),
        [nameof(BreadEffect2)] = new("crumbs", "") { Crumbs = ["board/crumb-bread", "board/crumb-bread", "board/crumb-bread", "board/crumb-chocolate"] },
        [nameof(WaferEffect)] = new("crumbs", "board/crumb-wafer", size: 0.85f),
        [nameof(WaferEffect2)] = new("crumbs", "board/crumb-chocolate", size: 0.85f),
        [nameof(CrackerEffect)] = new("crumbs", "board/crumb-wafer", size: 0.9f),
        [nameof(CakeEffect)] = new("crumbs", "", size: 0.9f) { Crumbs = ["board/crumb-cream", "board/crumb-cream", "board/crumb-strawberry"] },
        [nameof(IceCreamEffect)] = new("crumbs", "", size: 0.85f) { Crumbs = ["board/crumb-cream", "board/crumb-cake", "board/crumb-chocolate"] },
        [nameof(LollyCageEffect)] = new("crumbs", "board/crumb-candy", size: 0.85f),
        [nameof(LollyCageEffect2)] = new("crumbs", "board/crumb-gold", size: 0.7f),
        [nameof(IceCageEffect)] = new("crumbs", "", size: 0.85f) { Crumbs = ["board/crumb-ice", "board/crumb-ice", "board/crumb-snow"] },
        [nameof(SteleHideEffect)] = new("crumbs", "board/crumb-stone", size: 0.85f),
        [nameof(BottleEffect)] = new("crumbs", "", size: 0.95f) { Crumbs = ["board/crumb-glass", "board/crumb-gold"] },
        [nameof(BottleEffect2)] = new("crumbs", "board/crumb-gold", size: 0.85f),
        [nameof(BottleEffect3)] = new("twinkle", "effects/spark", "FFD34D", 0.9f),
        [nameof(S_TreeEffect)] = new("crumbs", "effects/leaf", "4CC93F", 0.8f),
        [nameof(JewelTreeEffect)] = new("arrive", Star, Pale, 0.5f),
        [nameof(JamEffect)] = new("splash", "effects/drop", "C01F45", 0.6f),

        [nameof(RainbowEffect)] = new("spark-trail", Star, Pale, 0.9f),
        [nameof(ButterflyEffect)] = new("flutter", Star, size: 0.8f) { IsColoured = true, ColorOf = GetColor },
        [nameof(BottleShine)] = new("glimmer", Star, size: 0.8f) { IsColoured = true, ColorOf = GetColor },
    };

    /// <summary>
    /// Null until OnCreate has run, whatever its type says; the manager of a later board replaces
    /// the earlier one.
    /// </summary>
    public static EffectManager Instance { get; private set; } = null!;

    /// <summary>
    /// The compiler passes "SwitchEffect" to Show as the recipe's key. Colour stays None and the
    /// hits left 0, so these calls use the full-size template.
    /// </summary>
    public void SwitchEffect(Vector3 pos) => Show(pos);
    public void ItemChangeEffect(Vector3 pos) => Show(pos);
    public void BlockEffect(Vector3 pos) => Show(pos);
    public void SmokeEffect(Vector3 pos) => Show(pos);
    public void RainbowX2Effect(Vector3 pos) => Show(pos);
    public void CashItemEffect(Vector3 pos) => Show(pos);
    public void HammerEffect(Vector3 pos) => Show(pos);
    public void MagicColorEffect(Vector3 pos) => Show(pos);
    public void JamEffect(Vector3 pos) => Show(pos);
    public void S_TreeEffect(Vector3 pos) => Show(pos);
    public void JewelTreeEffect(Vector3 pos) => Show(pos);
    public void SpiralEffect(Vector3 pos) => Show(pos);
    public void DonutEffect(Vector3 pos) => Show(pos);
    public void ChameleonEffect(Vector3 pos) => Show(pos);
    /// <summary>
    /// The recipe is coloured but has no Pictures, so the star is tinted instead. TemplateFor keeps
    /// a template for each colour and treats Rnd as None.
    /// </summary>
    public void PounderEffect(Vector3 pos, ColorType color) => Show(pos, color);
    /// <summary>
    /// This recipe has Pictures, so a real colour takes entry (int)color - 1, while None falls back
    /// to the plain jelly.
    /// </summary>
    public void PieceEffect(Vector3 pos, ColorType color) => Show(pos, color);
    public void BrustEffect(Vector3 pos, ColorType color) => Show(pos, color);
    public void BrustEffet_NotPiece(Vector3 pos, ColorType color) => Show(pos, color);
    public void LineBombEffect(Vector3 pos, ColorType color) => Show(pos, color);

    // What comes off a block follows the hits that it still bears.
    public void BreadEffect(Vector3 pos, int index) => Show(pos, left: index);
    /// <summary>
    /// Index 0 to 2 gives bread and 3 chocolate; 5 is clamped to 3. Only index 0 has the full size
    /// 0.72, the others 0.72 * 0.85 = 0.612.
    /// </summary>
    public void BreadEffect2(Vector3 pos, int index) => Show(pos, left: index);
    /// <summary>
    /// Without Crumbs the index is clamped to 0 or 1 and changes only the size: 0 gives 0.85, and 3
    /// counts as 1 and gives 0.7225.
    /// </summary>
    public void WaferEffect(Vector3 pos, int index) => Show(pos, left: index);
    public void WaferEffect2(Vector3 pos, int index) => Show(pos, left: index);
    public void CakeEffect(Vector3 pos, int index) => Show(pos, left: index);
    public void IceCreamEffect(Vector3 pos, int index) => Show(pos, left: index);
    public void LollyCageEffect(Vector3 pos, int index) => Show(pos, left: index);
    public void LollyCageEffect2(Vector3 pos, int index) => Show(pos, left: index);
    public void IceCageEffect(Vector3 pos, int index) => Show(pos, left: index);
    public void SteleHideEffect(Vector3 pos, int index) => Show(pos, left: index);
    /// <summary>
    /// Two crumbs are listed, so 0 throws glass and any higher number gold.
    /// </summary>
    public void BottleEffect(Vector3 pos, int index) => Show(pos, left: index);
    public void BottleEffect2(Vector3 pos, int index) => Show(pos, left: index);
    public void BottleEffect3(Vector3 pos, int index) => Show(pos, left: index);

    /// <summary>Crumbs, and the jelly that was on them.</summary>
    public void CrackerEffect(Vector3 pos, ColorType color)
    {
        // Two recipes play here: this call finds the crumbs under "CrackerEffect", and PieceEffect
        // finds the jelly under its own name. The colour goes only to the second, as the crumbs
        // are not coloured.
        Show(pos);
        PieceEffect(pos, color);
    }

    /// <summary>
    /// Strength 3 reaches two cells each way. A piece one cell width away is pushed at 3 units a
    /// second, one at twice that distance at 1.5.
    /// </summary>
    public void BombEffect(Vector3 pos, ColorType color) => Blast(pos, color, strength: 3);
    public void TimeBombEffect(Vector3 pos, ColorType color) => Blast(pos, color, strength: 2);
    /// <summary>
    /// The recipe is not coloured, so TemplateFor drops the colour and the fixed tint remains.
    /// </summary>
    public void BonusBombEffect(Vector3 pos, ColorType color) => Blast(pos, color, strength: 2);
    public void BombBigEffect(Vector3 pos) => Blast(pos, ColorType.None, strength: 5);
    public void BigBrustEffect(Vector3 pos) => Blast(pos, ColorType.None, strength: 6);

    /// <summary>Stars around a goal that was fed.</summary>
    public void GoalEffect(Vector3 pos) => Show(pos.WithZ(0));

    /// <summary>From both sides of the board.</summary>
    public void ConfettiEffect()
    {
        // One burst at (-3, 1.5) and one at (3, 1.5), in world units.
        foreach (var side in new[] { -Side, Side }) Show(new(side, Side / 2));
    }

    /// <summary>
    /// Line effects have a registered template instead of a recipe. Unlike Show, this neither
    /// places nor starts what it returns.
    /// </summary>
    public LineEffect GetLineEffect() => ObjectPool.Instance.GetObject<LineEffect>(Templates.Find(LineEffect.Path)!, MatchManager.Instance.GameField.Transform);

    protected override void OnCreate() => Instance = this;

    /// <summary>
    /// The name comes from the method in which the call is written, and one without a recipe
    /// throws. A helper must therefore pass the name on itself, as Blast does.
    /// </summary>
    private static SceneObject Show(Vector3 pos, ColorType color = ColorType.None, int left = 0, [CallerMemberName] string effect = "") =>
        Show(Recipes[effect].TemplateFor(color, left), pos);

    private static SceneObject Show(SceneObject template, Vector3 pos)
    {
        // A pooled object may keep the place and scale of its last use, so both are set anew.
        // Position is in world units, whatever the parent, and Depth brings z = 0 to -2.
        var shown = ObjectPool.Instance.GetObject(template, MatchManager.Instance.GameField.Transform);
        // It may have hung on something that grew or shrank.
        (shown.Transform.Position, shown.Transform.LocalScale) = (pos + new Vector3(0, 0, Depth), template.Transform.LocalScale);
        // Started only after it has been placed. The template must carry a ParticleManager, which
        // EffectRecipe adds to those it builds.
        shown.Get<ParticleManager>()!.Begin();
        return shown;
    }

    /// <summary>
    /// The effect's name is filled in where Blast is called, for instance "BombEffect".
    /// </summary>
    private static void Blast(Vector3 pos, ColorType color, float strength, [CallerMemberName] string effect = "")
    {
        // Left out, the name would become "Blast", which has no recipe.
        Show(pos, color, effect: effect);
        // Takes the place without Depth; only x and y matter to the push, and a piece within half
        // a cell width of the centre is not moved.
        PushAside(pos, strength);
    }
}
