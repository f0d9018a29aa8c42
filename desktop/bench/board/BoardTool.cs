namespace Velvet.Desktop.Bench;

/// <summary>What a click can do.</summary>
internal enum BoardTool { Break, Row, Column, Square, Colour, Goal, Coin }
