using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace VelvetEngine;

/// <summary>Settings of the system's sound libraries that the graphics library does not pass on.</summary>
internal static unsafe partial class SoundLibrary
{
    private const string Mixer = "openal";
    private const int OutputLimiter = 0x199A;

    /// <summary>Keeps Linux' sound library from filling the terminal where there is no sound card: one line in our own log says so.</summary>
    public static void Silence()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out var library) && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged<delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>, int>)setHandler)(&Ignore);
    }

    /// <summary>Many sounds at once add up to more than a sound card can play, and would crackle: the mixer gives way for that moment.</summary>
    public static void HoldPeaks()
    {
        if (ResetDevice(DeviceOf(CurrentContext()), [OutputLimiter, 1, 0]) == 0) Log.Warning("Many sounds at once may crackle: their peaks are not held.");
    }

    [LibraryImport(Mixer, EntryPoint = "alcGetCurrentContext")]
    private static partial nint CurrentContext();

    [LibraryImport(Mixer, EntryPoint = "alcGetContextsDevice")]
    private static partial nint DeviceOf(nint context);

    [LibraryImport(Mixer, EntryPoint = "alcResetDeviceSOFT")]
    private static partial byte ResetDevice(nint device, int[] attributes);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }
}
