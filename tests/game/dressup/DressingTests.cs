/*
 * Plays the dressing room as a player would: buying pieces, trying variants, reading dialogue,
 * following the guide and moving on to the next chapter. The constructor loads texts, model and
 * scene in that order, and each test then drives the world by calling buttons and counting steps.
 * Buy carries most tests: it touches an offered task and steps until the piece is owned or the
 * variants are shown. Player is the live state and Saved the state read anew from the file, so
 * comparing with Saved proves that something was really written.
 */
using Decor;
using Dressup;
using Popup;
using Velvet.App;
using Velvet.Sessions;
using Velvet.Shop;
using Velvet.Tests.App;

namespace Velvet.Tests.Dressing;

/// <summary>The first chapter at home, bought from its list.</summary>
public sealed class DressingTests : SaveTest
{
    /// <summary>
    /// Belongs to the scene that is loaded. A test that loads the room again and goes on buying has
    /// to fetch it anew, or it would talk to the controller of the scene before.
    /// </summary>
    private DressupController home;

    public DressingTests()
    {
        Texts.Load();
        Model.Instance.Load();
        GameScenes.Register();
        Scenes.Load(LoadSceneUtility.DressupScene);
        Steps(2);
        home = DressupController.Instance!;
    }

    private static PlayerData Player => PlayerData.current!;
    /// <summary>
    /// Reads the file at each call, so two uses in one comparison are two readings.
    /// </summary>
    private static PlayerData Saved => PlainJson.Read<PlayerData>(Files.ReadText(PlayerData.GetFilePath())!)!;

    /// <summary>
    /// Each use refreshes the visible tasks first, so the ids fit the purchases made so far. The
    /// ids are taken from ActiveTasks only when they are enumerated.
    /// </summary>
    private IEnumerable<string> Offered
    {
        get
        {
            home.UpdateVisibleTask();
            return home.ActiveTasks.Select(static task => task.primary.id);
        }
    }

    [Fact]
    public void WhatIsBoughtIsPaidAndSavedAtOnce()
    {
        Assert.Equal(["config_coido"], Offered);
        Buy("config_coido");
        // No step lies between the purchase and this look into the file except those in Buy, and
        // nothing here asks for saving.
        Assert.Equal((250, "config_coido"), (Saved.cointCount, Saved.dressupData.GetChapterData()!.items.Single().id));
        Assert.Equal(["config_tam"], Offered);
    }

    /// <summary>The walk needs the dress of its chapter, so it is not offered while that is missing.</summary>
    [Theory]
    [InlineData("casting-round-final", "mid-hair mid-shoes mid-makeup", "mid-gown")]
    [InlineData("casting-round-final", "mid-hair mid-shoes mid-makeup mid-gown mid-necklace", "mid-crown mid-walk")]
    [InlineData("big-night", "bloom-water bloom-hair bloom-dress", "bloom-shoes bloom-necklace")]
    [InlineData("big-night", "bloom-water bloom-hair bloom-dress bloom-shoes bloom-necklace", "bloom-gloves")]
    [InlineData("big-night", "bloom-water bloom-hair bloom-dress bloom-shoes bloom-necklace bloom-gloves", "bloom-sing")]
    [InlineData("big-night", "bloom-water bloom-hair bloom-dress bloom-shoes bloom-necklace bloom-sing", "bloom-gloves")]
    public void WhatEndsAChapterWaitsForAllButOneAndTheLastSongForAll(string chapter, string bought, string offered)
    {
        // The rows differ in what the last task waits for. With only the crown left, mid-walk is
        // offered beside it, but bloom-sing comes only after the gloves. The last row has the song
        // without the gloves, and then just the gloves remain.
        var record = Player.dressupData;
        while (record.GetChapterData()!.id != chapter) record.SetupNextStory();
        // The pieces are written straight into the record without paying. The room has to be
        // loaded again after that, since the one already open was built from the old record.
        record.GetChapterData()!.items = [.. bought.Split(' ').Select(static id => new UnlockedItemData { id = id })];
        Scenes.Load(LoadSceneUtility.DressupScene);
        Steps(2);
        home = DressupController.Instance!;
        Assert.Equal(offered, string.Join(' ', Offered));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(10000, false)]
    public void WhoCannotPayForAnythingIsLedToALevel(int coins, bool isLed)
    {
        Player.cointCount = coins;
        World.First<GameDressupController>()!.ShowPopupTask();
        var list = World.First<PopupTaskDressup>()!;
        Assert.Equal(isLed, list.PlayButton.Item.Active);
        // This calls the button's action directly, so it opens the level popup even in the case
        // where the button is hidden.
        list.PlayButton.Clicked.Call();
        Assert.NotNull(World.First<PopupGameStart>());
    }

    [Fact]
    public void TheListComesBackFromTheShopAndLeadsToALevelUntilSomethingCanBePaid()
    {
        Player.cointCount = 0;
        World.First<GameDressupController>()!.ShowPopupTask();
        Steps(60);
        var list = World.First<PopupTaskDressup>()!;
        // Both rounds begin without coins, as the first leaves them at 0. The coins are set while
        // the shop is open, so in the second round the list comes back to a player who can pay.
        foreach (var coins in new[] { 0, 10000 })
        {
            list.FirstTask!.buyButton.Clicked.Call();
            Steps(60);
            // The list is only hidden behind the shop, not closed; that is why the same object can
            // be asked again below.
            Assert.Equal((true, false), (World.First<PopupShop>() is not null, list.Owner.ActiveInScene));
            Player.cointCount = coins;
            PopupSystem.Instance!.ClosePopup();
            Steps(60);
            Assert.Equal((true, coins == 0), (list.Owner.ActiveInScene, list.PlayButton.Item.Active));
        }
    }

    /// <summary>On the map coins are spent and found, too.</summary>
    [Fact]
    public void TheMapCountsWhatCanBePaidForWithTheCoinsThatAreLeft()
    {
        HomeScene.GoToMap();
        Until(static () => !LoadSceneUtility.IsLoading);
        // Going from rich to poor and back shows that the badge is both taken away and brought
        // back while the map stays open.
        foreach (var (coins, isCounted) in new[] { (10000, true), (0, false), (10000, true) })
        {
            Player.cointCount = coins;
            Steps(90);
            Assert.Equal(isCounted, World.Find("Dressing room")!.Find("Badge")!.Active);
        }
    }

    [Fact]
    public void SheGoesIntoLevelsInWhatWasBought()
    {
        Buy("config_coido");
        Scenes.Load(LoadSceneUtility.Match3SceneName);
        Steps(2);
        // The purchase has changed nothing but what the first task touches; the set is one name
        // joined from its pieces, and it is read after the room is gone.
        Assert.Equal(["dress-towel+hair-morning+makeup-tired+shoes-bare"], DressupController.Worn);
    }

    [Fact]
    public void CoinsThatArriveAfterThePlayerHasLeftBuyNothing()
    {
        home.UpdateVisibleTask();
        // Starts the purchase without waiting, so the coins are still on their way when the scene
        // changes.
        home.OnTaskItemTouched(home.Transform, home.ActiveTasks[0]);
        Scenes.Load(LoadSceneUtility.Match3SceneName);
        Steps(2);
        var coins = Player.cointCount;
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSetting).Open();
        Steps(90);
        // The old purchase must neither take coins nor close the popup that now belongs to another
        // scene.
        Assert.Equal((coins, true), (Player.cointCount, PopupSystem.Instance!.IsShowingPopup()));
    }

    /// <summary>A touch beside it does not close it then.</summary>
    [Fact]
    public void WhoClosesTheListWhileTheCoinsFlyHasBoughtNothing()
    {
        // The round that takes the purchase back comes first because it has to leave nothing
        // bought; so the second starts with the same first task.
        foreach (var isTakenBack in new[] { true, false })
        {
            World.First<GameDressupController>()!.ShowPopupTask();
            Steps(60);
            World.First<PopupTaskDressup>()!.FirstTask!.buyButton.Clicked.Call();
            Steps(30);
            if (isTakenBack) PopupSystem.Instance!.ClosePopup();
            else Tap(new(20, 20));
            // Long enough for a purchase to finish, so a 0 means that it was given up and not just
            // that it is late.
            Steps(600);
            Assert.Equal(isTakenBack ? 0 : 1, home.GetUnlockedItemCount());
        }
    }

    [Fact]
    public void SheWearsTheSameWhenThePlayerComesBack()
    {
        Player.cointCount = 10000;
        foreach (var item in new[] { "config_coido", "config_tam", "config_theduc" }) Buy(item);
        var worn = DressupController.Worn;
        Scenes.Load(LoadSceneUtility.DressupScene);
        Steps(2);
        Assert.Equal(worn, DressupController.Worn);
    }

    /// <summary>A first purchase before the guide's hand is there, and one right under it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(40)]
    public void AGuideLetsGoOfPlayersWhoAreQuickerThanItself(int steps)
    {
        var guide = World.First<DUTutorialController>()!;
        Steps(steps);
        // With 0 steps the guide has hardly begun, with 40 its hand is about to come; in both
        // cases the purchase has to send it away.
        Buy("config_coido");
        Steps(150);
        Assert.False(guide.IsTutotrial || IsHeld);

        // The guide waits for her comment to end and then goes on with its next part, which holds
        // the player again.
        World.First<DialogueController>()!.DialogueFinish();
        Steps(60);
        Assert.True(guide.IsTutotrial && IsHeld);
        // Opening the level's popup is what the guide was asking for, so it has to let go although
        // nobody touched its button.
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameStart).Open();
        Steps(60);
        Assert.False(IsHeld);
    }

    [Fact]
    public void WhoStillTapsWhenHomeComesDoesNotMissTheGuide()
    {
        var play = World.First<DUTutorialController>()!.Buttons.NextButton.Rect;
        Steps(15);
        // Half the screen is added because the point of the button is counted from the middle and
        // the tap from a corner.
        Tap(ScreenPlace.PointOf(play) + new Vector2(Screen.Width, Screen.Height) / 2);
        Steps(60);
        Assert.True(IsHeld);
    }

    /// <summary>Neither after the first purchase nor at the next homecoming.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoSkipsTheGuideIsNotHeldByItAgain(bool plays)
    {
        Steps(60);
        Assert.True(IsHeld);
        World.Find("Guide")!.Find("Friend/Skip")!.Get<Button>()!.Click();
        if (plays)
        {
            // One level played is what tells this homecoming from the first one.
            Player.match3Data.turnPlay = 1;
            Scenes.Load(LoadSceneUtility.DressupScene);
            Steps(60);
            home = DressupController.Instance!;
            Assert.False(IsHeld);
        }
        Buy("config_coido");
        World.First<DialogueController>()!.DialogueFinish();
        Steps(60);
        Assert.False(World.First<DUTutorialController>()!.IsTutotrial || IsHeld);
    }

    /// <summary>Somebody asks in between whether to leave.</summary>
    [Fact]
    public void AGuideThatIsInterruptedGoesOnWhereItWas()
    {
        Steps(60);
        var guide = World.Find("Guide")!;
        var words = guide.GetBelow<Label>()!;
        var first = words.Text;
        guide.GetBelow<Button>()!.Click();
        Steps(60);
        var second = words.Text;
        var question = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupQuitGame).Open()!;
        Steps(60);
        question.GoBack();
        Steps(120);
        // Without this check the next one would also pass if the click had not moved the guide on
        // at all.
        Assert.NotEqual(first, second);
        Assert.Equal((true, second), (IsHeld, words.Text));
    }

    [Fact]
    public void TheHandThatWasTouchedAwayComesBackSoonerThanItCame()
    {
        var guide = World.First<DUTutorialController>()!;
        var hand = guide.Hand.Item;
        Steps(60);
        // The guide would hold the player; the hand looked at from here on is the one that shows
        // itself to somebody who does nothing.
        guide.SkipTutorial();
        // Ends as soon as the hand appears; 900 steps are only the limit.
        for (var i = 0; i < 900 && !hand.Active; i++) World.Step();
        Assert.True(hand.Active);
        Pointer.Push(new(InputKind.Down, new(540, 1500)));
        Steps(2);
        Pointer.Push(new(InputKind.Up, new(540, 1500)));
        Steps(2);
        Assert.False(hand.Active);
        // The hand stays away for 232 steps after the finger is lifted, counting the two above,
        // and has to be back after 248.
        Steps(230);
        Assert.False(hand.Active);
        Steps(16);
        Assert.True(hand.Active);
    }

    [Fact]
    public void AButtonThatSlidesAwayWhileItBouncesComesBackWhole()
    {
        Buy("config_coido");
        World.First<DialogueController>()!.DialogueFinish();
        var (buttons, feel) = (World.First<DirectUIView>()!, World.First<DirectUIView>()!.playButton.Item.Get<TouchFeel>()!);
        feel.OnPress(new());
        Steps(6);
        feel.OnRelease(new());
        // Six steps after the press and right after the release the button is still bouncing, so
        // hiding it interrupts that movement.
        buttons.Hide(showCurrency: false, showSetting: false, showMoreGem: false, showMoreCoin: false);
        Steps(60);
        Assert.Equal(Vector3.One, buttons.playButton.Rect.LocalScale);
    }

    [Fact]
    public void APieceThatIsTriedOnAndLeftCostsNothing()
    {
        Player.cointCount = 10000;
        foreach (var item in new[] { "config_coido", "config_tam", "config_theduc" }) Buy(item);
        var before = Player.cointCount;
        // Buy returns here with the variants open and the piece not yet owned. Leaving by the exit
        // has to keep both the coins and the three pieces.
        Buy("config_toc");
        home.variantSelectView.SelectVariant(1);
        home.variantSelectView.exitButton.Clicked.Call();
        Steps(60);
        Assert.Equal((before, 3), (Player.cointCount, Player.dressupData.GetChapterData()!.items.Length));

        Buy("config_toc");
        home.variantSelectView.SelectVariant(1);
        // Applying pays the 200 and stores the chosen variant, 1, with the piece.
        home.variantSelectView.applyButton.Clicked.Call();
        Steps(60);
        Assert.Equal(
            (before - 200, "config_toc 1"),
            (Saved.cointCount, Saved.dressupData.GetChapterData()!.items.Select(static item => $"{item.id} {item.variantIndex}").Last()));
    }

    [Fact]
    public void TheRoomGoesDownFromAPanelAsSoftlyAsItRose()
    {
        var room = (RectTransform)home.View.Transform;
        home.View.LookAbove(350, 0.25f);
        Steps(30);
        home.View.ZoomCamera(CameraType.ZoomOut, null);
        Steps(2);
        // After two steps the room must have left 350 but still be far above 0; a jump would fail
        // here, and so would a movement that has not begun.
        Assert.InRange(room.AnchoredPosition.Y, 200, 349.9f);
        Steps(30);
        Assert.Equal(0, room.AnchoredPosition.Y, 3);
    }

    /// <summary>Whatever ends the game meanwhile: what is paid for is hers, what she only tries on is not.</summary>
    [Fact]
    public void TriedOnIsNotOwnedAndPaidForIsOwnedAtOnce()
    {
        Player.cointCount = 10000;
        foreach (var item in new[] { "config_coido", "config_tam", "config_theduc", "config_toc" }) Buy(item);
        home.variantSelectView.applyButton.Clicked.Call();
        EndTalk();
        Buy("config_ao");
        Player.gemCount = 5;
        home.variantSelectView.SelectVariant(2);
        home.variantSelectView.specialButton.Clicked.Call();
        // Checked without a step after the click, so payment and saving have to happen within it.
        // All five gems are gone from the file, too.
        Assert.Equal(("config_ao 2", 0), (LastSaved, Saved.gemCount));
        EndTalk();

        // Touching a piece she owns opens its variants again, so variant 0 is now only tried on.
        home.OnItemTouched(Model.Instance.playCharacterData.GetItemData("config_ao")!);
        Steps(30);
        home.variantSelectView.SelectVariant(0);
        Steps(2);
        // Writes the record as it would be written if the game ended at this moment; the variant
        // that is only being tried must not get into it.
        Model.Instance.UpdatePlayerDressupData();
        Model.Instance.Save();
        Assert.Equal("config_ao 2", LastSaved);
    }

    [Fact]
    public void AQuestCountsNewPiecesAndVariantsThatArePaidForButNoChange()
    {
        var looks = 0;
        GlobalEventObserver.DressupUnlockEvent += () => looks++;
        (Player.cointCount, Player.gemCount) = (10000, 100);
        foreach (var item in new[] { "config_coido", "config_tam", "config_theduc", "config_toc" }) Buy(item);
        home.variantSelectView.applyButton.Clicked.Call();
        // One for each piece. The fourth counts only once its variant is applied, as the event
        // comes with owning and not with looking.
        Assert.Equal(4, looks);
        EndTalk();
        // Variant 2 is new and raises the count to 5. Going back to 0 and then again to 2 changes
        // only what she wears, since both are owned by then.
        foreach (var (variant, count) in new[] { (2, 5), (0, 5), (2, 5) })
        {
            home.OnItemTouched(Model.Instance.playCharacterData.GetItemData("config_toc")!);
            Steps(30);
            home.variantSelectView.SelectVariant(variant);
            // After these steps the button fits the variant: the special one shows while there is
            // a price to pay, otherwise the plain one is used.
            Steps(2);
            (home.variantSelectView.specialButton.Item.Active ? home.variantSelectView.specialButton : home.variantSelectView.applyButton).Clicked.Call();
            Steps(60);
            Assert.Equal(count, looks);
        }
    }

    [Fact]
    public void QuickTouchesEndNoLineThatHasNotBegun()
    {
        var talk = World.First<DialogueController>()!;
        talk.ShowDialogues(["One", "Two", "Three"], 0);
        var seen = new HashSet<string>();
        for (var i = 0; i < 600; i++)
        {
            // A press every fourth step is faster than a line can be written out. Each text is
            // gathered after each step, so a line that was skipped would be missing in the end.
            if (i % 4 == 0) talk.view.OnPress(new());
            World.Step();
            seen.Add(talk.view.dialogText.Text);
        }
        Assert.Superset(new HashSet<string> { "One", "Two", "Three" }, seen);
    }

    [Fact]
    public void MoreCanBeSaidWhileTheLastLineStands()
    {
        var (talk, ends, said) = (World.First<DialogueController>()!, 0, new HashSet<string>());
        talk.FinishEvent = () => ends++;
        talk.ShowDialogues(["One"], 0);
        // Time for the line to be written out, so the new one arrives while the old one just
        // stands there.
        Steps(70);
        talk.CombineCurrentWithDialogs(["Two"]);
        for (var i = 0; i < 300 && ends == 0; i++)
        {
            if (i % 30 == 0) talk.view.OnPress(new());
            World.Step();
            said.Add(talk.view.dialogText.Text);
        }
        // The loop stops at the first end; these steps would reveal a second one.
        Steps(60);
        Assert.Equal((true, 1, false), (said.Contains("Two"), ends, talk.IsShowingDialogue()));
    }

    [Fact]
    public void SheCommentsInTheLanguageThatWasJustChosen()
    {
        // The language changes after the room was built, so words fetched earlier would still be
        // in the old one.
        Texts.Choose(GameLanguage.All.First(static language => language.Code == "de"));
        Buy("config_coido");
        Steps(180);
        Assert.StartsWith("Nicht", World.First<DialogueController>()!.view.dialogText.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void WhoCannotPayAVariantComesBackFromTheGemStoreToItsPriceAlone()
    {
        Player.cointCount = 10000;
        foreach (var item in new[] { "config_coido", "config_tam", "config_theduc", "config_toc" }) Buy(item);
        home.variantSelectView.applyButton.Clicked.Call();
        Steps(90);
        World.First<DialogueController>()!.DialogueFinish();
        Steps(40);
        // Takes whatever is offered next and expects it to have variants, so Buy returns with
        // their view open.
        Buy(Offered.First());
        home.variantSelectView.SelectVariant(2);
        // No gems were given to this player, so the price of the variant leads to the store
        // instead.
        home.variantSelectView.specialButton.Clicked.Call();
        Steps(60);
        Assert.NotNull(World.First<PopupGemStore>());
        PopupSystem.Instance!.ClosePopup();
        Steps(60);
        // The view has to return with its price, but without the play button of the room, which
        // would otherwise lie on the same screen.
        Assert.Equal((true, false), (home.variantSelectView.specialButton.Item.ActiveInScene, IsPlayOnScreen));
    }

    [Fact]
    public void TheWardrobeCanBeOpenedWhileItLeaves()
    {
        var clothes = World.First<DirectUIView>()!.editButton.Clicked;
        clothes.Call();
        Steps(30);
        home.editClothesView.exitButton.Clicked.Call();
        // Eight steps are less than the way out takes, so the second call meets the view while it
        // is leaving. Its end must not switch off what has just been opened.
        Steps(8);
        clothes.Call();
        Steps(30);
        Assert.Equal((true, false), (home.editClothesView.Owner.Active, IsPlayOnScreen));
    }

    [Fact]
    public void ATouchDoesNotInterruptWhatSheShows()
    {
        foreach (var id in new[] { "config_coido", "config_tam" }) Buy(id);
        Player.cointCount = 10000;
        home.UpdateVisibleTask();
        var item = home.ActiveTasks.Single(static task => task.primary.id == "config_theduc");
        home.OnTaskItemTouched(home.Transform, item);
        // Waits until she has begun to show the piece; a touch before that would test something
        // else.
        for (var i = 0; i < 300 && !home.Character.IsBusy; i++) World.Step();
        World.First<GameDressupController>()!.Room.Visit.Clicked.Call();
        for (var i = 0; i < 3000 && !item.IsUnlocked(); i++) World.Step();
        // The purchase ends with what she shows, so an interrupted movement would leave the piece
        // locked.
        Assert.True(item.IsUnlocked());
    }

    [Fact]
    public void SheDoesNotChatWhileSheWashes()
    {
        Buy("config_coido");
        World.First<DialogueController>()!.DialogueFinish();
        World.First<DUTutorialController>()!.SkipTutorial();
        Steps(60);
        home.UpdateVisibleTask();
        home.OnTaskItemTouched(home.Transform, home.ActiveTasks[0]);
        Steps(90);
        // Makes sure that the purchase is still going on; otherwise her silence below would prove
        // nothing.
        Assert.False(home.ActiveTasks[0].IsUnlocked());
        World.First<GameDressupController>()!.Visit();
        Assert.False(World.First<GameUITransitionDirector>()!.IsTalking);
    }

    /// <summary>Nor while she comments on it: the celebration of a chapter comes after that.</summary>
    [Fact]
    public void APopupInBetweenDoesNotBringTheButtonsBackWhileAPurchaseShowsItself()
    {
        Buy("config_coido");
        World.First<DialogueController>()!.DialogueFinish();
        World.First<DUTutorialController>()!.SkipTutorial();
        Steps(60);
        home.UpdateVisibleTask();
        var item = home.ActiveTasks[0];
        home.OnTaskItemTouched(home.Transform, item);
        Steps(90);
        // The first round meets the purchase itself. The loop at its end runs until the piece is
        // owned, so the second meets her comment on it.
        for (var i = 0; i < 2; i++)
        {
            PopupSystem.GetOpenBuilder().SetType(PopupType.PopupQuitGame).Open();
            Steps(30);
            PopupSystem.Instance!.ClosePopup();
            Steps(30);
            World.First<GameDressupController>()!.ShowPopupTask();
            // Closing the popup must not bring back the play button, and asking for the list must
            // not open it.
            Assert.False(IsPlayOnScreen || PopupSystem.Instance.IsShowingPopup());
            for (var step = 0; step < 3000 && !item.IsUnlocked(); step++) World.Step();
        }
    }

    [Fact]
    public void AChapterPaysItsRewardOnceAndEndsInAShowThatOpensTheNextOne()
    {
        Player.cointCount = 5000;
        var paid = 0;
        // Buys whatever stands first until nothing is offered any more.
        while (Offered.FirstOrDefault() is { } id)
        {
            // The price has to be read before buying, as the task leaves the list afterwards.
            paid += home.ActiveTasks.First(task => task.primary.id == id).primary.costToUnlock.value;
            Buy(id);
            if (home.variantSelectView.Owner.Active) home.variantSelectView.applyButton.Clicked.Call();
            Steps(90);
            World.First<DialogueController>()!.DialogueFinish();
            Steps(40);
        }
        Steps(240);
        // The coins come out right only if the 300 are added exactly once to what is left of the
        // 5000.
        Assert.Equal((5000 - paid + 300, 10, 10), (Saved.cointCount, Saved.gemCount, Saved.dressupData.GetChapterData()!.items.Length));

        Scenes.Load(LoadSceneUtility.FinishScene);
        Steps(2);
        // The next chapter is already in the file when the show begins, so ending the game during
        // the show does not lose it.
        Assert.Equal("casting-round-1", Saved.dressupData.GetChapterData()!.id);
        Steps(600);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ARewardThatWasNotTakenBeforeTheNextShowComesByItself()
    {
        (Player.cointCount, Player.dressupData.owedChapterId) = (0, "rooftop");
        Scenes.Load(LoadSceneUtility.FinishScene);
        Steps(2);
        // Only one chapter's id can be owed at a time. The reward for the older one therefore has
        // to be paid before "first-glow" takes its place.
        Assert.Equal((DecorCompletedReward.Coins, "first-glow"), (Saved.cointCount, Saved.dressupData.owedChapterId));
    }

    [Fact]
    public void AllChaptersCanBeBoughtFromTheirListsInSomeOrder()
    {
        foreach (var chapter in CharacterDataTable.Instance!.data.SelectMany(static character => character.chapters))
        {
            List<string> bought = [];
            var waiting = ChapterView.Load(chapter)!.taskView.Select(static task => task.primary).ToList();
            // Each pass takes the items whose predecessor is bought and ends the loop when it
            // takes none. Listed as C, B, A with each needing the next, A goes in the first pass,
            // B in the second and C in the third. An item whose predecessor is missing, or that
            // waits in a circle, stays and fails the check.
            while (waiting.RemoveAll(item => (item.previousId == "" || bought.Contains(item.previousId)) && Add(bought, item.id)) > 0) { }
            Assert.True(waiting.Count == 0 && bought.Count >= 5, chapter.id);
        }
    }

    private static string LastSaved => Saved.dressupData.GetChapterData()!.items.Select(static item => $"{item.id} {item.variantIndex}").Last();

    /// <summary>
    /// The button slides below the edge when it is hidden, so its height tells more than whether it
    /// is active.
    /// </summary>
    private static bool IsPlayOnScreen => World.First<DirectUIView>()!.playButton.Rect.AnchoredPosition.Y > 0;

    /// <summary>A guide lets nothing be touched but what it shows.</summary>
    private static bool IsHeld => PopupSystem.Instance!.addOnTransform.Owner.GetAllBelow<FadeGroup>()
        .Exists(static fade => fade.Owner.Name == "Guide" && fade is { BlocksTouches: true, Owner.ActiveInScene: true });

    /// <summary>
    /// Returns true so that it can stand as the last part of the condition above: an item is noted
    /// as bought in the moment it is removed.
    /// </summary>
    private static bool Add(List<string> all, string one)
    {
        all.Add(one);
        return true;
    }

    /// <summary>
    /// Gives her comment time to begin, ends it, and lets the room settle before the next purchase.
    /// </summary>
    private static void EndTalk()
    {
        Steps(90);
        World.First<DialogueController>()!.DialogueFinish();
        Steps(40);
    }

    /// <summary>
    /// Single fails unless the piece is offered exactly once, so the pieces have to be bought in
    /// their order. For a piece with variants this returns before anything is owned, and the caller
    /// has to apply or leave. It does not check that the purchase went through; after 3000 steps it
    /// just goes on.
    /// </summary>
    private void Buy(string id)
    {
        home.UpdateVisibleTask();
        var item = home.ActiveTasks.Single(task => task.primary.id == id);
        home.OnTaskItemTouched(home.Transform, item);
        for (var i = 0; i < 3000 && !item.IsUnlocked() && !home.variantSelectView.Owner.Active; i++) World.Step();
        Steps(30);
    }
}
