using System.Reflection;
using System.Runtime.InteropServices;

namespace VelvetEngine;

/// <summary>Facts about the machine and the program.</summary>
public static class Device
{
    private const string IdKey = "installation_id";
    private const int Megabyte = 1024 * 1024;

    /// <summary>Banners keep their share of the virtual screen, which is 360 density-independent pixels wide.</summary>
    public static int DotsPerInch => 160 * Screen.Width / 360;

    /// <summary>Virtual pixels in one that does not depend on the density.</summary>
    public static float Density => DotsPerInch / 160f;

    /// <summary>In megabytes.</summary>
    public static int SystemMemory => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Megabyte);

    /// <summary>In megabytes. Graphics drivers do not tell it, so it is the part of the machine's memory that a shared card may take.</summary>
    public static int GraphicsMemory => SystemMemory / 4;

    /// <summary>"none" without a window.</summary>
    public static string GraphicsName => Gpu.Device?.Adapter.Description ?? "none";

    public static string GraphicsType => "OpenGL";
    public static int LargestTexture => 4096;
    public static int ShaderLevel => 30;

    /// <summary>Numbers of the formats that textures can have: 4 is a byte each of red, green, blue and alpha.</summary>
    public static IReadOnlyList<int> TextureFormats { get; } = [4];

    public static string Model => $"PC {RuntimeInformation.OSArchitecture}";
    public static string System => RuntimeInformation.OSDescription;

    /// <summary>The same at every start, and another one after the player's data was deleted.</summary>
    public static string InstallationId
    {
        get
        {
            if (!Preferences.Has(IdKey)) Preferences.SetText(IdKey, Guid.NewGuid().ToString("N"));
            return Preferences.GetText(IdKey);
        }
    }

    public static string PackageId => "velvet.parade";
    public static string ProgramVersion { get; } = (Assembly.GetEntryAssembly() ?? Assembly.GetExecutingAssembly()).GetName().Version?.ToString(3) ?? "1.0.0";

    /// <summary>Desktops do not shake.</summary>
    public static void Vibrate() { }
}
