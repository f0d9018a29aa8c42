namespace Velvet.BoardCore;

/// <summary>Pieces that fall into it come out of its partner.</summary>
public sealed class WarpInPanel : FixedPanel;
