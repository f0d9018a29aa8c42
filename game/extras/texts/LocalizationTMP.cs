namespace Velvet.Extras;

/// <summary>A text of the dress-up side in the world. Before a language is known it shows its key.</summary>
public sealed class LocalizationTMP : LocalizedText
{
    private WorldLabel? label;

    public WorldLabel text => label ??= Get<WorldLabel>()!;

    public override void CreateValue() => SetText(CustomLocalization.Get(key) ?? key);
    public override string GetText() => text.Text;

    protected override void Write(string value, bool isRich)
    {
        text.Text = value;
        text.IsRich |= isRich;
    }
}
