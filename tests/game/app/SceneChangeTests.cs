/*
 * Checks how LoadSceneUtility changes scenes behind the loading screen: requests in a row, errors
 * in callbacks, banners, touches and tips. The constructor registers builders that only note their
 * name, together with the real loading scene, so a test sees which scenes were built and in what
 * order without their content. A test asks for a scene, lets a number of steps pass and looks at
 * the result. Changes overlap unless enough steps lie between them, which is what Change is for.
 */
using Velvet.App;
using Velvet.Services;
using Velvet.Sessions;

namespace Velvet.Tests.App;

/// <summary>Scenes change behind the curtain, one after another.</summary>
public sealed class SceneChangeTests : SaveTest
{
    /// <summary>Steps after which a change is over.</summary>
    private const int Change = 240;

    /// <summary>
    /// Names of the scenes in the order in which they were built.
    /// </summary>
    private readonly List<string> built = [];

    public SceneChangeTests()
    {
        foreach (var name in new[] { LoadSceneUtility.StoryScene, LoadSceneUtility.FinishScene, LoadSceneUtility.Match3SceneName })
            Scenes.Register(name, () => built.Add(name));
        Scenes.Register(LoadSceneUtility.LoadingScene, static () => _ = new SceneObject { new LoadingScene() });
    }

    [Fact]
    public void ASecondRequestWaitsItsTurnAndTheSameOneIsIgnored()
    {
        var told = new List<string>();
        LoadSceneUtility.LoadScene(LoadSceneUtility.StoryScene, () => told.Add("before"), () => told.Add("after"));
        // Asks for the scene that is already on its way, so the request is dropped together with
        // its callback.
        LoadSceneUtility.LoadScene(LoadSceneUtility.StoryScene, () => told.Add("ignored"));
        LoadSceneUtility.LoadScene(LoadSceneUtility.FinishScene);
        Steps(Change);
        Assert.Equal(["before", "after"], told);
        // The first change is over here, but the second scene must not have been built yet.
        Assert.Equal([LoadSceneUtility.StoryScene], built);
        Steps(Change);
        Assert.Equal([LoadSceneUtility.StoryScene, LoadSceneUtility.FinishScene], built);
        Assert.Equal(LoadSceneUtility.FinishScene, LoadSceneUtility.CurrentSceneName);
    }

    [Fact]
    public void AnErrorOfWhoAskedKeepsNobodyBehindTheCurtain()
    {
        LoadSceneUtility.LoadScene(
            LoadSceneUtility.StoryScene,
            static () => throw new InvalidOperationException("before"),
            static () => throw new InvalidOperationException("after"));
        Steps(Change);
        // Both callbacks threw and both errors were logged, yet the curtain has gone.
        Assert.Equal((2, false), (Errors.Count, LoadingScreenController.HidesScene));
        LoadSceneUtility.LoadScene(LoadSceneUtility.FinishScene);
        Steps(Change);
        Assert.Equal([LoadSceneUtility.StoryScene, LoadSceneUtility.FinishScene], built);
    }

    [Fact]
    public void AnAdvertComesUpWhenNothingIsSeenOfTheCurtainAnyMore()
    {
        LoadSceneUtility.LoadScene(LoadSceneUtility.StoryScene);
        // Far fewer steps than a change takes, so the banner is asked for while the curtain is
        // still there.
        Steps(10);
        var advert = new StandInStage().ShowBanner("Cake", new(0, 0, Screen.Width, 100), static () => { });
        var place = (RectTransform)World.Find("Cake")!.Transform;
        Until(() =>
        {
            // As long as any of the curtain can be seen, the banner has to wait at least its own
            // height below its final place.
            if (LoadingScreenController.IsInSight) Assert.True(place.AnchoredPosition.Y <= -place.Height);
            return !LoadingScreenController.IsInSight;
        });
        Steps(30);
        Assert.Equal(0, place.AnchoredPosition.Y);
        advert.Dispose();
        // The banner needs some steps to leave before its object is gone.
        Steps(30);
        Assert.Null(World.Find("Cake"));
    }

    [Fact]
    public void NothingIsTouchedAnyMoreOnceTheCurtainMoves()
    {
        var clicks = 0;
        SceneSetup.AddCamera(new());
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera })
            .Add(new SceneObject("Play", new RectTransform().Fill()) { new Hitbox(), new Button { Clicked = { () => clicks++ } } });
        // The first tap reaches the button and counts. Then a change begins, and three steps later
        // the second tap must not get through, so the count stays at 1.
        foreach (var expected in new[] { 1, 1 })
        {
            Steps(3);
            Tap(new(Screen.Width / 2, Screen.Height / 2), steps: 2);
            Assert.Equal(expected, clicks);
            LoadSceneUtility.LoadScene(LoadSceneUtility.StoryScene);
        }
    }

    [Fact]
    public void TipsStandWhereTheyStoodBefore()
    {
        // At step 80 of a change the tip can be read. Seven changes are more than there are tips,
        // so each tip gets its turn.
        const int ReadingAt = 80, MoreThanThereAreTips = 7;
        var places = new HashSet<(float, float)>();
        for (var change = 0; change < MoreThanThereAreTips; change++)
        {
            // Takes turns between two scenes, because a request for the same scene could be
            // ignored.
            LoadSceneUtility.LoadScene(change % 2 == 0 ? LoadSceneUtility.StoryScene : LoadSceneUtility.FinishScene);
            Steps(ReadingAt);
            var speaker = World.Find("Loading screen")!.Find("Canvas/Tip/Speaker")!.Transform.GetChild(0);
            places.Add((speaker.Position.X, speaker.Position.Y));
            Steps(Change);
        }
        // A set keeps equal places once, so a single entry means that the speaker never moved.
        Assert.Single(places);
    }

    /// <summary>Whoever comes back after the first tip sees another one.</summary>
    [Fact]
    public void TipsGoOnInTheNextVisit()
    {
        GameManager_N.Instance!.InitUser();
        var tips = new HashSet<string>();
        // The index of the last tip seen moves on by one with each change: from -1 to 0, then from
        // 0 to 1. The two texts have to differ.
        foreach (var seenBefore in new[] { -1, 0 })
        {
            UserModel.Current!.loadingTipsStatus.SkinIndex = seenBefore;
            LoadSceneUtility.LoadScene(seenBefore < 0 ? LoadSceneUtility.StoryScene : LoadSceneUtility.FinishScene);
            Steps(1);
            tips.Add(World.First<LoadingScreenController>()!.textLoading.Text);
            Steps(Change);
        }
        Assert.Equal((2, 1), (tips.Count, UserModel.Current!.loadingTipsStatus.SkinIndex));
    }

    [Fact]
    public void TheNameFollowsScenesThatWereLoadedDirectly()
    {
        Assert.NotNull(LoadSceneManager.Instance);
        // Goes past LoadSceneUtility, so the name has to follow from the change of scene itself.
        Scenes.Load(LoadSceneUtility.StoryScene);
        Steps(2);
        Assert.Equal(LoadSceneUtility.StoryScene, LoadSceneUtility.CurrentSceneName);
    }

    [Fact]
    public void TheWayIntoALevelCountsAsTheLevel()
    {
        Model.Instance.Load();
        GameManager_N.Instance!.InitUser();
        SoundManager_N.InitInstance();
        GameManager_N.Instance.GotoLevelScene(1, extraMoves: true);
        // After one step the change has only begun, but the name must already be that of the
        // level.
        Steps(1);
        Assert.Equal(LoadSceneUtility.Match3SceneName, LoadSceneUtility.CurrentSceneName);
        Steps(Change);
        Assert.Equal([LoadSceneUtility.Match3SceneName], built);
        Assert.Equal((true, 1), (GameManager_N.Instance.isLevelScene(), GameManager_N.Instance.currLevel));
        Assert.NotNull(MusicPlayer.Current);
    }
}
