namespace Velvet.GridCore;

/// <summary>A rug dyes the piece on it.</summary>
public sealed class DyeRugTakeEffectCmd : BaseCommand
{
    public DyeRugTakeEffectCmd(CellModel cell)
    {
    }

    public override void Start() => Done();
}
