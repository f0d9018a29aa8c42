using System.Diagnostics;
using System.IO;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace VelvetEngine;

/// <summary>The graphics library's frame loop, with the device, the system's events and the portrait view.</summary>
internal sealed class WindowLoop : Game
{
    /// <summary>The part of the desktop's height that a new window takes, so that its frame fits too.</summary>
    private const float ShareOfDesktop = 0.92f;

    /// <summary>Below a third of the virtual screen's size words can no longer be read.</summary>
    private const int LeastShare = 3;

    private readonly Window owner;
    private readonly WindowSettings settings;
    private readonly GraphicsDeviceManager graphics;
    private readonly SystemInput input;
    private readonly PictureRate pictures = new();
    private readonly FullScreen fullScreen = new();
    private bool wantsFullScreenChange, wantsToPaste;
    private bool liesDown;

    /// <summary>The world has stepped since the last picture.</summary>
    private bool isPictureDue;

    private long lastPass;

    public WindowLoop(Window owner, WindowSettings settings)
    {
        this.owner = owner;
        this.settings = settings;
        SystemMemory.ReturnLargeBlocks();
        if (!Sdl.HasScreen) throw new NoWindowException("there is no screen.");
        var (width, height) = SizeOf(settings);
        graphics = new GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = width,
            PreferredBackBufferHeight = height,
            PreferredDepthStencilFormat = DepthFormat.None,
            HardwareModeSwitch = false,
        };
        // Masks draw their shapes into textures in the middle of a frame: what is already in the window has to outlive that.
        graphics.PreparingDeviceSettings += static (_, settings) =>
            settings.GraphicsDeviceInformation.PresentationParameters.RenderTargetUsage = RenderTargetUsage.PreserveContents;
        IsFixedTimeStep = false;
        InactiveSleepTime = TimeSpan.Zero;
        IsMouseVisible = true;
        Window.AllowUserResizing = true;
        Window.Title = settings.Title;
        input = new SystemInput { IsHeard = settings.HearsPlayer };
        input.FullScreenWanted += () => wantsFullScreenChange = true;
        input.PasteWanted += () => wantsToPaste = true;
        input.WindowChanged += owner.Take;
    }

    /// <summary>The window and its graphics device are there.</summary>
    public bool HasOpened { get; private set; }

    public void ComeToFront()
    {
        if (World.IsMinimised) Sdl.Restore(Window.Handle);
        Sdl.Raise(Window.Handle);
    }

    protected override void LoadContent()
    {
        Gpu.Open(GraphicsDevice);
        TakeFullSize();
        HasOpened = true;
        SetLeastSize();
        if (Sdl.GetUsableBounds(0, out var free) == 0) Sdl.PutInto(Window.Handle, free);
        Sdl.LetScreenRest();
        if (File.Exists(settings.Icon)) ShowIcon();
        // Time counts from now on, not from before the window was there: so the world's first step is seen.
        lastPass = Stopwatch.GetTimestamp();
    }

    /// <summary>A new window grows to the wanted size with its first picture, which would be cut off: an empty one goes ahead.</summary>
    private void TakeFullSize()
    {
        GraphicsDevice.Clear(Microsoft.Xna.Framework.Color.Black);
        GraphicsDevice.Present();
    }

    private void ShowIcon()
    {
        try
        {
            using var picture = Pixels.Decode(settings.Icon, mipmaps: false);
            Sdl.SetIcon(Window.Handle, picture.Full, picture.Width);
        }
        catch (InvalidDataException error)
        {
            Log.Error(error.Message);
        }
    }

    protected override void UnloadContent() => Gpu.Close();

    protected override void Update(GameTime time)
    {
        TakeWishes();
        var now = Stopwatch.GetTimestamp();
        isPictureDue |= owner.Pass(Stopwatch.GetElapsedTime(lastPass, now).TotalSeconds);
        lastPass = now;
        if (!isPictureDue || !pictures.MayShow(now, !owner.IsLeft) && !owner.IsPictureWanted()) SuppressDraw();
    }

    private void TakeWishes()
    {
        fullScreen.Watch(Window.Handle);
        if (wantsFullScreenChange) fullScreen.Toggle(Window.Handle);
        // What was copied can only be asked for outside of the system's own events.
        if (wantsToPaste) Pointer.Push(new(InputKind.Text, Text: Sdl.Copied));
        wantsFullScreenChange = wantsToPaste = false;
        if (liesDown != Screen.LiesDown) Turn();
        if (graphics.SynchronizeWithVerticalRetrace == Screen.IsInTimeWithMonitor) return;
        graphics.SynchronizeWithVerticalRetrace = Screen.IsInTimeWithMonitor;
        graphics.ApplyChanges();
    }

    /// <summary>The window follows the virtual screen. A size that was asked for stays, on its other side.</summary>
    private void Turn()
    {
        liesDown = Screen.LiesDown;
        if (fullScreen.IsOn) return;
        (graphics.PreferredBackBufferWidth, graphics.PreferredBackBufferHeight) = settings is { Width: > 0, Height: > 0 }
            ? (graphics.PreferredBackBufferHeight, graphics.PreferredBackBufferWidth)
            : SizeOf(settings);
        SetLeastSize();
        graphics.ApplyChanges();
    }

    private void SetLeastSize() => Sdl.SetLeastSize(
        Window.Handle,
        Math.Min(graphics.PreferredBackBufferWidth, Screen.Width / LeastShare),
        Math.Min(graphics.PreferredBackBufferHeight, Screen.Height / LeastShare));

    protected override void Draw(GameTime time)
    {
        var size = GraphicsDevice.PresentationParameters;
        var portrait = Portrait.In(size.BackBufferWidth, size.BackBufferHeight);
        Gpu.Painter!.DrawWindow(size.BackBufferWidth, size.BackBufferHeight, portrait, settings.DrawAround);
        isPictureDue = false;
        owner.TellDrawn();
    }

    protected override void OnExiting(object sender, ExitingEventArgs arguments)
    {
        arguments.Cancel = !owner.TellClosing();
        base.OnExiting(sender, arguments);
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing) input.Dispose();
        base.Dispose(disposing);
    }

    private static (int Width, int Height) SizeOf(WindowSettings settings)
    {
        if (settings is { Width: > 0, Height: > 0 }) return (settings.Width, settings.Height);
        if (Sdl.GetUsableBounds(0, out var desktop) != 0) return (Screen.Width / 2, Screen.Height / 2);
        var height = Math.Min(Screen.Height, desktop.Height * ShareOfDesktop);
        var width = Math.Min(height * Screen.Aspect, desktop.Width);
        return ((int)width, (int)Math.Min(height, width / Screen.Aspect));
    }
}
