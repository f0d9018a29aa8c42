using System.IO;

namespace Velvet.Desktop.Bench;

/// <summary>Files of somebody who has been here before: new players are asked about adverts and begin with the story, she goes home at once.</summary>
internal sealed class KnownPlayer : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("velvet-bench-").FullName;

    public KnownPlayer()
    {
        (var own, Folders.PlayerData) = (Folders.PlayerData, Data);
        File.WriteAllText(PlayerData.GetFilePath(), """{"enterGameTimeCount":1}""");
        ConsentStandIn.Remember(agreed: true);
        Folders.PlayerData = own;
    }

    public string Data => Path.Combine(folder, "data");

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
