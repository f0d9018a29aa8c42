/*
 * Shows sample labels, a greeting with its own translations, and a grid of buttons, one for each
 * entry of GameLanguage.All. A press goes through Texts.Choose, which changes the language for the
 * labels with keys; the greeting has no such key, so the same handler refreshes it by hand. Build
 * makes the greeting first, because both the page and the handlers of the buttons hold on to that
 * one object.
 */
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A touched language becomes that of the game: every label with a key follows at once.</summary>
[GalleryPage(PageGroup.Content, "Languages", "icons/globe")]
internal static class LanguagesPage
{
    /// <summary>
    /// Used for both the remainder and the division in NewChoice. The x formula there subtracts 1
    /// to centre the row, which fits three columns only; another count needs another offset.
    /// </summary>
    private const int Columns = 3;
    /// <summary>
    /// Names the greeting in its info and in both Refresh calls, which have to agree for the words
    /// to be found.
    /// </summary>
    private const string Greeting = "hello";

    /// <summary>The label "Own words" has these instead of a key, each with the code that the home map gives its language.</summary>
    private static readonly LocalLanguageInfo[] Greetings =
    [
        new("en", "Hello!"), new("fr", "Bonjour !"), new("es", "¡Hola!"), new("ja", "こんにちは！"), new("ko", "안녕하세요!"), new("pt", "Olá!"), new("ru", "Привет!"),
        new("de", "Hallo!"), new("it", "Ciao!"), new("zh", "你好！"), new("ar", "مرحبا!"), new("tr", "Merhaba!"), new("cn", "你好！"), new("vn", "Xin chào!"),
    ];

    public static SceneObject Build(GalleryStage stage)
    {
        // Created ahead of the page so that it can be put in the caption and also be handed to
        // each button.
        var greeting = new UITextLocalLanguage();
        var page = new SceneObject("Languages", new RectTransform().Fill())
        {
            NewSample(),
            new Caption("Own words", TextLook.Heading, At(0, 112, 840, 56)) { new UITextLocalLanguageInfo { key = Greeting, infos = Greetings }, greeting },
        };
        // Runs after the initializer has put the greeting and its infos into the same caption;
        // before that there would be no words beside it to choose from.
        greeting.Refresh(Greeting);
        for (var i = 0; i < GameLanguage.All.Length; i++) page.Add(NewChoice(GameLanguage.All[i], i, stage, greeting));
        return page;
    }

    /// <summary>
    /// Buttons fill rows from the left. Number 4 gives 4 % 3 - 1 = 0, so x = 0, and 4 / 3 = 1 row
    /// down, so y = -230 - 102 = -332.
    /// </summary>
    private static PushButton NewChoice(GameLanguage language, int number, GalleryStage stage, UITextLocalLanguage greeting) =>
        new(language.Name, ButtonLook.Small(Tint.Cream), At((number % Columns - 1) * 330, -230 - number / Columns * 102, 316, 94))
        {
            Key = language.NameKey,
            Clicked =
            {
                () =>
                {
                    // The language has to be chosen before the greeting is refreshed, or the
                    // greeting would be looked up for the one before.
                    Texts.Choose(language);
                    greeting.Refresh(Greeting);
                    stage.Say($"{language.Name} ({language.Code})");
                },
            },
        };

    /// <summary>Titles, words, buttons and numbers, as screens have them.</summary>
    private static Panel NewSample() => new("Sample", "kit/card", At(0, 280, 960, 880))
    {
        new Caption("Title", TextLook.Title with { Color = Palette.Plum, Lip = 0 }, At(0, 348, 860, 110)) { Key = "settings.title" },
        new Panel("Music", "kit/row", At(0, 222, 860, 120))
        {
            new Icon("Icon", "icons/notes", Pinned(Alignment.MiddleLeft, 28, 0, 80, 80)),
            new Caption("Name", TextLook.Heading, Pinned(Alignment.MiddleLeft, 140, 0, 480, 80), align: Alignment.MiddleLeft) { Key = "settings.music" },
            new Switch("Switch", Pinned(Alignment.MiddleRight, -30, 0, 0, 0), isOn: true),
        },
        new Panel("Rocket", "kit/row", At(0, 66, 860, 160))
        {
            new Icon("Icon", "icons/rocket", Pinned(Alignment.MiddleLeft, 28, 0, 100, 100)),
            new Caption("Name", TextLook.Heading, Pinned(Alignment.UpperLeft, 160, -16, 660, 60), align: Alignment.MiddleLeft)
            {
                Key = "startProp.name.Stripe",
            },
            new Caption("Words", TextLook.Words, Pinned(Alignment.LowerLeft, 160, 18, 660, 60), align: Alignment.MiddleLeft) { Key = "startProp.des.Stripe" },
        },
        new Caption("Tip", TextLook.Words, At(0, -78, 840, 110)) { Key = "c1c1-tip-1" },
        new PushButton("Cancel", ButtonLook.Small(Tint.Pink), At(-230, -310, 360, 112)) { Key = "button.cancel" },
        new PushButton("Play", ButtonLook.Large(Tint.Green), At(200, -300, 440, 180)) { Key = "button.play", SubtitleKey = ("level.title", 12) },
    };
}
