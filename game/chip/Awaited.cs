/*
 * Gives blocks a common base with a type, a slot and hooks, and derives the block classes from it,
 * whose own methods have empty bodies. RockCandy is a component of its own and no block. The
 * coroutines of GameMain here end at their first step, without waiting for anything.
 */
using System.Collections;
using Velvet.Popups;
using VelvetEngine;

namespace Velvet.ChipCore;

// The names that powers and blocks will bring: whoever lands them takes theirs out of here.
public abstract class BlockInterface : AnimationObject
{
    public IBlockType blockType;
    public bool destroying;
    public Slot slot = null!;
    public virtual bool EnableBoosterHammer => false;
    public virtual void Initialize() { }
    public virtual void BlockCrush(int fromCrushId, int subId) { }
    public virtual bool CanBeCrushedByNearSlot() => false;
}
public class Crow : BlockInterface;
/// <summary>
/// A test for Crow matches this one too, so ask for MagicalCrow first where the two differ.
/// </summary>
public class MagicalCrow : Crow;
public class CandyFactory : BlockInterface { public void SpreadJamByBooster() { } }
public class PastryBag : BlockInterface { public int makeTurnCount, makeChocolateCount; public void CrushByBooster(BoosterType type) { } }
public class GreenSlimeParent : BlockInterface { public void CrushByBooster(BoosterType type) { } }
public class MilkCarton : BlockInterface;
public class RescueFriend : BlockInterface { public void Rescue() { } }
public class Pocket : BlockInterface { public void GoalIn(Side side) { } }
/// <summary>
/// Initialize with numbers is an overload, not an override: a call of Initialize() still reaches
/// the empty one of the base.
/// </summary>
public class SpriteDrink : BlockInterface { public void CrushByForce() { } public void Initialize(int id, int level) { } }
public class NumberChocolateBlock : BlockInterface { public void Initialize(int id, int order) { } }
public class Yarn : BlockInterface
{
    public int clothButtonLevel;
    public void CreateYarn(Side side) { }
    public void SetSideYarn(Side side, Yarn yarn) { }
    public void CreateClothButton(int level) { }
}
public class RockCandy : Component
{
    public int Level { get; set; }
    public bool Crush() => false;
    public void Remove() { }
}
public sealed partial class GameMain
{
    /// <summary>
    /// The yield break makes this an iterator: each call returns a fresh enumerator, never null,
    /// whose first MoveNext gives false.
    /// </summary>
    private static IEnumerator Nothing() { yield break; }
    private IEnumerator DoMoveCrow() => Nothing();
    private IEnumerator DoShotPastryBag() => Nothing();
    private IEnumerator DoBreedingSlime() => Nothing();
    private IEnumerator DoBombCandyFactory() => Nothing();
    public IEnumerator ShowTextEffect(SpawnStringEffectType type) => Nothing();
    public void CheckRescueGingerMan(int x, int y) { }
    public void ActiveNumberChocolate(int order) { }
}
