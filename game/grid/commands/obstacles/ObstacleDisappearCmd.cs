namespace Velvet.GridCore;

/// <summary>Shows that an obstacle went by itself.</summary>
public sealed class ObstacleDisappearCmd(ObstacleModel obstacle) : BaseCommand
{
    private readonly Obstacle? view = GridView?.GetObstacle(obstacle);

    public override void Start()
    {
        view?.ShowDisappearAnim();
        Done();
    }
}
