using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Velvet.Desktop.Bench;

/// <summary>Processor time that the calling thread has taken: what other programs do meanwhile does not count.</summary>
internal static partial class ThreadTime
{
    private const int ThreadClock = 3;

    /// <summary>In seconds. Where the system has no such clock, real time serves.</summary>
    public static double Now
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;
            _ = GetTime(ThreadClock, out var time);
            return time.Seconds + time.Nanoseconds * 1e-9;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out TimeSpec time);

    private struct TimeSpec
    {
        public nint Seconds;
        public nint Nanoseconds;
    }
}
