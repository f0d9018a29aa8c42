using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A nozzle at the edge of the board, which blows bubbles.</summary>
public sealed class OutBubbleNozzle : ItemView
{
    public OutBubbleNozzleModel? nozzle => model as OutBubbleNozzleModel;

    public void ShowPopAnim() { }
}
