using System.Globalization;
using System.IO;
using Velvet.BoardCore;
using Velvet.Popups;
using Velvet.Tools.Build;

namespace Velvet.Tools.Stages;

/// <summary>Makes the levels of the board from content/stages, a file for each, named after its number.</summary>
public sealed class StageStep : IBuildStep
{
    private const string Target = "data/Data/Stage";

    /// <summary>Where designers write them.</summary>
    public static string Folder => Path.Combine(Repository.Content, "stages");

    public void Build(BuildContext context) => context.Make("stages", ["content/stages", "tools/stages"], Write);

    /// <summary>The numbers of all stages that are written.</summary>
    public static IEnumerable<int> Numbers() =>
        Directory.GetFiles(Folder, "*.txt").Select(static file => int.Parse(Path.GetFileNameWithoutExtension(file), CultureInfo.InvariantCulture)).Order();

    public static string FileOf(int number) => Path.Combine(Folder, $"{number}.txt");
    public static Stage Read(int number) => StageReader.Read(FileOf(number), PopupGameStart.MoveReduction(number));

    private static void Write(Product product)
    {
        var world = new WorldData();
        foreach (var number in Numbers())
        {
            var stage = Read(number);
            File.WriteAllText(product.Output($"{Target}/{number}.json"), DataManager.Serialize(stage));
            world.m_DicMissionType[$"{number}"] = stage.missionType;
        }
        File.WriteAllText(product.Output($"{Target}/World/WorldData.json"), DataManager.Serialize(world));
    }
}
