using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>Signs the player in to the game service of one kind of phone. Scores and saved games are not kept there.</summary>
public sealed class GPGS_Manager : Component
{
    public static GPGS_Manager Instance { get; private set; } = null!;

    public bool bLogin { get; private set; }
    [Fresh] public SaveGameType m_SaveGameChk { get; private set; }

    public void InitializeGPGS() => bLogin = false;

    public void LoginGPGS()
    {
        if (!Platform.Account.IsSignedIn) Platform.Account.SignIn(error => LoginCallBackGPGS(error is null, error ?? ""));
    }

    public void LoginCallBackGPGS(bool result, string error)
    {
        bLogin = result;
        if (result) GameManager.Instance.NoteSignIn();
        else Log.Warning($"로그인 실패!!!! : {error}");
        GameManager.Instance.EndSignIn();
        m_SaveGameChk = SaveGameType.None;
    }

    public static string? GetIDGPGS() => Platform.Account.Profile?.Id;
    public static string? GetNameGPGS() => Platform.Account.Profile?.Name;
    public static Texture? GetImageGPGS() => Platform.Account.Profile?.Picture;

    /// <summary>The service keeps the player signed in.</summary>
    public void LogoutGPGS()
    {
        if (!Platform.Account.IsSignedIn) return;
        Log.Info("로그 아웃!!!");
        bLogin = false;
    }

    protected override void OnCreate() => (Instance, bLogin) = (this, false);
}
