namespace Velvet.GridCore;

/// <summary>A lamp that lights up, and goes with all others once they shine.</summary>
public sealed class ElementLamp : Element
{
    private const float OpeningTime = 1;

    [Fresh] private State state;
    [Fresh] private float stateTime;

    public enum State { None, Closed, Opening, Opened }

    public void SetState(State state)
    {
        (this.state, stateTime) = (state, 0);
        switch (state)
        {
            case State.Closed: SetAnimSkin("lamp_1", "still", loop: false, 0); break;
            case State.Opened: SetAnimSkin("lamp_2", "still", loop: false, 0); break;
            case State.Opening:
                SoundManager_N.Instance?.PlayLampSound(SoundManager_N.LampSoundType.TurnOn);
                EffectController.current?.ShowEffectAndDestroy("Effects/Particle/Lamp/Lamp_eliminate", row, col, 0, 1.5f);
                PlayOnce("strike");
                break;
        }
    }

    public override void OnHPChange()
    {
        if (element!.isDead) base.OnHPChange();
        else if (state is State.Closed && element is { lastHp: > 1, hp: 1 }) SetState(State.Opening);
    }

    /// <summary>Does nothing: its state tells how it rests.</summary>
    public override void ShowStillAnim() { }

    protected override void InitView()
    {
        base.InitView();
        if (!element!.isDead)
        {
            SetState(element.hp == 1 ? State.Opened : State.Closed);
            return;
        }
        // The copy that flies to the goal.
        state = State.None;
        SetAnimSkin("lamp_2", "flying", loop: true, 0);
    }

    /// <summary>The copy that flies to the goal is seen although it has no hits left.</summary>
    public override void UpdateAnimSkin(string? animName, bool loop, float startTime) { }

    protected override void OnFrame()
    {
        stateTime += Clock.Delta;
        if (state is State.Opening && stateTime >= OpeningTime) SetState(State.Opened);
    }
}
