namespace Velvet.Developer;

/// <summary>A moment, as it is stored.</summary>
public sealed record CurrenTime(long currentTime);
