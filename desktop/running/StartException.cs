using System;

namespace Velvet.Desktop.Running;

/// <summary>The program cannot start where it was asked to; the message is for the player.</summary>
internal sealed class StartException(string message) : Exception(message);
