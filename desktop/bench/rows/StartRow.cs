using System.Globalization;
using System.IO;
using System.Linq;
using Velvet.App;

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
        // New players begin with the story; who has been here before goes home.
        var data = Path.Combine(player, "data");
        File.WriteAllText(data + PlayerData.playerDataFileName, """{"enterGameTimeCount":1}""");
        var seconds = Enumerable.Range(0, Starts).Select(_ => Start(data)).Order().ElementAt(Starts / 2);
        Directory.Delete(player, recursive: true);
        return new($"{seconds:0.00}", seconds <= most);
    }

    private double Start(string data) => double.Parse(OtherProgram.RunSelf($"--time-start {scene} --data {data}"), CultureInfo.InvariantCulture);
}
