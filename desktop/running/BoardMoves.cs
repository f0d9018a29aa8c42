using System.Runtime.CompilerServices;

namespace Velvet.Desktop;

/// <summary>
/// "swap well", "swap sensibly" and "swap badly" in recordings: a move on the board towards its goals, one as people make it, or one away from them.
/// Once the level has ended, they do nothing. So a recording lives on when a board changes.
/// </summary>
internal static class BoardMoves
{
    [ModuleInitializer]
    internal static void Register() => Recording.Moves["swap"] = static how => LevelEngines.Current?.FindMove(how) ?? default;

    /// <summary>The moves that a level has left; none outside of levels.</summary>
    public static int? Left => LevelEngines.Current?.MovesLeft;
}
