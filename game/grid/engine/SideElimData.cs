namespace Velvet.GridCore;

/// <summary>The piece whose end hits its neighbours.</summary>
public sealed record SideElimData(ElementColor color, GridPosition pos);
