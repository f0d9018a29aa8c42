using Velvet.GridCore;
using Velvet.Tools.Grids;

namespace Velvet.Tools.Checks;

/// <summary>Every level of the third board must keep to the rules and be one that the game can begin without a complaint.</summary>
public sealed class GridsCheck : ICheck
{
    /// <summary>So many first boards are tried: at least half of them must have a move, and each must let every lesson be followed.</summary>
    private const int Trials = 6;

    /// <summary>The paths of goals' pictures, and whether there is a picture at each.</summary>
    private readonly Dictionary<string, bool> pictures = [];

    public IEnumerable<Fault> Run()
    {
        Folders.Content = Repository.Built;
        return LevelFiles.Check(GridFiles.All(), static level => level.File, level => FaultsOf(GridReader.Read(level.File), level.Id));
    }

    private IEnumerable<string> FaultsOf(GridLevel level, int id) => GridRules.FaultsOf(level).Concat(Complaints(level, id));

    private bool HasPicture(string path) => pictures.TryGetValue(path, out var known) ? known : pictures[path] = Resources.Find<Sprite>(path) is not null;

    /// <summary>What the game itself says when it begins with one of the level's boards.</summary>
    private IEnumerable<string> Complaints(GridLevel level, int id)
    {
        var complaints = new List<string>();
        Log.Written += Note;
        try
        {
            var stuck = 0;
            for (var trial = 0; trial < Trials; trial++)
            {
                World.Begin(trial);
                var goals = GridScene.Begin(level, id, trial % level.Boards.Length).level.targets.Select(static goal => GoalPictures.Of(goal.conf));
                complaints.AddRange(goals.Where(goal => !HasPicture(goal)).Select(static goal => $"there is no picture {goal}"));
                if (!Engine.Instance!.CheckSwappable()) stuck++;
                if (level.Lessons.FirstOrDefault(static lesson => !GridScene.Follow(Engine.Instance!, lesson)) is { } lesson)
                    complaints.Add($"the lesson to {lesson.Kind} {string.Join(" and ", lesson.Cells)} cannot be followed");
            }
            // Now and then chance leaves no move, and the game stirs the board.
            if (stuck > Trials / 2) complaints.Add("it begins without a move");
        }
        catch (Exception error) when (error is FormatException or ArgumentException or InvalidOperationException or KeyNotFoundException or TimeoutException)
        {
            complaints.Add(error.Message);
        }
        finally
        {
            Log.Written -= Note;
        }
        return complaints.Distinct();

        void Note(string message, string stack, LogKind kind)
        {
            if (kind is LogKind.Error or LogKind.Exception) complaints.Add(message);
        }
    }
}
