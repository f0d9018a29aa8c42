using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>What holds a piece, as it is seen.</summary>
public sealed class Obstacle : ItemView
{
    public ObstacleModel? obstacle => model as ObstacleModel;

    public void ShowDisappearAnim() { }
    public void ShowStillAnim() { }
    public void ShowBubbleMove(Vector2 direction, float startTime) { }
    public void ShowMoveAnim(bool active, Vector2 direction, float startTime = 0) { }
    public void ShowJump(bool toLeft, float jumpHeightScale) { }
}
