namespace Velvet.BoardCore;

/// <summary>A panel that shows one of its looks and takes no hits.</summary>
public class FixedPanel : Panel
{
    public override void Init(Board board, PanelType type, int def, int val, string? addInfo)
    {
        base.Init(board, type, def, val, addInfo);
        SetSprite(Defence);
    }
}
