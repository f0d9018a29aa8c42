using System.ComponentModel;
using System.Diagnostics;
using System.IO;

namespace VelvetEngine;

/// <summary>Opens web pages and mails in the programs that the player uses for them.</summary>
public static class Links
{
    /// <summary>Only https and mailto are let through; the rest fails like an address that no program handles.</summary>
    /// <param name="address">Where it leads.</param>
    /// <param name="failed">Called when it turns out a moment later that nothing here can open it.</param>
    public static bool Open(string address, Action? failed = null)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var link) && link.Scheme is "https" or "mailto" && Start(link, failed)) return true;
        Log.Warning($"Nothing on this machine opens \"{address}\"");
        return false;
    }

    /// <summary>Shows a page that lies beside the game.</summary>
    /// <param name="file">Its path.</param>
    /// <param name="failed">Called when nothing here can show it, perhaps a moment later.</param>
    public static void OpenPage(string file, Action failed)
    {
        if (!Start(new(Path.GetFullPath(file)), failed)) failed();
    }

    /// <summary>Hands a link to the system's opener. That nothing can show it may only turn out later, when the opener ends with an error.</summary>
    private static bool Start(Uri link, Action? failed = null)
    {
        try
        {
            var opener = Process.Start(OperatingSystem.IsLinux()
                ? new ProcessStartInfo("xdg-open") { ArgumentList = { link.AbsoluteUri } }
                : new ProcessStartInfo(link.AbsoluteUri) { UseShellExecute = true });
            if (opener is null || failed is null) return true;
            opener.Exited += (_, _) =>
            {
                if (opener.ExitCode != 0) MainThread.Post(failed);
            };
            // Only after the handler was added: an opener that has given up already would be missed.
            opener.EnableRaisingEvents = true;
            return true;
        }
        catch (Win32Exception error)
        {
            Log.Warning(error.Message);
            return false;
        }
    }
}
