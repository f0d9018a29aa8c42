/*
 * Runs the developer tools on recordings and checks both what they write and what they leave
 * alone. An ordinary run comes first, so that there are player records to compare. The tools then
 * get a separate project folder, where their results are expected.
 */
using System.IO;

namespace Velvet.Tests;

/// <summary>The tools of those who make the game, each with its recording. None of them changes the player.</summary>
public sealed class WorkshopJourney : IDisposable
{
    private readonly string player = Directory.CreateTempSubdirectory("velvet-journey-").FullName;
    private readonly string project = Directory.CreateTempSubdirectory("velvet-project-").FullName;

    public void Dispose()
    {
        Directory.Delete(player, recursive: true);
        Directory.Delete(project, recursive: true);
    }

    [Fact]
    public void EveryToolDoesWhatItsRecordingAsksFor()
    {
        Assert.Equal(0, GameRun.Of(player, "--seed", "5", "--quit-after", "20").ExitCode);
        var before = Records();
        // A full path stays right whatever folder the game is started in.
        var recordings = Path.GetFullPath(Path.Combine("recordings", "workshop"));
        var run = GameRun.In(project, player, "--developer", "--seed", "5", "--input", recordings);
        Assert.Equal((0, ""), (run.ExitCode, run.Errors));
        Assert.Equal(before, Records());
        Assert.Contains("> > v", File.ReadAllText(Path.Combine(project, "content", "stages", "1.txt")));
        Assert.True(File.Exists(Path.Combine(project, "Assets", "Data", "Stage", "A", "1.txt")));
    }

    /// <summary>
    /// Sorted, because GetFiles promises no order and unchanged files could otherwise seem to
    /// differ.
    /// </summary>
    private string[] Records() => [.. Directory.GetFiles(player, "*playerdata*").Order().Select(File.ReadAllText)];
}
