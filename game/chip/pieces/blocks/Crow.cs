/*
 * Swaps a crow with a chip in a neighbouring cell, and removes it when it is hit. MoveCrow starts
 * DoMoveCrow, which draws a side from WaysTo and hands it to Walk; Walk locks the chip, slides
 * both pictures, and only then exchanges block and chip between the cells. A hit starts
 * RemoveCrow, which ends in FlyOff: the goal is booked, the motion is shown, and the cell is left.
 * Derived crows change pictures and goal through Show, and behaviour through DoMoveCrow and
 * RemoveCrow.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Changes places with a chip beside it at the end of every turn. One hit sends it off to its goal.</summary>
public class Crow : OnceHitBlock
{
    private const float LeaveTime = 0.583f;
    private const float ThrowDelay = 0.1f;

    /// <summary>How a kind of crow looks in motion, and which goal it counts for.</summary>
    protected readonly record struct Acts(
        CollectBlockType Goal, float Size, float TakeOff,
        SpawnStringGamePlayingType Move, SpawnStringGamePlayingType BeAttacked, SpawnStringGamePlayingType Remove);

    private static readonly Acts Plain = new(
        CollectBlockType.Crow, 0.9f, 0.0833f,
        SpawnStringGamePlayingType.CrowMove, SpawnStringGamePlayingType.CrowBeAttacked, SpawnStringGamePlayingType.CrowRemove);

    /// <summary>Where it looks: right or left; unset until it first turns.</summary>
    public Side dir;

    /// <summary>Its own picture, hidden while an effect shows it in motion.</summary>
    public SceneObject ObjHide = null!;

    public override bool EnableBoosterHammer => true;
    public override bool EnableBoosterCandyPack => true;

    protected virtual Acts Show => Plain;

    public override void Initialize()
    {
        base.Initialize();
        aniType = AnimationController.IdleAnimationType.Crow;
    }

    public void MoveCrow() => StartRoutine(DoMoveCrow());

    protected override void Hit(int fromCrushId, int subId)
    {
        destroying = true;
        StartRoutine(RemoveCrow());
    }

    protected virtual IEnumerator DoMoveCrow()
    {
        var ways = WaysTo(static chip => true);
        if (ways.Count > 0) yield return Walk(ways[RandomSource.Range(0, ways.Count)]);
    }

    protected virtual IEnumerator RemoveCrow()
    {
        SoundSFX.PlayCap(SFXIndex.CrowHit);
        return FlyOff();
    }

    /// <summary>The sides on which a chip lies that no other crow is after and that suits.</summary>
    protected List<Side> WaysTo(Predicate<Chip> suits)
    {
        // Two marks keep crows off each other's chips: isLockOnCrowMove is set by Walk,
        // targetAttakMagicCrow by an attack. Both are set before the first wait, so a crow that
        // chooses later passes the chip over.
        var ways = new List<Side>();
        foreach (var side in Utils.straightSides)
            if (FreeChip(side) is { isLockOnCrowMove: false } chip && chip.targetAttakMagicCrow == null && suits(chip)) ways.Add(side);
        return ways;
    }

    protected void Turn(Side side)
    {
        // A step up or down keeps the last facing. While dir is still unset, the scale is left as
        // it is.
        if (side is Side.Right or Side.Left) dir = side;
        if (dir != Side.Null) ObjHide.Transform.LocalScale = Facing(Show.Size);
    }

    /// <summary>Crows are drawn looking to the left.</summary>
    protected Vector3 Facing(float size) => new(dir == Side.Right ? -size : size, size, size);

    protected IEnumerator Walk(Side side)
    {
        // The side must come fresh from WaysTo: the cell and its chip are taken for granted here.
        var (from, to) = (slot, Beside(side)!);
        var chip = to.GetChip()!;
        Turn(side);
        chip.isLockOnCrowMove = true;
        ObjHide.Active = false;
        SoundSFX.PlayCap(SFXIndex.CrowMove);
        var time = GameMain.CrowMovingTime;
        if (ShowPlay(Show.Move, Transform.Position, time) is { } flight)
        {
            flight.Transform.LocalScale = Facing(1);
            // The delay and the shortened slide add up to the full time, so crow and chip arrive
            // together. A plain crow stands for 0.0833 seconds first, a magical one starts at
            // once.
            Tween.Move(flight.Transform, to.Transform.Position, time - Show.TakeOff).Ease(Ease.Linear).Delay(Show.TakeOff);
        }
        Tween.Move(chip.Transform, from.Transform.Position, time).Ease(Ease.Linear);
        yield return Wait.Seconds(time);
        ChangePlaces(from, to, chip);
        ObjHide.Active = true;
        chip.isLockOnCrowMove = false;
    }

    private void ChangePlaces(Slot from, Slot to, Chip chip)
    {
        from.SetBlock(null);
        // Must be read before to.gravity is cleared below, or the cell that the crow leaves would
        // get false instead of the chip's former value.
        from.gravity = to.gravity;
        from.SetChip(chip);
        chip.Transform.Position = from.Transform.Position;
        to.SetBlock(this);
        (slot, to.gravity) = (to, false);
        // Chip and crow are both set exactly on their cells, wherever the tweens have left the
        // pictures.
        Transform.Position = to.Transform.Position;
    }

    protected IEnumerator FlyOff()
    {
        var (game, goal) = (GameMain.main, Show.Goal);
        // Leaves the list before the wait, so whoever goes through listCrowBlock meanwhile no
        // longer finds a crow that is on its way out.
        BoardManager.main.listCrowBlock.Remove(this);
        game.PrevThrowCollectItem(goal);
        ObjHide.Active = false;
        ShowPlay(Show.BeAttacked, Transform.Position, LeaveTime);
        yield return Wait.Seconds(LeaveTime);
        if (ShowPlay(Show.Remove, Transform.Position) is { } flight)
        {
            flight.Transform.LocalScale = Vector3.One;
            // With a count of 0 the picture also fades away and has the shorter sound, but it is
            // handed to ThrowCollectItem in both cases. Without a picture the goal is decreased
            // directly.
            var isWanted = game.countOfEachTargetCount[(int)goal] > 0;
            if (!isWanted) LeaveScene(flight);
            SoundSFX.PlayCap(isWanted ? SFXIndex.CrowFly : SFXIndex.CrowFlyShort);
            game.ThrowCollectItem(flight, goal, ThrowDelay);
        }
        else game.DecreaseCollect(goal, false);
        LeaveCell();
        World.Destroy(Owner);
    }

    /// <summary>No goal asks for it: it flies up and fades.</summary>
    private static void LeaveScene(SceneObject flight)
    {
        foreach (var picture in flight.GetAllBelow<SpriteRenderer>()) Tween.Fade(picture, 0, LeaveTime);
        var away = BoardManager.slotoffset;
        Tween.MoveLocal(flight.Transform, flight.Transform.LocalPosition + new Vector3(-away, away), LeaveTime).Snap();
        // Started on GameMain, because FlyOff destroys the crow right after this while the picture
        // is still turning.
        GameMain.main.StartRoutine(Utils.LookAtTarget(flight, LeaveTime));
    }
}
