namespace Velvet.GridCore;

/// <summary>A colour copier becomes a jelly of the colour beside it.</summary>
public sealed class ConvertColorCopierCmd : BaseCommand
{
    public ConvertColorCopierCmd(CellModel cell, ElementColor color)
    {
    }

    public override void Start() => Done();
}
