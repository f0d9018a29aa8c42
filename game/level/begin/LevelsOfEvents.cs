namespace Velvet.Levels;

/// <summary>Levels beside the road belong to events, which keep their records.</summary>
internal static class LevelsOfEvents
{
    /// <summary>The record of such a level; none for any other.</summary>
    public static Func<int, LevelStatus?>? StatusOf { get; set; }

    /// <summary>No level is played, and the next one is about to be offered or entered: what runs for a while can end.</summary>
    public static Action? Between { get; set; }

    /// <summary>The level that was just played has no more tries to give.</summary>
    public static Func<bool>? IsOutOfTries { get; set; }

    /// <summary>A level is entered that may count for an event.</summary>
    public static Action? Begin { get; set; }
}
