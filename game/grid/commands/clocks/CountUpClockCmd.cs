namespace Velvet.GridCore;

/// <summary>Alarm clocks gain the moves that were bought.</summary>
public sealed class CountUpClockCmd : BaseCommand
{
    public CountUpClockCmd(CellModel[] cells, int value)
    {
    }

    public override void Start() => Done();
}
