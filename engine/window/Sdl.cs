using System.Reflection;
using System.Runtime.InteropServices;

namespace VelvetEngine;

/// <summary>What the window asks of the system beyond what the graphics library passes on.</summary>
internal static partial class Sdl
{
    private const string Library = "SDL2";

    static Sdl() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, Resolve);

    [LibraryImport(Library, EntryPoint = "SDL_AddEventWatch")]
    public static unsafe partial void AddEventWatch(delegate* unmanaged[Cdecl]<nint, Event*, int> watch, nint data);

    [LibraryImport(Library, EntryPoint = "SDL_DelEventWatch")]
    public static unsafe partial void RemoveEventWatch(delegate* unmanaged[Cdecl]<nint, Event*, int> watch, nint data);

    [LibraryImport(Library, EntryPoint = "SDL_GetDisplayUsableBounds")]
    public static partial int GetUsableBounds(int display, out Area area);

    [LibraryImport(Library, EntryPoint = "SDL_SetHint", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetHint(string name, string value);

    /// <summary>Windows would otherwise draw a smaller window and stretch it on a fine screen. It has to be said before the first window.</summary>
    public static void AskForFinePixels() => _ = SetHint("SDL_WINDOWS_DPI_AWARENESS", "permonitorv2");

    /// <summary>The click with which the player comes back to the window also presses what it hits, as in other programs.</summary>
    public static void HearFirstClick() => _ = SetHint("SDL_MOUSE_FOCUS_CLICKTHROUGH", "1");

    [LibraryImport(Library, EntryPoint = "SDL_CreateRGBSurfaceFrom")]
    private static unsafe partial nint CreateSurface(
        Color32* pixels, int width, int height, int bits, int rowBytes, uint red, uint green, uint blue, uint alpha);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowIcon")]
    private static partial void SetIcon(nint window, nint surface);

    [LibraryImport(Library, EntryPoint = "SDL_FreeSurface")]
    private static partial void FreeSurface(nint surface);

    /// <summary>Gives the window a picture for its title and the system's lists; the top row comes first.</summary>
    public static unsafe void SetIcon(nint window, ReadOnlySpan<Color32> pixels, int side)
    {
        fixed (Color32* from = pixels)
        {
            var surface = CreateSurface(from, side, side, 32, side * 4, 0xFF, 0xFF00, 0xFF0000, 0xFF000000);
            SetIcon(window, surface);
            FreeSurface(surface);
        }
    }

    [LibraryImport(Library, EntryPoint = "SDL_GetCurrentVideoDriver")]
    private static partial nint GetVideoDriver();

    /// <summary>Without a screen the system can lend a driver that shows nothing, which a player would take for a hanging game.</summary>
    public static bool HasScreen =>
        Environment.GetEnvironmentVariable("SDL_VIDEODRIVER") is not null
            || Marshal.PtrToStringUTF8(GetVideoDriver()) is not (null or "offscreen" or "dummy" or "evdev");

    /// <summary>The window of an event. The graphics library makes its window anew, so a handle kept from the start is worth nothing.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetWindowFromID")]
    public static partial nint GetWindow(uint number);

    [LibraryImport(Library, EntryPoint = "SDL_RaiseWindow")]
    public static partial void Raise(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_RestoreWindow")]
    public static partial void Restore(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowMinimumSize")]
    public static partial void SetLeastSize(nint window, int width, int height);

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowBordersSize")]
    private static partial int GetBorders(nint window, out int top, out int left, out int bottom, out int right);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowPosition")]
    public static partial void SetPosition(nint window, int x, int y);

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowPosition")]
    public static partial void GetPosition(nint window, out int x, out int y);

    [LibraryImport(Library, EntryPoint = "SDL_MaximizeWindow")]
    public static partial void Maximise(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowFlags")]
    private static partial uint GetFlags(nint window);

    public static bool IsMaximised(nint window) => (GetFlags(window) & 0x80) != 0;

    /// <summary>Puts a window with its frame into the middle of an area. As long as the frame is unknown, places count from its corner.</summary>
    public static void PutInto(nint window, Area area)
    {
        const int UsualFrame = 36;
        GetWindowSize(window, out var width, out var height);
        var isKnown = GetBorders(window, out var top, out _, out var bottom, out _) == 0 && top > 0;
        var frame = isKnown ? top + bottom : UsualFrame;
        SetPosition(window, area.X + Math.Max(0, area.Width - width) / 2, area.Y + Math.Max(0, area.Height - height - frame) / 2 + top);
    }

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowFullscreen")]
    private static partial int SetFullScreen(nint window, uint way);

    public static void SetFullScreen(nint window, bool isFull)
    {
        const uint OverDesktop = 0x1001;
        _ = SetFullScreen(window, isFull ? OverDesktop : 0);
    }

    /// <summary>Lets the screen go dark when nobody has touched the machine for a while. The graphics library forbids it.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_EnableScreenSaver")]
    public static partial void LetScreenRest();

    [LibraryImport(Library, EntryPoint = "SDL_GetClipboardText")]
    private static partial nint GetClipboard();

    [LibraryImport(Library, EntryPoint = "SDL_free")]
    private static partial void Free(nint memory);

    /// <summary>What was copied last, in any program, without the spaces that slip in beside a word; empty when it is no text.</summary>
    public static string Copied
    {
        get
        {
            var text = GetClipboard();
            var copied = Marshal.PtrToStringUTF8(text)?.Trim() ?? "";
            Free(text);
            return copied;
        }
    }

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowSize")]
    public static partial void GetWindowSize(nint window, out int width, out int height);

    [LibraryImport(Library, EntryPoint = "SDL_GL_GetDrawableSize")]
    public static partial void GetDrawableSize(nint window, out int width, out int height);

    /// <summary>The library lies beside the program under a name that differs from system to system.</summary>
    private static nint Resolve(string name, Assembly assembly, DllImportSearchPath? path)
    {
        if (name != Library) return 0;
        var file = OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2.dylib" : "libSDL2-2.0.so.0";
        return NativeLibrary.Load(file, typeof(Microsoft.Xna.Framework.Game).Assembly, path);
    }

    public record struct Area(int X, int Y, int Width, int Height);

    public enum EventType : uint
    {
        Quit = 0x100,
        Window = 0x200,
        KeyDown = 0x300,
        KeyUp = 0x301,
        Text = 0x303,
        MouseMove = 0x400,
        MouseDown = 0x401,
        MouseUp = 0x402,
        MouseWheel = 0x403,
    }

    public enum WindowChange : byte { Minimized = 7, Restored = 9, FocusGained = 12, FocusLost = 13 }

    /// <summary>The parts of all kinds of events that are read here, laid over each other.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 56)]
    public unsafe struct Event
    {
        [FieldOffset(0)] public EventType Type;
        [FieldOffset(8)] public uint Window;
        [FieldOffset(12)] public WindowChange Change;
        [FieldOffset(12)] public uint Device;
        [FieldOffset(12)] public fixed byte Text[32];
        [FieldOffset(13)] public byte IsRepeat;
        [FieldOffset(16)] public byte Button;
        [FieldOffset(16)] public int Scancode;
        [FieldOffset(16)] public int WheelX;
        [FieldOffset(20)] public int WheelY;
        [FieldOffset(20)] public int Letter;
        [FieldOffset(20)] public int X;
        [FieldOffset(24)] public int Y;
        [FieldOffset(24)] public ushort Modifiers;
    }
}
