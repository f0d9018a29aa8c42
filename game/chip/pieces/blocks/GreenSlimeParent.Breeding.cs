/*
 * Spreads the slime over one more chip for each call of Breeding. Breed stops if the parent is
 * dead or barred, ends a stun, and then has SearchFrom gather the chips along the edge of the
 * connected slime. Cover takes one of them, waits for Stretch to show the way there and puts a new
 * child on it, while ShowBreeding moves the parent alongside. The game is held from HoldPlay to
 * ReleasePlay, so a new exit between the two must release it as well.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>How it spreads.</summary>
public sealed partial class GreenSlimeParent
{
    private const float StretchTime = 0.667f;

    /// <summary>Chips beside the slime. One that touches it in two places stands here twice, and is taken more likely.</summary>
    [Fresh] public List<Slot> availableSlot = [];
    [Fresh] public List<Slot> searchedSlot = [];

    public void Breeding() => StartRoutine(Breed());

    protected override void OnDestroyed()
    {
        // A parent destroyed while it breeds may not get to the release in Breed, so it is done
        // here too.
        if (GameMain.main != null) GameMain.main.ReleasePlay(this);
    }

    private IEnumerator Breed()
    {
        if (isCrushed) yield break;
        if (!CanBreeding)
        {
            // The bar holds for one call only. After a stun, the first call lifts the bar and
            // stops, and the second ends the stun effect and spreads.
            CanBreeding = true;
            yield break;
        }
        GameMain.main.HoldPlay(this);
        if (objCrushedEffect != null) yield return EndStun();
        availableSlot.Clear();
        searchedSlot.Clear();
        SearchFrom(slot);
        if (availableSlot.Count > 0)
        {
            // Shuffling and taking the first is a draw by entries: a chip listed twice among five
            // has a chance of 2 in 5.
            Utils.Shuffle(availableSlot);
            StartRoutine(ShowBreeding());
            yield return Wait.Seconds(0.5f);
            SoundSFX.PlayCapDelay(this, 0.3f, SFXIndex.GreenSlimeMake);
            yield return Cover(availableSlot[0]);
        }
        GameMain.main.ReleasePlay(this);
    }

    /// <summary>Goes through all slime that hangs together, whoever made it.</summary>
    private void SearchFrom(Slot from)
    {
        foreach (var side in Utils.straightSides)
        {
            var beside = BoardManager.main.GetNearSlot(from.x, from.y, side);
            if (beside == null) continue;
            // Bare chips are collected, children are searched further, and anything else ends the
            // path, another parent included. Without searchedSlot, two children side by side would
            // call each other for ever.
            if (beside.GetBlock() == null && beside.GetChip() != null) availableSlot.Add(beside);
            else if (beside.GetBlock() is GreenSlimeChild && !searchedSlot.Contains(beside))
            {
                searchedSlot.Add(beside);
                SearchFrom(beside);
            }
        }
    }

    private IEnumerator Cover(Slot target)
    {
        // A way is an index into straightSides and not a Side, because Stretch adds it to the
        // first of the effect types. Those types must therefore stand in the same order as the
        // sides.
        var ways = Enumerable.Range(0, Utils.straightSides.Length).Where(way => SlimeBehind(target, way) != null).ToList();
        if (ways.Count > 0) yield return Stretch(target, ways[RandomSource.Range(0, ways.Count)]);
        // Stretch takes 0.667 seconds, in which another block may have been set here; it is then
        // left alone and no child is made.
        if (target.GetBlock() != null) yield break;
        var child = BoardManager.NewBlock<GreenSlimeChild>("Obstacle_Slime_idle", "GreenSlimeChild_", target);
        child.Initialize(this);
        target.SetBlock(child);
        listSimeChild.Add(child);
    }

    /// <summary>The slime from which one reaches a cell on a way: up, down, right or left.</summary>
    private static BlockInterface? SlimeBehind(Slot target, int way)
    {
        // Looks against the way: to reach a cell by going up, the slime has to lie below it.
        var behind = BoardManager.main.GetNearSlot(target.x, target.y, Utils.MirrorSide(Utils.straightSides[way]));
        return behind == null ? null : behind.GetBlock() is GreenSlimeParent or GreenSlimeChild ? behind.GetBlock() : null;
    }

    private static IEnumerator Stretch(Slot target, int way)
    {
        var source = SlimeBehind(target, way)!;
        var isChild = source is GreenSlimeChild;
        if (isChild)
        {
            // Only a child is hidden for the stretch; ShowBreeding already hides the breeding
            // parent.
            Utils.DisableAllSpriteRenderer(source.Owner);
            ShowEffect(SpawnStringEffectType.GreenSlimeBreedingStartT + way, source.Transform.Position, StretchTime);
        }
        ShowEffect(SpawnStringEffectType.GreenSlimeBreedingEndT + way, source.Transform.Position, 0.833f);
        yield return Wait.Seconds(StretchTime);
        if (isChild) Utils.EnableAllSpriteRenderer(source.Owner);
    }

    private IEnumerator ShowBreeding()
    {
        Utils.DisableAllSpriteRenderer(Owner);
        SoundSFX.PlayCap(SFXIndex.GreenSlimeParentBreed);
        ShowEffect(SpawnStringEffectType.GreenSlimeParentBreed, Transform.Position, 1.217f);
        yield return Wait.Seconds(1.217f);
        // A hit in the meantime shows it stunned.
        if (objCrushedEffect == null && !isCrushed) Utils.EnableAllSpriteRenderer(Owner);
    }
}
