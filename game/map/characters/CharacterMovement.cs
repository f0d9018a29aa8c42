namespace Velvet.HomeMap;

/// <summary>Walks over the map on its ways. Others ask it where a character is going, and how.</summary>
public sealed class CharacterMovement : Component
{
    private Transform? destination;

    public required Walker Agent { get; init; }

    /// <summary>The place that it walks in.</summary>
    [Fresh] public IMapWays? Ways { get; set; }

    /// <summary>Where it goes, or stands.</summary>
    public Vector2 Goal => (destination ?? Transform).LocalPosition.XY;

    /// <summary>The way it faces on the ground, while it walks.</summary>
    public Vector2 Direction => Transform.Parent!.DirectionToLocal(Agent.WishedVelocity).XY;

    public void MoveTo(Transform place)
    {
        destination = place;
        Agent.WayPoints.Clear();
        if (place == Transform || Ways is not { } ways)
        {
            Agent.GoTo(place.Position);
            return;
        }
        var ground = Transform.Parent!;
        Agent.WayPoints.AddRange(ways.Find(Transform.LocalPosition.XY, ground.PointToLocal(place.Position).XY).Select(corner => ground.PointToWorld(corner)));
        Agent.GoTo(place.Position);
    }

    public bool IsDone() => !Agent.IsSearching && Agent.DistanceLeft <= Agent.StoppingDistance;

    protected override void OnFrame()
    {
        if (destination is null || !IsDone()) return;
        Transform.Rotation = destination.Rotation;
        destination = null;
    }
}
