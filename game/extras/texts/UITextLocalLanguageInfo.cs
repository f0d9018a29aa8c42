namespace Velvet.Extras;

/// <summary>One text in several languages.</summary>
public sealed class UITextLocalLanguageInfo : Component
{
    public required string key { get; init; }
    public required LocalLanguageInfo[] infos { get; init; }

    /// <summary>In the player's language; empty when it has none.</summary>
    public string GetLocalContent() => Array.Find(infos, static info => info.code == LangConfig.Current.CurLangCode)?.content ?? "";
}

/// <summary>A text and the code of its language.</summary>
public sealed record LocalLanguageInfo(string code, string content);
