namespace Velvet.GridCore;

/// <summary>Rolls of red carpet.</summary>
public sealed class ElementRedCarpetRolls : Element;
