using System.Collections;
using Velvet.Adverts;
using Velvet.Measuring;
using Yq.Tracker;

namespace Yq;

/// <summary>Adverts are heavy: small devices are spared them, and others while they run out of memory.</summary>
public sealed class DeviceQualifyManager : StagehandSingleton<DeviceQualifyManager>
{
    /// <summary>Decided once. Much memory of one kind is enough.</summary>
    public bool IsLowEndDevice { get; } =
        Device.SystemMemory <= AdvertisementRemoteConfigHandler.lowEndRamMinimum && Device.GraphicsMemory <= AdvertisementRemoteConfigHandler.lowEndGpuMinimum;

    public bool IsDeviceNotQualify => IsLowEndDevice;

    /// <summary>For a while after a warning, unless the device says sooner that there is room again.</summary>
    public bool IsLowMemory { get; private set; }

    public void ResetLowMemory()
    {
        Resources.FreeUnused();
        IsLowMemory = false;
        Logger.Note("Reset Low Memory Flag");
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance != this) return;
        Logger.Info($"systemMemorySize={Device.SystemMemory}");
        YqTracker.CrashlyticsLog($"SystemMemorySize={Device.SystemMemory}");
        Logger.Info($"graphicsMemorySize={Device.GraphicsMemory}");
        YqTracker.CrashlyticsLog($"GraphicsMemorySize={Device.GraphicsMemory}");
        MemoryWatch.Warned += static () => Logger.Note("On Low Memory");
        MemoryWatch.Changed += OnMemoryUsageChanged;
        if (IsLowEndDevice) YqTracker.CrashlyticsLog("Low End Device");
    }

    private void OnMemoryUsageChanged(MemoryUsage usage)
    {
        Logger.Info($"On Memory Usage Changed={usage}");
        YqTracker.CrashlyticsLog($"Memory Usage Changed {usage}");
        IsLowMemory = usage == MemoryUsage.Critical;
        if (!IsLowMemory) return;
        YqTracker.CrashlyticsLog("Destroy all ad loaded");
        World.First<AdvertisementManager>()?.DestroyAllNativeAd();
        Resources.FreeUnused();
        StartRoutine(TrustLater());
    }

    private IEnumerator TrustLater()
    {
        yield return Wait.RealSeconds(AdvertisementRemoteConfigHandler.criticalResetFlagMinute);
        ResetLowMemory();
    }
}
