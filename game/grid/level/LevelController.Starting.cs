using Velvet.App;

namespace Velvet.GridCore;

/// <summary>The board tells its goals as soon as the player sees it; play begins when they have gone.</summary>
public sealed partial class LevelController
{
    /// <summary>The goals have begun to leave: those of the bar come in their place.</summary>
    public void OnLevelPreviewMoveOut() => topBar?.ShowGoals();

    private void BeginPlay()
    {
        LevelEngines.Current = this;
        PlayStep = LevelPlayStep.Start;
        GamePlayTracker.Instance?.StartTrackGamePlay();
        topBar?.HideGoals();
        PopupPanelManager.Show<LevelRequirePreview>(GameManager_N.Instance?.TakeExtraMoves() is true);
    }

    /// <summary>Where a board has several areas, the camera first flies over them.</summary>
    public void LevelDoStart()
    {
        if (this == null) return;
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

    /// <summary>A first round lets the board settle.</summary>
    private void DoStart()
    {
        if (this == null) return;
        Engine.Instance!.isStable = false;
        PlayStep = LevelPlayStep.Playing;
        EventManager.ExecuteEvent(LEVEL_DOSTART_EVENT);
        RegisterForLessons();
        var sights = GridSights.In(level.currGrid, level.currGrid.activeRange);
        if (TutorManager.Instance!.Teaches(level.id)) FirstSight?.Know(sights);
        else FirstSight?.Tell(sights, sight => PlaceOf(sight.Example.Select(static cell => new GridPosition((int)cell.Y, (int)cell.X))), IsOperatable);
    }
}
