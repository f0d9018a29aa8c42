/*
 * Turns SDL's events into the engine's own input. The constructor registers a native callback,
 * which finds the living instance through a static field and hands it a copy of the event. From
 * there an event becomes a window change, a wish for full screen, a wish to paste, or an input
 * pushed to Pointer; what fits none of these is dropped. Dispose ends the registration, so it has
 * to be called when the instance is no longer needed.
 */
using System.Collections.Frozen;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace VelvetEngine;

/// <summary>
/// Hears every event of mouse, keys and window in its order. Asking for the state once a picture would miss a short tap.
/// </summary>
internal sealed unsafe class SystemInput : IDisposable
{
    private const int LeftButton = 1;
    private const int RightButton = 3;
    private const int EnterCode = 40;
    private const int KeypadEnterCode = 88;
    private const int F11Code = 68;
    private const int VCode = 25;
    private const int InsertCode = 73;
    /// <summary>
    /// Each mask joins the bits of the left and the right key, so a result other than 0 means that
    /// at least one of them is held.
    /// </summary>
    private const ushort AltKeys = 0x300, ControlKeys = 0xC0, ShiftKeys = 0x3;

    /// <summary>The keys of the game by their place on the keyboard.</summary>
    private static readonly FrozenDictionary<int, Key> Keys = new Dictionary<int, Key>
    {
        [41] = Key.Escape,
        [44] = Key.Space,
        [224] = Key.LeftControl,
        [226] = Key.LeftAlt,
        [4] = Key.A,
        [5] = Key.B,
        [9] = Key.F,
        [20] = Key.Q,
        [22] = Key.S,
        [28] = Key.Y,
        [29] = Key.Z,
        [EnterCode] = Key.Enter,
        [KeypadEnterCode] = Key.Enter,
        [42] = Key.Backspace,
        [76] = Key.Delete,
        [80] = Key.Left,
        [79] = Key.Right,
        [74] = Key.Home,
        [77] = Key.End,
    }.ToFrozenDictionary();

    /// <summary>
    /// The native callback is static and carries no instance, so it looks here; a second instance
    /// would take the events over from the first.
    /// </summary>
    private static SystemInput? current;

    public SystemInput()
    {
        // Set before registering, so that an event that comes at once already finds its receiver.
        current = this;
        Sdl.AddEventWatch(&Watch, 0);
    }

    /// <summary>When false, a recording drives the world and the player's own input is left out.</summary>
    public bool IsHeard { get; set; } = true;

    /// <summary>
    /// Handlers of these events run inside the native callback, so what they throw ends in the log.
    /// </summary>
    public event Action? FullScreenWanted;
    public event Action? PasteWanted;
    public event Action<Sdl.WindowChange>? WindowChanged;

    public void Dispose()
    {
        // SDL finds the entry by function and data together, so both must be the same as when it
        // was added.
        Sdl.RemoveEventWatch(&Watch, 0);
        current = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Watch(nint data, Sdl.Event* happened)
    {
        // An exception must not pass into the native caller, as that would end the process.
        try
        {
            current?.Take(*happened);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        // SDL ignores what an event watch returns; the event stays in its queue either way.
        return 0;
    }

    private void Take(Sdl.Event e)
    {
        switch (e.Type)
        {
            case Sdl.EventType.Window:
                WindowChanged?.Invoke(e.Change);
                break;
            // Stands before the cases that ask IsHeard, so full screen can be switched during a
            // recording too. Repeats are left out, or a held key would switch back and forth.
            case Sdl.EventType.KeyDown when e.IsRepeat == 0 && (e.Scancode == F11Code || e.Scancode == EnterCode && (e.Modifiers & AltKeys) != 0):
                FullScreenWanted?.Invoke();
                break;
            // Repeats count here, so holding the keys goes on pasting.
            case Sdl.EventType.KeyDown when IsHeard && IsPaste(e):
                PasteWanted?.Invoke();
                break;
            default:
                if (IsHeard && ToInput(e) is { } input) Pointer.Push(input);
                break;
        }
    }

    /// <summary>
    /// Null drops the event, as for a middle click or an unlisted key. A held Left comes through
    /// again and again, a held Space only once.
    /// </summary>
    private static InputEvent? ToInput(Sdl.Event e) => e.Type switch
    {
        Sdl.EventType.MouseMove => new(InputKind.Move, Place(e)),
        Sdl.EventType.MouseDown when e.Button == LeftButton => new(InputKind.Down, Place(e)),
        Sdl.EventType.MouseDown when e.Button == RightButton => new(InputKind.Secondary, Place(e)),
        Sdl.EventType.MouseUp when e.Button == LeftButton => new(InputKind.Up, Place(e)),
        Sdl.EventType.MouseUp when e.Button == RightButton => new(InputKind.SecondaryUp, Place(e)),
        Sdl.EventType.MouseWheel => new(InputKind.Wheel, new(e.WheelX, e.WheelY)),
        Sdl.EventType.KeyDown when Keys.TryGetValue(e.Scancode, out var key) && (e.IsRepeat == 0 || EditsText(key)) => new(InputKind.Key, Key: key),
        Sdl.EventType.KeyUp when Keys.TryGetValue(e.Scancode, out var key) => new(InputKind.KeyUp, Key: key),
        Sdl.EventType.Text => new(InputKind.Text, Text: Marshal.PtrToStringUTF8((nint)e.Text) ?? ""),
        _ => null,
    };

    /// <summary>On some keyboards the letter lies elsewhere, on others there is none.</summary>
    private static bool IsPaste(Sdl.Event e) =>
        (e.Modifiers & ControlKeys) != 0 && (e.Letter == 'v' || e.Scancode == VCode) || (e.Modifiers & ShiftKeys) != 0 && e.Scancode == InsertCode;

    /// <summary>Keys that go on working while they are held.</summary>
    private static bool EditsText(Key key) => key is Key.Backspace or Key.Delete or Key.Left or Key.Right;

    /// <summary>The system counts in its own points, which can be larger than the pixels drawn.</summary>
    private static Vector2 Place(Sdl.Event e)
    {
        var window = Sdl.GetWindow(e.Window);
        Sdl.GetWindowSize(window, out var width, out var height);
        Sdl.GetDrawableSize(window, out var pixelWidth, out var pixelHeight);
        // Multiplies before dividing because these are whole numbers: at 1500 pixels for 1000
        // points, 101 becomes 151, while 1500 / 1000 first would leave 101. The lower bound of 1
        // prevents a division by zero.
        return Portrait.In(pixelWidth, pixelHeight).ToScreen(e.X * pixelWidth / Math.Max(width, 1), e.Y * pixelHeight / Math.Max(height, 1));
    }
}
