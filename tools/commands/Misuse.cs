namespace Velvet.Tools.Commands;

/// <summary>A command cannot do anything with its arguments. The message says why, and is empty where the usage says enough.</summary>
public sealed class Misuse(string message = "") : Exception(message);
