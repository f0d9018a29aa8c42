/*
 * Gives each hook a default, so that a kind overrides only those it cares about. Most do nothing
 * or decline, while a few fall back on the general status, the Has properties or Kill.
 * ActivityManager passes on arrival at the map and a change of archive.
 */
namespace Velvet.Activities;

/// <summary>What a kind may answer or do when something happens around it.</summary>
public abstract partial class ActivityController
{
    public virtual ActivityStatus GetActivityStatusInLevel() => GetActivityStatus();
    public virtual bool GetIsShowAwardsInLevel() => false;
    public virtual bool GetIsCanShowMapEntry() => HasMapEntry;
    public virtual bool GetIsCanShowLvBtnDeco() => HasLvBtnDeco;
    public virtual void UpdateLvBtnDecoStatus() => ActivityMapPlayBtnDeco.UpdateAll();
    public virtual bool IsEntryPlayingAnim() => false;
    public virtual int GetLevelId() => -1;

    public virtual void OnReadyToEnterMapScene() { }
    public virtual void OnEnteredMapScene() { }
    public virtual void CheckNoBlockMapSceneAutoShow(MapType mapType) { }
    public virtual bool CheckFinalMapSceneAutoShow(MapType mapType) => false;

    public virtual void OnEnteredLevelScene() { }
    public virtual void OnLevelStart() { }
    public virtual void OnLevelMove() { }
    public virtual void OnLevelGivenBack() { }
    public virtual void OnLevelWin() { }
    public virtual void OnLevelComplete() { }
    public virtual void OnLevelLeaveWithoutMove() { }
    public virtual bool ShowLevelReward() => false;

    /// <summary>
    /// Kill closes the run as withdrawn, with scene and mail marked as done, so Update does not
    /// revive it. One already closed keeps its marks.
    /// </summary>
    public virtual void OnArchivingChanged() => Kill();
    public virtual void OnUserLogin() { }
    public virtual void OnPrepareQuitGame() { }
}
