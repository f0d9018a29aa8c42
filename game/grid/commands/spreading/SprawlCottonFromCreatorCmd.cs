namespace Velvet.GridCore;

/// <summary>A machine blows cotton candy over a neighbour.</summary>
public sealed class SprawlCottonFromCreatorCmd : BaseCommand
{
    public SprawlCottonFromCreatorCmd(CellModel targetCell)
    {
    }

    public override void Start() => Done();
}
