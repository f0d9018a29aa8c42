using System.Collections;

namespace Velvet.Sessions;

/// <summary>Changes scenes behind the loading screen, one after another, and stays through all of them.</summary>
public sealed class LoadSceneManager : StagehandSingleton<LoadSceneManager>
{
    /// <summary>Where levels are begun.</summary>
    private static readonly string[] Homes = [LoadSceneUtility.DressupScene];

    private readonly Queue<SceneRequest> requests = [];
    private ICurtain loadingScreenController = null!;

    internal static Func<ICurtain>? NewCurtain { get; set; }

    /// <summary>The player is on the way to a place that is no home, or has come there.</summary>
    internal static event Action? WentOut;

    public string currentSceneName { get; private set; } = LoadSceneUtility.StartScene;

    public string homeSceneName { get; private set; } = LoadSceneUtility.DressupScene;

    public bool IsLoading => requests.Count > 0;

    /// <summary>Goes to a scene as soon as no other change is under way. The same request twice counts once.</summary>
    public void LoadScene(string sceneName, Action? preLoadAction, Action? postLoadAction, Action? loadedAction = null) =>
        Go(sceneName, () => loadingScreenController.StartAnimating(sceneName, preLoadAction, postLoadAction, loadedAction));

    /// <summary>Goes to a scene at once from one that shows a closed curtain, and opens it there.</summary>
    public void Reveal(string sceneName, Action? revealed) => Go(sceneName, () => loadingScreenController.Reveal(sceneName, revealed));

    /// <summary>Notes where the player is, and where "home" leads to from then on.</summary>
    public void Enter(string sceneName)
    {
        currentSceneName = sceneName == LoadSceneUtility.LoadingScene ? LoadSceneUtility.Match3SceneName : sceneName;
        if (Array.IndexOf(Homes, sceneName) >= 0) homeSceneName = sceneName;
        else WentOut?.Invoke();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance != this) return;
        Scenes.ComeToLife(() => loadingScreenController = NewCurtain!());
        Owner.Add(loadingScreenController.Owner);
    }

    protected override void OnSceneLoaded(Scene scene, bool alone)
    {
        if (alone) Enter(scene.Name);
    }

    private void Go(string sceneName, Func<IEnumerator> change)
    {
        if (requests.LastOrDefault()?.SceneName == sceneName) return;
        requests.Enqueue(new(sceneName, change));
        if (requests.Count == 1) StartRoutine(LoadAll());
    }

    private IEnumerator LoadAll()
    {
        while (requests.TryPeek(out var request))
        {
            Enter(request.SceneName);
            yield return request.Change();
            requests.Dequeue();
        }
    }

    private sealed record SceneRequest(string SceneName, Func<IEnumerator> Change);
}
