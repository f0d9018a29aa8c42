/*
 * Steps the game in this process, with the helpers of WithoutWindow, to see where the way between
 * home and the levels leads. Both tests prepare in the same order: begin a world, load the record,
 * overwrite its two level numbers, load the configuration, init the user, and only then enter the
 * home scene.
 */
using System.IO;
using Velvet.Developer;
using Velvet.GridCore;
using Velvet.Sessions;

namespace Velvet.Tests;

public sealed class LevelWalkTests : WithoutWindow
{
    /// <summary>It goes by itself from home to home, through levels that there are, up to the last one.</summary>
    [Fact]
    public void TheWalkLeadsThroughTheLastLevels()
    {
        Begin();
        Model.Instance.Load();
        (PlayerData.current!.mainLevel, PlayerData.current.match3Data.level) = (40, 40);
        GameConfig.Instance!.LoadAtOnce();
        GameManager_N.Instance!.InitUser();
        Scenes.Load(LoadSceneUtility.DressupScene);
        Steps(60);
        var last = LevelRoad.LevelsOf(LevelBoard.Grid)[^2..].ToArray();
        ResourceCheckManager.Instance!.RunRobot(last[0]);
        var seen = new List<int>();
        // The bound of 7200 steps ends a walk that gets stuck, which then fails at the comparison
        // below.
        for (var i = 0; i < 60 * 120 && seen.Count < last.Length; i++)
        {
            World.Step();
            if (LevelController.current is { level.id: var id } && !seen.Contains(id)) seen.Add(id);
        }
        Assert.Equal(last, seen);
    }

    /// <summary>A damaged download can cost a level its boards.</summary>
    [Fact]
    public void ALevelWithoutBoardsLeadsHome()
    {
        var level = LevelRoad.LevelsOf(LevelBoard.Grid)[0];
        var downloads = Directory.CreateDirectory(Path.Combine(Folders.PlayerData, "Config"));
        // Written before LoadAtOnce, so that the pack with no boards for this level is there when
        // the configuration is loaded.
        ConfigPack.Write(Path.Combine(downloads.FullName, "400011.dat"), [KeyValuePair.Create($"seeds_{level}", "{}")]);
        Begin();
        Model.Instance.Load();
        (PlayerData.current!.mainLevel, PlayerData.current.match3Data.level) = (level, level);
        GameConfig.Instance!.LoadAtOnce();
        GameManager_N.Instance!.InitUser();
        Scenes.Load(LoadSceneUtility.DressupScene);
        Steps(60);
        GameManager_N.Instance.GotoLevelScene(level, extraMoves: false);
        Steps(10);
        // Proves that the level scene was really entered; otherwise a game that never left home
        // would pass the last check.
        Assert.Equal(LoadSceneUtility.Match3SceneName, LoadSceneUtility.CurrentSceneName);
        Steps(600);
        Assert.Equal((LoadSceneUtility.DressupScene, null), (Scenes.Active.Name, LevelController.current));
    }
}
