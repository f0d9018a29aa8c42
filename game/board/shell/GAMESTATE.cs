namespace Velvet.BoardCore;

/// <summary>What the board's scene shows.</summary>
public enum GAMESTATE { Main, WorldMap, ThreeMatch, CarPort }
