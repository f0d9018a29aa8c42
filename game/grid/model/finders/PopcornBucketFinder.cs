/*
 * Setup looks for purple jellies and keeps the answer, by which GetCellPriority then rates each
 * bucket, so Setup has to run before cells are rated.
 */
namespace Velvet.GridCore;

/// <summary>Wants popcorn buckets, most of all when no popcorn is left on the board.</summary>
public sealed class PopcornBucketFinder : TargetFinder
{
    private static readonly Engine.CellFilter IsPopcorn = static cell => cell.element is { IsJellyOrMarkedJelly: true, color: ElementColor.Purple };

    private readonly GridModel? grid = LevelController.Current?.level?.currGrid;
    private bool hasAnyPurpleElementOnBoard;

    public PopcornBucketFinder() => Priority = COLLECT_TARGET;

    public override void Setup() => hasAnyPurpleElementOnBoard = grid is not null && Engine.GetActiveCells(grid, IsPopcorn, false, 1) is not null;

    /// <summary>
    /// A bucket gets 899 while popcorn is there and 900 when it is gone.
    /// </summary>
    public override int GetCellPriority(CellModel cell, CellModel? fishCell) =>
        cell.element?.type is not ElementType.PopcornBucket ? NoTarget : hasAnyPurpleElementOnBoard ? Priority - 1 : Priority;
}
