using System.IO;
using System.Text.Json.Nodes;

namespace Velvet.Tests;

/// <summary>Somebody who comes back: her files last from visit to visit.</summary>
internal sealed class Player : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("velvet-journey-").FullName;

    private string RecordFile => Path.Combine(folder, "dataplayerdata.txt");

    /// <summary>The saved record; none before the first visit.</summary>
    public JsonNode? Record => File.Exists(RecordFile) ? JsonNode.Parse(File.ReadAllText(RecordFile)) : null;

    private string HouseFile => Path.Combine(folder, "data", "user.db");

    /// <summary>The saved record of the house.</summary>
    public JxJSONObject House => JxJSON.Deserialize(JxXXTea.DecryptToString(File.ReadAllBytes(HouseFile), Settings.Get("userFileKey")!))!;

    /// <summary>Plays a recording to its end, without an error.</summary>
    public void Visit(string recording, params string[] options)
    {
        var run = GameRun.Of(folder, [.. options, "--input", recording]);
        Assert.Equal((0, ""), (run.ExitCode, run.Errors));
    }

    /// <summary>Changes the saved record between two visits.</summary>
    public void Change(Action<JsonNode> change)
    {
        var record = Record!;
        change(record);
        File.WriteAllText(RecordFile, record.ToJsonString());
        // It has all that was before, and would be read in its place.
        File.Delete(Path.Combine(folder, "data", "playerdata.txt.copy"));
    }

    /// <summary>The same with that of the house.</summary>
    public void ChangeHouse(Action<JxJSONObject> change)
    {
        var house = House;
        change(house);
        File.WriteAllBytes(HouseFile, JxXXTea.Encrypt(house.ToString(), Settings.Get("userFileKey")!));
        File.Delete(HouseFile + ".copy");
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
