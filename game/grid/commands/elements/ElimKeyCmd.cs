namespace Velvet.GridCore;

/// <summary>A key flies to the next door and opens one of its locks. Without a door it only goes.</summary>
public sealed class ElimKeyCmd(ElementModel element) : ElimElementCmd(element, -1)
{
    private const float TimeToTurn = 0.1f;
    private const float TimeAfterArrival = 1;

    /// <summary>Keys to one door arrive apart.</summary>
    private const float ELIMINATE_GAP_TIME = 0.2f;

    /// <summary>A key that would have to hurry more than this comes last instead.</summary>
    private const float ShortestFlight = 0.3f;

    private static readonly List<ElimKeyCmd> Flying = [];

    private ElementModel? _door;
    private float _arrival;
    private float _timeCount;
    private bool _hasTurned;

    static ElimKeyCmd() => World.OnReset(Flying.Clear);

    public static void ClearFlying() => Flying.Clear();

    public override void Start()
    {
        base.Start();
        _door = Controller.level.currGrid.GetDoor();
        var key = _view as ElementKey;
        if (_door == null)
        {
            key?.SetState(ElementKey.State.Eliminate);
            return;
        }
        _arrival = KeepApart(FlightToPiece.Time(_element, _door));
        Flying.Add(this);
        if (key == null) return;
        key.door = GridView?.GetElement(_door) as ElementDoor;
        key.flyTime = _arrival;
        key.SetState(ElementKey.State.Flying);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (_door != null && !_hasTurned && _timeCount >= _arrival + TimeToTurn) Turn(_door);
        if (_door == null || _timeCount >= _arrival + TimeAfterArrival) Done();
    }

    private void Turn(ElementModel door)
    {
        _hasTurned = true;
        Flying.Remove(this);
        Engine.EliminateCell(Controller.level.currGrid.GetCellAt(door.position), ElimSource.None, false, null, null);
    }

    /// <summary>The planned time, or the nearest one at which no other key arrives.</summary>
    private float KeepApart(float time)
    {
        var others = Flying.Where(key => key._door == _door).Select(static key => key._arrival - key._timeCount).Order().ToList();
        foreach (var other in others)
        {
            if (MathF.Abs(time - other) < ELIMINATE_GAP_TIME) time = other + ELIMINATE_GAP_TIME;
        }
        return time < ShortestFlight && others.Count > 0 ? others[^1] + ELIMINATE_GAP_TIME : time;
    }
}
