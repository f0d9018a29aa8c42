/*
 * Runs one carriage as a timed state machine: each frame adds to stateTime, and the present state
 * either moves the carriage along its path or waits until its time is up and leads on to the next.
 * Roll goes through DelayBeforeMove, Moving and, with brakes, Stoping back to Still; Enter drives
 * it into the station. SetState starts a state together with its animation, while Wait only starts
 * a delay. The model must be set first, since InitView makes the path from which the facing is
 * read.
 */
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A carriage of the toy train. The train tells it what to show; carriages are numbered from 1, the front one.</summary>
public sealed partial class ElementTrainCarriage : Element
{
    private const float TimeToCollectTicket = 0.667f;
    private const float TimeToClick = 0.667f;
    private const float TimeToBreak = 0.28f;

    /// <summary>The smoke of the engine.</summary>
    public SceneObject? _effect;

    [Fresh] private State state;
    /// <summary>
    /// Seconds since the present state began. SetState and Wait put it back to 0, and the way
    /// travelled is worked out from it afresh, not added up frame by frame.
    /// </summary>
    [Fresh] private float stateTime;
    [Fresh] private float delayTime;
    [Fresh] private TrainPath path = null!;
    [Fresh] private bool brakes;

    public enum State
    {
        None,
        Still,
        DelayBeforeMove,
        Moving,
        DelayBeforeCollectTicket,
        CollectTicket,
        Ready,
        DelayBeforeClick,
        Click,
        Stoping,
        InStation,
        Collect,
        Died,
    }

    public bool isHead => element!.subType == 1;

    /// <summary>Cells that it has come on its path.</summary>
    internal float Travelled { get; private set; }

    /// <summary>From 0 at rest to 1 at full speed.</summary>
    internal float Speed => state switch
    {
        State.Moving => TrainSpeed.ShareAt(stateTime, path.Length, brakes),
        State.InStation => 1,
        _ => 0,
    };

    /// <summary>
    /// The delays and Stoping do not count as rest, so the sound that begins while the carriages
    /// still wait to move is not cut off.
    /// </summary>
    internal bool IsResting => state is State.Still or State.Ready;

    private static ToyTrainModel Train => LevelController.current!.level.currGrid.trainModel;

    /// <summary>Each one a little after the one before it.</summary>
    private float Delay => (element!.subType - 1) * TrainSpeed.TimeBetweenCarriages;

    /// <summary>Rolls along cells; on its last way before the station it does not brake.</summary>
    internal void Roll(IReadOnlyList<CellModel> cells, bool brakes)
    {
        (path, this.brakes, Travelled) = (new(cells, Train), brakes, 0);
        // The third carriage waits (3 - 1) * 0.1 = 0.2 seconds and keeps its former animation
        // until then.
        Wait(State.DelayBeforeMove, Delay);
    }

    /// <summary>Drives into the station and out of sight.</summary>
    internal void Enter(IReadOnlyList<CellModel> cells)
    {
        (path, Travelled) = (new(cells, Train), 0);
        SetState(State.InStation);
    }

    public void OnCollectTicket() => Wait(State.DelayBeforeCollectTicket, Delay + 0.2f);
    public void OnClick() => Wait(State.DelayBeforeClick, Delay);

    /// <summary>The whole train answers a touch on its front.</summary>
    public override void ShowClickAnim()
    {
        // A touch takes the front out of Still, so further touches do nothing until its click has
        // ended.
        if (isHead && state == State.Still) LevelController.current?.currGridView?.toyTrain?.OnClick();
    }

    public override void ShowStillAnim()
    {
    }

    /// <summary>The train sorts its carriages by itself.</summary>
    public override void AdjustZOrder(Grid grid)
    {
    }

    public void SetState(State state)
    {
        (this.state, stateTime) = (state, 0);
        switch (state)
        {
            case State.Still:
                PlayFacing("still_", true);
                break;
            // The other carriages play nothing new, but still spend the same time in this state
            // before Ready.
            case State.CollectTicket when isHead:
                PlayFacing("collect_", false);
                break;
            case State.Ready:
                PlayFacing("shake_", true);
                break;
            case State.Click:
                PlayFacing("click_", true);
                break;
            case State.Stoping:
                // A path of one cell has length 0 and takes no time, so a carriage that stays on
                // its cell gets here as soon as its delay ends.
                PlayFacing(path.Length > 0 ? "stop_" : "hinder_", false);
                break;
            case State.Collect:
                HideJoint();
                PlayFacing("broken_", false);
                EffectController.current?.ShowEffectAndDestroy("Effects/Particle/Mirror/Mirror_2", row, col, 0, 1.4f);
                break;
            case State.Died:
                DestroySelf();
                break;
        }
    }

    protected override void InitView()
    {
        base.InitView();
        state = State.None;
        if (element!.subType == 0 || Cell is not { } cell)
        {
            // Without a cell no path is made, so the state stays None, which has no end in
            // GoOnAfterTime.
            HideJoint();
            if (_effect != null) _effect.Active = false;
            return;
        }
        path = new([cell], Train);
        FindJoint();
        SetState(State.Still);
    }

    protected override void OnFrame()
    {
        stateTime += Clock.Delta;
        switch (state)
        {
            // Until the delay is over this falls through to the default case, which leaves the
            // state as it is.
            case State.DelayBeforeMove when stateTime >= delayTime:
                SetState(State.Moving);
                break;
            case State.Moving:
                // Four cells with brakes take 4 / 2 + 2 / 6, about 2.33 seconds.
                Go(TrainSpeed.LengthAt(stateTime, path.Length, brakes), TrainSpeed.TimeFor(path.Length, brakes));
                break;
            case State.InStation:
                GoIn();
                break;
            default:
                GoOnAfterTime();
                break;
        }
    }

    private void Wait(State state, float seconds) => (this.state, stateTime, delayTime) = (state, 0, seconds);

    private void GoOnAfterTime()
    {
        var (next, seconds) = state switch
        {
            State.DelayBeforeCollectTicket => (State.CollectTicket, delayTime),
            State.CollectTicket => (State.Ready, TimeToCollectTicket),
            State.DelayBeforeClick => (State.Click, delayTime),
            State.Click => (State.Still, TimeToClick),
            State.Stoping => (State.Still, TrainSpeed.TimeToStop),
            State.Collect => (State.Died, TimeToBreak),
            _ => (state, float.MaxValue),
        };
        if (stateTime >= seconds) SetState(next);
    }

    /// <summary>The station swallows it with half of its last cell.</summary>
    private void GoIn()
    {
        // Read before Go changes Travelled, so that passing the last half cell is told to the
        // train only once.
        var wasOutside = path.Length - Travelled > 0.5f;
        Go(TrainSpeed.LengthEnteredAt(stateTime, path.Length), float.MaxValue);
        var left = path.Length - Travelled;
        Owner.SetAlpha(Numbers.Clamp01(left));
        if (wasOutside && left <= 0.5f) LevelController.current?.currGridView?.toyTrain?.OnCarriageIn();
    }

    private void Go(float length, float end)
    {
        Travelled = length;
        var place = path.PlaceAt(length);
        Transform.LocalPosition = new(place.X, place.Y, Transform.LocalPosition.Z);
        ShowRolling(length);
        // Without brakes it stays in Moving at the end of its path until another state is set.
        // Travelled must be up to date here, because the stopping animation takes its facing from
        // it.
        if (stateTime >= end && brakes) SetState(State.Stoping);
    }
}
