/*
 * Shows the carpet of one cell as a small state machine and tells the level's smooth grid which
 * quarters to draw. A roll leads from BeginScroll, which clears the cell, through ScrollPart2,
 * which lays a half, to ScrollDown, which lays all. When the model dies, OnHPChange takes the view
 * off the map and out of the smooth grid. ShowCollectAnim then either flies it to a target or
 * plays the elimination, and both ways end in Destoryed.
 */
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Red carpet on a cell. A roll lays it in two halves.</summary>
public sealed class RedCarpetAddition : Addition
{
    private const float EliminateTime = 0.6f;

    /// <summary>On the board its quarters are seen instead.</summary>
    private const string Skin = "RedCarpet";

    /// <summary>
    /// Seconds since the last real change of state; OnFrame uses it to end the elimination.
    /// </summary>
    [Fresh] private float stateTime;

    public enum State { None, Still, ScrollingPart1, ScrollingPart2, Eliminate, Destoryed }

    [Fresh] public State state { get; private set; }

    private static RedCarpetSmoothGrid? Carpet => LevelController.current?.curRedCarpetSmoothGrid;

    public void SetState(State state)
    {
        // Asking for the present state again neither restarts its animation nor resets the timer.
        if (this.state == state) return;
        (this.state, stateTime) = (state, 0);
        switch (state)
        {
            case State.Still: Lay(left: true, right: true); break;
            case State.ScrollingPart1: Lay(left: false, right: false); break;
            case State.Eliminate:
                SetAnimSkin(Skin, "eliminate", loop: false, 0);
                EffectController.current?.ShowEffectAndDestroy("Effects/Particle/carpet/carpet_eliminate", row, col, 0, 2);
                break;
            case State.Destoryed:
                if (pooledObj != null) AssetUtility.PoolDestroy(pooledObj, 0, false);
                // If the pooled object is the owner itself, it has just gone back to the pool and
                // must not be destroyed as well.
                if (pooledObj != Owner) World.Destroy(Owner);
                break;
        }
    }

    /// <summary>A roll comes.</summary>
    public void BeginScroll()
    {
        // A cell that is laid or being laid keeps its quarters; without this check a second roll
        // would clear them.
        if (state is not (State.Still or State.ScrollingPart1 or State.ScrollingPart2)) SetState(State.ScrollingPart1);
    }

    /// <summary>The roll is over the middle of the cell.</summary>
    public void ScrollPart2(bool leftToRight)
    {
        if (state is State.Still) return;
        // Halves already shown stay. From an empty cell, leftToRight = true gives (false, true); a
        // later call with false then gives (true, true).
        Lay(leftDownActive || !leftToRight, rightDownActive || leftToRight);
        SetState(State.ScrollingPart2);
    }

    public void ScrollDown() => SetState(State.Still);

    public override bool ShowCollectAnim(int index)
    {
        if (childNode != null) childNode.Owner.Active = true;
        // Without a target or an effect controller there is no flight, so it goes where it lies
        // and the answer is false.
        if (index < 0 || EffectController.current is not { } effects)
        {
            SetState(State.Eliminate);
            return false;
        }
        SetAnimSkin(Skin, "flying", loop: false, 0);
        effects.ItemFlyToTargetByAnimCurve(Owner, index, false, 0, EffectController.CURVE_LAYER, CollectFlyOver, true, false);
        return true;
    }

    public override void OnHPChange()
    {
        // Changes that leave the model alive need nothing here.
        if (model is not { isDead: true } dead) return;
        OnRecycled();
        LevelController.current?.currGridView?.RemoveFromMap(this);
        Carpet?.RemoveView(dead.position);
    }

    /// <summary>
    /// Stays empty because SetState and ShowCollectAnim choose the skins themselves.
    /// </summary>
    public override void UpdateAnimSkin(string? animName, bool loop, float startTime) { }

    protected override void InitView()
    {
        base.InitView();
        Carpet?.AddView(model!.position, this);
    }

    protected override void OnFrame()
    {
        stateTime += Clock.Delta;
        if (state is State.Eliminate && stateTime > EliminateTime) SetState(State.Destoryed);
    }

    private void CollectFlyOver() => SetState(State.Destoryed);

    /// <summary>
    /// Sets upper and lower quarters of a side alike, then has the smooth grid redraw the cell,
    /// which reads the new flags only after they are set.
    /// </summary>
    private void Lay(bool left, bool right)
    {
        (leftUpActive, leftDownActive, rightUpActive, rightDownActive) = (left, left, right, right);
        Carpet?.UpdateView(model!.position);
    }
}
