using Velvet.Sessions;
using Velvet.Tutorials;

namespace Velvet.Home;

/// <summary>A line that tells of something new at home, once. Who has opened it needs no telling.</summary>
/// <param name="Order">Of several that are new the lowest is told of first; the level that brings it will do.</param>
public sealed record HomeNews(int Order, [property: NamesText] string Line)
{
    /// <summary>Where <see cref="FirstSight"/> remembers who was told.</summary>
    public const string Board = "home";

    /// <summary>The way to the house on the hill.</summary>
    public static HomeNews House { get; } = new(HomeScene.FirstLevelOfMap, "home.new.house");

    /// <summary>It is told of only when there is something to take.</summary>
    public bool WaitsForPresent { get; init; }

    public Sight Sight => new(Line, []);

    public void Know() => PlayerPrefsUtils<FirstSight>.Set(Board + Line, true);

    /// <summary>The event to tell of now, if any.</summary>
    public static HomeEvent? Next(PlayerData player, FirstSight told) => HomeEvent.All
        .Where(row => row.News is { } news && row.IsRunning(player) && !told.Knows(news.Sight)
            && (!news.WaitsForPresent || row.IsWaiting?.Invoke(player) is true))
        .MinBy(static row => row.News!.Order);
}
