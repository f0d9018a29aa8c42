/*
 * Checks how popup panels are called, stacked and closed. The constructor registers First and
 * Second with their builders and listens for panels that start to show; AddScreen then gives a
 * test the canvas and manager that panels appear on. Tests call the static PopupPanelManager, let
 * steps pass for loading and movement, and look at the names heard or at UIBoxOverlay, which knows
 * the panel on top. Trial is the common base of the panels and counts the answers given.
 */
using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.Tests.Ui;

public sealed class PopupPanelTests : GameTest
{
    /// <summary>
    /// Takes the names of panels as they start to show, in that order; one test clears it and
    /// collects other events in it.
    /// </summary>
    private readonly List<string> heard = [];

    public PopupPanelTests()
    {
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        _ = new SceneObject("Events") { new EventSystem() };
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        // Missing is not registered here, so asking for it has to end in an error.
        PopupPanelManager.Register<First>("Popup/First", PopupPanelType.Default, () => Trial.Build(new First()));
        PopupPanelManager.Register<Second>("Popup/Second", PopupPanelType.Default, () => Trial.Build(new Second()));
        Velvet.Foundation.EventManager.RegisterEvent<string>("UI_VIEW_SHOW_START", heard.Add);
    }

    [Fact]
    public void PanelsComeInTheOrderOfTheirCallsAndAMissingOneLetsTheOthersPass()
    {
        AddScreen();
        PopupPanelManager.Show<First>();
        PopupPanelManager.Show<Missing>();
        PopupPanelManager.Show<Second>();
        Steps(10);
        // The failed call between the two must neither block the queue nor change its order, and
        // it leaves exactly one error.
        Assert.Equal(["First", "Second"], heard);
        Assert.Single(Errors);
    }

    [Theory, InlineData(0), InlineData(30)]
    public void WhatIsAskedForAgainWhileItComesOrIsThereComesOnce(int later)
    {
        AddScreen();
        PopupPanelManager.Show<First>();
        // With 0 the second call comes before the first panel could load, with 30 when it is
        // already there.
        Steps(later);
        PopupPanelManager.Show<First>();
        Steps(60);
        Assert.Equal(["First"], heard);
    }

    [Fact]
    public void TheBackKeyClosesThePanelOnTop()
    {
        AddScreen();
        PopupPanelManager.Show<First>();
        PopupPanelManager.Show<Second>();
        Steps(60);
        // The names are what remains on top after each press: Second goes first and leaves First,
        // then nothing is left.
        foreach (var left in new[] { "First", "" })
        {
            Pointer.Push(new(InputKind.Key, Key: Key.Escape));
            Steps(1);
            // The panel has used up the press, so nothing else may take the same key as its own.
            Assert.False(BackKey.IsPressed);
            Steps(60);
            Assert.Equal(left, UIBoxOverlay.Top?.Owner.Name ?? "");
        }
    }

    [Fact]
    public void OthersHearOfPanelsThatGoAndOfANewOneOnTop()
    {
        AddScreen();
        PopupPanel? first = null, second = null;
        PopupPanelManager.Show<First>(onLoadDone: shown => first = shown);
        PopupPanelManager.Show<Second>(onLoadDone: shown => second = shown);
        Steps(60);
        // Registered only when both panels are there, and the list is cleared, so their arrival
        // leaves no trace in it.
        Velvet.Foundation.EventManager.RegisterEvent(UIBoxOverlay.UIBoxOverlayInfoUpdateEvent, () => heard.Add("update"));
        Velvet.Foundation.EventManager.RegisterEvent(UIBoxOverlay.UIBoxOverlayInfoChangedEvent, () => heard.Add(UIBoxOverlay.HasBox() ? "another" : "none"));
        heard.Clear();
        first!.Close();
        Steps(60);
        second!.Close();
        Steps(60);
        // First goes from underneath: an update, but the top stays the same. When Second goes, the
        // update is followed by "none", because the top has changed too.
        Assert.Equal(["update", "update", "none"], heard);
    }

    [Theory]
    [InlineData(PopupPanelWayType.Normal)]
    [InlineData(PopupPanelWayType.Recover)]
    [InlineData(PopupPanelWayType.SLIDE_DOWN)]
    [InlineData(PopupPanelWayType.SLIDE_LEFT)]
    public void APanelThatIsCalledBackWhileItGoesStays(PopupPanelWayType way)
    {
        AddScreen();
        PopupPanel? panel = null;
        PopupPanelManager.Show<First>(wayType: way, onLoadDone: shown => panel = shown);
        Steps(2);
        // IsShowing is true only during the movement in; 70 steps later it is false although the
        // panel is there.
        Assert.True(panel!.IsShowing());
        Steps(70);
        Assert.Equal((false, Vector3.One), (panel.IsShowing(), panel.Transform.LocalScale));

        panel.Close(wayType: way);
        Steps(3);
        // Called back three steps into its way out. The 70 steps that follow would be enough to
        // finish the closing, so a panel that is still active, at full size and in its place,
        // proves that the closing was given up.
        panel.ShowPopupPanel(new(typeof(First)) { wayType = way });
        Steps(70);
        Assert.Equal((true, Vector3.One, Vector3.Zero), (panel.Owner.Active, panel.Transform.LocalScale, panel.Transform.LocalPosition));

        panel.Close(wayType: way);
        Steps(70);
        // The panel must still be able to close after being called back; once destroyed it
        // compares equal to null.
        Assert.True(panel == null);
    }

    [Fact]
    public void AnAnswerThatIsPressedTwiceCountsOnce()
    {
        AddScreen();
        Trial? panel = null;
        PopupPanelManager.Show<First>(onLoadDone: shown => panel = (Trial)shown);
        Steps(60);
        // The first touch starts the closing. Answer counts without asking whether the panel is on
        // its way out, so the second touch must not reach it at all.
        for (var touch = 0; touch < 2; touch++) Tap(new(Screen.Width / 2f, Screen.Height / 2f));
        Assert.Equal((1, true), (panel!.Answers, panel.IsHiding()));
    }

    [Fact]
    public void TheBackKeyAnswersAnAlertOnce()
    {
        AddScreen();
        var answers = 0;
        PopupPanelManager.ShowAlert(PopupPanelType.Default, new() { escapeEvent = () => answers++ }, AlertType.OK);
        Steps(60);
        // The second press comes two steps after the first, when the alert may still be leaving,
        // and must not run the event again.
        for (var press = 0; press < 2; press++)
        {
            Pointer.Push(new(InputKind.Key, Key: Key.Escape));
            Steps(2);
        }
        Assert.Equal(1, answers);
    }

    [Fact]
    public void PanelsComeOntoTheCanvasThatIsThereNow()
    {
        var old = AddScreen();
        old.Add(new UserInfoBar("Player"));
        PopupPanelManager.Show<First>();
        Steps(10);
        // The panel goes down with its canvas, and the overlay must forget it, or the next call
        // would take First as already there.
        World.Destroy(old);
        Steps(1);
        Assert.False(UIBoxOverlay.HasBox());

        var screen = AddScreen();
        PopupPanelManager.Show<First>();
        Steps(10);
        // The root of the new panel has to be the new screen and not the destroyed one.
        Assert.Equal(screen, UIBoxOverlay.Top?.Transform.Root.Owner);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(1, LoadSceneUtility.StoryScene, false)]
    [InlineData(2, LoadSceneUtility.StoryScene, true)]
    [InlineData(1, LoadSceneUtility.Match3SceneName, true)]
    public void ANewPlayerMeetsNoPanelsOutsideOfLevels(int level, string scene, bool hasPanels)
    {
        PlayerData.current = new() { mainLevel = level };
        Assert.NotNull(LoadSceneManager.Instance);
        Scenes.Register(scene, static () => { });
        Scenes.Load(scene);
        Steps(2);
        // The screen is added after the scene has loaded, since loading drops what is not kept.
        // Level 1 gets no panel in the story scene but does in a match; from level 2 the story
        // scene has them too.
        AddScreen();
        PopupPanelManager.Show<First>();
        Steps(10);
        Assert.Equal(hasPanels, UIBoxOverlay.HasBox());
    }

    private static SceneObject AddScreen() => new("UI", new RectTransform())
    {
        new Canvas(),
        new CanvasTouches(),
        new SceneObject("Panels", new RectTransform()) { new PopupPanelManager() },
    };

    private abstract class Trial : PopupPanel
    {
        public int Answers { get; private set; }

        /// <summary>
        /// The window takes the name of the panel's type, which is the name that the tests find in
        /// the heard list and on the top of the overlay.
        /// </summary>
        public static SceneObject Build(Trial panel) => new PopupWindow(panel.GetType().Name, width: 600)
        {
            Inside = { panel, new PushButton("Answer", ButtonLook.Large(Tint.Green), RectTransform.At(0, 0, 400, 180)) { Clicked = { panel.Answer } } },
        };

        public void Answer()
        {
            // Counts each call without a guard, so that a second answer would be seen.
            Answers++;
            Close();
        }

        /// <summary>
        /// Closes the panel itself and returns true, which lets the back key work on it.
        /// </summary>
        public override bool CanEscape()
        {
            Close();
            return true;
        }
    }

    /// <summary>
    /// Registering and showing go by type, so each panel needs a class of its own even with nothing
    /// in it.
    /// </summary>
    private sealed class First : Trial;

    private sealed class Second : Trial;

    private sealed class Missing : Trial;
}
