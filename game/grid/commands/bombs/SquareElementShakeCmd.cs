namespace Velvet.GridCore;

/// <summary>Pieces wobble away from a blast, ring by ring.</summary>
public sealed class SquareElementShakeCmd : BaseCommand
{
    public SquareElementShakeCmd(GridPosition pos)
    {
    }

    public static bool isCommandActive => false;

    public override void Start() => Done();
}
