namespace Velvet.Extras;

/// <summary>Gives its label the typeface that suits the player's language.</summary>
public sealed class FontManager : Component
{
    public void FontSetting()
    {
        if (Get<Label>() is { } label && Of(PlayerData.current?.language) is { } font) label.Font = font;
    }

    /// <summary>None where any will do.</summary>
    private static Font? Of(LanguageType? language) => language switch
    {
        LanguageType.KOREAN or LanguageType.ENGLISH => Fonts.Title,
        LanguageType.JAPANESE or LanguageType.CHINESE => Fonts.Text,
        _ => null,
    };
}
