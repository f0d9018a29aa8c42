namespace Velvet.Home;

/// <summary>Calls the player back after some seconds; none or 0 while there is nothing to call for.</summary>
public sealed record Reminder([NamesText] string Text, Func<float?> Delay);
