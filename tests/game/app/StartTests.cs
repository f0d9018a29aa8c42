/*
 * Runs the program's own start, from FirstScene through StartSteps to the story or the home, and
 * checks where the player ends up. Each test first prepares what the start will find, such as
 * files, a consent service or advert settings, then calls Start and looks at the active scene
 * after some seconds' worth of steps. A record with one visit leads to DressupScene, while a new
 * player is led to StoryScene. Failures are put in on purpose, to see that the start goes on or
 * tells the player.
 */
using System.IO;
using Popup;
using Velvet.Adverts;
using Velvet.App;
using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.Tests.App;

/// <summary>From the first scene to the home, as the program does it.</summary>
public sealed class StartTests : SaveTest
{
    /// <summary>
    /// Steps that make up one second, so 3 * Second is 180 steps.
    /// </summary>
    private const int Second = 60;

    private static string Scene => Scenes.Active.Name;

    [Fact]
    public void TheStartLeadsHomeWithoutAComplaint()
    {
        File.WriteAllText(PlayerData.GetFilePath(), """{"enterGameTimeCount":1}""");
        Start(3 * Second);
        Assert.Equal(LoadSceneUtility.DressupScene, Scene);
        Assert.Empty(Errors);
        // The steps are listed in the order they were run. Quests have to be known before the
        // player's record is read, and that record before the user's.
        var order = StartSteps.Done.Select(static step => step.Name).ToList();
        Assert.True(order.IndexOf("QuestPool") < order.IndexOf("playerdata.txt"));
        Assert.True(order.IndexOf("playerdata.txt") < order.IndexOf("user.db"));
        // The list of quests depends on what both records still lack.
        Assert.True(order.IndexOf("user.db") < order.IndexOf("quests"));
        Assert.True(GameManager_N.Instance!.isLaunched);
        Assert.NotNull(MusicPlayer.Current);
    }

    [Fact]
    public void AConsentServiceThatNeverAnswersCountsAsRefused()
    {
        World.Begin();
        Platform.Consent = new SilentConsent();
        // After nine seconds the start is still waiting for an answer. Five seconds later it must
        // have given up and gone on.
        Start(9 * Second);
        Assert.Equal(LoadSceneUtility.StartScene, Scene);
        Steps(5 * Second);
        Assert.Equal(LoadSceneUtility.StoryScene, Scene);
    }

    [Fact]
    public void AConsentServiceThatThrowsHoldsNobodyUp()
    {
        World.Begin();
        Platform.Consent = new BrokenConsent();
        Start(4 * Second);
        Assert.Equal(LoadSceneUtility.StoryScene, Scene);
    }

    [Fact]
    public void ALostGameIsToldAtHome()
    {
        // Both records are unreadable noise, so the game has to say that something was lost.
        File.WriteAllText(Folders.PlayerData + "/user.db", "noise");
        File.WriteAllText(PlayerData.GetFilePath(), "noise");
        Start(8 * Second);
        // Nothing lies over the message.
        Assert.Null(World.Find("Guide"));
        var alert = World.All<Alert>().Single();
        Assert.Equal(Texts.Of("common.userDataException"), alert.txtMessage.Text);
        // Confirming the message clears the mark of the loss, and only then may the guide appear.
        alert.onBtEnsure();
        Assert.False(SavedFiles.HasLost);
        Steps(2 * Second);
        Assert.NotNull(World.Find("Guide"));
    }

    /// <summary>Nothing begins meanwhile, and whoever tries again goes home.</summary>
    [Fact]
    public void AGameThatCannotBeReadIsToldBeforeAnythingBegins()
    {
        var path = PlayerData.GetFilePath();
        // A folder in the place of the file cannot be read at all, unlike a damaged record, which
        // would be replaced by a new one.
        Directory.CreateDirectory(path);
        Start(Second);
        Assert.Equal("FirstScene", Scene);
        Assert.Contains(World.Find("Launch failure")!.GetAllBelow<Label>(), static label => label.Text == Texts.Of("launch.unreadable"));
        Directory.Delete(path);
        File.WriteAllText(path, """{"enterGameTimeCount":1}""");
        // By now a readable record lies there, so trying again leads all the way home.
        World.Find("Launch failure")!.GetAllBelow<Button>().Single(static button => button.Owner.Name == "Retry").Clicked.Call();
        Steps(3 * Second);
        Assert.Equal(LoadSceneUtility.DressupScene, Scene);
    }

    [Fact]
    public void WhoClosedTheWindowBeforeTheStoryStillHearsIt()
    {
        Start(Second);
        // Quitting writes a record although the story was never shown. The next start finds it and
        // must still not take the player for one who knows the story.
        World.Quit();
        Assert.True(File.Exists(PlayerData.GetFilePath()));
        Restart();
        Start(8 * Second);
        Assert.Equal(LoadSceneUtility.StoryScene, Scene);
    }

    [Fact]
    public void TheMakerCanOpenTheGameWithAnAdvertAndWithoutTheLanguages()
    {
        (Platform.Adverts, AdvertisementRemoteConfigHandler.showOpenAdAtStart) = (new AdvertsStandIn { Mood = StandInMood.DisplayError }, true);
        File.WriteAllText(PlayerData.GetFilePath(), """{"enterGameTimeCount":1}""");
        // The advert fails to be displayed, which must not keep the player from getting home.
        Start(3 * Second);
        Assert.Equal(LoadSceneUtility.DressupScene, Scene);

        Restart();
        // Deletes the copy as well, since the old player would otherwise come back from it.
        ForgetPlayer();
        AdvertisementRemoteConfigHandler.showLanguageOnStart = false;
        Start(8 * Second);
        Assert.Equal((LoadSceneUtility.StoryScene, false), (Scene, PopupSystem.Instance!.IsShowingPopup()));
    }

    [Fact]
    public void AVersionThatIsTooOldIsToldOnce()
    {
        File.WriteAllText(PlayerData.GetFilePath(), """{"enterGameTimeCount":1,"mainLevel":2}""");
        var game = GameManager_N.Instance!;
        // Asked before the start there is nothing to tell, and this must not use up the one time
        // the message is shown.
        Assert.False(game.ShowVersionLow());
        Start(3 * Second);
        Assert.True(game.ShowVersionLow());
        Steps(Second);
        Assert.Equal(Texts.Of("notice.sync.disable"), World.All<Alert>().Single().txtMessage.Text);
        Assert.False(game.ShowVersionLow());
    }

    [Fact]
    public void AStepThatFailsCostsOnlyItself()
    {
        StartSteps.Run("broken", static () => throw new InvalidOperationException("broken"));
        StartSteps.Run("next", static () => { });
        // A step that threw is still listed as done, and the one after it has run.
        Assert.Equal(["broken", "next"], StartSteps.Done.Select(static step => step.Name));
        Assert.Single(Errors);
    }

    /// <summary>
    /// Registers the real scenes and begins with the first, as the program does, then lets the
    /// given number of steps pass.
    /// </summary>
    private static void Start(int steps)
    {
        GameScenes.Register();
        Scenes.Load("FirstScene");
        Steps(steps);
    }

    /// <summary>
    /// Never calls back, so whoever waits for it needs a limit of its own.
    /// </summary>
    private sealed class SilentConsent : IConsent
    {
        public bool MayRequestAdverts => false;
        public void Update(Action<string?> done) { }
        public void ShowFormIfRequired(Action<string?> done) { }
    }

    private sealed class BrokenConsent : IConsent
    {
        /// <summary>
        /// The error comes from merely reading this property, before any callback could be used.
        /// </summary>
        public bool MayRequestAdverts => throw new InvalidOperationException();
        public void Update(Action<string?> done) { }
        public void ShowFormIfRequired(Action<string?> done) { }
    }
}
