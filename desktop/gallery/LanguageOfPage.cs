namespace Velvet.Desktop.Gallery;

/// <summary>What a page chooses is its own: the next one is read in the language that was chosen before.</summary>
internal sealed class LanguageOfPage : Component
{
    private readonly GameLanguage before = Texts.Language;

    protected override void OnDestroyed() => Texts.Choose(before);
}
