namespace Velvet.Ui;

/// <summary>The text is a key of the string tables, or the end of one.</summary>
public sealed class NamesTextAttribute(string start = "") : NamesAttribute
{
    public override object? Find(string name)
    {
        if (Texts.Has(start + name)) return Texts.Of(start + name);
        JxDebug.LogError($"There is no text \"{start}{name}\"");
        return null;
    }
}
