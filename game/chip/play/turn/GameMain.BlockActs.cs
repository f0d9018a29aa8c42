using System.Collections;

namespace Velvet.ChipCore;

/// <summary>What blocks do by themselves at the end of a turn.</summary>
public sealed partial class GameMain
{
    public static readonly float CrowMovingTime = 0.583f;

    private const float SpellTime = 0.4f;

    /// <summary>Attacks of magical crows in this step.</summary>
    public int magicalCrowHitCount;

    /// <summary>The pieces that act just now: play waits for them.</summary>
    private readonly HashSet<Component> actors = [];

    /// <summary>Keeps the player and what would fall still while a piece acts.</summary>
    public void HoldPlay(Component actor)
    {
        actors.Add(actor);
        (isPlaying, isLockDrop) = (false, true);
    }

    /// <summary>Play goes on when the last of those that hold it is done.</summary>
    public void ReleasePlay(Component actor)
    {
        if (!actors.Remove(actor) || actors.Count > 0) return;
        (isPlaying, isLockDrop) = (!isGameResult, false);
        SlotGravity.Reshading();
    }

    public IEnumerator DoMoveCrow() => Shift(MoveCrows());

    /// <summary>Ends when all jars have thrown what they held.</summary>
    public IEnumerator DoBombCandyFactory()
    {
        (canBombCandyFactory, completeBombCandyFactory) = (true, false);
        while (!CanIWait() || BoardManager.main.listCandyFactory.Exists(static jar => jar != null && !jar.completeBombCandyFactory)) yield return null;
        (canBombCandyFactory, completeBombCandyFactory) = (false, true);
    }

    public IEnumerator DoShotPastryBag()
    {
        yield return WaitForRest();
        yield return Utils.WaitFor(CanIGravity, RestTime);
        List<Routine?> shots = [];
        foreach (var bag in BoardManager.main.listPastryBag.ToArray())
        {
            if (canMakeChocolateJail && bag != null) shots.Add(bag.StartRoutine(bag.ShotChocolate()));
            yield return null;
        }
        // One that was stunned comes to itself first.
        foreach (var shot in shots) yield return shot;
        canMakeChocolateJail = true;
    }

    public IEnumerator DoBreedingSlime()
    {
        yield return WaitForRest();
        foreach (var slime in BoardManager.main.listSlime.ToArray())
        {
            if (slime != null) slime.Breeding();
            yield return null;
        }
    }

    /// <summary>Opens the chocolates of a number.</summary>
    public void ActiveNumberChocolate(int inOrder)
    {
        foreach (var block in BoardManager.main.listNumberChocolate.ToArray())
            if (block != null) block.ActiveNumberChocolate(inOrder);
    }

    private IEnumerator MoveCrows()
    {
        magicalCrowHitCount = 0;
        foreach (var crow in BoardManager.main.listCrowBlock.ToArray())
            if (crow != null) crow.MoveCrow();
        yield return Wait.Seconds(CrowMovingTime + 0.1f);
        if (magicalCrowHitCount > 0) yield return Wait.Seconds(SpellTime);
    }
}
