using System.Collections;
using Velvet.HomeMap;

namespace Velvet.Activities;

/// <summary>How a run begins and ends before the player's eyes: a scene on the map each. Nothing of value hangs on having seen one.</summary>
public abstract partial class ActivityController
{
    protected bool IsPlayingCutScene { get; private set; }

    /// <summary>Opens with what the kind shows, and closes with it; a kind without a scene begins and ends in silence.</summary>
    public virtual bool CheckMapSceneAutoShow(MapType mapType) =>
        mapType is MapType.House or MapType.Island && (CheckStartCutscenePlay() || CheckCloseCutscenePlay());

    /// <summary>What the opening shows. The stage lies over the map and goes with the scene, however that ends.</summary>
    protected virtual IEnumerator? Opening(SceneObject stage) => null;

    /// <summary>What the end shows.</summary>
    protected virtual IEnumerator? Closing(SceneObject stage) => null;

    /// <summary>The opening is over: watched, skipped or left.</summary>
    /// <param name="hadScene">False when there was no time for it.</param>
    protected virtual void OnOpened(bool hadScene) { }

    /// <summary>Nobody has seen how it ended.</summary>
    protected virtual void OnEndMissed() { }

    public void OpenWithoutScene()
    {
        if (!IsOpeningDue) return;
        PrepareOpening();
        Open(hadScene: false);
        ActivityManager.Instance?.SerializeToJson();
    }

    public void PassOverEnd()
    {
        GetUserModel().isCloseCutsceneFinished = true;
        OnEndMissed();
        ActivityManager.Instance?.SerializeToJson();
    }

    protected bool CheckStartCutscenePlay()
    {
        if (!IsOpeningDue || !MayPlayCutScene) return false;
        PrepareOpening();
        return PlayCutScene(Opening, () => Open(hadScene: true));
    }

    protected bool CheckCloseCutscenePlay()
    {
        var progress = GetUserModel();
        if (progress is not { isClosed: true, isCloseCutsceneFinished: false } || !MayPlayCutScene) return false;
        return PlayCutScene(Closing, () =>
        {
            progress.isCloseCutsceneFinished = true;
            ActivityManager.Instance?.BeginRunOfNow();
        });
    }

    /// <summary>Plays a scene on the map; true when there was one. What follows it happens once, whether it was watched, skipped or left.</summary>
    protected bool PlayCutScene(Func<SceneObject, IEnumerator?> scene, Action over)
    {
        IsPlayingCutScene = true;
        var isShown = MapShow.Current?.Play(scene, End) == true;
        if (!isShown) End();
        return isShown;

        void End()
        {
            IsPlayingCutScene = false;
            over();
            ActivityManager.Instance?.SerializeToJson();
        }
    }

    private bool IsOpeningDue => !GetUserModel().isOpenCutsceneFinished && GetActivityStatus() is ActivityStatus.Started && !IsPlayingCutScene;

    private void PrepareOpening()
    {
        GetUserModel().isOpenCutsceneTriggered = true;
        CheckUnlockCharacters();
    }

    private void Open(bool hadScene)
    {
        GetUserModel().isOpenCutsceneFinished = true;
        OnOpened(hadScene);
        EventManager.ExecuteEvent(ActivityManager.EVT_ACTIVITY_START_CUTSCENE_FINISH, GetActivityType());
    }

    private bool MayPlayCutScene => !IsPlayingCutScene && MapShow.Current is not { IsPlaying: true };
}
