using Velvet.Desktop.Staging;
using Velvet.Services;
using Velvet.Sessions;

namespace Velvet.Desktop.Gallery;

/// <summary>
/// An account with a game service, presents that links bring, and a game that a server has kept: all of it against stand-ins, since nothing in play
/// signs anybody in.
/// </summary>
[GalleryPage(PageGroup.Outside, "Sign-in", "icons/key")]
internal static class SignInPage
{
    /// <summary>
    /// Spring is a key that Build gives to the server with its awards; Unknown is not, which makes
    /// its link the one that is over.
    /// </summary>
    private const string Link = "velvet://award/?key=", Spring = "spring-2026", Unknown = "yesterday";

    public static SceneObject Build(GalleryStage stage)
    {
        GameConfig.Instance!.LoadAtOnce();
        TrialPlayer.Begin();
        TrialPlayer.BeginOnHill();
        PanelsPage.AddPanelsTo(stage);
        stage.Things.Add(new Follower { Say = stage.Say });
        var account = new PlayerAccountStandIn("first-look", "a-hundred-visitors", "hall");
        // The actions keep this same object, so a mood set there is what the next sign-in meets.
        Platform.Account = account;
        GameServerHelper.Server = new GameServerStandIn { IsForgetful = true, LinkAwards = { [Spring] = ["Diamond-None-250", "UnlimitEnergy-None-30", "Prop-Cross-2"] } };
        return new Openers("Sign-in page", Actions(stage, account));
    }

    private static (string Name, Action Open)[] Actions(GalleryStage stage, PlayerAccountStandIn account) =>
    [
        ("Sign in", () =>
        {
            account.Mood = StandInMood.Ready;
            SignIn(stage);
        }),
        ("Service is away", () =>
        {
            account.Mood = StandInMood.LoadError;
            SignIn(stage);
        }),
        ("100 visitors", () =>
        {
            // The call is made whether or not anybody is signed in; just the words below differ.
            VantorSocial.Instance!.TryVisitorAchievement(100);
            stage.Say(account.IsSignedIn ? "The service is told" : "It is told after the sign-in");
        }),
        ("Achievements", () => VantorSocial.Instance!.ShowAchievementsUI()),
        ("Link with a present", static () => DeepLink.Instance.OpenURL(Link + Spring)),
        ("Link that is over", static () => DeepLink.Instance.OpenURL(Link + Unknown)),
        ("Keep this game", Keep),
        ("Two games", () => PopupPanelManager.Show<UserSyncChooseBox>(
            new UserSyncChooseBoxData(OtherGame(), isOther => stage.Say($"On with {(isOther ? "the other" : "this")} game: {Reached}")))),
    ];

    /// <summary>
    /// Worked out each time it is read, so the choice box's callback describes the player as of
    /// that moment.
    /// </summary>
    private static string Reached =>
        UserModel.Current is { } user ? $"level {user.LevelStatus.Level}, {user.Cash} coins, {user.StarInfo.Star} stars" : "nobody";

    private static void SignIn(GalleryStage stage)
    {
        // Turned off before Init, so that the sign-in comes from Authenticate below, whose
        // callback tells the result.
        VantorSocial.AutoLogin = false;
        VantorSocial.Instance!.Init();
        VantorSocial.Instance.Authenticate((isDone, fault) => stage.Say(isDone ? "Signed in" : fault));
    }

    private static void Keep()
    {
        // Marked as changed first, so that there is something to sync even if nothing was played.
        GameManager_N.Instance!.MarkUserDataSyncIsDirty();
        GameServerHelper.Instance!.SyncCurrUserData();
    }

    /// <summary>What the player had on another machine.</summary>
    private static JxJSONObject OtherGame()
    {
        // Starts from the current game, so that the layout fits, and then sets 4200 coins, 31
        // stars and level 40. Both starInfo and levelStatus must be in the output, as they are
        // used without a test.
        var game = UserModel.Current!.SerializeToJson(UserDataSerializeType.ServerFull);
        (game["cash"], game["starInfo"]!["base"], game["levelStatus"]!["level"]) = (4200, 31, 40);
        return game;
    }

    /// <summary>Gives what links bring, as the map does when it is at rest, and tells of copies that the server has taken.</summary>
    private sealed class Follower : Component
    {
        private readonly OrderActionDeepLinkAward action = new();
        /// <summary>
        /// The state one frame ago: true here and false now means that a sync has just ended.
        /// </summary>
        private bool wasSyncing;

        public required Action<string> Say { get; init; }

        protected override void OnCreate() => DeepLink.Instance.Activate();

        protected override void OnFrame()
        {
            action.Execute();
            var isSyncing = GameServerHelper.Instance!.IsSyncing;
            // Tells once per finished sync, and keeps quiet if the game is still marked as
            // changed.
            if (wasSyncing && !isSyncing && !UserModel.Current!.SyncIsDirty) Say($"The server has copy {UserModel.Current.SyncNum}");
            wasSyncing = isSyncing;
        }

        protected override void OnDestroyed()
        {
            // Both places are static and outlast the page, so the account's mood and the server's
            // awards set here are left behind.
            Platform.Account = new NoPlayerAccount();
            GameServerHelper.Server = new GameServerStandIn();
        }
    }
}
