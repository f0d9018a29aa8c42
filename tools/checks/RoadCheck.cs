using Velvet.ChipCore;

namespace Velvet.Tools.Checks;

/// <summary>Every level up to the last one, and a round of the boards behind it, must be there for its board, with something to do.</summary>
public sealed class RoadCheck : ICheck
{
    public IEnumerable<Fault> Run()
    {
        Folders.Content = Repository.Built;
        World.Begin();
        ServerDataTable.Instance?.LoadTableFromLocalFile();
        var areRead = false;
        GameConfig.Instance!.LoadComplete.Add(() => areRead = true);
        GameConfig.Instance.Load();
        while (!areRead) World.Step();
        return
        [
            .. Enumerable.Range(1, LevelRoad.LastLevel + 7).Where(static level => LevelOrder.PreviewGoals(level).Count == 0)
                .Select(static level => new Fault($"level {level}", $"{LevelRoad.BoardOf(level)} cannot play it")),
        ];
    }
}
