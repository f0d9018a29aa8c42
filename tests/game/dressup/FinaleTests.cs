/*
 * Plays the closing show for a player who owns everything, with one restart in the middle of it
 * and another before the prize is taken. The constructor completes the last chapter and saves it.
 * The test then checks after each restart what is still awaited, payable or owed.
 */
using Dressup;
using Velvet.App;
using Velvet.Sessions;
using Velvet.Tests.App;

namespace Velvet.Tests.Dressing;

/// <summary>The show after the last chapter, for somebody who has bought all of it, also long ago.</summary>
public sealed class FinaleTests : SaveTest
{
    public FinaleTests()
    {
        Begin();
        var record = Player.dressupData;
        while (record.MoreContent) record.SetupNextStory();
        var chapter = record.GetChapterData()!;
        // Every task of the loaded chapter gets an entry, so nothing in it is left to unlock.
        chapter.items = [.. ChapterView.LoadCurrent()!.taskView.Select(static task => new UnlockedItemData { id = task.primary.id })];
        chapter.wasClaimed = true;
        Model.Instance.Save();
    }

    private static PlayerData Player => PlayerData.current!;

    [Fact]
    public void TheLastShowIsThereUntilItHasBeenSeenAndPaysOnce()
    {
        LeaveHomeForTheShow();
        Steps(900);
        // The window is closed in the middle of it.
        Begin();
        // 900 steps end inside the show, so it is still awaited and no prize is owed yet.
        Assert.True(Player.dressupData is { AwaitsShow: true, owedChapterId: "" });

        LeaveHomeForTheShow();
        Steps(2400);
        Assert.Equal(LoadSceneUtility.DressupScene, LoadSceneUtility.CurrentSceneName);
        // It is closed again, before the prize is taken.
        Begin();
        // Seen to its end, the show is no longer payable, but the prize outlives the restart and
        // can be granted.
        Assert.Equal((0, 7), (DressupController.PayableCount, Player.dressupData.GetChapterData()!.items.Length));
        Assert.True(DecorCompletedReward.Grant(1));

        Scenes.Load(LoadSceneUtility.FinishScene);
        Steps(2400);
        Assert.False(DecorCompletedReward.IsOwed);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Scenes must be registered before one can be loaded by name.
    /// </summary>
    private static void Begin()
    {
        Restart();
        Texts.Load();
        Model.Instance.Load();
        GameScenes.Register();
        Scenes.Load(LoadSceneUtility.DressupScene);
        Steps(2);
    }

    private static void LeaveHomeForTheShow()
    {
        Assert.Equal(1, DressupController.PayableCount);
        DressupController.CompletedDressup();
    }
}
