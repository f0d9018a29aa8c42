namespace Velvet.Extras;

/// <summary>A text of the dress-up side on a label of the interface.</summary>
public sealed class LocalizationText : LocalizedText
{
    /// <summary>Writes in the language's own font.</summary>
    public bool overrideFont = true;

    private Label? label;

    public Label text => label ??= Get<Label>()!;

    public override void CreateValue()
    {
        base.CreateValue();
        if (overrideFont) SetFont(CustomLocalization.GetFont());
    }

    public override string GetText() => text.Text;
    public void SetFont(Font? font) => text.Font = font;
    public void SetFontStyle(TextStyle style) => text.Style = style;

    protected override void Write(string value, bool isRich)
    {
        text.Text = value;
        text.IsRich |= isRich;
    }
}
