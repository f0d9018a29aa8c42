/*
 * Holds the list of known runs in memory and mirrors it in a file. Deserialize falls back to an
 * empty list when the file is empty or holds no list. Serialize first puts in the present
 * configuration of each controller, then writes only if the text has changed. Reset empties memory
 * alone; the file follows with the next Serialize.
 */
namespace Velvet.Activities;

/// <summary>The activities that the game has heard of, kept between runs.</summary>
public sealed class ActivityConfigDataModel
{
    /// <summary>What the file says, as far as it can be read.</summary>
    private string written = JxJSONObject.CreateList().ToString();

    public JxJSONObject Data { get; private set; } = JxJSONObject.CreateList();

    private static string FilePath => Folders.PlayerData + "/activity_conf.db";

    public void Deserialize()
    {
        var bytes = FileUtil.SafeReadAllBytes(FilePath);
        Data = bytes is { Length: > 0 } && StringUtil.DeserializeFromStringToJxJson(FileUtil.ByteArrToString(bytes)) is { isList: true } list
            ? list
            : JxJSONObject.CreateList();
        written = Data.ToString();
    }

    public void Serialize()
    {
        var running = ActivityManager.IsInstantiated ? ActivityManager.Instance!.Controllers.Values.Select(static controller => controller.GetConfig()) : [];
        foreach (var config in running)
        {
            // Goes backwards because RemoveAt shifts what comes after; duplicates of the id go
            // too.
            for (var i = Data.count - 1; i >= 0; i--)
            {
                if (Data[i]?.GetInt("activityID") == config.Id) Data.RemoveAt(i);
            }
            Data.Add(config.SerializeToJson());
        }
        var text = Data.ToString();
        if (text == written) return;
        // A failed write leaves the old text, so the next call tries again.
        if (FileUtil.SafeWriteAllText(FilePath, text)) written = text;
        else JxDebug.LogError("Cannot write " + FilePath);
    }

    public void Reset() => Data = JxJSONObject.CreateList();
}
