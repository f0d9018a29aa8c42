/*
 * Lets a name be typed and shows it again on a friend's row, filtered. Each change of the field
 * runs the name through the swear word filter and puts the result into the caption. Four buttons
 * type sample names, and two more switch the language of the game and report it to the stage.
 */
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A name is typed and shown as others see it: joined and from the right when it is Arabic, replaced when nobody should read it.</summary>
[GalleryPage(PageGroup.Content, "Arabic", "icons/pencil")]
internal static class ArabicPage
{
    /// <summary>
    /// Goes into the hint's text as well as to the field, so the number players read and the
    /// field's limit stay the same.
    /// </summary>
    private const int LongestName = 16;

    /// <summary>
    /// Samples for different paths: Arabic alone, Arabic with a digit, two scripts in one name, and
    /// a name for the filter.
    /// </summary>
    private static readonly string[] Names = ["ليلى", "نور الهدى 7", "Mila ليلى", "Big Idiot"];

    public static SceneObject Build(GalleryStage stage)
    {
        GameConfig.Instance!.LoadAtOnce();
        var field = new TextField("Name", At(0, 560, 860, 130), ("objName.hint", LongestName), LongestName);
        var shown = new Caption("Shown", TextLook.Heading, Pinned(Alignment.UpperLeft, 210, -40, 600, 80), align: Alignment.MiddleLeft) { Label = { FollowsReading = true } };
        // Only the caption gets the filtered name; the field keeps what was typed.
        field.Field.Changed.Add(name => shown.Label.Text = SwearWordsConfig.Current.SwearWordsFilter(name));
        var page = new SceneObject("Arabic", new RectTransform().Fill())
        {
            new LanguageOfPage(),
            field,
            new Panel("Friend", "kit/row", At(0, 330, 860, 250))
            {
                new Icon("Picture", "icons/cat", Pinned(Alignment.MiddleLeft, 30, 0, 150, 150)),
                shown,
                new Caption("Words", TextLook.Words, Pinned(Alignment.LowerLeft, 210, 30, 600, 120), align: Alignment.MiddleLeft)
                {
                    Key = "c1c1-tip-1",
                    Inside = { new UITextAutoUpdateArabic() },
                },
            },
            NewLanguage("Arabic game", "ar", -230, stage),
            NewLanguage("English game", "en", 230, stage),
        };
        foreach (var (i, name) in Names.Index())
            page.Add(new PushButton(name, ButtonLook.Small(Tint.Purple), At((i % 2 * 2 - 1) * 230, 70 - i / 2 * 150, 420, 112))
            {
                Text = name,
                Clicked = { () => field.Field.Text = name },
            });
        return page;
    }

    private static PushButton NewLanguage(string text, string code, float x, GalleryStage stage) => new(text, ButtonLook.Small(Tint.Green), At(x, -290, 420, 112))
    {
        Text = text,
        Clicked =
        {
            () =>
            {
                Texts.Choose(GameLanguage.OfHome(code));
                stage.Say(text);
            },
        },
    };
}
