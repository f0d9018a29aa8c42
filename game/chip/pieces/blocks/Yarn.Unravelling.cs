using System.Collections;

namespace Velvet.ChipCore;

/// <summary>
/// How yarn comes undone, cell after cell and from several sides at once. A strand may pass a cell that another one has just freed,
/// so all this runs on the cells, which stay.
/// </summary>
public sealed partial class Yarn
{
    private const float StepTime = 0.1f;

    private static readonly Vector3 OverChips = new(0, 0, -10);

    /// <summary>By the layers that are left.</summary>
    private static readonly SpawnStringEffectType[] LayerEffects =
        [SpawnStringEffectType.RemoveClothButtonHP1, SpawnStringEffectType.RemoveClothButtonHP2, SpawnStringEffectType.RemoveClothButtonHP3];

    /// <summary>By the layers that burst together.</summary>
    private static readonly SpawnStringEffectType[] BurstEffects =
        [SpawnStringEffectType.RemoveClothButtonHP1, SpawnStringEffectType.RemoveClothButtonHP2Finish, SpawnStringEffectType.RemoveClothButtonHP3Finish];

    public void RemoveYarnPath(Side side) => slot.StartRoutine(Unravel(side));

    public void CrushClothButtonAllLevel() => slot.StartRoutine(Burst());

    private IEnumerator UndoLayer(int left)
    {
        SoundSFX.PlayCap(SFXIndex.ClothButtonBreak);
        ShowEffectOn(slot.Transform, LayerEffects[left], OverChips, left == 0 ? 1.5f : 1);
        if (left > 0)
        {
            yield return Wait.Seconds(1);
            // Further hits may have taken more meanwhile.
            if (!destroying) CreateClothButton(clothButtonLevel);
            yield break;
        }
        yield return Wait.Seconds(0.5f);
        SoundSFX.PlayCap(SFXIndex.ClothButtonBreakFinal);
        foreach (var side in Utils.straightSides) RemoveYarnPath(side);
    }

    /// <summary>Undoes its strand on a side and hands on to the next cell there.</summary>
    private IEnumerator Unravel(Side side)
    {
        var back = Utils.MirrorSide(side);
        yield return Wait.Seconds(StepTime);
        RemoveStrand(side);
        yield return Wait.Seconds(StepTime);
        if (!dicYarn.TryGetValue(side, out var next)) yield break;
        next.RemoveStrand(back);
        DestroyBlock();
        DropLoose(side, back);
        if (next == null) yield break;
        if (next.clothButtonLevel == 0) next.RemoveYarnPath(side);
        else if (next.dicYarnImg.Count == 0) next.CrushClothButtonAllLevel();
        else next.dicYarn.Remove(back);
    }

    /// <summary>Where lines cross, the other one is cut. What of it hangs on no button any more comes undone too, as nothing else could remove it.</summary>
    private void DropLoose(Side side, Side back)
    {
        foreach (var (across, next) in dicYarn.ToList())
            if (across != side && across != back && next != null && !next.HangsOnButton(across)) next.RemoveYarnPath(across);
    }

    private bool HangsOnButton(Side side)
    {
        for (var at = this; at != null; at = at.dicYarn.GetValueOrDefault(side))
            if (at.clothButtonLevel > 0) return true;
        return false;
    }

    private void RemoveStrand(Side side)
    {
        if (!dicYarnImg.Remove(side, out var strand) || strand == null) return;
        ShowEffect(SpawnStringEffectType.RemoveYarn, strand.Transform.Position, 5);
        SoundSFX.PlayCap(SFXIndex.YarnBreak);
        World.Destroy(strand);
    }

    /// <summary>A button without strands bursts with all its layers.</summary>
    private IEnumerator Burst()
    {
        if (clothButtonLevel < 1) yield break;
        foreach (var button in dicClothButton.Values) World.Destroy(button);
        dicClothButton.Clear();
        ShowEffectOn(slot.Transform, BurstEffects[clothButtonLevel - 1], OverChips, clothButtonLevel == MostLayers ? 1.433f : 1.5f);
        clothButtonLevel = 0;
        yield return Wait.Seconds(0.5f);
        SoundSFX.PlayCap(SFXIndex.ClothButtonBreakFinal);
        yield return Wait.Seconds(0.2f);
        DestroyBlock();
    }
}
