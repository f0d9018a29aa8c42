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

    private static readonly bool IsAsked =
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out _);

    /// <summary>From now on a large block goes back as soon as it is freed.</summary>
    public static void ReturnLargeBlocks()
    {
        if (IsAsked) _ = SetOption(MappingThreshold, LargeBlock);
    }

    /// <summary>Gives back what lies free between the small blocks.</summary>
    public static void GiveBack()
    {
        if (IsAsked) _ = Trim(0);
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint keep);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
