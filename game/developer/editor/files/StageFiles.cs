using System.IO;
using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>
/// The stages of a designer, in the folder of the project: each set as records, and the first set also as the texts of which the game is
/// made. Whichever of the two was changed last holds.
/// </summary>
public static class StageFiles
{
    /// <summary>Where the program was started, unless somebody names another place.</summary>
    public static string Project { get; set; } = "";

    public static string RecordOf(int stage, int set) => Path.Combine(Project, "Assets/Data/Stage", $"{(char)('A' + set)}", $"{stage}.txt");
    public static string TextOf(int stage) => Path.Combine(Project, "content/stages", $"{stage}.txt");

    /// <summary>None where no file of the set has this number, nor the game itself.</summary>
    public static Stage? Load(int stage, int set)
    {
        var record = RecordOf(stage, set);
        var isNewest = File.Exists(record) && (set > 0 || File.GetLastWriteTimeUtc(record) >= File.GetLastWriteTimeUtc(TextOf(stage)));
        var data = isNewest ? Read(Files.ReadText(record)) : DataManager.LoadStage(stage, set);
        data?.FillRows();
        return data;
    }

    /// <summary>False when a file could not be written, which the log tells.</summary>
    public static bool Save(int stage, Stage data, int set)
    {
        var written = Copy(data);
        if (!written.isUseGravity) written.DropRows();
        return (set > 0 || WriteText(stage, data)) && Write(RecordOf(stage, set), DataManager.Serialize(written));
    }

    /// <summary>Keeps what was saved last beside it, before a new stage takes its place. What was kept before stays too.</summary>
    public static void KeepOld(int stage, int set)
    {
        string[] files = set > 0 ? [RecordOf(stage, set)] : [RecordOf(stage, set), TextOf(stage)];
        foreach (var file in files.Where(File.Exists))
            File.Copy(file, Enumerable.Range(1, int.MaxValue).Select(i => $"{file}.old{i}").First(static free => !File.Exists(free)));
    }

    public static Stage Copy(Stage stage) => Read(DataManager.Serialize(stage))!;

    /// <summary>A stage as a text of the game, below the remarks with which its file begins.</summary>
    public static string Write(int stage, Stage data)
    {
        var remarks = File.Exists(TextOf(stage)) ? File.ReadLines(TextOf(stage)).TakeWhile(static line => line.StartsWith('#')) : [];
        return string.Concat(remarks.Select(static line => line + "\n")) + StageWriter.Write(data, PopupGameStart.MoveReduction(stage));
    }

    private static bool WriteText(int stage, Stage data) => Write(TextOf(stage), Write(stage, data));

    private static bool Write(string file, string text) => Files.MakeFolder(Path.GetDirectoryName(file)!) && Files.WriteText(file, text);

    private static Stage? Read(string? text)
    {
        try
        {
            return DataManager.Deserialize<Stage>(text ?? "");
        }
        catch (System.Text.Json.JsonException error)
        {
            Log.Error($"A stage is damaged: {error.Message}");
            return null;
        }
    }
}
