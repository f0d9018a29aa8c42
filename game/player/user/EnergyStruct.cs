namespace Velvet.Players;

/// <summary>Lives, and seconds of unlimited lives.</summary>
public readonly record struct EnergyStruct(int num, int time);
