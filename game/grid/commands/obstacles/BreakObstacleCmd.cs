namespace Velvet.GridCore;

/// <summary>Shows that an obstacle was hit.</summary>
/// <param name="targetIndex">The goal that it flies to, or -1.</param>
public sealed class BreakObstacleCmd(ObstacleModel obstacle, int targetIndex) : BaseCommand
{
    private readonly Obstacle? view = GridView?.GetObstacle(obstacle);

    public override void Start()
    {
        view?.ShowCollectAnim(targetIndex);
        view?.OnHPChange();
        Done();
    }
}
