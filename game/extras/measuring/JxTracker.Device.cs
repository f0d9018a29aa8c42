using System.Globalization;

namespace JxCore;

/// <summary>The device that is told of: its identity stays in a file, encrypted.</summary>
public sealed partial class JxTracker
{
    private const string DeviceKey = "deviceID";

    private DeviceID? deviceID;

    public string cacheInfoFile { get; set; } = "/jgxasb.yur";

    /// <summary>Who this device is: as it was remembered, or found out now.</summary>
    public DeviceID TrackId => deviceID ??= ReadDevice() ?? RememberDevice(NativeUtil.GetDeviceIdentifier());

    private string DeviceFile => Folders.PlayerData + cacheInfoFile;
    private static string CacheKey => Settings.Get("deviceCacheKey") ?? "";

    public void TrackInstall() =>
        Track(
            "install",
            0,
            Device.Model,
            Device.System,
            Number((int)TrackId.type),
            TimeZoneInfo.Local.GetUtcOffset(WallClock.UtcNow).ToString("c", CultureInfo.InvariantCulture));

    public void TrackDeviceInfo() => Track(
        "device_info",
        0,
        Device.Model,
        Device.System,
        Number(Device.SystemMemory),
        Device.GraphicsName,
        Number(Device.GraphicsMemory),
        Device.GraphicsType,
        Runs(Device.TextureFormats),
        $"{Number(Device.LargestTexture)}|{Number(Device.ShaderLevel)}");

    /// <summary>Rising numbers in hexadecimal, a run of them as its first one and its length: 5, 6, 7 and 9 are "5-3|9".</summary>
    internal static string Runs(IReadOnlyList<int> numbers)
    {
        var runs = new List<(int First, int Length)>();
        foreach (var number in numbers)
        {
            if (runs.Count > 0 && runs[^1] is var (first, length) && first + length == number) runs[^1] = (first, length + 1);
            else runs.Add((number, 1));
        }
        return string.Join('|', runs.Select(static run => run.Length > 1 ? $"{run.First:X}-{run.Length:X}" : $"{run.First:X}"));
    }

    private static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>None when nothing was remembered, or nothing that can be read.</summary>
    private DeviceID? ReadDevice()
    {
        if (FileUtil.SafeReadAllBytes(DeviceFile) is not { Length: > 0 } bytes || JxXXTea.DecryptToString(bytes, CacheKey) is not { } text) return null;
        return StringUtil.DeserializeFromStringToJxJson(text)?.Get(DeviceKey) is { } known && known.Get("type") is { } type && known.Get("id") is { } id
            ? new((DeviceIDType)type.i, id.s ?? "")
            : null;
    }

    private DeviceID RememberDevice(DeviceID device)
    {
        var (file, known) = (JxJSONObject.CreateDict(), JxJSONObject.CreateDict());
        known["type"] = (int)device.type;
        known["id"] = device.id;
        file[DeviceKey] = known;
        FileUtil.SafeWriteAllBytes(DeviceFile, JxXXTea.Encrypt(file.ToString(), CacheKey));
        return device;
    }
}
