namespace Velvet.Extras;

/// <summary>Two languages, for whoever wants to note them: nobody does yet.</summary>
public sealed class LanguageUpdater : Component
{
    public LanguageType currentLanguage = LanguageType.ENGLISH;
    public LanguageType previousLanguage = LanguageType.ENGLISH;
}
