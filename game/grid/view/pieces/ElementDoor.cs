using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A door with a lock for each key that it wants. One lock after another springs off, and with the last one it opens.</summary>
public sealed partial class ElementDoor : Element
{
    private const float ClickGapTime = 0.04f;
    private const float ShakeGapTime = 0.04f;

    /// <summary>The lock that springs off last comes first.</summary>
    public Lock[] doorLock = [];

    [Fresh] private State state;
    [Fresh] private float stateTime;

    /// <summary>The goal that it flies to once it is open.</summary>
    [Fresh] private int collectIndex = -1;

    public enum State { Still, Click, OpenLock, OpenDoor, ShowForCollect, FlyingToTarget, Eliminate }

    private static Grid? Board => LevelController.current?.currGridView;

    public void SetState(State state)
    {
        (this.state, stateTime) = (state, 0);
        switch (state)
        {
            case State.Still: PlayLoop("still"); break;
            case State.Click: Click(); break;
            case State.OpenLock: OpenLock(); break;
            case State.OpenDoor: OpenDoor(); break;
            case State.ShowForCollect: PlayOnce("show"); break;
            case State.FlyingToTarget: FlyToTarget(); break;
            case State.Eliminate: Leave(); break;
        }
    }

    public override void OnHPChange()
    {
        if (element!.hp < element.lastHp) SetState(element.isDead ? State.OpenDoor : State.OpenLock);
    }

    public override void ShowClickAnim() => SetState(State.Click);

    public override void ShowStillAnim() { }

    /// <summary>It opens first, and then flies.</summary>
    public override bool ShowCollectAnim(int index)
    {
        if (index >= 0) collectIndex = index;
        return index >= 0;
    }

    protected override void InitView()
    {
        base.InitView();
        collectIndex = -1;
        SetState(State.Still);
        for (var i = 0; i < doorLock.Length; i++) doorLock[i].SetState(i < element!.hp ? Lock.State.Still : Lock.State.InVisible);
    }

    protected override void OnFrame()
    {
        foreach (var hanging in doorLock) hanging.Update(Clock.Delta);
        stateTime += Clock.Delta;
        if (Next() is { } next) SetState(next);
    }

    private State? Next() => state switch
    {
        State.Click when stateTime > 1 => State.Still,
        State.OpenLock when stateTime > 1.167f => State.Still,
        State.OpenDoor when stateTime > 1.233f => collectIndex >= 0 ? State.ShowForCollect : State.Eliminate,
        State.ShowForCollect when stateTime > 0.6f => State.FlyingToTarget,
        _ => null,
    };

    private void Click()
    {
        PlayOnce("click");
        for (var i = 0; i < Math.Min(element!.hp, doorLock.Length); i++) doorLock[i].WaitThen(Lock.State.Click, i * ClickGapTime);
    }

    /// <summary>The others rattle, the nearest first.</summary>
    private void OpenLock()
    {
        ShowAnim("break2_5", loop: false, setUpPose: false);
        var last = Math.Min(element!.lastHp, doorLock.Length) - 1;
        for (var i = last; i >= 0; i--)
            if (i >= element.hp) doorLock[i].SetState(Lock.State.Eliminate);
            else doorLock[i].WaitThen(Lock.State.Shaking, (last - i) * ShakeGapTime);
    }

    /// <summary>The board lets it go now: what still happens is only to be seen.</summary>
    private void OpenDoor()
    {
        SoundManager_N.Instance?.PlaySoundDoorAndKey(SoundManager_N.DoorAndKeySoundType.OpenDoor, 0.5f);
        Board?.SetBetweenItemTopAndEffect(Transform);
        EffectController.current?.ShowEffectAndDestroy("Effects/Particle/Door/door_break_1", MiddleX, MiddleY, 0, 2.5f);
        foreach (var hanging in doorLock) hanging.SetState(hanging.IsThere ? Lock.State.Eliminate : Lock.State.InVisible);
        ShowAnim("break_1", loop: false, setUpPose: false);
        OnRecycled();
        Board?.RemoveFromMap(this);
    }

    private void FlyToTarget()
    {
        Transform.LocalPosition = Transform.LocalPosition.WithZ(0);
        Owner.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        EffectController.current?.ItemFlyToTargetByAnimCurve(Owner, collectIndex, false, 0, EffectController.CURVE_DOOR_FLY, null, true, true);
        ShowCollectFlyEffect(Owner, collectIndex, EffectController.CURVE_DOOR_FLY);
    }

    private void Leave()
    {
        EffectController.current?.ShowEffectAndDestroy("Effects/Particle/Door/door_eliminate", MiddleX, MiddleY, 0, 2.5f);
        ShowAnim("eliminate", loop: false, setUpPose: false);
        AssetUtility.PoolDestroy(Owner, 0.333f);
    }

    /// <summary>Its first cell is its lower left one.</summary>
    private float MiddleX => col + (element!.colSpan - 1) / 2f;
    private float MiddleY => row + (element!.rowSpan - 1) / 2f;
}
