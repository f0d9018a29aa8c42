namespace VelvetEngine;

/// <summary>The system can open no window: there is no screen, or no graphics driver.</summary>
public sealed class NoWindowException(string message, Exception? cause = null) : Exception(message, cause);
