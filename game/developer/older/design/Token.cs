namespace Velvet.Developer;

/// <summary>A part of a line of a table.</summary>
public sealed record Token(TokenType Type, string Value);
