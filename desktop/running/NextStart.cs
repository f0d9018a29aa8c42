using System.Runtime.InteropServices;
using Velvet.Sessions;

namespace Velvet.Desktop.Running;

/// <summary>Begins the program anew in the place of the one that has ended, with the same options: for the system it is still the same.</summary>
internal static partial class NextStart
{
    /// <summary>Comes back only when nobody has asked for it, or when the system refuses.</summary>
    public static void BeginIfWanted()
    {
        if (!GameManager_N.StartsAgain) return;
        var program = Environment.ProcessPath!;
        Execute(program, [program, .. Environment.GetCommandLineArgs().Skip(1), null]);
        Log.Error($"The program cannot start itself again: {Marshal.GetLastPInvokeErrorMessage()}");
    }

    [LibraryImport("libc", EntryPoint = "execv", StringMarshalling = StringMarshalling.Utf8, SetLastError = true)]
    private static partial int Execute(string path, string?[] arguments);
}
