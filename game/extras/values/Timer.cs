namespace Velvet.Extras;

/// <summary>Marks the object of the dress-up side that lives as long as the game.</summary>
public sealed class Timer : StagehandSingleton<Timer>;
