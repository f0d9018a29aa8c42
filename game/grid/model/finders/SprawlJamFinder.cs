namespace Velvet.GridCore;

/// <summary>Carries jam to where there is none yet.</summary>
public sealed class SprawlJamFinder : TargetFinder
{
    public SprawlJamFinder() => Priority = SPRAW_JAM;

    public override int GetCellPriority(CellModel cell, CellModel? fishCell) => fishCell is { hasJam: true } && !cell.hasJam ? Priority : NoTarget;
}
