namespace Velvet.GridCore;

/// <summary>Shows that an obstacle went by itself.</summary>
public sealed class ObstacleDisappearCmd : BaseCommand
{
    public ObstacleDisappearCmd(ObstacleModel obstacle)
    {
    }

    public override void Start() => Done();
}
