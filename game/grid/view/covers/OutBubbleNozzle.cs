/*
 * Hangs a nozzle in the board's holder for outer elements, turns it to the direction of its model,
 * and plays the launch of a bubble. The bubble and its trail hang in the nozzle's own transform,
 * so their moves are written as one unit up, and the turn made in OnDirectionChange points them
 * the right way.
 */
using Velvet.Actions;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>A nozzle at the edge of the board, which blows bubbles.</summary>
public sealed class OutBubbleNozzle : ItemView
{
    public OutBubbleNozzleModel? nozzle => model as OutBubbleNozzleModel;

    public override void UpdateHolder(Grid grid)
    {
        Transform.SetParent(grid.GetHolder(GridHolderType.OutElements), keepWorld: false);
        AdjustZOrder(grid);
    }

    public override void UpdateView() => OnDirectionChange();

    /// <summary>A bubble grows out of it and floats into its cell.</summary>
    public void ShowPopAnim()
    {
        ShowAnim("launch", loop: false);
        if (AssetUtility.CreateBubble(mask: true) is { } bubble)
        {
            const float First = 0.1f;
            var place = bubble.Transform;
            place.HangIn(Transform, new(0, 0, -0.01f));
            // Shrinks to a tenth of the template's own size; the later scaling by 1 / 0.1 = 10
            // brings exactly that size back.
            place.LocalScale *= First;
            bubble.RunActions(new JxDelayTime(0.1f), new JxSpawn(new JxMoveTo(0.3f, new(0, 1, -0.01f)), new JxScaleBy(0.3f, 1 / First)), new JxDestroy(0));
        }
        if (AssetUtility.InstantiatePrefab("Effects/Particle/Bubble/bubble_flying") is not { } trail) return;
        trail.Transform.HangIn(Transform);
        trail.RunActions(new JxDelayTime(0.1f), new JxMoveBy(0.3f, 0, 1, 0), new JxDelayTime(0.1f), new JxDestroy(0));
    }

    /// <summary>
    /// Needs a model of the nozzle's type, since it reads the direction without a null check.
    /// Directions other than the three listed keep angle 0.
    /// </summary>
    private void OnDirectionChange() => Transform.LocalAngles = new(0, 0, DirectionUtil.v2ToDir(nozzle!.direction) switch
    {
        Direction.Down => 180,
        Direction.Left => 90,
        Direction.Right => 270,
        _ => 0,
    });
}
