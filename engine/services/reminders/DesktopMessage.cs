using System.ComponentModel;
using System.Diagnostics;

namespace VelvetEngine;

/// <summary>A message outside of the window, shown by the desktop. Those that have no such messages stay silent.</summary>
public static class DesktopMessage
{
    public static void Show(string title, string text)
    {
        try
        {
            using var messenger = Process.Start(OperatingSystem.IsMacOS()
                ? new ProcessStartInfo("osascript")
                {
                    ArgumentList = { "-e", "on run {title, text}", "-e", "display notification text with title title", "-e", "end run", title, text },
                }
                : new ProcessStartInfo("notify-send") { ArgumentList = { "--app-name=Velvet Parade", "--", title, text } });
        }
        catch (Win32Exception error)
        {
            Log.Info($"The desktop shows no messages: {error.Message}");
        }
    }
}
