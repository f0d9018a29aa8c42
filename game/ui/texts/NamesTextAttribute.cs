using Velvet.Foundation;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>The text is a key of the string tables.</summary>
public sealed class NamesTextAttribute : NamesAttribute
{
    public override void Find(string path)
    {
        if (!Texts.Has(path)) JxDebug.LogError($"There is no text \"{path}\"");
    }
}
