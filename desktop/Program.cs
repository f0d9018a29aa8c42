/*
 * Turns the arguments into settings, then prints the help or runs one session. The exit code is 0
 * when that ends normally, 2 for a FormatException from anywhere in the try block, and 1 when the
 * start fails or no window opens. Messages about these failures go to the error stream.
 */
using System.Globalization;
using Velvet.Desktop.Options;
using Velvet.Desktop.Running;

namespace Velvet.Desktop;

internal static class Program
{
    private const int Failed = 1;
    private const int Misused = 2;

    private static int Main(string[] arguments)
    {
        // Comes before the arguments are read, so that numbers are parsed and printed with a point
        // in any system language; the default passes this on to threads started later.
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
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
