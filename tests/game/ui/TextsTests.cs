/*
 * Checks that the languages of three sides agree: the map's LangConfig, the dress-up side's
 * CustomLocalization, and Texts, which leads both. The sides know different languages and count
 * them differently, so a choice made through Texts has to be translated for each. Tests set a
 * system language, a player record or an explicit choice, load, and compare what the sides then
 * speak. Others hang labels into a small canvas and check that they rewrite themselves when the
 * language or the tables change.
 */
using Velvet.Extras;
using Velvet.Sessions;

namespace Velvet.Tests.Ui;

public sealed class TextsTests : GameTest
{
    /// <summary>
    /// The row named KEY gives the order of the columns. Each \n is a backslash and a letter here,
    /// since a raw string has no escapes. The last row repeats a key and has too few columns, to
    /// provoke an error. The indentation is cut off by the closing quotes, so the XML declaration
    /// stands at the very beginning, as XML demands.
    /// </summary>
    private const string Table = """
        <?xml version="1.0" encoding="utf-8"?><texts>
        <text key="KEY"><t>English</t><t>French</t><t>Dutch</t><t>Chinese</t></text>
        <!-- a note --><text key="two"><t>One\nTwo</t><t>Un\nDeux</t><t>Een\nTwee</t><t>一</t></text>
        <text key="list"><t>Write (a list) &amp; go</t><t>Une (liste)</t><t>Een (lijst) &amp; weg</t><t>一</t></text>
        <text key="two"><t>Again</t></text></texts>
        """;

    /// <summary>
    /// Removes the kept language before each test, so that a choice made in one cannot decide the
    /// first start in another.
    /// </summary>
    public TextsTests() => PlayerPrefsUtils<LangConfig>.Clear(save: true);

    /// <summary>
    /// A side that lacks the system's language falls back to English while the others need not.
    /// Dutch gives "en" on the map but DUTCH for dressing up and "nl" as shown; Turkish gives "tr"
    /// on the map but ENGLISH for dressing up.
    /// </summary>
    [Theory]
    [InlineData(SystemLanguage.ChineseSimplified, "cn", LanguageType.CHINESE, "cn")]
    [InlineData(SystemLanguage.ChineseTraditional, "zh", LanguageType.CHINESE, "zh")]
    [InlineData(SystemLanguage.Dutch, "en", LanguageType.DUTCH, "nl")]
    [InlineData(SystemLanguage.Turkish, "tr", LanguageType.ENGLISH, "tr")]
    [InlineData(SystemLanguage.Unknown, "en", LanguageType.ENGLISH, "en")]
    public void TheFirstStartSpeaksAsTheSystemDoes(SystemLanguage system, string home, LanguageType dressUp, string shown)
    {
        SystemLanguages.Current = system;
        Texts.Load();
        Assert.Equal((home, dressUp, shown), (LangConfig.Current.CurLangCode, CustomLocalization.Language, Texts.Language.Code));
    }

    /// <summary>Map and dressing room speak Chinese from the first start there, and still do when it is chosen once more.</summary>
    [Fact]
    public void OnAChineseSystemChineseCanBeChosen()
    {
        SystemLanguages.Current = SystemLanguage.ChineseSimplified;
        Texts.Load();
        Texts.Choose(GameLanguage.All.First(static language => language.Code == "cn"));
        Assert.Equal(LanguageType.CHINESE, CustomLocalization.Language);
    }

    /// <summary>Only the map has Turkish texts.</summary>
    [Fact]
    public void AGuideSpeaksThePlayersLanguage()
    {
        SystemLanguages.Current = SystemLanguage.Turkish;
        Texts.Load();
        var guide = new Match3.TutorialView("Guide");
        _ = new SceneObject("UI", new RectTransform()) { new Canvas(), guide };
        guide.Tell([new(0, 0, 100, 100)], "premium.noAds");
        Assert.Equal("Artık reklam yok", guide.Words.Text);
    }

    /// <summary>Each side goes to what it knows, and back, from every language to every other.</summary>
    [Fact]
    public void AChoiceReachesEveryLabelAtOnce()
    {
        Texts.Load();
        var label = new Label();
        _ = new SceneObject("Text", new RectTransform()) { new Canvas(), label };
        // The label is given a key and its argument instead of finished text, which lets it write
        // itself anew in each language.
        label.Show(("collector.coins", 2000));
        foreach (var from in GameLanguage.All)
        {
            foreach (var to in GameLanguage.All)
            {
                // Setting the starting language first makes every pair a real change, including
                // the pair of a language with itself.
                Texts.Choose(from);
                Texts.Choose(to);
                Assert.Equal((to, to.HomeCode, to.Type), (Texts.Language, LangConfig.Current.CurLangCode, CustomLocalization.Language));
                Assert.Equal(Texts.Of("collector.coins", 2000), label.Text);
            }
        }
        Texts.Choose(GameLanguage.All.First(static language => language.Code == "nl"));
        Assert.Equal("Sluiten", Texts.Of("button.close"));
        Texts.Choose(GameLanguage.All.First(static language => language.Code == "zh"));
        Assert.Equal(("關閉", "+2,000金幣"), (Texts.Of("button.close"), label.Text));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Without arguments the placeholder stays, and an unknown key comes back as itself. "{0} of
    /// {1}" with one argument cannot be filled, so it is returned raw, and two requests leave one
    /// error.
    /// </summary>
    [Fact]
    public void ATextThatDoesNotFitItsArgumentsStandsAsItIsAndIsToldOnce()
    {
        LangConfig.Current.Init();
        Assert.Equal(["Level {0}", "Level 3", "no.such.key"], [Texts.Of("level.title"), Texts.Of("level.title", 3), Texts.Of("no.such.key", 1)]);
        for (var i = 0; i < 2; i++) Assert.Equal("{0} of {1}", Texts.Of("workshop.of", 3));
        Assert.Single(Errors);

        // Points the key to a place that no table reaches. The key itself is returned, and again
        // two requests add one error, which makes two in all.
        LangConfig.Current.LangKeys!["beyond"] = int.MaxValue;
        for (var i = 0; i < 2; i++) Assert.Equal("beyond", LangConfig.Current.GetLangByKey("beyond"));
        Assert.Equal(2, Errors.Count);
    }

    [Fact]
    public void TheDressUpTableKeepsItsTextsAsTheyAreWritten()
    {
        Assert.False(CustomLocalization.LoadXML(""));
        Assert.True(CustomLocalization.LoadXML(Table));
        CustomLocalization.SetLanguage(LanguageType.FRENCH);
        // The table has no Korean column, so the language stays French, as the texts below show.
        CustomLocalization.SetLanguage(LanguageType.KOREAN);

        // Asked for in the current language, the written \n becomes a line break. Asked for with a
        // language named, it stays as two characters. An unknown key gives an empty text.
        Assert.Equal(
            ("French", "Un\nDeux", "Een\\nTwee", ""),
            (
                CustomLocalization.Get("KEY"),
                CustomLocalization.Get("two"),
                CustomLocalization.Get("two", LanguageType.DUTCH),
                CustomLocalization.Get("none")));
        CustomLocalization.SetLanguage(LanguageType.DUTCH);
        Assert.Equal("Een (lijst) & weg", Texts.Of("list"));
        // GetKey looks for the text as the table writes it, so the ampersand has to be given in
        // its escaped form, although Texts.Of returns it unescaped.
        Assert.Equal(("list", LanguageType.ENGLISH), (CustomLocalization.GetKey("Write (a list) &amp; go", out var language), language));
        // The one error belongs to the repeated row, which did not replace the first "two".
        Assert.StartsWith("Node: <text key=\"two\">", Assert.Single(Errors));
    }

    [Fact]
    public void WordsInBracketsStayColouredWhenTheLanguageChanges()
    {
        CustomLocalization.LoadXML(Table);
        var label = new Label { Text = "as drawn" };
        // A key that is not in the table leaves the text the label already had.
        var text = new LocalizationText { key = "none" };
        _ = new SceneObject("Text", new RectTransform()) { new Canvas(), label, text };
        Assert.Equal("as drawn", label.Text);

        // The colour is kept with the key, so after the change of language it goes around the
        // French word in brackets, and the brackets themselves vanish.
        text.ApplyTextColorWithKey("list", "ff8800");
        CustomLocalization.SetLanguage(LanguageType.FRENCH);
        Assert.Equal("Une <color=#ff8800>liste</color>", label.Text);
    }

    [Fact]
    public void TheChoiceIsKept()
    {
        PlayerData.current = new();
        Texts.Load();
        Texts.Choose(GameLanguage.OfHome("ja"));
        // Choosing writes the language into the player record too. After a new beginning, loading
        // comes to Japanese again.
        Assert.Equal(LanguageType.JAPANESE, PlayerData.current.language);

        World.Begin();
        PlayerData.current = new() { language = LanguageType.JAPANESE };
        Texts.Load();
        Assert.Equal("ja", Texts.Language.Code);
    }

    /// <summary>The window speaks before the record is read.</summary>
    [Theory]
    [InlineData(LanguageType.FRENCH, "fr")]
    [InlineData(LanguageType.DUTCH, "nl")]
    [InlineData(LanguageType.CHINESE, "zh")]
    public void WithoutSettingsTheRecordKnowsTheLanguage(LanguageType known, string shown)
    {
        SystemLanguages.Current = SystemLanguage.ChineseTraditional;
        Texts.Load();
        // The record comes after the first load and overrides the system's language. CHINESE
        // stands for both "cn" and "zh", and here the result is "zh", the one the system speaks.
        PlayerData.current = new() { language = known };
        CustomLocalization.Load();
        Assert.Equal(shown, Texts.Language.Code);
    }

    [Theory]
    [InlineData("nl")]
    [InlineData("de")]
    public void WhatTheStartAskedForHoldsOverTheRecord(string asked)
    {
        Texts.Load();
        Texts.Choose(GameLanguage.All.Single(language => language.Code == asked));
        // A record that says English must not undo an explicit choice, unlike in the test before,
        // where nothing had been chosen. The same holds for a choice made after the record was
        // loaded.
        PlayerData.current = new() { language = LanguageType.ENGLISH };
        CustomLocalization.Load();
        Assert.Equal((asked, Texts.Language.Type), (Texts.Language.Code, CustomLocalization.Language));

        Texts.Choose(GameLanguage.OfHome("ja"));
        CustomLocalization.Load();
        Assert.Equal("ja", Texts.Language.Code);
    }

    /// <summary>
    /// One bad word replaces the whole name, also when it is merely part of a longer word or stands
    /// in another language. An empty name stays empty.
    /// </summary>
    [Theory]
    [InlineData("Big Idiot 7", "A friend")]
    [InlineData("Trottelchen", "A friend")]
    [InlineData("Nerys", "Nerys")]
    [InlineData("", "")]
    public void AnUglyNameIsReplacedWhole(string name, string shown)
    {
        Texts.Load();
        SwearWordsConfig.Current.Init();
        Assert.Equal(shown, SwearWordsConfig.Current.SwearWordsFilter(name));
    }

    [Fact]
    public void LabelsOfTheMapAppearWithTheirTables()
    {
        // The text of the label is the front of the key and langKeyTail its end: together they
        // make "objName.default.C4". Until the tables are there the label is disabled, so that the
        // bare key is not seen.
        var label = new Label { Text = "objName.default." };
        var name = new UITextLanguage { langKeyTail = "C4" };
        _ = new SceneObject("Name", new RectTransform()) { new Canvas(), label, name };
        Assert.False(label.Enabled);

        Texts.Load();
        GameManager_N.Instance!.LaunchComplete.Call();
        Assert.Equal((true, "Button"), (label.Enabled, label.Text));

        LangConfig.Current.CurLangCode = "tr";
        Assert.Equal("Düğme", label.Text);
        // A new tail alone rewrites the label, without a change of language.
        name.langKeyTail = "C9";
        Assert.Equal("Signora", label.Text);
    }

    /// <summary>The map has no table for two of these languages, and no label may stay in the one before.</summary>
    [Theory]
    [InlineData("nl", "Knoop", "1.250")]
    [InlineData("id", "Kancing", "1.250")]
    [InlineData("fr", "Bouton", "1\u00A0250")]
    [InlineData("ja", "ボタン", "1,250")]
    public void TheMapSpeaksAndCountsInEveryLanguage(string code, string cat, string number)
    {
        Texts.Load();
        // Here the label holds the whole key, so its UITextLanguage needs no tail.
        var (name, coins) = (new Label { Text = "objName.default.C4" }, new Label());
        var count = new CountingNumber();
        _ = new SceneObject("Map", new RectTransform())
        {
            new Canvas(),
            new SceneObject("Name", new RectTransform()) { name, new UITextLanguage() },
            new SceneObject("Coins", new RectTransform()) { coins, count },
        };
        // The number is shown before the language is chosen, so the label has to be written again
        // with the separator of the new language: 1250 turns from "1,250" into "1.250" in Dutch.
        count.ShowAtOnce(1250);
        Texts.Choose(GameLanguage.All.First(language => language.Code == code));
        Assert.Equal((cat, number), (name.Text, coins.Text));
        Assert.Equal(cat, UserModel.GetObjectName("C4", null));
        // Going back to the first language shows that neither label is stuck in the one chosen
        // before.
        Texts.Choose(GameLanguage.All[0]);
        Assert.Equal(("Button", "1,250"), (name.Text, coins.Text));
    }

    /// <summary>From 40 down to 20: a text that is a little too high is tried at 31 first.</summary>
    [Theory]
    [InlineData(400, 40)]
    [InlineData(88, 31)]
    [InlineData(10, 20)]
    public void ALabelIsOnlyAsSmallAsItsTextNeeds(float height, float size)
    {
        var label = new Label { Text = "One line\nand another", Size = 40 };
        // The height decides: 400 leaves the size at 40, 88 brings it to 31, and 10 ends at the
        // minimum of 20, even though two lines cannot fit there.
        var place = new SceneObject("Place", new RectTransform { Size = new(900, height) }) { label, new UITextLanguage { minFontSize = 20 } };
        _ = new SceneObject("Screen", new RectTransform()) { new Canvas(), place };
        LangConfig.Current.Init();
        GameManager_N.Instance!.LaunchComplete.Call();
        Assert.Equal(size, label.Size);
    }

    [Fact]
    public void BoostersAreOfferedByTheirNames()
    {
        LangConfig.Current.Init();
        var label = new Label();
        var offer = new UITextLanguagePropNameBuy();
        _ = new SceneObject("Offer", new RectTransform()) { new Canvas(), label, offer };
        // The name of the booster is put into the sentence for buying, and Spoon is called
        // "Hammer" there. The tables have to be loaded before.
        offer.SetProp(PropsType.Spoon);
        Assert.Equal("Buy Hammer", label.Text);
    }
}
