using System.Globalization;
using System.IO;
using System.Linq;
using Velvet.App;
using VelvetEngine;

namespace Velvet.Desktop.Bench.Rows;

/// <summary>How long a player waits for a scene after a double click.</summary>
internal sealed class StartRow(string what, string scene, double most) : IBenchRow
{
    private const int Starts = 5;

    public string What => $"process start to {what}, seconds";
    public string Goal => $"at most {most}";

    public Figure Measure()
    {
        var player = Directory.CreateTempSubdirectory("velvet-start-").FullName;
        // New players are asked about adverts and begin with the story; who has been here before goes home at once.
        var data = Path.Combine(player, "data");
        (var own, Folders.PlayerData) = (Folders.PlayerData, data);
        File.WriteAllText(PlayerData.GetFilePath(), """{"enterGameTimeCount":1}""");
        ConsentStandIn.Remember(agreed: true);
        Folders.PlayerData = own;
        var seconds = Enumerable.Range(0, Starts).Select(_ => Start(data)).Order().ElementAt(Starts / 2);
        Directory.Delete(player, recursive: true);
        return new($"{seconds:0.00}", seconds <= most);
    }

    private double Start(string data) => double.Parse(OtherProgram.RunSelf($"--time-start {scene} --data {data}"), CultureInfo.InvariantCulture);
}
