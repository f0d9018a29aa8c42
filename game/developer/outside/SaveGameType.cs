namespace Velvet.Developer;

/// <summary>What a game service is asked to do with a saved game.</summary>
public enum SaveGameType { None, Save, Load }
