using System.Collections;

namespace Velvet.BoardCore;

/// <summary>Specials that shoot along lines.</summary>
public sealed partial class AbilityManager
{
    private static readonly SQR_DIR[] Row = [SQR_DIR.LEFT, SQR_DIR.RIGHT];
    private static readonly SQR_DIR[] Column = [SQR_DIR.TOP, SQR_DIR.BOTTOM];
    private static readonly SQR_DIR[] Diagonals = [SQR_DIR.TOPLEFT, SQR_DIR.TOPRIGHT, SQR_DIR.BOTTOMLEFT, SQR_DIR.BOTTOMRIGHT];

    public void Ability_LineX(Board board, ColorType color)
    {
        EffectMgr.GetLineEffect().LineXEffect(board.GetBoardPos(), color);
        Shoot(board, Row, ItemType.Line_X);
    }

    public void Ability_LineY(Board board, ColorType color)
    {
        EffectMgr.GetLineEffect().LineYEffect(board.GetBoardPos(), color);
        Shoot(board, Column, ItemType.Line_Y);
    }

    public void Ability_Cross(Board board, ColorType color)
    {
        EffectMgr.GetLineEffect().LineCEffect(board.GetBoardPos(), color, false);
        Shoot(board, Diagonals, ItemType.Line_C);
    }

    /// <summary>Seconds by which a bonus cross is slower from cell to cell than a shot.</summary>
    private const float BCAdddelay = 0.001f;

    /// <summary>A small cross of bonus time: the cell and its four corners.</summary>
    public void Ability_BonusCross(Board board)
    {
        EffectMgr.GetLineEffect().LineCEffect(board.GetBoardPos(), board.m_Item?.m_Color ?? ColorType.None, true);
        Sound("line");
        foreach (var direction in Diagonals)
        {
            var cells = board.GetBoardDir(direction, 2);
            for (var i = 0; i < cells.Count; i++) Hit(cells[i], ItemType.BonusCross, (SerialBrustDelay + BCAdddelay) * i);
        }
    }

    private void Shoot(Board board, SQR_DIR[] directions, ItemType type)
    {
        Sound("line");
        foreach (var direction in directions) Run(ShotDir(board[direction], direction, board.m_IsJamBoard, SerialBrustDelay, type));
    }

    /// <summary>Hits cell after cell to the edge; spirals and trees stop it. Jam is carried along as far as it can go.</summary>
    private static IEnumerator ShotDir(Board? board, SQR_DIR dir, bool jam, float firstStep, ItemType type)
    {
        if (board is null) yield break;
        var step = firstStep;
        foreach (var cell in board.GetBoardDir(dir))
        {
            var isStopped = cell.m_Item is SpiralItem || cell.GetPanel<S_TreePanel>() is not null;
            Hit(cell, type);
            if (isStopped) yield break;
            jam = cell.JamPanelCreateCountinue(jam);
            yield return Wait.Seconds(step);
            step = SerialBrustDelay;
        }
    }
}
