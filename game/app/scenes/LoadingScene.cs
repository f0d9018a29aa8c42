/*
 * Prepares a level, then loads the Threematch scene. BuildScene adds a camera and this component,
 * whose first frame starts Enter as a routine. For a level, Enter waits for the object pools
 * before it switches the sound and fills in the seeds; otherwise it only stops the music.
 */
using System.Collections;
using Velvet.Assets;
using Velvet.Sessions;
using Yq.Tracker;

namespace Velvet.App;

/// <summary>The way into a level: gets ready what it needs and goes on by itself, while the loading screen covers it.</summary>
public sealed class LoadingScene : Component
{
    internal static void BuildScene()
    {
        SceneSetup.AddCamera(new() { Background = Palette.Plum });
        _ = new SceneObject("Loading") { new LoadingScene() };
    }

    protected override void OnCreate() => YqTracker.SetScene("M3 Loading Scene");

    protected override void OnFirstFrame() => StartRoutine(Enter());

    private static IEnumerator Enter()
    {
        if (GameManager_N.Instance is { } game && game.isLevelScene())
        {
            SoundManager_N.Instance?.PlayLevelStartMelody();
            if (SceneObjectPoolManager.instance is { } pools)
            {
                pools.OnSceneLoad(PoolPlace.Level, null);
                yield return Wait.Until(() => pools.preloadProgress == 1);
            }
            SoundManager_N.Instance?.OnSceneSwitched(SceneType.LevelScene);
            LoadLevelSeeds(game.currLevel);
            yield return null;
        }
        else SoundManager_N.Instance?.StopBGMusic();
        Scenes.Load(LoadSceneUtility.Match3SceneName);
    }

    /// <summary>Large levels keep their boards in tables of their own.</summary>
    private static void LoadLevelSeeds(int number)
    {
        // Seeds that a level already has are kept: only a known level without them goes on, and
        // number 12 then reads the table seeds_12.
        if (GameConfig.Instance is not { } tables || tables.GetLevel(number) is not { seeds: null } level) return;
        var name = $"seeds_{number}";
        // A missing table or one without a list is only logged, and Enter still loads the scene.
        if (tables.GetConfig(name)?["seeds"] is { isList: true } seeds) level.SetSeeds(seeds);
        else JxDebug.LogError($"LoadingScene::LoadLevelSeeds: <{name}> is missing.");
    }
}
