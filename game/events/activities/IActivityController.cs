namespace Velvet.Activities;

/// <summary>Runs one kind of activity. The map, the levels and the clock tell it what happens.</summary>
public interface IActivityController
{
    bool IsResReady { get; }
    bool HasMapEntry { get; }
    bool HasLvBtnDeco { get; }

    ActivityType GetActivityType();

    /// <summary>Called before each configuration; a kind prepares itself once.</summary>
    void Init();

    ActivityStatus GetActivityStatus();
    ActivityStatus GetActivityStatusInLevel();

    /// <summary>The level that is played has something to win or to lose for the activity.</summary>
    bool GetIsShowAwardsInLevel();

    bool GetIsCanShowMapEntry();
    bool GetIsCanShowLvBtnDeco();
    ActivityConfig GetConfig();
    ActivityUserModel GetUserModel();
    T? GetUserModel<T>() where T : ActivityUserModel;
    void SetConfigData(JxJSONObject? data);

    /// <summary>Without a record the run is a fresh one.</summary>
    void SetUserModelData(JxJSONObject? data, long serverTime);

    void OnReadyToEnterMapScene();
    void OnEnteredMapScene();
    void OnEnteredLevelScene();

    /// <summary>Lets seconds pass; true while the run goes on.</summary>
    bool Refresh(float delta);

    /// <summary>Opens a run that is due, without its scene: the player has been greeted enough.</summary>
    void OpenWithoutScene();

    /// <summary>Its end was not seen on its day: it counts as seen, and what it brings is given.</summary>
    void PassOverEnd();

    /// <summary>True when it took over the map's screen.</summary>
    bool CheckMapSceneAutoShow(MapType mapType);
    void CheckNoBlockMapSceneAutoShow(MapType mapType);
    bool CheckFinalMapSceneAutoShow(MapType mapType);

    void OnLevelStart();

    /// <summary>The first move was made: what is at stake is taken. The caller saves.</summary>
    void OnLevelMove();

    /// <summary>Nobody could win the level: what was taken comes back. The caller saves.</summary>
    void OnLevelGivenBack();
    void OnLevelWin();
    void OnLevelComplete();
    void OnLevelLeaveWithoutMove();

    /// <summary>True when it shows a reward of its own after the level.</summary>
    bool ShowLevelReward();

    void Start();
    void Close(bool byServer);

    /// <summary>Closes without any scene.</summary>
    void Kill();
    void OnArchivingChanged();
    void Pause();
    void Resume();
    bool IsPaused();
    void CheckUnlockCharacters();
    bool IsEntryPlayingAnim();
    void UpdateLvBtnDecoStatus();

    /// <summary>-1 for kinds without levels of their own.</summary>
    int GetLevelId();
    void OnUserLogin();
    void OnPrepareQuitGame();
}
