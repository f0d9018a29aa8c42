using JxCore;

namespace Velvet.Services;

/// <summary>
/// Signs the player in to the system's game service and tells it what was achieved. What is achieved before that waits here.
/// Nothing in play signs anybody in.
/// </summary>
public sealed class VantorSocial : Singleton_N<VantorSocial>
{
    private const string AutoLoginKey = "VantorSocialAutoLogin";
    private const string TableName = "GooglePlay";
    private const string VisitedSkin = "EntranceCouch";
    private const int LastBonusDay = 6, ManyVisits = 100;

    private readonly HashSet<string> completedAchievementIds = [];
    private bool isCompletedAchievementing;

    /// <summary><see cref="Init"/> signs the player in, unless nobody was signed in when the game was last left.</summary>
    public static bool AutoLogin
    {
        get => Preferences.GetInt(AutoLoginKey, 0) == 0;
        set => Preferences.SetInt(AutoLoginKey, value ? 0 : 1);
    }

    /// <summary>The table of achievements; empty before <see cref="Init"/>.</summary>
    public string configName { get; private set; } = "";

    public bool Activeable => configName.Length > 0;

    private static IPlayerAccount Account => Platform.Account;

    public void Init()
    {
        configName = TableName;
        AchievementConfig.Current.Init(configName);
        if (AutoLogin) Authenticate(static (_, _) => { });
    }

    /// <summary>Answers whether it was done, and if not why.</summary>
    public void Authenticate(Action<bool, string> done)
    {
        if (Activeable) Account.SignIn(fault => done(fault is null, fault ?? ""));
    }

    public bool HasCompletedAchievementId(string id) => completedAchievementIds.Contains(id);

    public void AddCompletedAchievementId(string id)
    {
        if (id.Length > 0 && completedAchievementIds.Add(id)) CompleteAchievements();
    }

    /// <summary>Learns what the service knows, and tells it the rest.</summary>
    public void CompleteAchievements()
    {
        if (!Account.IsSignedIn || isCompletedAchievementing) return;
        isCompletedAchievementing = true;
        Account.LoadAchievements(known =>
        {
            isCompletedAchievementing = false;
            foreach (var (id, isCompleted) in known ?? [])
            {
                if (isCompleted) completedAchievementIds.Add(id);
                else if (HasCompletedAchievementId(id)) Account.ReportAchievement(id, 100, static _ => { });
            }
        });
    }

    public void ShowAchievementsUI()
    {
        if (Account.IsSignedIn) Account.ShowAchievements();
        else Authenticate(static (isDone, _) =>
        {
            if (isDone) Account.ShowAchievements();
        });
    }

    /// <summary>The player has chosen a look for the first time.</summary>
    public void TryGotFirstEditerAchievement() => Add("achievementFirstEdit");

    /// <summary>Visitors have left a look.</summary>
    public void TryGotVisitUnlockSkinAchievement(string skin) => Add("achievementVisitPresent", skin == VisitedSkin);
    public void TryGotSwitchColorAndColorAchievement() => Add("achievementColors");
    public void TryDailyBoundsIndexAchievement(int index) => Add("achievementDailyBonus", index >= LastBonusDay);
    public void TryVisitorAchievement(int visits) => Add("achievementVisitors", visits >= ManyVisits);

    protected override void OnPause(bool paused) => RememberLogin();
    protected override void OnQuit() => RememberLogin();

    private static void RememberLogin() => AutoLogin = Account.IsSignedIn;

    /// <summary>The service has ids of its own, which belong to a release.</summary>
    private void Add(string setting, bool isReached = true)
    {
        if (isReached && Settings.Has(setting)) AddCompletedAchievementId(Settings.Get(setting)!);
    }
}
