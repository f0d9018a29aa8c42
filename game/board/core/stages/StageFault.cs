namespace Velvet.BoardCore;

/// <summary>Why a stage cannot be played, and the cell where that is seen; none for what concerns the whole.</summary>
public readonly record struct StageFault(int? Cell, string Text);
