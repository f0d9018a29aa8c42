using System.Diagnostics;
using System.IO;
using System.Threading;
using Velvet.Shop;

namespace Velvet.Tools.Commands;

/// <summary>A game in a process of its own that is killed while it plays.</summary>
internal static class DoomedGame
{
    /// <summary>Starts "tools COMMAND FOLDER", and kills it some time after its first lines. Answers what else it said.</summary>
    public static string[] Kill(string command, string folder, TimeSpan after, int lines = 1)
    {
        using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [command, folder]) { RedirectStandardOutput = true })!;
        for (var i = 0; i < lines; i++) game.StandardOutput.ReadLine();
        var rest = game.StandardOutput.ReadToEndAsync();
        Thread.Sleep(after);
        game.Kill();
        game.WaitForExit();
        // What comes after the last line break was cut short.
        return rest.Result.Split('\n')[..^1];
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
