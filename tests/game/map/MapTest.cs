using Velvet.App;
using Velvet.Assets;
using Velvet.HomeMap;
using Velvet.Sessions;
using Velvet.Tests.App;

namespace Velvet.Tests.Map;

/// <summary>The real map with its tables, and a player who has finished its first tasks.</summary>
public abstract class MapTest : SaveTest
{
    protected const int Coins = 1000;

    protected static UserModel User => UserModel.Current!;
    protected static MapScreen Map => MapScreen.Current!;

    protected static void Enter(int tasks)
    {
        PlayerData.current = new() { cointCount = Coins, mainLevel = HomeScene.FirstLevelOfMap };
        Prepare();
        foreach (var id in TaskConfig.Current.items.Keys.Take(tasks)) User.GetTaskInfo(id).SetStatus(TaskStatus.Finish, triggerEvent: true);
        Begin();
    }

    protected static void Prepare()
    {
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GameConfig.Instance!.LoadAtOnce();
        SoundManager_N.InitInstance();
        GameManager_N.Instance!.InitUser();
    }

    protected static void Begin()
    {
        Scenes.ComeToLife(static () => HomeScene.Begin(isMap: true));
        Steps(2);
    }

    /// <summary>What opens before the scene is there goes with the old one.</summary>
    protected static void GoToLevel(int level)
    {
        GameScenes.Register();
        GameManager_N.Instance!.GotoLevelScene(level, extraMoves: false);
        Until(static () => !LoadSceneUtility.IsLoading);
    }

    /// <summary>Lets time go on until something is there, for ten seconds at most.</summary>
    protected static T Await<T>(Func<T?> find) where T : class
    {
        for (var i = 0; i < 600; i++)
        {
            if (find() is { } found) return found;
            Steps(1);
        }
        throw new TimeoutException($"There is no {typeof(T).Name}");
    }
}
