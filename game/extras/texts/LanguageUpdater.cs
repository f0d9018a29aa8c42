namespace Velvet.Extras;

/// <summary>Notes which language a scene shows, and which it showed before.</summary>
public sealed class LanguageUpdater : Component
{
    public LanguageType currentLanguage = LanguageType.ENGLISH;
    public LanguageType previousLanguage = LanguageType.ENGLISH;
}
