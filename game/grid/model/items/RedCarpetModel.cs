namespace Velvet.GridCore;

/// <summary>A carpet that rolls out over the board, and away when it is hit.</summary>
public sealed class RedCarpetModel(int hp, int rowSpan, int colSpan) : AdditionModel(AdditionType.RedCarpet, hp, rowSpan, colSpan)
{
    public override string ResPath => "Level/Additions/RedCarpetAddition";

    /// <summary>Whether a carpet lies on a cell.</summary>
    public static bool VerifyFilter(CellModel cell) => cell.addition is { IsRedCarpet: true };
}
