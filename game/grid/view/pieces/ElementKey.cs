using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A key that flies to its door and opens a lock there. When it does so is the command's business.</summary>
public sealed class ElementKey : Element
{
    private const float FadeOutTime = 0.15f;
    private const string KeyCurve = "KeyCurve";

    [Fresh] public ElementDoor? door;

    /// <summary>Seconds until it is at the door.</summary>
    [Fresh] public float flyTime;

    [Fresh] private State state;
    [Fresh] private float stateTime;

    public enum State { Still, Flying, FlyingFadeOut, OpeningTheDoor, Died, Eliminate }

    public void SetState(State state)
    {
        (this.state, stateTime) = (state, 0);
        switch (state)
        {
            case State.Flying: Fly(); break;
            case State.OpeningTheDoor: PlayOnce("arrived"); break;
            case State.Eliminate: Leave(); break;
            case State.Died: DestroySelf(); break;
        }
    }

    /// <summary>Does nothing: its states tell what becomes of it.</summary>
    public override void OnHPChange() { }

    protected override void InitView()
    {
        (state, door) = (State.Still, null);
        base.InitView();
    }

    protected override void OnFrame()
    {
        stateTime += Clock.Delta;
        if (state is State.FlyingFadeOut) Owner.SetAlpha(1 - Math.Clamp(stateTime / FadeOutTime, 0, 1));
        if (Next() is { } next) SetState(next);
    }

    private State? Next() => state switch
    {
        State.Flying when stateTime > flyTime - FadeOutTime => State.FlyingFadeOut,
        State.FlyingFadeOut when stateTime >= FadeOutTime => State.OpeningTheDoor,
        State.OpeningTheDoor when stateTime > 1 => State.Died,
        State.Eliminate when stateTime > 1.5f => State.Died,
        _ => null,
    };

    private void Fly()
    {
        SoundManager_N.Instance?.PlaySoundDoorAndKey(SoundManager_N.DoorAndKeySoundType.ClearKey);
        PlayLoop("flying");
        LevelController.current?.currGridView?.SetBetweenItemTopAndEffect(Transform);
        Owner.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        Owner.SetSortingOrder(GridDisplayData.SortingOrder_Flying_Key_For_Door);
        if (door == null) return;
        // To the middle of the door, which covers two by two cells.
        var size = Transform.LocalScale.X;
        AnimCurveManager.current?.CurveFlyTo(new(Owner, door.col - col + 0.5f, door.row - row + 0.2f, size, size, flyTime), KeyCurve);
        EffectController.current?.ShowEffectAndDestroy("Effects/Particle/Door/key_flying", Vector3.Zero, 0, flyTime, 1, Transform);
    }

    /// <summary>Nothing is left that it could open.</summary>
    private void Leave()
    {
        SoundManager_N.Instance?.PlaySoundDoorAndKey(SoundManager_N.DoorAndKeySoundType.ClearKey);
        ShowElimAnim();
        EffectController.current?.PlayElimElementEffect(this);
    }
}
