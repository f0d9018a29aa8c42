using System.Runtime.InteropServices;
using System.Threading;

namespace Velvet.Desktop.Running;

/// <summary>Some graphics drivers never come back from closing a window. By then everything is saved, so the program ends all the same.</summary>
internal static partial class Deadline
{
    private const int Milliseconds = 1800;

    public static void Begin() => new Thread(EndLate) { IsBackground = true }.Start();

    private static void EndLate()
    {
        Thread.Sleep(Milliseconds);
        EndNow(0);
    }

    /// <summary>Ends the process without asking its libraries.</summary>
    [LibraryImport("libc", EntryPoint = "_exit")]
    private static partial void EndNow(int code);
}
