using Velvet.BoardCore;
using Velvet.Tools.Stages;

namespace Velvet.Tools.Checks;

/// <summary>Every stage must be one that the board can play and that has something to do for each of its goals.</summary>
public sealed class StagesCheck : ICheck
{
    public IEnumerable<Fault> Run()
    {
        Folders.Content = Repository.Built;
        World.Begin();
        return LevelFiles.Check(StageStep.Written.Numbers(), StageStep.Written.FileOf, static number => FaultsOf(StageStep.Read(number)));
    }

    private static IEnumerable<string> FaultsOf(Stage stage)
    {
        foreach (var fault in StageCheck.FaultsOf(stage)) yield return fault;
        StageGoals.Count(stage);
        foreach (var fault in StageGoals.FaultsOf(stage)) yield return fault;
    }
}
