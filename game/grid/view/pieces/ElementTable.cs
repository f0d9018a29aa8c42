using Velvet.Actions;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A laid table that loses its plates, one after another.</summary>
public sealed partial class ElementTable : Element
{
    private const float CONFIG_SHAKING_DELAY_TOTAL = 0.4f;
    private const float CONFIG_MAX_SHAKING_DELAY_TIME_SINGLE = 0.08f;

    /// <summary>The flowers on it move with everything that it does.</summary>
    public MySkeletonAnimation? flowerSkel;

    public Plate[] plates = [];

    [Fresh] private State _state;
    [Fresh] private float _stateTime;

    public enum State { None, Still, Shake, Click, Click2, Affect, Died }

    public void SetState(State state)
    {
        (_state, _stateTime) = (state, 0);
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
        if (element!.hp == element.lastHp || _state is State.Died) return;
        SoundManager_N.Instance?.PlayTableSound(element.isDead ? SoundManager_N.TableSoundType.Collected : SoundManager_N.TableSoundType.Match, element.isDead ? 0.12f : 0);
        if (element.isDead) EffectController.current?.PlayElimElementEffect(this);
        SetState(element.isDead ? State.Died : State.Shake);
    }

    public override void ShowStillAnim() { }

    public override void ShowClickAnim() => SetState(State.Click);

    public override void PlayAffectedAni()
    {
        if (_state is State.Still or State.Affect) SetState(State.Affect);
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
        _stateTime += Clock.Delta;
        if (_state is State.Died && _stateTime > 1)
        {
            _state = State.None;
            DestroySelf();
        }
        else if (Next() is { } next) SetState(next);
    }

    private State? Next() => _state switch
    {
        State.Shake when _stateTime > 1.1f => State.Still,
        State.Click when _stateTime > 0.2f => State.Click2,
        State.Click2 when _stateTime > 0.6f => State.Still,
        State.Affect when _stateTime > 0.733f => State.Still,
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
        var step = lost == 0 ? CONFIG_MAX_SHAKING_DELAY_TIME_SINGLE : Math.Min(CONFIG_SHAKING_DELAY_TOTAL / lost, CONFIG_MAX_SHAKING_DELAY_TIME_SINGLE);
        var wait = 0f;
        for (var i = plates.Length - 1; i >= 0; i--)
            if (i < hp) plates[i].Shake();
            else if (plates[i].IsThere) wait = plates[i].FallAfter(wait + step);
    }
}
