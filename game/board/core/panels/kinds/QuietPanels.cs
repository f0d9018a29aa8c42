using VelvetEngine;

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

/// <summary>A gap: pieces pass behind the board's frame.</summary>
public sealed class EmptyPanel : Panel;

/// <summary>A panel that shows one of its looks and takes no hits.</summary>
public sealed class FixedPanel : Panel
{
    public override void Init(Board board, PanelType type, int def, int val, string? addInfo)
    {
        base.Init(board, type, def, val, addInfo);
        SetSprite(Defence);
    }
}

/// <summary>A creator without a picture of its own.</summary>
public sealed class CreatorEmptyPanel : Panel;
