using Dressup;
using Story;
using Velvet.App;
using Velvet.Sessions;
using Velvet.Tests.App;

namespace Velvet.Tests.Dressing;

public sealed class StoryTests : SaveTest
{
    public StoryTests()
    {
        Texts.Load();
        Model.Instance.Load();
        GameScenes.Register();
        _ = new SceneObject { new LoadSceneManager() };
    }

    public static TheoryData<string> Chapters =>
    [
        .. CharacterDataTable.Instance!.data.SelectMany(static character => character.chapters).Select(static chapter => chapter.id),
    ];

    /// <summary>By touches alone, with everybody who speaks in it.</summary>
    [Theory]
    [MemberData(nameof(Chapters))]
    public void EachStoryIsToldToItsEndAndLeadsHome(string chapter)
    {
        var record = PlayerData.current!.dressupData;
        while (record.GetChapterData()!.id != chapter) record.SetupNextStory();
        Scenes.Load(LoadSceneUtility.StoryScene);
        for (var i = 0; i < 20000 && LoadSceneUtility.CurrentSceneName != LoadSceneUtility.DressupScene; i++)
        {
            World.Step();
            if (i % 10 > 0) continue;
            World.First<StoryPlayer>()?.OnPress(new());
            World.Find("Option 1")?.Get<Button>()?.Clicked.Call();
        }
        Assert.Equal(LoadSceneUtility.DressupScene, LoadSceneUtility.CurrentSceneName);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheBackKeyReadsOn()
    {
        Scenes.Load(LoadSceneUtility.StoryScene);
        Steps(300);
        var (player, read) = (World.First<StoryPlayer>()!, new HashSet<string>());
        for (var i = 0; i < 3; i++)
        {
            read.Add(player.Text.Text);
            Pointer.Push(new(InputKind.Key, Key: Key.Escape));
            Steps(120);
        }
        Assert.Equal((LoadSceneUtility.StoryScene, 3), (LoadSceneUtility.CurrentSceneName, read.Count));
    }

    [Fact]
    public void TwoTouchesThatHurryALineGiveNoAnswer()
    {
        Scenes.Load(LoadSceneUtility.StoryScene);
        for (var i = 0; i < 100 && World.Find("Option 1") is null; i++)
        {
            Steps(60);
            Click();
        }
        Steps(6);
        Click();
        Assert.NotNull(World.Find("Option 1"));
        Steps(30);
        Click();
        Assert.Null(World.Find("Option 1"));

        static void Click()
        {
            foreach (var kind in new[] { InputKind.Down, InputKind.Up })
            {
                Pointer.Push(new(kind, new(Screen.Width / 4, 146)));
                Steps(2);
            }
        }
    }

    /// <summary>Touches are free again in the step in which everything has come to rest.</summary>
    [Theory]
    [InlineData(ConfigState.scale, 60, false)]
    [InlineData(ConfigState.move, 78, false)]
    [InlineData(ConfigState.zoom, 192, true)]
    [InlineData(ConfigState.shake, 36, true)]
    public void APaintingComesToLifeAndToRest(ConfigState way, int steps, bool holdsTouches)
    {
        var picture = new StoryPicture("Picture");
        new SceneObject("Screen", new RectTransform()) { new Canvas() }.Add(picture);
        picture.Show("cutscenes/c1-three-summers");
        var held = new Staging(way).Begin(picture);
        Assert.Equal(holdsTouches ? steps : 0, (int)MathF.Round(held * 60));
        Steps(steps / 3);
        var midway = PlaceOf(picture);
        Steps(steps - steps / 3 + 2);
        var atRest = PlaceOf(picture);
        Steps(60);
        Assert.NotEqual(midway, atRest);
        Assert.Equal(atRest, PlaceOf(picture));
    }

    [Fact]
    public void AStoryCanBeLeftBeforeItBegins()
    {
        Scenes.Load(LoadSceneUtility.StoryScene);
        Steps(2);
        StoryManager.Current!.OnClickSkip();
        Assert.Equal(LoadSceneUtility.DressupScene, LoadSceneUtility.CurrentSceneName);
    }

    /// <summary>Where picture and people are; that both come slowly nearer is left out.</summary>
    private static string PlaceOf(StoryPicture picture) =>
        $"{picture.Rect.AnchoredPosition} {picture.Rect.LocalScale.X:0.00} {picture.People!.AnchoredPosition} {picture.People.LocalScale.X:0.0}";
}
