namespace VelvetEngine;

/// <summary>Walks to a destination, past the way-points that are set before it.</summary>
public sealed class Walker : Component
{
    private readonly Queue<Vector3> way = new();

    /// <summary>World units a second.</summary>
    public float Speed { get; set; } = 3.5f;

    /// <summary>Rests when it is as near as this.</summary>
    public float StoppingDistance { get; set; }

    /// <summary>Places that are visited in turn on the way to the next destination.</summary>
    public List<Vector3> WayPoints { get; } = [];

    [Fresh] public Vector3 Destination { get; private set; }

    /// <summary>The way is known at once, so this is always false.</summary>
    public bool IsSearching => false;

    /// <summary>Where it wants to go and how fast, in units a second.</summary>
    public Vector3 WishedVelocity { get; private set; }

    public float DistanceLeft
    {
        get
        {
            var (left, from) = (0f, Transform.Position);
            foreach (var point in way)
            {
                left += Vector3.Distance(from, point);
                from = point;
            }
            return left;
        }
    }

    public void GoTo(Vector3 destination)
    {
        Destination = destination;
        way.Clear();
        foreach (var point in WayPoints) way.Enqueue(point);
        way.Enqueue(destination);
    }

    public void Stop()
    {
        way.Clear();
        WishedVelocity = Vector3.Zero;
    }

    protected internal override void OnFrame()
    {
        if (way.Count == 0) return;
        if (DistanceLeft <= StoppingDistance)
        {
            Stop();
            return;
        }
        var step = Speed * Clock.Delta;
        var (next, here) = (way.Peek(), Transform.Position);
        WishedVelocity = (next - here).Normalized * Speed;
        if (Vector3.Distance(here, next) > step)
        {
            Transform.Position = here + WishedVelocity * Clock.Delta;
            return;
        }
        Transform.Position = next;
        way.Dequeue();
        if (way.Count == 0) Stop();
    }
}
