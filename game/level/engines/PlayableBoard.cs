using Popup;

namespace Velvet.Levels;

/// <summary>
/// How a board introduces itself, from its own folder: what others need of it before one of its levels runs.
/// Of a running level they ask <see cref="LevelEngines.Current"/>.
/// </summary>
/// <param name="Name">As "--core NAME" asks for it.</param>
public sealed record PlayableBoard(LevelBoard Board, string Name)
{
    private static readonly SortedDictionary<LevelBoard, PlayableBoard> Introduced = [];

    public static IReadOnlyCollection<PlayableBoard> All => Introduced.Values;

    /// <summary>Builds all that a level stands on: the board's own number of it, and the number that the player sees.</summary>
    public required Action<int, int> BuildScene { get; init; }

    /// <summary>The goals of a level, by the board's own number; none where there is no such level.</summary>
    public required Func<int, IReadOnlyList<LevelGoal>> PreviewGoals { get; init; }

    /// <summary>Opens before each of its levels, and implements <see cref="ILevelStart"/>.</summary>
    public PopupType StartScreen { get; init; } = PopupType.PopupGameStart;

    /// <summary>Takes the player into the next level. None for boards that need nothing but their scene.</summary>
    public Action? Enter { get; init; }

    /// <summary>Opens the start screen of a level beside the road under a title. None for boards that have no such levels.</summary>
    public Action<int, TextKey?>? OfferBeside { get; init; }

    /// <summary>Its levels bring hearts, parcels and whatever else the activities of the map want.</summary>
    public bool FeedsActivities { get; init; }

    public static void Introduce(PlayableBoard board) => Introduced.Add(board.Board, board);

    public static PlayableBoard Of(LevelBoard board) => Introduced[board];
}
