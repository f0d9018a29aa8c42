/*
 * Draws what holds a piece, with special cases for pretzels and bubbles. Hit points reach the
 * screen through OnHPChange, which plays the break effect and then calls the base handler, for a
 * pretzel only after its own break animation. The methods for moves, falls and hints build an
 * animation name from a stem and a direction. ShowJump moves only the child node, so the view's
 * own place stays as it is.
 */
using Velvet.Actions;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>What holds a piece, as it is seen.</summary>
public sealed class Obstacle : ItemView
{
    /// <summary>
    /// Seconds for the way up and again for the way down, so a whole jump takes 2/7, about 0.29.
    /// </summary>
    private const float HalfJump = 1 / 7f;

    [Fresh] private bool isJumping;

    public ObstacleModel? obstacle => model as ObstacleModel;

    private bool IsPretzel => obstacle!.type is ObstacleType.Pretzel;
    private bool IsBubble => obstacle!.type is ObstacleType.Bubble;

    public override void UpdateHolder(Grid grid)
    {
        Transform.SetParent(grid.GetHolder(GridHolderType.Obstacles), keepWorld: false);
        AdjustZOrder(grid);
    }

    public override void UpdateAnimSkin([Names<MySkel.Animation>] string? animName, bool loop, float startTime)
    {
        // A dead obstacle gets no new skin and keeps the one it wore.
        if (!obstacle!.isDead) SetAnimSkin(obstacle.kind.SkinOf(obstacle.hp), animName, loop, startTime);
    }

    public override void OnHPChange()
    {
        EffectController.current?.PlayBreakObstacleEffect(this, obstacle!.hp);
        if (!IsPretzel)
        {
            base.OnHPChange();
            return;
        }
        // The hit points are already lowered here, so the name takes one more: a pretzel with 1
        // left plays Pretzel2_break. The base handler waits a second to leave time for it.
        ShowAnim($"Pretzel{obstacle!.hp + 1}_break", loop: false);
        Owner.RunActions(new JxDelayTime(1), new JxCallFunc(base.OnHPChange));
    }

    public override void UpdateView()
    {
        base.UpdateView();
        ShowStillAnim();
    }

    public void ShowStillAnim() => ShowAnim(IsPretzel ? "Pretzel1_still" : "still", loop: IsBubble);

    public void OnClick()
    {
        if (IsPretzel) ShowAnim($"Pretzel{obstacle!.hp}_click", loop: false);
    }

    public void ShowHintAnim(Vector2 direction)
    {
        if (IsBubble) ShowAnim("hint" + GetDirectionalName(direction, hasHorizontalInfo: true), loop: true);
    }

    /// <summary>Vanishes without having been hit.</summary>
    public void ShowDisappearAnim()
    {
        // Takes the path of a hit without touching the hit points, so the bubble gets its break
        // effect and the base handler runs at once.
        if (IsBubble) OnHPChange();
    }

    /// <summary>A rolling carpet passes below.</summary>
    public void ShowJump()
    {
        // A second jump is refused until the last action clears the flag.
        if (childNode == null || isJumping) return;
        isJumping = true;
        OnClick();
        // The halves cancel out: 0.05 up and down, and 1.08 times 1/1.08 is 1, so repeated jumps
        // leave place and size unchanged.
        childNode.Owner.RunActions(
            new JxSpawn(new JxMoveBy(HalfJump, 0, 0.05f, 0), new JxScaleBy(HalfJump, 1.08f)),
            new JxSpawn(new JxMoveBy(HalfJump, 0, -0.05f, 0), new JxScaleBy(HalfJump, 1 / 1.08f)),
            new JxCallFunc(() => isJumping = false));
    }

    public override bool ShowCollectAnim(int index)
    {
        // The base decides first; without its consent or an effect controller nothing flies, and
        // the caller gets false.
        if (!base.ShowCollectAnim(index) || EffectController.current is not { } effects) return false;
        var flyView = IsBubble
            ? AssetUtility.CreateBubble(mask: false)
            : AssetUtility.CreateFlyingTargetByTargetModel(LevelController.current!.level.targets[index], obstacle);
        if (flyView is null) return false;
        flyView.Transform.Position = Transform.Position;
        effects.ItemFlyToTarget(flyView, index, effects.uiEffectsHolder, flyView.Transform.LocalScale.X);
        return true;
    }

    public void ShowBubbleMove(Vector2 direction, float startTime) => Move("move2", direction, true, startTime);
    public void ShowBorderBlockAnim(Vector2 direction) => Move("move3", direction, false);
    public void ShowMoveAnim(bool active, Vector2 direction, float startTime = 0) => Move(active ? "move0" : "move1", direction, true, startTime);
    public void ShowFallingAnim(Vector2 direction) => Move("falling", direction, false);
    public void ShowDroppedAnim(Vector2 direction) => Move("dropped", direction, false);

    /// <summary>
    /// Plays once; the hint is the one directional animation that loops, so it does not come
    /// through here.
    /// </summary>
    private void Move([Names<MySkel.Animation>(end: "_u")] string name, Vector2 direction, bool hasSides, float startTime = 0) =>
        ShowAnim(name + GetDirectionalName(direction, hasSides), loop: false, startTime);
}
