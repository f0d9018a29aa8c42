/*
 * Plays a recording against level 1 or 2 of the grid board, and passes when the program exits with
 * 0 and prints no errors.
 */
using System.IO;

namespace Velvet.Tests;

/// <summary>The lessons of the house's board, by the pointer.</summary>
public sealed class LessonsJourney
{
    [Theory, InlineData(1, "first-lesson.txt"), InlineData(2, "rockets.txt")]
    public void ALessonTakesWhatItTeachesAndNothingElse(int level, string recording)
    {
        var run = GameRun.To(
            "--core", "grid", "--level", $"{level}", "--language", "en", "--seed", "3", "--input", Path.Combine("recordings", "house", recording));
        Assert.Equal((0, ""), (run.ExitCode, run.Errors));
    }
}
