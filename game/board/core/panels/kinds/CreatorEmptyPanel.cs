namespace Velvet.BoardCore;

/// <summary>A creator without a picture of its own.</summary>
public sealed class CreatorEmptyPanel : Panel;
