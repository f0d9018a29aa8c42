namespace Velvet.BoardCore;

/// <summary>New pieces come into the cell that it feeds, as at the top of a column.</summary>
public sealed class CreatorEmptyPanel : Panel;
