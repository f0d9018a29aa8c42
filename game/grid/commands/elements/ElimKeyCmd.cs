namespace Velvet.GridCore;

/// <summary>A key flies to the next door and opens one of its locks. Without a door it only goes.</summary>
public sealed class ElimKeyCmd(ElementModel element) : ElimElementCmd(element, -1)
{
    private const float TimeToTurn = 0.1f;
    private const float TimeAfterArrival = 1;

    /// <summary>Keys to one door arrive apart.</summary>
    private const float EliminateGapTime = 0.2f;

    /// <summary>A key that would have to hurry more than this comes last instead.</summary>
    private const float ShortestFlight = 0.3f;

    private static readonly List<ElimKeyCmd> Flying = [];

    private ElementModel? door;
    private float arrival;
    private float timeCount;
    private bool hasTurned;

    static ElimKeyCmd() => World.OnReset(Flying.Clear);

    public static void ClearFlying() => Flying.Clear();

    public override void Start()
    {
        base.Start();
        door = Controller.level.currGrid.GetDoor();
        var key = _view as ElementKey;
        if (door == null)
        {
            key?.SetState(ElementKey.State.Eliminate);
            return;
        }
        arrival = KeepApart(FlightToPiece.Time(_element, door));
        Flying.Add(this);
        if (key == null) return;
        key.door = GridView?.GetElement(door) as ElementDoor;
        key.flyTime = arrival;
        key.SetState(ElementKey.State.Flying);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        if (door != null && !hasTurned && timeCount >= arrival + TimeToTurn) Turn(door);
        if (door == null || timeCount >= arrival + TimeAfterArrival) Done();
    }

    private void Turn(ElementModel door)
    {
        hasTurned = true;
        Flying.Remove(this);
        // A lawnmower may have opened it meanwhile, and something else lies there.
        if (Controller.level.currGrid.GetCellAt(door.position) is { } cell && cell.element == door)
            Engine.EliminateCell(cell, ElimSource.None, false, null, null);
    }

    /// <summary>The planned time, or the nearest one at which no other key arrives.</summary>
    private float KeepApart(float time)
    {
        var others = Flying.Where(key => key.door == door).Select(static key => key.arrival - key.timeCount).Order().ToList();
        foreach (var other in others)
        {
            if (MathF.Abs(time - other) < EliminateGapTime) time = other + EliminateGapTime;
        }
        return time < ShortestFlight && others.Count > 0 ? others[^1] + EliminateGapTime : time;
    }
}
