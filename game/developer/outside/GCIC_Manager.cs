using System.Collections;
using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>Signs the player in to the game service of the other kind of phone, and tells it what was achieved.</summary>
public sealed class GCIC_Manager : Component
{
    /// <summary>Seconds for which a saved game seems to load.</summary>
    private const float LoadingTime = 0.4f;

    /// <summary>Popups that show by themselves that something loads.</summary>
    private static readonly int[] BusyPopups = [2, 35, 7];

    public static GCIC_Manager Instance { get; private set; } = null!;

    private static IPlayerAccount Account => Platform.Account;

    public bool isLogin() => Account.IsSignedIn;

    public void LoginGC()
    {
        if (!isLogin()) Account.SignIn(error => LoginCallBackGPGS(error is null));
    }

    /// <summary>A refusal counts for nothing when the player is signed in after all.</summary>
    public void LoginCallBackGPGS(bool result)
    {
        if (!result && !isLogin())
        {
            Log.Warning("로그인 실패!!!!");
            return;
        }
        GameManager.Instance.NoteSignIn();
        if (GameManager.Instance.m_Achivementloginchk) ShowAchievementsUI();
    }

    public void ShowAchievementsUI() => Account.ShowAchievements();
    public void ShowLeaderboardUI() => Account.ShowScores();

    public void ReportProgress(string _id, float _value) =>
        Account.ReportAchievement(_id, _value, static isTaken => Log.Info(isTaken ? "AchieveProgress Success" : "AchieveProgress Fail"));

    public void ReportScore(string _id, long _value) =>
        Account.ReportScore(_id, _value, isTaken => Log.Info($"{(isTaken ? "ReportScore Success" : "ReportScore Fail")} : {_id}"));

    /// <summary>Nothing is saved there: the overlay comes for a moment and goes again.</summary>
    public void OpenSavedGame(SaveGameType type, LoadingType loading) => StartRoutine(ShowLoading());

    protected override void OnCreate() => Instance = this;

    private static IEnumerator ShowLoading()
    {
        if (BusyPopups.Contains(Popup_Manager.popup_index)) yield break;
        Loading.Instance.SetShow(true, LoadingType.Icon);
        yield return Wait.Seconds(LoadingTime);
        Loading.Instance.SetShow(false, LoadingType.Icon);
    }
}
