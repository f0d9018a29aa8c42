/*
 * Builds the gallery page of components that look up their own words or pictures. The static
 * constructor registers the pictures for each language; Build then loads the props and the table
 * of words before it makes the components that read them. The button for the next language changes
 * the language for all texts, and then refreshes by hand the texts about the booster and the skin
 * of the tea.
 */
using Velvet.ChipCore;
using Velvet.Desktop.Staging;
using Velvet.Developer;
using Velvet.Extras;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Texts and pictures that find what they show by themselves, in whatever language is chosen.</summary>
[GalleryPage(PageGroup.Content, "Small texts", "icons/note")]
internal static class SmallTextsPage
{
    private const string Greeting = "hello";

    /// <summary>A picture for a language is found by its code; all others see the English one.</summary>
    private static readonly (string Code, string Picture)[] Pictures = [("en", "icons/thumbs-up"), ("ja", "icons/fox")];

    /// <summary>
    /// Runs once, before the first use of the class, so building the page again registers nothing
    /// twice. For "ja" the path is MultiLanguage/ja/ui/greeting_ja, which leads to icons/fox;
    /// "greeting" in it is the SpriteName that AddPicture asks for.
    /// </summary>
    static SmallTextsPage()
    {
        foreach (var (code, picture) in Pictures) Resources.Add($"MultiLanguage/{code}/ui/greeting_{code}", () => Resources.Picture(picture));
    }

    public static SceneObject Build(GalleryStage stage)
    {
        TrialPlayer.GiveProps();
        // The row has the key that LocalizingText looks for further down. Without a table instance
        // the row is left out and the page is still built.
        ServerDataTable.Instance?.LoadLangTable([new() { lang_key = Greeting, lang_value = "From a table" }]);
        var page = new Specimens("Small texts", stage);
        page.Add(new LanguageOfPage());
        page.Add("Dressing room", null, NewText("", new LocalizationText { key = "button.play", overrideFont = false }));
        page.AddThing("In the world", null, new SceneObject("Words")
        {
            new WorldLabel { Size = 0.5f, Color = Palette.Plum, SortingOrder = 3 },
            new LocalizationTMP { key = "button.play" },
        });
        page.Add("Of a table", null, NewText("Its own words", new LocalizingText { StringKey = Greeting }));
        var (does, buy, attempt) = (new UITextLanguagePropDes(), new UITextLanguagePropNameBuy(), new UITextLanguagePropNameBuyTry());
        page.Add("What it does", null, NewText("", does));
        page.Add("Buy it", null, NewText("", buy));
        page.Add("Try it", null, NewText("", attempt));
        page.Add("Who plays", null, NewText("", new UIDText()));
        AddPicture(page);
        var tea = AddTea(page);
        // Whatever is too long for its place vanishes within a second.
        var tooLong = new Caption("Long", TextLook.Words with { Size = 80 }, At(0, 0, 200, 60), "Too long") { Label = { LeastSize = 80 } };
        // The least size equals the normal one, 80, so the words cannot shrink into their 200 by
        // 60 and remain too long, which gives the check something to find.
        page.Add("Finds what is cut", () => page.Add(new CheckLangConfig()), tooLong);
        page.Add(new PushButton("Next language", ButtonLook.Small(Tint.Green), Pinned(Alignment.LowerCenter, 0, 230, 520, 112))
        {
            Text = "Next language",
            Clicked =
            {
                () =>
                {
                    // After the last language comes the first again. A language that is not in the
                    // list has the index -1, which also leads to the first.
                    var next = GameLanguage.All[(Array.IndexOf(GameLanguage.All, Texts.Language) + 1) % GameLanguage.All.Length];
                    // The choice has to come before the two refreshes, or they would still work
                    // with the former language.
                    Texts.Choose(next);
                    TellOfBooster();
                    tea.ChangeSkin();
                    stage.Say(next.Name);
                },
            },
        });
        TellOfBooster();
        return page;

        // Called once while the page is built and again after each change of language, since the
        // three texts are given their prop from here.
        void TellOfBooster()
        {
            does.SetProp(PropsType.Spoon);
            buy.SetProp(PropsType.Spoon);
            attempt.SetProp(PropsType.Spoon);
        }
    }

    private static Caption NewText(string words, Component finder) => new("Words", TextLook.Words, At(0, 0, 280, 170), words) { finder };

    /// <summary>Tea as it is drunk where the language is spoken.</summary>
    private static MultiLaunguageSkel AddTea(Specimens page)
    {
        var (skin, figure) = (new MultiLaunguageSkel { IsSpecial = true }, new MySkeletonGraphic
        {
            skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Map/Tea"),
            startingAnimation = "animation",
            startingLoop = true,
            TakesTouches = false,
        });
        var place = new RectTransform { AnchoredPosition = new(0, -62), LocalScale = new(0.74f, 0.74f, 1) };
        // Track 1 lies over the looping start animation, so "served" plays once without replacing
        // it.
        page.Add("Its tea", () => figure.AnimationState!.SetAnimation(1, "served", loop: false), new SceneObject("Tea", place) { figure, skin });
        return skin;
    }

    private static void AddPicture(Specimens page)
    {
        var home = new SceneObject("Home", At(0, 0, 0, 0));
        page.Add("Picture of a language", Show, home);
        Show();

        // Makes the picture anew instead of changing it, so that a fresh MultiLaunguageImage looks
        // up the language chosen by now. The old one is destroyed first, or the two would lie on
        // each other.
        void Show()
        {
            foreach (var old in home.Transform.Children) World.Destroy(old.Owner);
            home.Add(new SceneObject("Picture", At(0, 0, 150, 150)) { new Image { TakesTouches = false }, new MultiLaunguageImage { SpriteName = "greeting" } });
        }
    }
}
