using Match3;
using Velvet.Activities;
using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.GridCore;

/// <summary>The board tells its goals as soon as the player sees it; play begins when they have gone.</summary>
public sealed partial class LevelController
{
    private bool isFilmShown;

    /// <summary>An attempt begins.</summary>
    internal static event Action? Begun;

    /// <summary>The goals have begun to leave: those of the bar come in their place.</summary>
    public void OnLevelPreviewMoveOut() => topBar?.ShowGoals();

    private void BeginPlay()
    {
        LevelDeal.Begin(this);
        PlayStep = LevelPlayStep.Start;
        GamePlayTracker.Instance?.StartTrackGamePlay();
        Begun?.Invoke();
        topBar?.HideGoals();
        var hasExtraMoves = GameManager_N.Instance?.TakeExtraMoves() is true;
        if (hasExtraMoves) LevelDeal.BringAlong(static () => GlobalEventObserver.InvokeUseHeadStartBoosterEvent(HeadStartBoosterType.Move));
        PopupPanelManager.Show<LevelRequirePreview>(hasExtraMoves);
    }

    /// <summary>A film may come first. Where a board has several areas, the camera flies over them.</summary>
    public void LevelDoStart()
    {
        if (this == null || ShowFilm()) return;
        if (gridCamera is null || !level.currGrid.cameraInfo.HasPreview)
        {
            DoStart();
            return;
        }
        gridCamera.LookAtSequenceExceptFirst(level.currGrid.cameraSequenceLevelBegin);
        gridCamera.MoveCompleteEvent += Begin;

        void Begin(Vector3 place)
        {
            gridCamera.MoveCompleteEvent -= Begin;
            DoStart();
        }
    }

    /// <summary>At the beach party levels have things that the road has not taught yet: a film shows them, once an attempt.</summary>
    private bool ShowFilm()
    {
        if (isFilmShown || ActivityManager.Instance?.GetIsShowAwardsInLevel(ActivityType.Summer_Event_A) != true) return false;
        if (LevelVideoTutorialConfig.Current.GetItem(level.id) is not { videoPath.Length: > 0 } item || PlayerData.GetLevel() >= item.mainUnlockLevel) return false;
        if (AssetBundleManager.Instance?.GetAssetInfo(true, item.videoPath) is not { exists: true } film) return false;
        isFilmShown = true;
        FirstSight?.Know([new(item.descriptionKey, [])]);
        PopupPanelManager.Show<ObstaclesIntroducePanel>(film.localFile);
        return true;
    }

    /// <summary>A first round lets the board settle.</summary>
    private void DoStart()
    {
        // Who left meanwhile keeps the props that were taken along.
        if (this == null || hasEnded) return;
        Engine.Instance!.isStable = false;
        PlayStep = LevelPlayStep.Playing;
        EventManager.ExecuteEvent(LEVEL_DOSTART_EVENT);
        RegisterForLessons();
        var range = level.currGrid.activeRange;
        var sights = GridSights.In(level.currGrid, range);
        if (TutorManager.Instance!.Teaches(level.id)) FirstSight?.Know(sights);
        else
            FirstSight?.Tell(
                sights,
                sight => sight.Areas.Select(area => PlaceOf(area.Select(static cell => new GridPosition((int)cell.Y, (int)cell.X)))),
                () => IsOperatable() && !TutorManager.Instance.HasTaughtLate && SettingsBar.Current is not { IsOpen: true },
                () => PlaceOf([new(range.minRow, range.minCol), new(range.maxRow, range.maxCol)]));
    }
}
