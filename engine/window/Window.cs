using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Threading;

namespace VelvetEngine;

/// <summary>The program's window: it feeds input to the world, steps it sixty times a second, and draws it in a portrait view.</summary>
public sealed class Window : IDisposable
{
    /// <summary>SIGXFSZ. A limit on the size of files would end the program in the middle of a save; the save fails, as on a full disk.</summary>
    private const PosixSignal FileTooLarge = (PosixSignal)25;

    private readonly WindowLoop loop;
    private readonly StepTimer timer;
    private readonly PosixSignalRegistration[] signals;
    private readonly bool hearsPlayer;
    private long minimisedAt;
    private bool isClosing;

    /// <summary>Set by another thread.</summary>
    private volatile bool isAskedToClose, isAskedToFront;

    private volatile bool isInFront;

    /// <summary>Opens the window; fails with <see cref="NoWindowException"/> on a machine without a screen.</summary>
    public Window(WindowSettings settings)
    {
        timer = new() { Speed = settings.Speed };
        hearsPlayer = settings.HearsPlayer;
        try
        {
            Sdl.AskForFinePixels();
            Sdl.HearFirstClick();
            loop = new WindowLoop(this, settings);
        }
        catch (Exception error) when (error is not NoWindowException)
        {
            throw new NoWindowException(error.Message, error);
        }
        signals =
        [
            CloseOn(PosixSignal.SIGINT), CloseOn(PosixSignal.SIGTERM), CloseOn(PosixSignal.SIGHUP),
            // Windows knows no such limit, and refuses to listen for it.
            .. OperatingSystem.IsWindows() ? Array.Empty<PosixSignalRegistration>() : [PosixSignalRegistration.Create(FileTooLarge, static context => context.Cancel = true)],
        ];
    }

    /// <summary>Comes before each step of the world.</summary>
    public event Action? Stepping;

    /// <summary>Comes when the window closes, while the world still stands.</summary>
    public event Action? Closing;

    /// <summary>Comes when the world has quit: everything is saved, only the window itself is left to take down.</summary>
    public event Action? Closed;

    /// <summary>Comes when a picture has been drawn, before it is shown.</summary>
    public event Action? Drawn;

    /// <summary>Asked when the player closes the window: false keeps it open.</summary>
    public Func<bool> MayClose { get; set; } = static () => true;

    /// <summary>Asked after each step: what is wanted is drawn before the next one, however late the world is.</summary>
    public Func<bool> IsPictureWanted { get; set; } = static () => false;

    /// <summary>The player's keys go to it.</summary>
    public bool IsInFront => isInFront;

    /// <summary>The player has turned to another window. Whoever watches a recording may do so.</summary>
    internal bool IsLeft { get; private set; }

    /// <summary>How many calls the graphics device needed for the latest picture.</summary>
    public static int DrawingCalls => Gpu.Painter?.Calls ?? 0;

    /// <summary>Runs the world until the window is closed.</summary>
    public void Run()
    {
        try
        {
            loop.Run();
        }
        catch (Exception error) when (!loop.HasOpened)
        {
            throw new NoWindowException(error.Message, error);
        }
    }

    /// <summary>Closes the window; the world makes no further step.</summary>
    public void Close()
    {
        isClosing = true;
        loop.Exit();
    }

    /// <summary>Brings the window before all others, for any thread. Some systems only let it ask for attention.</summary>
    public void ComeToFront() => isAskedToFront = true;

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
        loop.Dispose();
    }

    /// <summary>False when the window stays.</summary>
    internal bool TellClosing()
    {
        if (!isClosing && !MayClose()) return false;
        isClosing = true;
        if (!World.HasQuit) Closing?.Invoke();
        World.Quit();
        Closed?.Invoke();
        return true;
    }

    internal void TellDrawn()
    {
        Screenshot.TellDrawn();
        Drawn?.Invoke();
    }

    /// <summary>Steps the world through real time; tells whether there is anything new to draw.</summary>
    internal bool Pass(double seconds)
    {
        if (isAskedToClose) Close();
        if (isAskedToFront) loop.ComeToFront();
        isAskedToFront = false;
        if (World.IsMinimised)
        {
            // It rests, but reminders still come.
            World.Step();
            Thread.Sleep(20);
            return false;
        }
        var due = timer.Pass(seconds);
        for (var i = 0; i < due && !isClosing; i++)
        {
            Stepping?.Invoke();
            if (!isClosing) World.Step();
            if (World.HasQuit) Close();
            if (IsPictureWanted()) break;
        }
        if (due == 0) Thread.Sleep(1);
        return due > 0;
    }

    /// <summary>Ctrl+C and the end of the player's session close the window like its own button: the last save hangs on it.</summary>
    private PosixSignalRegistration CloseOn(PosixSignal signal) => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = true;
        isAskedToClose = true;
    });

    internal void Take(Sdl.WindowChange change)
    {
        switch (change)
        {
            case Sdl.WindowChange.FocusGained:
                (isInFront, IsLeft) = (true, false);
                World.SetFocus(true);
                break;
            case Sdl.WindowChange.FocusLost:
                // The player's release would go to another window. That of a recording still comes.
                if (hearsPlayer) Pointer.CancelTouches();
                (isInFront, IsLeft) = (false, hearsPlayer);
                World.SetFocus(false);
                break;
            case Sdl.WindowChange.Minimized when !World.IsMinimised:
                minimisedAt = Stopwatch.GetTimestamp();
                World.SetMinimised(true);
                Audio.Rest();
                break;
            case Sdl.WindowChange.Restored when World.IsMinimised:
                World.SetMinimised(false, Stopwatch.GetElapsedTime(minimisedAt).TotalSeconds);
                break;
        }
    }
}
