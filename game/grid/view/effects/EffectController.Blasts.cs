/*
 * Starts the effects of single bombs, pairs of bombs, honey splashes and the shuffle. Nearly all
 * methods only choose a path, a place and times and leave the rest to ShowEffectAndDestroy, whose
 * result may be null, so what follows it is conditional. A pair of colour bombs is shown in two
 * calls: first the combination, then the explosion, whose delay is matched to it.
 */
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>Bombs alone and in pairs, splashes and the shuffle.</summary>
public sealed partial class EffectController
{
    /// <summary>
    /// Start of the paths of a pair of colour bombs; "1_a", "1_b" and "2" must exist in the list
    /// registered by Blasts.
    /// </summary>
    private const string Pairs = Particles + "Color_ColorBomb_zel/ColorBomb_ColorBomb_";

    /// <summary>
    /// Rows and columns differ only in the word that ShowLine puts into the path.
    /// </summary>
    public void ShowHBombEffect(ElementColor color, int row, int col, float scale = 1, bool madeByColorBomb = false) =>
        ShowLine("heng", color, row, col, scale, madeByColorBomb);
    public void ShowVBombEffect(ElementColor color, int row, int col, float scale = 1, bool madeByColorBomb = false) =>
        ShowLine("shu", color, row, col, scale, madeByColorBomb);

    public void ShowSBombEffect(ElementColor color, int row, int col) =>
        ShowEffectAndDestroy("Effects/Skel/Bomb/SkelZhaShizi", row, col, 0, 2)?.ShowSkelAnim("bomb_square", loop: false);

    /// <summary>The blast of a large square; the power says how many cells it reaches to each side.</summary>
    public void ShowSquareWithSquare(Vector3 curPos, ElementColor color, int power)
    {
        // The cell itself plus power cells to each side: power 2 gives 5 and the animation
        // "bomb_cross_5x5". The skeleton must have an animation for each size that can occur.
        var size = 2 * power + 1;
        ShowEffectAndDestroy("Effects/Skel/Bomb/SkelZhaSquare", curPos, 0, 1.5f)?.ShowSkelAnim($"bomb_cross_{size}x{size}", loop: false);
    }

    public void ShowColorWithColorCombination(Vector3 curPos)
    {
        // No time is given to the controller here, because the veil itself leaves after 2.3
        // seconds.
        ShowEffectAndDestroy(Pairs + "1_a", curPos, 0, 0)?.Get<Veil>()?.Leave(2.3f);
        ShowEffectAndDestroy(Pairs + "1_b", curPos, 0, 2.1f);
        ShowEffectAndDestroy("Effects/Skel/SpecialEffect/ColorBomb_ColorBomb", curPos, 0, 2.3f);
    }

    public void ShowCommonCombination(Vector3 curPos) => ShowEffectAndDestroy(Particles + "move_combination/move_combination_1", curPos, 0, 3);
    /// <summary>
    /// The delay of 2.1 seconds equals the time of "1_b" in ShowColorWithColorCombination, so the
    /// explosion follows when that ends; change both together.
    /// </summary>
    public void ShowColorWithColorExplosion(Vector3 curPos) => ShowEffectAndDestroy(Pairs + "2", curPos, 2.1f, 2);
    /// <summary>
    /// The same explosion without the delay, for a case with no build-up to wait for.
    /// </summary>
    public void ShowColorWithColorExplosionMagicMirror(Vector3 curPos) => ShowEffectAndDestroy(Pairs + "2", curPos, 0, 2);

    /// <summary>Honey splashes to both sides.</summary>
    public void ShowSplashHoneyEffect(int row, int col, int angle)
    {
        // Takes the values -1 and 1 only; the step of 2 skips 0, which would squash the splash to
        // no width.
        for (var side = -1; side <= 1; side += 2)
        {
            if (ShowEffectAndDestroy("Level/Effect/HoneyExplode", new Vector3(col, row, 0), 0, 1.08f, 0.61f, curRot: angle) is not { } splash) continue;
            // Multiplying keeps the size set by the call above, and -1 mirrors the splash to the
            // other side.
            splash.Transform.LocalScale *= new Vector3(side, 1, 1);
            splash.ShowSkelAnim("honey_jar_horizontal", loop: false);
        }
    }

    /// <summary>The flash that lifts the pieces off the board.</summary>
    public void ShowShuffleElim(Vector3 pos) =>
        ShowEffectAndDestroy("Level/Grid/shuffle_top", pos, 0, 2.5f, 0.6f, sortingLayer: GridDisplayData.AboveGrid_SortingLayer);

    /// <summary>The hole round which shuffled pieces whirl.</summary>
    public void ShowShuffleHoleElim(Vector3 pos) =>
        ShowEffectAndDestroy(Particles + "shuffle_bottom/shuffle_bottom", pos, 0, 4, 0.6f, sortingLayer: GridDisplayData.AboveGrid_SortingLayer);

    private void ShowLine(
        [Names<SceneObject>("Effects/Particle/explode_striped_zel/zha_")] string way,
        ElementColor color,
        int row,
        int col,
        float scale,
        bool madeByColorBomb)
    {
        // MagicMirror is tested first, so madeByColorBomb has no effect on it. For other colours,
        // "heng" with madeByColorBomb gives "zha_heng_cai", and without it "zha_heng".
        var path = color is ElementColor.MagicMirror
            ? Particles + "FireworkPillows/FireworkPillows_" + way
            : Particles + "explode_striped_zel/zha_" + way + (madeByColorBomb ? "_cai" : "");
        ShowEffectAndDestroy(path, row, col, 0, 2, scale);
    }
}
