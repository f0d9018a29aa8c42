namespace Velvet.Levels;

/// <summary>Levels beside the road belong to events, which keep their records.</summary>
internal static class LevelsOfEvents
{
    /// <summary>The record of such a level; none for any other.</summary>
    public static Func<int, LevelStatus?>? StatusOf { get; set; }

    /// <summary>Called between two levels, before the next one is offered or entered: events whose time is over end then.</summary>
    public static Action? Between { get; set; }

    /// <summary>The level that was just played has no more tries to give.</summary>
    public static Func<bool>? IsOutOfTries { get; set; }

    /// <summary>A level is entered that may count for an event.</summary>
    public static Action? Begin { get; set; }
}
