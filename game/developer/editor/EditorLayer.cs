namespace Velvet.Developer;

/// <summary>What lies on the editor's board, from the ground up. Each can be hidden.</summary>
public enum EditorLayer { Cells, Steles, Floors, Blocks, Pieces, Cages, Gates, Ways, Focus }
