namespace Velvet.Developer;

/// <summary>A cell of a table, which reads as its text.</summary>
public sealed record Field(string parameter)
{
    public override string ToString() => parameter;
}
