using System.Globalization;

namespace JxCore;

/// <summary>
/// Notes what players do in a queue of its own, which survives the program, and can put it into a signed message. Nothing sends that.
/// It works where a scene holds it.
/// </summary>
public sealed partial class JxTracker : Component
{
    /// <summary>What nobody fetches must not grow for ever: the newest are kept.</summary>
    public const int LongestQueue = 2000;

    private readonly HashSet<string> cacheCheckUniqueKeys = [];
    private List<TrackItem>? queue;
    private int cacheTime;
    private bool isDirty;
    private double lastSave;
    private string facebookId = "";
    private int confVersion;

    public static JxTracker? Instance => SingleObject.Get<JxTracker>();

    public bool isOn { get; set; } = true;
    public string appId { get; set; } = "";

    /// <summary>Added to a message before it is signed.</summary>
    public string signKey { get; set; } = "";
    public string cacheFile { get; set; } = "/qgihs.uts";

    /// <summary>Seconds between two saves.</summary>
    public float saveInterval { get; set; } = 10;

    /// <summary>What happens twice within a second counts once.</summary>
    public bool checkUnique { get; set; } = true;

    /// <summary>All that was noted, the oldest first.</summary>
    public IReadOnlyList<TrackItem> Queue => Load();

    private string QueueFile => Folders.PlayerData + cacheFile;

    public static string GetClientType() => "Android";

    public void UpdateUser(string facebookId) => this.facebookId = facebookId;
    public void UpdateConfVersion(int version) => confVersion = version;

    public void Track(string action, int level, params string?[] v) => Track(action, level, persist: true, v);

    public void Track(string action, int level, bool persist, params string?[] v)
    {
        if (!isOn) return;
        var item = new TrackItem
        {
            time = (int)TimeUtil.GetUTCTimestamp(),
            action = action,
            v = v,
            level = level,
            confVersion = confVersion,
            appVersion = Device.ProgramVersion,
            persist = persist,
        };
        if (checkUnique && !IsNew(item)) return;
        var all = Load();
        all.Add(item);
        if (all.Count > LongestQueue) all.RemoveRange(0, all.Count - LongestQueue);
        isDirty |= persist;
    }

    /// <summary>The message and what proves it; both empty without anything to tell.</summary>
    public void BuildMessage(IReadOnlyList<TrackItem>? items, out string jsonStr, out string sign)
    {
        (jsonStr, sign) = ("", "");
        if (items is not { Count: > 0 }) return;
        var message = JxJSONObject.CreateDict();
        message["app"] = appId;
        message["client"] = GetClientType();
        message["uid"] = TrackId.id;
        message["confVersion"] = items[0].confVersion;
        message["ver"] = items[0].appVersion;
        message["fbid"] = facebookId;
        var events = JxJSONObject.CreateList();
        foreach (var item in items) events.list!.Add(EventOf(item));
        message["events"] = events;
        jsonStr = JxJSON.Serialize(message, true);
        sign = JxSecurity.Md5Sum(jsonStr + signKey);
    }

    protected override void OnCreate() => Load();

    protected override void OnFrame()
    {
        if (isDirty && TimeUtil.GetUTCTimestamp() - lastSave > saveInterval) Save();
    }

    protected override void OnPause(bool paused)
    {
        if (paused) Save();
    }

    protected override void OnQuit() => Save();

    private static JxJSONObject EventOf(TrackItem item)
    {
        var told = JxJSONObject.CreateDict();
        told["action"] = item.action;
        told["level"] = item.level;
        told["time"] = item.time.ToString(CultureInfo.InvariantCulture);
        foreach (var (i, value) in item.v.Index())
            if (!string.IsNullOrEmpty(value)) told[$"v{i + 1}"] = value;
        return told;
    }

    private bool IsNew(TrackItem item)
    {
        if (item.time != cacheTime) cacheCheckUniqueKeys.Clear();
        cacheTime = item.time;
        return cacheCheckUniqueKeys.Add(item.GetUniqueKey());
    }

    private List<TrackItem> Load() => queue ??= FileUtil.SafeBinartFormatterReadList<TrackItem>(QueueFile);

    private void Save()
    {
        // What could not be written is tried again with the next save.
        isDirty = !FileUtil.SafeBinaryFormatterWrite(QueueFile, Load().FindAll(static item => item.persist));
        lastSave = TimeUtil.GetUTCTimestamp();
    }
}
