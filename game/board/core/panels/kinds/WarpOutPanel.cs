namespace Velvet.BoardCore;

/// <summary>Pieces come out that fell into its partner.</summary>
public sealed class WarpOutPanel : FixedPanel;
