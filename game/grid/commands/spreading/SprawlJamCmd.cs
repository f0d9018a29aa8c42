namespace Velvet.GridCore;

/// <summary>Shows jam once what brought it has arrived.</summary>
public sealed class SprawlJamCmd : BaseCommand
{
    public SprawlJamCmd(CellModel cell, float delay)
    {
    }

    public override void Start() => Done();
}
