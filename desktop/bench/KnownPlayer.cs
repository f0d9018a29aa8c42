using System.IO;

namespace Velvet.Desktop.Bench;

/// <summary>Files of somebody who has played before: the game begins at home. New players are first asked about adverts, and then see the story.</summary>
internal sealed class KnownPlayer : IDisposable
{
    public KnownPlayer()
    {
        (var own, Folders.PlayerData) = (Folders.PlayerData, Path.Combine(Data, "data"));
        File.WriteAllText(PlayerData.GetFilePath(), """{"enterGameTimeCount":1}""");
        ConsentStandIn.Remember(agreed: true);
        Folders.PlayerData = own;
    }

    public string Data { get; } = Directory.CreateTempSubdirectory("velvet-bench-").FullName;

    /// <summary>An empty folder that goes with the player.</summary>
    public string NewFolder(string name) => Directory.CreateDirectory(Path.Combine(Data, name)).FullName;

    public void Dispose() => Directory.Delete(Data, recursive: true);
}
