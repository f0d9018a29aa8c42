using Popup;
using Velvet.Sessions;

namespace Velvet.Levels;

/// <summary>
/// A level that is tried by those who make it. Somebody plays it who is not the player, with files of their own, from the moment that its scene is built
/// until that scene has gone: whatever happens in it, the player is as before. Its end leads back to where it was begun.
/// </summary>
public sealed class Rehearsal : Component
{
    private static Rehearsal? planned, current;

    private GuestPlayer? guest;

    static Rehearsal() => World.OnReset(static () => (planned, current, IsWon) = (null, null, null));

    /// <summary>The level that runs is one.</summary>
    public static bool IsRunning => current is not null;

    /// <summary>How the latest one ended; none when it was left.</summary>
    public static bool? IsWon { get; private set; }

    /// <summary>The level that the rehearsing player has reached.</summary>
    public required int Level { get; init; }

    public required Action Build { get; init; }

    /// <summary>Opens the scene that it was begun from.</summary>
    public required Action GoBack { get; init; }

    public static void Begin(int level, Action build, Action goBack) => Plan(new() { Level = level, Build = build, GoBack = goBack });

    public static void Again() => Plan(new() { Level = current!.Level, Build = current.Build, GoBack = current.GoBack });

    public static void End(bool? isWon)
    {
        IsWon = isWon;
        PopupSystem.Instance?.CloseAllPopupsImmediately();
        current?.GoBack();
    }

    /// <summary>The scene of levels is being built: true when it shows the one that was planned.</summary>
    internal static bool Enter()
    {
        if (planned is not { } next) return false;
        (planned, current, IsWon) = (null, next, null);
        next.guest = new(next.Level);
        next.Build();
        return true;
    }

    /// <summary>The level has gone, with all that it still had to save.</summary>
    protected override void OnSceneUnloaded(Scene scene)
    {
        if (current != this) return;
        current = null;
        guest!.Leave();
        World.Destroy(Owner);
    }

    private static void Plan(Rehearsal next)
    {
        planned = next;
        // The question that led here belongs to the level before.
        PopupSystem.Instance?.CloseAllPopupsImmediately();
        Scenes.Keep(new("Rehearsal") { next });
        Scenes.Load(LoadSceneUtility.Match3SceneName);
    }
}
