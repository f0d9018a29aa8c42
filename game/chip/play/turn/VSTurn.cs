namespace Velvet.ChipCore;

/// <summary>Whose move it is.</summary>
public enum VSTurn { Player, CPU }
