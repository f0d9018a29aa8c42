using System.IO;
using System.Runtime.CompilerServices;

namespace Velvet.Tests;

internal static class TestRun
{
    /// <summary>Keeps the tests away from what the player of this machine has saved.</summary>
    [ModuleInitializer]
    internal static void UseFolderOfItsOwn() => Folders.PlayerData = Directory.CreateTempSubdirectory("velvet-tests-").FullName;
}
