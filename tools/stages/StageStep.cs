using System.IO;
using gemRound;
using Velvet.BoardCore;
using Velvet.Tools.Build;

namespace Velvet.Tools.Stages;

/// <summary>Makes the levels of the board from content/stages, a file for each, named after its number.</summary>
public sealed class StageStep : IBuildStep
{
    private const string Target = "data/Data/Stage";

    /// <summary>The stages up to this one are too easy to come again for players who have come far.</summary>
    private const int LastEasyStage = 10;

    public static LevelFolder Written { get; } = new("content/stages");

    public void Build(BuildContext context) => context.Make("stages", ["content/stages", "tools/stages", "game/level/LevelRoad.cs"], Write);

    public static Stage Read(int number)
    {
        // The road never leads to it.
        if (LevelRoad.LevelsOf(LevelBoard.Jellies).BinarySearch(number) < 0) throw new LevelFault(Written.FileOf(number), 1, $"level {number} is not one of this board");
        return Read(Written.FileOf(number), number);
    }

    private static Stage Read(string file, int number) => StageReader.Read(file, PopupGameStart.MoveReduction(number));

    private static void Write(Product product)
    {
        var world = new WorldData();
        foreach (var (number, file) in Levels())
        {
            var stage = Read(file, number);
            File.WriteAllText(product.Output($"{Target}/{number}.json"), DataManager.Serialize(stage));
            world.m_DicMissionType[$"{number}"] = stage.missionType;
        }
        File.WriteAllText(product.Output($"{Target}/World/WorldData.json"), DataManager.Serialize(world));
    }

    /// <summary>Where a level has no file, an earlier stage without lessons comes again, up to the last level that there is.</summary>
    private static IEnumerable<(int Number, string File)> Levels()
    {
        var written = Written.Numbers().ToHashSet();
        var again = written.Where(static number => number > LastEasyStage && !KanvuiTutorialManager.Teaches(number)).ToArray();
        var next = 0;
        foreach (var number in LevelRoad.LevelsOf(LevelBoard.Jellies).ToArray())
            yield return (number, Written.FileOf(written.Contains(number) ? number : again[next++ % again.Length]));
    }
}
