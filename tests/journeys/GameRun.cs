using System.Diagnostics;
using System.IO;

namespace Velvet.Tests;

/// <summary>What one run of the real program printed, from its start to its end.</summary>
internal sealed record GameRun(int ExitCode, string[] Output, string Errors)
{
    /// <summary>A busy machine takes several times as long as a quiet one.</summary>
    private static readonly TimeSpan Longest = TimeSpan.FromMinutes(15);

    /// <summary>
    /// Drawing takes longer than all else, and the world ends in the same state however fast it runs and however small it is drawn.
    /// Any faster, what comes over the network would be late. Where a test names no day, it is an ordinary one.
    /// </summary>
    private static readonly string[] Haste = ["--speed", "20", "--window", "270x480", "--clock", "2026-03-02T12:00"];

    /// <summary>The number for the whole state of the world at the end.</summary>
    public string State => Output.Last(line => line.StartsWith("State after", StringComparison.Ordinal));

    /// <summary>Runs the program in a window, with a player of its own, until it closes by itself.</summary>
    public static GameRun To(params string[] options)
    {
        var player = Directory.CreateTempSubdirectory("velvet-journey-");
        var run = Of(player.FullName, options);
        player.Delete(recursive: true);
        return run;
    }

    /// <summary>The same with a player who has been there before, whose files are in a folder.</summary>
    public static GameRun Of(string player, params string[] options) => In("", player, options);

    /// <summary>The same, started from another folder.</summary>
    public static GameRun In(string folder, string player, params string[] options)
    {
        using var game = Start(folder, [.. Haste, .. options, "--data", player, "--watch-texts"]);
        var (output, errors) = (game.StandardOutput.ReadToEndAsync(), game.StandardError.ReadToEndAsync());
        if (!game.WaitForExit(Longest))
        {
            game.Kill();
            throw new TimeoutException($"The game does not end: {string.Join(' ', options)}\n{output.Result}{errors.Result}");
        }
        return new(game.ExitCode, output.Result.Split('\n', StringSplitOptions.RemoveEmptyEntries), errors.Result);
    }

    public static Process Start(params string[] options) => Start("", options);

    private static Process Start(string folder, string[] options)
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "VelvetParade"), options)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            WorkingDirectory = folder,
        };
        start.Environment["ALSOFT_DRIVERS"] = "null";
        return Process.Start(start)!;
    }
}
