namespace Velvet.Developer;

/// <summary>The parts of the palette, in their order.</summary>
public enum CompGroup { Pieces, Blocks, Cages, Gates, Ways }
