namespace VelvetEngine;

/// <summary>The player's account with the system's game service.</summary>
public interface IPlayerAccount
{
    bool IsSignedIn { get; }
    void SignIn(Action<bool> done);
    void ReportAchievement(string id, double progress, Action<bool> done);
    void ReportScore(string leaderboard, long score, Action<bool> done);
}

/// <summary>Desktops have no such service: nobody is ever signed in.</summary>
public sealed class NoPlayerAccount : IPlayerAccount
{
    public bool IsSignedIn => false;
    public void SignIn(Action<bool> done) => Refuse(done);
    public void ReportAchievement(string id, double progress, Action<bool> done) => Refuse(done);
    public void ReportScore(string leaderboard, long score, Action<bool> done) => Refuse(done);

    private static void Refuse(Action<bool> done) => MainThread.Post(() => done(false));
}
