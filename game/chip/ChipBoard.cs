using System.Runtime.CompilerServices;

namespace Velvet.ChipCore;

/// <summary>Introduces the board of chips.</summary>
internal static class ChipBoard
{
    [ModuleInitializer]
    internal static void Introduce() => PlayableBoard.Introduce(new(LevelBoard.Chips, "chip")
    {
        BuildScene = static (level, shownAs) =>
        {
            ReadLevels();
            ChipStage.BuildScene(level, shownAs);
        },
        PreviewGoals = static level =>
        {
            ReadLevels();
            return ChipGoals.Preview(level);
        },
    });

    /// <summary>Reads the levels. The start of the game has done so already, unless a level is started by itself.</summary>
    internal static void ReadLevels()
    {
        if (MapData.LevelCount == 0) ServerDataTable.Instance?.LoadTableFromLocalFile();
    }
}
