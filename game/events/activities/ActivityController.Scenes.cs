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
    protected virtual void OnOpened() { }

    /// <summary>The end was seen. Its awards have been credited by <see cref="Close"/>.</summary>
    protected virtual void OnClosingSeen() { }

    protected bool CheckStartCutscenePlay()
    {
        var progress = GetUserModel();
        if (progress.isOpenCutsceneFinished || GetActivityStatus() is not ActivityStatus.Started || !MayPlayCutScene) return false;
        progress.isOpenCutsceneTriggered = true;
        CheckUnlockCharacters();
        return PlayCutScene(Opening, () =>
        {
            progress.isOpenCutsceneFinished = true;
            OnOpened();
            EventManager.ExecuteEvent(ActivityManager.EVT_ACTIVITY_START_CUTSCENE_FINISH, GetActivityType());
        });
    }

    protected bool CheckCloseCutscenePlay()
    {
        var progress = GetUserModel();
        if (progress is not { isClosed: true, isCloseCutsceneFinished: false } || !MayPlayCutScene) return false;
        return PlayCutScene(Closing, () =>
        {
            progress.isCloseCutsceneFinished = true;
            OnClosingSeen();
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

    private bool MayPlayCutScene => !IsPlayingCutScene && MapShow.Current is not { IsPlaying: true };
}
