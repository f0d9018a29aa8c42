using System.ComponentModel;
using System.Diagnostics;
using System.IO;

namespace VelvetEngine;

/// <summary>Opens web pages and mails in the programs that the player uses for them.</summary>
public static class Links
{
    /// <summary>Only https and mailto are let through; the rest fails like an address that no program handles.</summary>
    public static bool Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var link) && link.Scheme is "https" or "mailto" && Start(link)) return true;
        Log.Warning($"Nothing on this machine opens \"{address}\"");
        return false;
    }

    /// <summary>Shows a page that lies beside the game.</summary>
    public static bool OpenPage(string file) => File.Exists(file) && Start(new(Path.GetFullPath(file)));

    private static bool Start(Uri link)
    {
        try
        {
            using var opener = Process.Start(OperatingSystem.IsLinux()
                ? new ProcessStartInfo("xdg-open") { ArgumentList = { link.AbsoluteUri } }
                : new ProcessStartInfo(link.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Win32Exception error)
        {
            Log.Warning(error.Message);
            return false;
        }
    }
}
