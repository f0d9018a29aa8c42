using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>A small dog at somebody's side. She trots behind as long as he walks.</summary>
public sealed class Companion : Component
{
    private const float Beside = 0.42f, Pace = 3;

    public required MapPerson Master { get; init; }
    public required MySkeletonAnimation Front { get; init; }
    public required MySkeletonAnimation Back { get; init; }

    /// <summary>Her drawings are one more figure of his, so that both are drawn and fade together.</summary>
    public static MySkeletonAnimation[] NewFigures() => [MapFigure.New("Map/People/signora-front", "idle"), MapFigure.New("Map/People/signora-back", "idle")];

    protected override void OnFrame()
    {
        var walks = !Master.Movement.IsDone();
        var isAway = Master.Back.Owner.Active;
        (Front.Owner.Active, Back.Owner.Active) = (!isAway, isAway);
        var (shown, leader) = isAway ? (Back, Master.Back) : (Front, Master.Front);
        var looksRight = leader.skeleton is { } his && (his.flipX != isAway);
        if (shown.Skeleton is { } hers) hers.flipX = leader.skeleton?.flipX == true;
        shown.AnimationName = walks ? "walk" : "idle";
        // She stays on the side that he comes from.
        var wanted = new Vector3(looksRight ? -Beside : Beside, isAway ? -0.12f : 0.06f, 0);
        Transform.LocalPosition += (wanted - Transform.LocalPosition) * MathF.Min(1, Pace * Clock.Delta);
    }
}
