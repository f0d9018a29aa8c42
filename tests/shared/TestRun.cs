using System.IO;
using System.Runtime.CompilerServices;

namespace Velvet.Tests;

internal static class TestRun
{
    /// <summary>Keeps the tests away from what the player of this machine has saved, and from its language and time zone.</summary>
    [ModuleInitializer]
    internal static void LeaveThisMachine()
    {
        Folders.PlayerData = Directory.CreateTempSubdirectory("velvet-tests-").FullName;
        Environment.SetEnvironmentVariable("LANGUAGE", "en");
        Environment.SetEnvironmentVariable("TZ", "UTC");
        TimeZoneInfo.ClearCachedData();
    }
}
