using System.Globalization;
using System.IO;
using Velvet.Desktop.Options;
using Velvet.Desktop.Running;

namespace Velvet.Desktop;

internal static class Program
{
    private const int Failed = 1;
    private const int Misused = 2;

    /// <summary>A socket has a path of 108 letters at most, and the doorbell's name needs 41.</summary>
    private const int LongestFolder = 66;

    private static int Main(string[] arguments)
    {
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        // Where no passing file can lie, the system's own folder does.
        if (!Directory.Exists(Path.GetTempPath()) || Path.GetTempPath().Length > LongestFolder) Environment.SetEnvironmentVariable("TMPDIR", null);
        try
        {
            var settings = CommandLine.Read(arguments);
            if (settings.Help) Console.WriteLine(CommandLine.Help);
            else Session.Run(settings);
            return 0;
        }
        catch (FormatException error)
        {
            Console.Error.WriteLine(error.Message);
            Console.Error.WriteLine(CommandLine.Help);
            return Misused;
        }
        catch (StartException error)
        {
            Console.Error.WriteLine(error.Message);
            return Failed;
        }
        catch (NoWindowException error)
        {
            Console.Error.WriteLine($"No window can be opened here: {error.Message}");
            Console.Error.WriteLine("The game needs a screen and a graphics driver with OpenGL 2.1. Without a screen, xvfb-run lends one.");
            return Failed;
        }
    }
}
