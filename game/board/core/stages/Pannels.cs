namespace Velvet.BoardCore;

/// <summary>The panels of one cell of a stage, the lowest first.</summary>
public sealed class Pannels
{
    public List<PanelData> listinfo = [];
}
