namespace Velvet.Extras;

/// <summary>Holds two languages. Nobody sets or reads them.</summary>
public sealed class LanguageUpdater : Component
{
    public LanguageType currentLanguage = LanguageType.ENGLISH;
    public LanguageType previousLanguage = LanguageType.ENGLISH;
}
