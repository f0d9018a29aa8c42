namespace Velvet.Developer;

/// <summary>The parts that a line of a table falls into.</summary>
public enum TokenType
{
    Comma,
    Quote,
    Value,
}
