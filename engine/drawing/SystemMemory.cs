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
    private const int MostHeaps = -8;

    /// <summary>Without a limit each thread that has ever decoded a picture keeps a heap of its own.</summary>
    private const int Heaps = 2;

    /// <summary>Pictures of the window until finalizers have run and the graphics device has freed the textures that they gave up.</summary>
    private const int PicturesUntilFreed = 20;

    private static readonly bool IsAsked =
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out _);

    private static int picturesLeft;

    /// <summary>From now on a large block goes back as soon as it is freed, and all threads share few heaps.</summary>
    public static void ReturnLargeBlocks()
    {
        if (!IsAsked) return;
        _ = SetOption(MappingThreshold, LargeBlock);
        _ = SetOption(MostHeaps, Heaps);
    }

    /// <summary>Gives back what lies free between the small blocks, as soon as the pictures that were given up just now are freed.</summary>
    public static void GiveBackSoon() => picturesLeft = PicturesUntilFreed;

    public static bool IsGivingBack => picturesLeft > 0;

    /// <summary>Comes with each picture of the window.</summary>
    public static void BeginPicture()
    {
        if (picturesLeft <= 0 || --picturesLeft > 0 || !IsAsked) return;
        ReleaseShaderCompiler();
        _ = Trim(0);
    }

    /// <summary>The driver keeps the tables of its compiler, some 10 MB, until it is told that no shader is expected soon. If one comes, it makes them again.</summary>
    [LibraryImport("libGL.so.1", EntryPoint = "glReleaseShaderCompiler")]
    private static partial void ReleaseShaderCompiler();

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint keep);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
