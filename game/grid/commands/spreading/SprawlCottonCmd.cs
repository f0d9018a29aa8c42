namespace Velvet.GridCore;

/// <summary>Cotton candy grows over a neighbour.</summary>
public sealed class SprawlCottonCmd : BaseCommand
{
    public SprawlCottonCmd(CellModel targetCell)
    {
    }

    public override void Start() => Done();
}
