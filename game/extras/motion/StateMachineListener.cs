namespace Velvet.Extras;

/// <summary>Marks a state of an animator that others look for; it does nothing itself.</summary>
public sealed class StateMachineListener : StateListener;
