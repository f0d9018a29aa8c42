using System;
using System.Runtime.InteropServices;

namespace VelvetEngine;

/// <summary>
/// Makes the system take back the memory of decoded pictures and of textures when they are freed.
/// Linux' own allocator learns from the first large block to keep all later ones.
/// </summary>
internal static partial class SystemMemory
{
    private const int MappingThreshold = -3;
    private const int LargeBlock = 1 << 19;

    public static void ReturnLargeBlocks()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out _)) _ = SetOption(MappingThreshold, LargeBlock);
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
