/*
 * Shows the terms page as a column of text panels. On Show the popup reads the HTML file, Lines
 * picks the section for the current language, and each paragraph found there becomes a panel. The
 * parsing relies on the page's form: links that name the languages, and a section whose id is the
 * target of such a link.
 */
using System.IO;
using System.Net;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Popup;

namespace Velvet.Popups;

/// <summary>The game's page about terms and privacy, for who has no browser.</summary>
public sealed partial class PopupTerms : CardPopup
{
    public static string PagePath => Path.Combine(Folders.Content, "pages", "terms.html");

    public required SceneObject Terms { get; init; }

    /// <summary>In the language of the moment.</summary>
    public override void Show()
    {
        // The panels of the last showing go first; otherwise a reopened popup would list them
        // again, perhaps in another language.
        TransformUtil.RemoveAllChildren(Terms.Transform);
        foreach (var line in Lines(Files.ReadText(PagePath) ?? "", Texts.Language.Name)) Terms.Add(NewTerm(line));
        base.Show();
    }

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupTerms, Build);

    /// <summary>The lines of the page in a language, which its list of languages calls by its own name.</summary>
    public static string[] Lines(string page, string language)
    {
        // For a link to #de with the text Deutsch, group 1 is de and group 2 is Deutsch.
        var links = Link().Matches(page);
        // A language that the list lacks gets the section of the first link, so the page must have
        // at least one.
        var id = (links.FirstOrDefault(link => link.Groups[2].Value == language) ?? links.First()).Groups[1].Value;
        // Cut at the opening tag, so that the first closing tag found afterwards is the one of
        // this section.
        var section = page[page.IndexOf($"<section id=\"{id}\"", StringComparison.Ordinal)..];
        // Decoding comes after the match, so an escaped angle bracket in the text is not taken for
        // a tag.
        return [.. Line().Matches(section[..section.IndexOf("</section>", StringComparison.Ordinal)]).Select(static line => WebUtility.HtmlDecode(line.Groups[1].Value))];
    }

    private static SceneObject Build()
    {
        var popup = new PopupTerms
        {
            Card = new(),
            Terms = new("Terms", new RectTransform()) { new Column { Spacing = 24 }, new FitContent { Width = false } },
        };
        var window = new PopupWindow("PopupTerms", width: 960)
        {
            TitleKey = "settings.terms",
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside = { popup, popup.Card },
        };
        window.Add(popup.Terms);
        return window;
    }

    private static Panel NewTerm(string line) => new("Term", "kit/choice", new RectTransform { Size = new(840, 150) })
    {
        new Caption("Text", TextLook.Words with { Size = 38 }, new RectTransform().Fill(36, 12, 36, 12)) { Label = { Text = line } },
    };

    [GeneratedRegex("<a href=\"#([^\"]+)\"[^>]*>([^<]+)</a>")]
    private static partial Regex Link();

    /// <summary>
    /// The dot does not match a line feed here, so a paragraph is found only if it stands on one
    /// line. The lazy match keeps two paragraphs on the same line apart.
    /// </summary>
    [GeneratedRegex("<p>(.*?)</p>")]
    private static partial Regex Line();
}
