/*
 * Registers the jelly board with PlayableBoard while the module loads, so nothing has to call
 * Introduce by hand.
 */
using System.Runtime.CompilerServices;

namespace Velvet.BoardCore;

/// <summary>Introduces the board of jellies.</summary>
internal static class JellyBoard
{
    [ModuleInitializer]
    internal static void Introduce() => PlayableBoard.Introduce(new(LevelBoard.Jellies, "board")
    {
        BuildScene = static (level, _) => BoardStage.BuildScene(level),
        PreviewGoals = MatchManager.PreviewGoals,
    });
}
