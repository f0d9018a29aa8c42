using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.HomeMap;
using Velvet.Sessions;

namespace Velvet.Desktop.Running;

/// <summary>
/// The house on the hill by itself. "map" shows it with the files that "--data" names; the other scenes with somebody who has come as far as their names say.
/// </summary>
internal static class MapScene
{
    private const int Stars = 120;

    /// <summary>The map's lessons, all of which count as learnt here.</summary>
    private const int Lessons = 20;

    /// <summary>Neighbours who have been at the wishing trees.</summary>
    private const int Visits = 24;

    /// <summary>How many tasks are done, from the first on, and which map is shown.</summary>
    private static readonly (string Name, int Tasks, MapType Map)[] States =
    [
        ("map-start", 0, MapType.House),
        ("map-half", 14, MapType.House),
        ("map-sail", 31, MapType.House),
        ("map-done", 32, MapType.House),
        ("map-island", 36, MapType.Island),
        ("map-end", 99, MapType.Island),
    ];

    public static void Register()
    {
        Scenes.Register("map", static () =>
        {
            // The record brings its quests to life from the pool.
            QuestPool.Instance.BuildDictionary();
            Model.Instance.Load();
            // In the whole game, the store has been opened before the map.
            _ = Shop.IAPManager.Instance;
            Begin();
        });
        foreach (var (name, tasks, map) in States) Scenes.Register(name, () => Build(tasks, map));
    }

    /// <summary>Somebody who has finished so many tasks, and goes on to choose looks by turns.</summary>
    public static void Build(int tasks, MapType map)
    {
        TrialPlayer.Begin();
        Prepare();
        var user = UserModel.Current!;
        user.IsTrial = true;
        foreach (var id in TaskConfig.Current.items.Keys.Take(tasks)) user.GetTaskInfo(id).SetStatus(TaskStatus.Finish, triggerEvent: true);
        foreach (var (look, id) in SkinConfig.Current.GetItemKeys().Index()) user.GetSkinStatus(id).CurrSkin = look % 4;
        user.StarInfo.Base = Stars;
        foreach (var lesson in Enumerable.Range(1, Lessons)) user.AddCompletedTutorialId(lesson);
        user.CurrentMap = map;
        LetVisit(user);
        HomeScene.Begin(isMap: true);
    }

    private static void LetVisit(UserModel user)
    {
        var trees = user.GetDataModel<WishingTreeModel>()!;
        foreach (var tree in new[] { WishingTreeModel.WishTreeType.House, WishingTreeModel.WishTreeType.Island }.Where(tree => WishingTreeModel.IsUnlock(user, tree)))
        {
            trees.GetVisitsInfoResult(JxJSON.Deserialize($$"""{"visitsInfo":[{"type":{{(int)tree}},"visits":{{Visits}},"visitsAdd":0}]}""")!);
            trees.ResetWishingTreeLastVisibleCount(tree);
        }
    }

    private static void Begin()
    {
        Prepare();
        QuestUtility.Start();
        HomeScene.Begin(isMap: true);
    }

    internal static void Prepare()
    {
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GameConfig.Instance!.LoadAtOnce();
        SoundManager_N.InitInstance();
        GameManager_N.Instance!.InitUser();
    }
}
