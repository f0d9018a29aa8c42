namespace Velvet.Developer;

/// <summary>A truck and its place in the port.</summary>
public sealed record Mytruck(int truckindex, int truckgrade);
