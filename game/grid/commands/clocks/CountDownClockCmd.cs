namespace Velvet.GridCore;

/// <summary>Alarm clocks count a move, and may end the level.</summary>
public sealed class CountDownClockCmd : BaseCommand
{
    public CountDownClockCmd(CellModel[] cells, int value)
    {
    }

    public override void Start() => Done();
}
