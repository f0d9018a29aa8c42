using Velvet.Adverts;
using Velvet.Measuring;
using Yq.Tracker;

namespace Yq;

/// <summary>Adverts are heavy: small devices are spared them.</summary>
public sealed class DeviceQualifyManager : StagehandSingleton<DeviceQualifyManager>
{
    /// <summary>Decided once. Much memory of one kind is enough.</summary>
    public bool IsLowEndDevice { get; } =
        Device.SystemMemory <= AdvertisementRemoteConfigHandler.lowEndRamMinimum && Device.GraphicsMemory <= AdvertisementRemoteConfigHandler.lowEndGpuMinimum;

    public bool IsDeviceNotQualify => IsLowEndDevice;

    /// <summary>The machine is about to run out of memory. Desktops send no warnings, so it is looked up.</summary>
    public bool IsLowMemory => GC.GetGCMemoryInfo() is var memory && memory.MemoryLoadBytes > memory.HighMemoryLoadThresholdBytes;

    protected override void OnCreate()
    {
        base.OnCreate();
        Logger.Info($"systemMemorySize={Device.SystemMemory}");
        YqTracker.CrashlyticsLog($"SystemMemorySize={Device.SystemMemory}");
        Logger.Info($"graphicsMemorySize={Device.GraphicsMemory}");
        YqTracker.CrashlyticsLog($"GraphicsMemorySize={Device.GraphicsMemory}");
        if (IsLowEndDevice) YqTracker.CrashlyticsLog("Low End Device");
    }
}
