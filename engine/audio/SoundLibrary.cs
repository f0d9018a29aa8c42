using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace VelvetEngine;

/// <summary>Linux' sound library writes a page into the terminal when a machine has no sound card; one line of our own says as much.</summary>
internal static unsafe class SoundLibrary
{
    public static void Silence()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out var library) && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged<delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }
}
