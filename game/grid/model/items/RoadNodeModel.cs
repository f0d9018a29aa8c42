namespace Velvet.GridCore;

/// <summary>A piece of the road that the toy train rolls along.</summary>
public sealed class RoadNodeModel : ItemModel
{
    private static readonly Dictionary<NextRoadNodeDirection, (GridPosition Step, NextRoadNodeDirection Reverse)> Sides = new()
    {
        [NextRoadNodeDirection.Up] = (new(1, 0), NextRoadNodeDirection.Down),
        [NextRoadNodeDirection.Down] = (new(-1, 0), NextRoadNodeDirection.Up),
        [NextRoadNodeDirection.Left] = (new(0, -1), NextRoadNodeDirection.Right),
        [NextRoadNodeDirection.Right] = (new(0, 1), NextRoadNodeDirection.Left),
    };

    /// <summary><paramref name="cameraMoveToId"/> is not used: no camera follows the train.</summary>
    public RoadNodeModel(RoadNodeConfig conf, int cameraMoveToId) => (entrySide, exitSide) = (conf.entrySide, conf.exitSide);

    public NextRoadNodeDirection entrySide { get; }
    public NextRoadNodeDirection exitSide { get; }

    public static NextRoadNodeDirection GetReverseDirection(NextRoadNodeDirection d) => Sides.GetValueOrDefault(d).Reverse;
    public static bool IsReverseDirection(NextRoadNodeDirection d1, NextRoadNodeDirection d2) => d2 == GetReverseDirection(d1);

    /// <summary>The cell behind the side by which the road leaves; an invalid one where it ends.</summary>
    public GridPosition NextGridPos() => Behind(exitSide);

    public GridPosition PreGridPos() => Behind(entrySide);

    public override string ToString() => $"RoadNode:{row}_{col}";

    private GridPosition Behind(NextRoadNodeDirection side) =>
        Sides.TryGetValue(side, out var way) ? position.Add(way.Step.row, way.Step.col) : GridPosition.invalid;
}
