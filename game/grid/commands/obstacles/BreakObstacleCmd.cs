namespace Velvet.GridCore;

/// <summary>Shows that an obstacle was hit.</summary>
public sealed class BreakObstacleCmd : BaseCommand
{
    public BreakObstacleCmd(ObstacleModel obstacle, int targetIndex)
    {
    }

    public override void Start() => Done();
}
