namespace Velvet.Desktop.Options;

/// <summary>One option of the command line: its name, what its value is called, what it is for, and how it is taken over.</summary>
internal sealed record Option(string Name, string Value, string Help, Action<StartSettings, string> Take)
{
    /// <summary>A switch stands alone.</summary>
    public bool HasValue => Value.Length > 0;
}
