using Velvet.Actions;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A laid table that loses its plates, one after another.</summary>
public sealed partial class ElementTable : Element
{
    private const float ConfigShakingDelayTotal = 0.4f;
    private const float ConfigMaxShakingDelayTimeSingle = 0.08f;

    /// <summary>The flowers on it move with everything that it does.</summary>
    public MySkeletonAnimation? flowerSkel;

    public Plate[] plates = [];

    [Fresh] private State state;
    [Fresh] private float stateTime;

    public enum State { None, Still, Shake, Click, Click2, Affect, Died }

    public void SetState(State state)
    {
        (this.state, stateTime) = (state, 0);
        switch (state)
        {
            case State.Still:
                Show("still");
                break;
            case State.Shake:
                Show("strike_1_7");
                ShakePlates();
                break;
            case State.Click:
                Show("click");
                ClickPlates(static plate => plate % 2 == 0);
                break;
            case State.Click2:
                ClickPlates(static plate => plate % 2 == 1);
                break;
            case State.Affect:
                Show("affected");
                ClickPlates(static _ => true);
                break;
            case State.Died:
                Show("strike_8");
                foreach (var plate in plates) plate.Drop();
                break;
        }
    }

    public override void OnHPChange()
    {
        if (element!.hp == element.lastHp || state is State.Died) return;
        SoundManager_N.Instance?.PlayTableSound(
            element.isDead ? SoundManager_N.TableSoundType.Collected : SoundManager_N.TableSoundType.Match, element.isDead ? 0.12f : 0);
        if (element.isDead) EffectController.current?.PlayElimElementEffect(this);
        SetState(element.isDead ? State.Died : State.Shake);
    }

    public override void ShowStillAnim() { }

    public override void ShowClickAnim() => SetState(State.Click);

    public override void PlayAffectedAni()
    {
        if (state is State.Still or State.Affect) SetState(State.Affect);
    }

    public override void ShowJump(bool toLeft, float jumpHeightScale)
    {
        if (IsJumping) return;
        var size = Transform.LocalScale.X;
        Jump(Owner, 0.02f, new JxScaleBy(1 / 7f, 1.02f), new JxScaleTo(1 / 7f, size));
        PlayAffectedAni();
    }

    protected override void InitView()
    {
        base.InitView();
        // The copy that flies to the goal is an empty table.
        if (flowerSkel != null) flowerSkel!.Owner.Active = element!.hp > 0;
        for (var i = 0; i < plates.Length; i++) plates[i].Begin(i < element!.hp);
        SetState(State.Still);
    }

    /// <summary>The empty table that flies to the goal is seen although it has no hits left.</summary>
    public override void UpdateAnimSkin(string? animName, bool loop, float startTime) { }

    protected override void OnFrame()
    {
        foreach (var plate in plates) plate.Update(Clock.Delta);
        stateTime += Clock.Delta;
        if (state is State.Died && stateTime > 1)
        {
            state = State.None;
            DestroySelf();
        }
        else if (Next() is { } next) SetState(next);
    }

    private State? Next() => state switch
    {
        State.Shake when stateTime > 1.1f => State.Still,
        State.Click when stateTime > 0.2f => State.Click2,
        State.Click2 when stateTime > 0.6f => State.Still,
        State.Affect when stateTime > 0.733f => State.Still,
        _ => null,
    };

    private void Show([Names<MySkel.Animation>] string name)
    {
        PlayOnce(name);
        if (flowerSkel != null && flowerSkel.Owner.Active) flowerSkel.Owner.ShowSkelAnim(name, loop: false);
    }

    private void ClickPlates(Func<int, bool> whose)
    {
        for (var i = 0; i < Math.Min(element!.hp, plates.Length); i++)
            if (whose(i)) plates[i].Click();
    }

    /// <summary>Lost plates fall one after the other, from the last one down; those that wait already keep their time.</summary>
    private void ShakePlates()
    {
        var hp = element!.hp;
        var lost = plates.Skip(hp).Count(static plate => plate.IsLying);
        var step = lost == 0 ? ConfigMaxShakingDelayTimeSingle : Math.Min(ConfigShakingDelayTotal / lost, ConfigMaxShakingDelayTimeSingle);
        var wait = 0f;
        for (var i = plates.Length - 1; i >= 0; i--)
            if (i < hp) plates[i].Shake();
            else if (plates[i].IsThere) wait = plates[i].FallAfter(wait + step);
    }
}
