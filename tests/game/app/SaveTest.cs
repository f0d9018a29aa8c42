using System.IO;
using Velvet.Assets;

namespace Velvet.Tests.App;

/// <summary>Gives each test a folder of its own for the player's files, and a clock that stands.</summary>
public abstract class SaveTest : GameTest
{
    protected static readonly DateTime Noon = new(2026, 12, 23, 12, 0, 0);

    private readonly string before = Folders.PlayerData;
    private readonly string folder = Directory.CreateTempSubdirectory("velvet-saves-").FullName;

    protected SaveTest()
    {
        Folders.PlayerData = Path.Combine(folder, "data");
        Directory.CreateDirectory(Folders.PlayerData);
        WallClock.Set(Noon);
    }

    public override void Dispose()
    {
        base.Dispose();
        Folders.PlayerData = before;
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>What the game does when it is started the next time.</summary>
    protected static void Restart()
    {
        World.Begin();
        WallClock.Set(Noon);
    }

    protected static void ForgetPlayer()
    {
        foreach (var file in new[] { PlayerData.GetFilePath(), SavedFiles.CopyOf(PlayerData.GetFilePath()) }) File.Delete(file);
    }

    /// <summary>The file that was kept of another one, if any.</summary>
    protected static string? Kept(string path, string kind) =>
        Directory.GetFiles(Path.GetDirectoryName(path)!, Path.GetFileName(path) + $".{kind}-*").SingleOrDefault();
}
