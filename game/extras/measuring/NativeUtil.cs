using System.Globalization;

namespace JxCore;

/// <summary>What the game asks the system about the device. A desktop has neither an advertising id nor a SIM card.</summary>
public static class NativeUtil
{
    public static string? GetGoogleAdvertisingId() => null;
    public static string? GetAndroidID() => null;
    public static string? GetIMEI() => null;
    public static string? GetSimOperatorName() => null;

    /// <summary>Bytes that are free where the player's data lies.</summary>
    public static long GetFreeDiskSpace() => Folders.FreeSpace;

    public static int GetSystemVersion() => 0;
    public static int GetBatteryQuantity() => 0;
    public static bool GetIsCharging() => false;

    /// <summary>There are no rights that a player could give in the settings of the system.</summary>
    public static void GotoSetting() { }

    /// <summary>A digit for its kind, then the id.</summary>
    public static string GetDeviceIdentifierRaw()
    {
        if (GetGoogleAdvertisingId() is { Length: > 0 } advertising) return $"{(int)DeviceIDType.AAID}{advertising}";
        return GetAndroidID() is { Length: > 0 } android ? $"{(int)DeviceIDType.AID}{android}" : $"{(int)DeviceIDType.VantorID}";
    }

    /// <summary>Without an id of the system, that of this installation.</summary>
    public static DeviceID GetDeviceIdentifier()
    {
        var raw = GetDeviceIdentifierRaw();
        return raw.Length > 1 && int.TryParse(raw[..1], CultureInfo.InvariantCulture, out var type)
            ? new((DeviceIDType)type, raw[1..])
            : new(DeviceIDType.VantorID, Device.InstallationId);
    }
}
