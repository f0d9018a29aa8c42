namespace Velvet.Foundation;

/// <summary>The text is a key of the string tables, or the end of one.</summary>
public sealed class NamesTextAttribute(string start = "") : NamesAttribute
{
    /// <summary>The text of a key; none when there is no such. The string tables bring it.</summary>
    internal static Func<string, string?> Lookup { get; set; } = static _ => null;

    public override object? Find(string name)
    {
        if (Lookup(start + name) is { } text) return text;
        JxDebug.LogError($"There is no text \"{start}{name}\"");
        return null;
    }
}
