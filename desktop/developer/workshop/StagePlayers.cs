using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Threading;
using System.Threading.Tasks;
using Velvet.Desktop.Running;
using Velvet.Developer;

namespace Velvet.Desktop.Developer;

/// <summary>The players of "tools balance", in processes of their own: a few games at a time, so that the answer grows before one's eyes.</summary>
internal sealed class StagePlayers(string tools) : IStagePlayers
{
    private const int GamesAtATime = 5;

    /// <summary>Half of the machine is left to the designer.</summary>
    private static readonly int Count = Math.Clamp(Environment.ProcessorCount / 2, 1, 4);

    private readonly string file = Path.Combine(Path.GetTempPath(), $"velvet-stage-{Environment.ProcessId}.txt");
    private CancellationTokenSource playing = new();

    /// <summary>None where the tools have not been built beside the game.</summary>
    public static StagePlayers? Find() =>
        new[] { "release", "debug" }.Select(static kind => Path.Combine("bin", "tools", kind, "tools"))
            .Select(static tools => ProgramFolder.With(tools) is { } folder ? new StagePlayers(Path.Combine(folder, tools)) : null)
            .FirstOrDefault(static players => players is not null);

    public void Play(string level, int games, Action<int?> tell)
    {
        Stop();
        File.WriteAllText(file, level);
        var ending = playing = new();
        var next = 0;
        for (var i = 0; i < Count; i++) Task.Run(() => PlayOn(() => Interlocked.Add(ref next, GamesAtATime) - GamesAtATime, games, tell, ending.Token));
    }

    public void Stop()
    {
        playing.Cancel();
        File.Delete(file);
    }

    private void PlayOn(Func<int> takeNext, int games, Action<int?> tell, CancellationToken ending)
    {
        using var player = Process.Start(new ProcessStartInfo(tools, ["balance", "player"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        using var end = ending.Register(player.Kill);
        player.ErrorDataReceived += (_, line) => TellFault(line.Data ?? "");
        player.BeginErrorReadLine();
        for (var first = takeNext(); first < games && !ending.IsCancellationRequested; first = takeNext())
        {
            player.StandardInput.WriteLine($"stages {first}+{GamesAtATime} {file}");
            if (player.StandardOutput.ReadLine() is not { } answer) return;
            var moves = answer.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static game => MovesOf(game.Split('/')[0])).ToArray();
            MainThread.Post(() =>
            {
                if (!ending.IsCancellationRequested) Array.ForEach(moves, tell);
            });
        }
        player.StandardInput.Close();
        player.WaitForExit();
    }

    /// <summary>Of all that a player says only what is about the stage, as that its board never comes to rest.</summary>
    private void TellFault(string line)
    {
        if (line.Contains(Path.GetFileName(file), StringComparison.Ordinal)) MainThread.Post(() => Log.Warning(line));
    }

    /// <summary>None for a game that was lost.</summary>
    private static int? MovesOf(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var moves) ? moves : null;
}
