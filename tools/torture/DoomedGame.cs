using System.Diagnostics;
using System.IO;
using System.Threading;
using Velvet.Shop;

namespace Velvet.Tools.Torture;

/// <summary>A game in a process of its own that is killed while it plays.</summary>
internal static class DoomedGame
{
    /// <summary>Starts the tools, and kills them some time after so many lines. Answers all whole lines that were said by then.</summary>
    public static string[] Kill(string[] arguments, int lines, TimeSpan after)
    {
        using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        var errors = game.StandardError.ReadToEndAsync();
        List<string> said = [];
        for (var i = 0; i < lines; i++) said.Add(game.StandardOutput.ReadLine() ?? throw new InvalidOperationException($"The game has ended by itself:\n{errors.Result}"));
        var rest = game.StandardOutput.ReadToEndAsync();
        Thread.Sleep(after);
        game.Kill();
        game.WaitForExit();
        // What comes after the last line break was cut short.
        return [.. said, .. rest.Result.Split('\n')[..^1]];
    }

    /// <summary>Reads what it has saved into a world that has just begun.</summary>
    public static PlayerData Load(string folder)
    {
        Folders.PlayerData = Path.Combine(folder, "data");
        Directory.CreateDirectory(Folders.PlayerData);
        Model.Instance.Load();
        return PlayerData.current!;
    }

    /// <summary>The store delivers what is pending.</summary>
    public static void OpenStore()
    {
        _ = IAPManager.Instance;
        for (var i = 0; i < 5; i++) World.Step();
    }
}
