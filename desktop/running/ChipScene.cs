using Velvet.ChipCore;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Running;

/// <summary>A level of the chip board by itself, as "--core chip --level N" asks for it.</summary>
internal static class ChipScene
{
    public const string Name = "chip";

    static ChipScene() => World.OnReset(static () => Level = 1);

    public static int Level { get; set; } = 1;

    public static void Build()
    {
        // Started by itself, nothing has read the levels yet.
        if (MapData.LevelCount == 0) ServerDataTable.Instance?.LoadTableFromLocalFile();
        TrialPlayer.Begin().match3Data.level = Level;
        ChipStage.BuildScene(Level);
    }
}
