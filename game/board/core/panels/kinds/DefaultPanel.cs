namespace Velvet.BoardCore;

/// <summary>The floor of a cell, light and dark in turns.</summary>
public sealed class DefaultPanel : Panel
{
    public override void Init(Board board, PanelType type, int def, int val, string? addInfo)
    {
        base.Init(board, type, def, val, addInfo);
        SetSprite(def);
    }

    public override void SetSprite(int def) => Look?.Show((m_Board.X - m_Board.Y) & 1);
}
