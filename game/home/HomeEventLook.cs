namespace Velvet.Home;

/// <summary>How a button stands at home.</summary>
internal enum HomeEventLook { Card, Quiet, Calling }
