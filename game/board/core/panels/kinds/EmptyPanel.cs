namespace Velvet.BoardCore;

/// <summary>A gap: pieces pass behind the board's frame.</summary>
public sealed class EmptyPanel : Panel;
