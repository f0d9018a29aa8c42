/*
 * One row of a LanguageFontTable, where a later row with the same key replaces the earlier one.
 */
namespace Velvet.Ui;

public sealed class LanguageWithFont
{
    public LanguageType key;
    public string font = "";
    public TextStyle style;
}
