namespace VelvetEngine;

/// <summary>Something that the service keeps of a player.</summary>
public readonly record struct Achievement(string Id, bool IsCompleted);

/// <summary>Who the service says the player is. Not everybody has a picture.</summary>
public sealed record PlayerProfile(string Id, string Name, Texture? Picture = null);

/// <summary>The player's account with the system's game service.</summary>
public interface IPlayerAccount
{
    bool IsSignedIn { get; }

    /// <summary>None as long as nobody is signed in.</summary>
    PlayerProfile? Profile { get; }

    /// <summary>Answers with why it failed; none when it was done.</summary>
    void SignIn(Action<string?> done);

    /// <summary>Answers with all that the service knows; none when it cannot be had.</summary>
    void LoadAchievements(Action<IReadOnlyList<Achievement>?> loaded);
    void ReportAchievement(string id, double progress, Action<bool> done);
    void ShowAchievements();
    void ShowScores();

    /// <summary>Answers whether the service keeps it.</summary>
    void ReportScore(string board, long score, Action<bool> done);
}

/// <summary>Desktops have no such service: nobody is ever signed in.</summary>
public sealed class NoPlayerAccount : IPlayerAccount
{
    public bool IsSignedIn => false;
    public PlayerProfile? Profile => null;
    public void SignIn(Action<string?> done) => MainThread.Post(() => done("There is no game service here"));
    public void LoadAchievements(Action<IReadOnlyList<Achievement>?> loaded) => MainThread.Post(() => loaded(null));
    public void ReportAchievement(string id, double progress, Action<bool> done) => MainThread.Post(() => done(false));
    public void ShowAchievements() { }
    public void ShowScores() { }
    public void ReportScore(string board, long score, Action<bool> done) => MainThread.Post(() => done(false));
}

/// <summary>A game service that knows nobody else, for those who try out what the game does with one.</summary>
public sealed class PlayerAccountStandIn(params IEnumerable<string> achievements) : StandIn, IPlayerAccount
{
    private readonly Dictionary<string, long> scores = [];
    private readonly Dictionary<string, bool> known = achievements.ToDictionary(static id => id, static _ => false);

    public bool IsSignedIn { get; set; }
    public PlayerProfile? Profile => IsSignedIn ? new("stand-in", "Somebody") : null;

    /// <summary>How often the list was asked for.</summary>
    public int Loads { get; private set; }

    public IEnumerable<string> Completed => known.Keys.Where(id => known[id]);

    public void SignIn(Action<string?> done) => Later(() =>
    {
        IsSignedIn = LoadFault is null;
        done(LoadFault);
    });

    public void LoadAchievements(Action<IReadOnlyList<Achievement>?> loaded)
    {
        Loads++;
        Later(() => loaded(LoadFault is null ? [.. known.Select(static pair => new Achievement(pair.Key, pair.Value))] : null));
    }

    public void ReportAchievement(string id, double progress, Action<bool> done) => Later(() =>
    {
        var isTaken = LoadFault is null && known.ContainsKey(id);
        if (isTaken) known[id] |= progress >= 100;
        done(isTaken);
    });

    public void ReportScore(string board, long score, Action<bool> done) => Later(() =>
    {
        if (LoadFault is null) scores[board] = long.Max(score, scores.GetValueOrDefault(board));
        done(LoadFault is null);
    });

    public void ShowScores() => Platform.Stage?.Tell(string.Join(", ", scores.Select(static best => $"{best.Key}: {best.Value}").DefaultIfEmpty("-")));
    public void ShowAchievements() => Platform.Stage?.Tell(string.Join(", ", Completed.DefaultIfEmpty("-")));
}
