using System;

namespace Velvet.Desktop;

internal static class Program
{
    private static int Main()
    {
        Console.Error.WriteLine("The window is not there yet.");
        return 1;
    }
}
