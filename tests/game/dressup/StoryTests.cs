using System.Linq;
using Dressup;
using Story;
using Velvet.App;
using Velvet.Tests.App;
using Velvet.Ui;
using VelvetEngine;
using Xunit;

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

    public static TheoryData<string> Chapters => [.. CharacterDataTable.Instance!.data.SelectMany(static character => character.chapters).Select(static chapter => chapter.id)];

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
    public void AStoryCanBeLeftBeforeItBegins()
    {
        Scenes.Load(LoadSceneUtility.StoryScene);
        Steps(2);
        StoryManager.Current!.OnClickSkip();
        Assert.Equal(LoadSceneUtility.DressupScene, LoadSceneUtility.CurrentSceneName);
    }
}
