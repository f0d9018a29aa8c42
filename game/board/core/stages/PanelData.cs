namespace Velvet.BoardCore;

/// <summary>A panel of a stage.</summary>
public sealed class PanelData
{
    public PanelType paneltype;

    /// <summary>Hits that it takes; some kinds keep a colour or a shape here.</summary>
    public int defence;

    /// <summary>What it belongs to: the cell of a stele, the pair of a warp.</summary>
    public int value;
    public string? addData;
}
