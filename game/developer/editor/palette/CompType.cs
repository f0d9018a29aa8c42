namespace Velvet.Developer;

/// <summary>What an entry of the editor's palette paints.</summary>
public enum CompType { Item, Panel, Drop, Etc }
