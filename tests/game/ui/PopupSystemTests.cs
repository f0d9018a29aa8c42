/*
 * Plays the popup system through a simulated scene, with taps, keys and counted steps in place of
 * a player. The constructor registers two popup types that both build a Trial, so the tests differ
 * in the options given to the open builder and not in the popup itself. A test opens through the
 * builder, lets steps pass, acts, lets steps pass again, and then reads which popups are active,
 * how often they were shown, or whether they are gone. Timing matters throughout: 60 steps make a
 * second, and the same tap has a different result soon after opening than later.
 */
using Popup;
using Velvet.Services;

namespace Velvet.Tests.Ui;

public sealed class PopupSystemTests : GameTest
{
    private const PopupType Lower = (PopupType)9001;
    private const PopupType Upper = (PopupType)9002;

    private static PopupSystem Popups => PopupSystem.Instance!;

    /// <summary>
    /// xUnit makes a new instance for each test, so player data, camera, event system and
    /// registrations are renewed before each one.
    /// </summary>
    public PopupSystemTests()
    {
        PlayerData.current = new();
        PlayerData.current.match3Data.Repair();
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        _ = new SceneObject("Events") { new EventSystem() };
        PopupSystem.Register(Lower, Trial.Build);
        PopupSystem.Register(Upper, Trial.Build);
    }

    /// <summary>
    /// Upper hides lower instead of closing it, so lower returns when upper goes, and its count of
    /// showings rises to 2. Lower's own blocker event then takes the place of closing: the last tap
    /// raises touches to 1 and the popup stays.
    /// </summary>
    [Fact]
    public void AHiddenPopupComesBackWithWhatTouchesBesideItDo()
    {
        var touches = 0;
        var lower = Open(PopupSystem.GetOpenBuilder().SetType(Lower).SetBackBlockerEvent(() => touches++));
        var upper = Open(PopupSystem.GetOpenBuilder().SetType(Upper).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary));
        Assert.Equal((false, true), (lower.Owner.Active, upper.Owner.Active));

        // What has come by itself is seen first.
        TouchBeside();
        Assert.True(upper != null);
        Steps(90);
        TouchBeside();
        // No variable is reassigned here, so a comparison with null that turns true means that the
        // popup itself has been destroyed.
        Assert.Equal((true, 2, true), (lower.Owner.Active, lower.Shown, upper == null));

        TouchBeside();
        Assert.Equal((true, 1), (Popups.IsShowingPopup(), touches));
    }

    /// <summary>
    /// The tap about 30 steps after opening is ignored, while the one after 90 further steps closes
    /// the popup. The first tap, before anything is open, plays the touch that opened it.
    /// </summary>
    [Fact]
    public void AHastySecondTouchOfWhatOpenedAPopupLeavesItThere()
    {
        TouchBeside();
        var popup = Open(PopupSystem.GetOpenBuilder().SetType(Lower));
        TouchBeside();
        Assert.True(popup != null);
        Steps(90);
        TouchBeside();
        Assert.True(popup == null);
    }

    /// <summary>
    /// Without a chosen behaviour, opening upper closes lower. Two popups end in this test but
    /// cleared stays at 1, because the event is raised when none is left and not when one replaces
    /// another.
    /// </summary>
    [Fact]
    public void ANewPopupTakesThePlaceOfTheOneBefore()
    {
        var cleared = 0;
        Popups.ClearPopupEvent += () => cleared++;
        var lower = Open(PopupSystem.GetOpenBuilder().SetType(Lower));
        Open(PopupSystem.GetOpenBuilder().SetType(Upper));
        Assert.True(lower == null);

        Press(Key.Escape);
        Assert.Equal((false, 1), (Popups.IsShowingPopup(), cleared));
    }

    /// <summary>
    /// Escape is pressed three times. After 60 steps it changes nothing, after 300 more it removes
    /// the advert alone, and the third press reaches the popup behind.
    /// </summary>
    [Fact]
    public void TheBackKeyLeavesAnAdvertOnceThatCanBeLeftAndNotThePopupBehindIt()
    {
        var popup = Open(PopupSystem.GetOpenBuilder().SetType(Lower));
        new StandInStage().ShowAdvert(AdvertFormat.Interstitial, static () => { }, static _ => { });
        Steps(60);
        Press(Key.Escape);
        Assert.Equal((true, true), (popup != null, World.Find("Advert") is not null));
        Steps(300);
        Press(Key.Escape);
        Assert.Equal((true, true), (popup != null, World.Find("Advert") is null));
        Press(Key.Escape);
        Assert.True(popup == null);
    }

    [Fact]
    public void ATouchBesideTheQuestionOfTheShopBuysNothingAndClosesIt()
    {
        // Starts as null, so the final comparison also proves that the answer was given and not
        // just that the question vanished.
        PurchaseFailure? failure = null;
        new StandInStage().AskForPurchase(new("gems", ProductKind.Consumable, "$1.99"), answer => failure = answer);
        // Waits well beyond the time in which a tap beside a fresh popup is ignored.
        Steps(150);
        TouchBeside();
        Assert.Equal((PurchaseFailure.UserCancelled, true), (failure, World.First<ServiceQuestion>() is null));
    }

    [Fact]
    public void ARefusingPopupStaysAndKeepsTheBackKeyFromTheScreen()
    {
        var popup = Open(PopupSystem.GetOpenBuilder().SetType(Lower).SetCancelable(false));
        TouchBeside();
        // Pushed by hand instead of through Press, because BackKey is read one step after the key
        // and Press would let 30 steps go by.
        Pointer.Push(new(InputKind.Key, Key: Key.Escape));
        Steps(1);
        Assert.False(BackKey.IsPressed);
        Steps(30);
        Assert.True(popup != null);

        // Closes even a popup that refuses to be cancelled. Afterwards the same key reaches
        // BackKey, which shows that the popup had been holding it back.
        Popups.CloseAllPopupsImmediately();
        Steps(30);
        Pointer.Push(new(InputKind.Key, Key: Key.Escape));
        Steps(1);
        Assert.Equal((true, true), (popup == null, BackKey.IsPressed));
    }

    /// <summary>
    /// A delay of 0.5 seconds is 30 steps. At step 20 the popup is inactive yet already counts as
    /// showing, and closing it then must also end its wait. The second round lets 40 steps pass and
    /// sees it appear once.
    /// </summary>
    [Fact]
    public void APopupThatIsClosedBeforeItsTimeDoesNotAppear()
    {
        var late = PopupSystem.GetOpenBuilder().SetType(Lower).SetDelayTime(0.5f).Open<Trial>()!;
        Steps(20);
        Assert.Equal((true, false), (Popups.IsShowingPopup(), late.Owner.Active));
        Popups.CloseAllPopupsImmediately();
        Steps(60);
        Assert.Equal(0, late.Shown);

        late = PopupSystem.GetOpenBuilder().SetType(Lower).SetDelayTime(0.5f).Open<Trial>()!;
        Steps(40);
        Assert.Equal((1, true), (late.Shown, late.Owner.Active));
    }

    [Fact]
    public void ADelayedPopupKeepsItsDelayWhileAnotherCloses()
    {
        Trial? late = null;
        // Opens the delayed popup from inside the closing of another. The ??= keeps a later
        // closing from opening a second one.
        Popups.ClosePopupEvent += _ => late ??= PopupSystem.GetOpenBuilder().SetType(Lower).SetDelayTime(0.5f).Open<Trial>();
        Open(PopupSystem.GetOpenBuilder().SetType(Upper));
        Popups.ClosePopup();
        Steps(20);
        Assert.Equal(0, late!.Shown);
        Steps(20);
        Assert.Equal((1, true), (late.Shown, late.Owner.Active));
    }

    /// <summary>
    /// GoBack comes 2 steps after opening, while the popup is still appearing. The wish must be
    /// remembered, since nothing asks again in the 60 steps that follow.
    /// </summary>
    [Fact]
    public void APopupThatIsLeftWhileItComesGoesAsSoonAsItHasCome()
    {
        var popup = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupMessage).Open()!;
        Steps(2);
        popup.GoBack();
        Steps(60);
        Assert.True(popup == null);
    }

    [Fact]
    public void NoPopupHasAButtonBeyondTheScreen()
    {
        // The origin lies in the middle of the screen, so the left and lower edges are negative
        // halves.
        var screen = new Rect(-Screen.Width / 2, -Screen.Height / 2, Screen.Width, Screen.Height);
        foreach (var type in Enum.GetValues<PopupType>())
        {
            if (PopupSystem.GetOpenBuilder().SetType(type).Open() is not { } popup) continue;
            Steps(120);
            // Around gives the smallest rectangle that holds both, which equals the screen just
            // when the button lies inside it. On a screen from -500 to 500, a button reaching 520
            // widens the result and is reported by name.
            var beyond = popup.Owner.GetAllBelow<Button>().Where(button => Rect.Around(screen, ScreenPlace.Of((RectTransform)button.Transform)) != screen);
            Assert.Empty(beyond.Select(button => $"{button.Owner.Name} of {type}"));
            Popups.CloseAllPopupsImmediately();
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheRoomBehindStaysAsDarkWhilePopupsFollowEachOther()
    {
        Open(PopupSystem.GetOpenBuilder().SetType(Lower));
        Assert.Equal(Veil.Usual, Darkness(), 3);
        foreach (var behaviour in new[] { CurrentPopupBehaviour.KeepShowing, CurrentPopupBehaviour.Close, CurrentPopupBehaviour.HideTemporary })
        {
            // Opened without the Open helper, whose 30 steps would skip the very change that is
            // measured here. Darkness is compared after each step to three decimals, so one veil
            // must brighten exactly as the other fades.
            PopupSystem.GetOpenBuilder().SetType(Upper).SetCurrentPopupBehaviour(behaviour).Open();
            for (var i = 0; i < 30; i++)
            {
                Steps(1);
                Assert.Equal(Veil.Usual, Darkness(), 3);
            }
        }
    }

    /// <summary>
    /// The card is opaque 4 steps after opening and still opaque 3 steps into closing, then gone by
    /// step 8. A slow fade in either direction would let the room show through.
    /// </summary>
    [Fact]
    public void NothingShinesThroughACardButForABlink()
    {
        var card = PopupSystem.GetOpenBuilder().SetType(Lower).Open<Trial>()!.Get<FadeGroup>()!;
        Steps(4);
        Assert.Equal(1, card.Alpha);
        Steps(30);

        Popups.ClosePopup();
        Steps(3);
        Assert.Equal(1, card.Alpha);
        Steps(5);
        Assert.True(card == null);
    }

    /// <summary>
    /// The second message is still opaque after 120 steps, which is 180 after the first, and is
    /// gone at 152. A time counted on from the first message would already have run out at the
    /// first check.
    /// </summary>
    [Fact]
    public void ASecondMessageTakesThePlaceOfTheFirstAndStaysItsFullTime()
    {
        PopupUtility.OpenPopupLiteMessage("first");
        Steps(60);
        PopupUtility.OpenPopupLiteMessage("second");
        var message = Popups.addOnTransform.GetChild(0).Owner.Get<PopupLiteMessage>()!;
        Steps(120);
        Assert.Equal(("second", 1f), (message.Plate.Text, message.Group.Alpha));
        Steps(32);
        Assert.False(message.Owner.Active);
    }

    /// <summary>
    /// The longer text is still opaque at step 240, when a short message has long gone, and is
    /// inactive by step 300.
    /// </summary>
    [Fact]
    public void ALongMessageStaysUntilItCanBeRead()
    {
        PopupUtility.OpenPopupLiteMessage("Too few stars! Win the next level, and some come home.");
        var message = World.First<PopupLiteMessage>()!;
        Steps(240);
        Assert.Equal(1, message.Group.Alpha);
        Steps(60);
        Assert.False(message.Owner.Active);
    }

    /// <summary>
    /// Lets half a second pass after opening, so a test that needs the first moments of a popup has
    /// to use the builder directly.
    /// </summary>
    private static Trial Open(PopupOpenBuilder builder)
    {
        var popup = builder.Open<Trial>()!;
        Steps(30);
        return popup;
    }

    private static void TouchBeside()
    {
        // A point near the corner of the screen, clear of the card.
        Tap(new(20, 20));
        Steps(30);
    }

    private static void Press(Key key)
    {
        Pointer.Push(new(InputKind.Key, Key: key));
        Steps(30);
    }

    /// <summary>What all veils together take of the light.</summary>
    private static float Darkness()
    {
        var light = 1f;
        // Veils multiply what they let through: two with an alpha of 0.5 leave 0.25 of the light,
        // a darkness of 0.75.
        foreach (var veil in World.All<Blocker>()) light *= 1 - veil.Color.A;
        return 1 - light;
    }

    private sealed class Trial : CardPopup
    {
        public int Shown { get; private set; }

        /// <summary>
        /// Makes a new popup at each call, since the method itself is registered and not a finished
        /// object.
        /// </summary>
        public static SceneObject Build()
        {
            var popup = new Trial { Card = new() };
            return new PopupWindow("Card", width: 600) { Inside = { popup, popup.Card } };
        }

        /// <summary>
        /// Runs again when a temporarily hidden popup returns, so Shown counts appearances and not
        /// openings.
        /// </summary>
        public override void Show()
        {
            base.Show();
            Shown++;
        }
    }
}
