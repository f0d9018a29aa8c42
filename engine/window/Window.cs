using System;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace VelvetEngine;

/// <summary>The program's window: it feeds input to the world, steps it sixty times a second, and draws it in a portrait view.</summary>
public sealed class Window : IDisposable
{
    private const int MostStepsAtOnce = 6;

    private readonly Loop loop;
    private double owed;

    public Window(WindowSettings settings) => loop = new Loop(this, settings);

    /// <summary>Comes before each step of the world.</summary>
    public event Action? Stepping;

    /// <summary>Comes when a picture has been drawn.</summary>
    public event Action? Drawn;

    /// <summary>Opens the window and runs the world until it is closed.</summary>
    public void Run() => loop.Run();

    public void Close() => loop.Exit();

    public void Dispose() => loop.Dispose();

    private void Pass(double seconds)
    {
        owed = Math.Min(owed + seconds, MostStepsAtOnce * Clock.StepLength);
        for (; owed >= Clock.StepLength; owed -= Clock.StepLength)
        {
            Stepping?.Invoke();
            World.Step();
        }
    }

    /// <summary>The library's own frame loop.</summary>
    private sealed class Loop : Game
    {
        private readonly Window owner;

        public Loop(Window owner, WindowSettings settings)
        {
            this.owner = owner;
            _ = new GraphicsDeviceManager(this)
            {
                PreferredBackBufferWidth = settings.Width > 0 ? settings.Width : 540,
                PreferredBackBufferHeight = settings.Height > 0 ? settings.Height : 960,
                PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8,
                IsFullScreen = settings.FullScreen,
                HardwareModeSwitch = false,
            };
            IsFixedTimeStep = false;
            IsMouseVisible = true;
            Window.AllowUserResizing = true;
            Window.Title = settings.Title;
        }

        protected override void LoadContent() => Gpu.Open(GraphicsDevice);

        protected override void UnloadContent() => Gpu.Close();

        protected override void Update(GameTime time) => owner.Pass(time.ElapsedGameTime.TotalSeconds);

        protected override void Draw(GameTime time)
        {
            GraphicsDevice.Clear(ClearOptions.Target | ClearOptions.DepthBuffer | ClearOptions.Stencil, new Microsoft.Xna.Framework.Color(70, 40, 80), 1, 0);
            var size = GraphicsDevice.PresentationParameters;
            var portrait = Portrait.In(size.BackBufferWidth, size.BackBufferHeight);
            Gpu.Painter?.DrawScreen(new(portrait.X, portrait.Y, portrait.Width, portrait.Height));
            owner.Drawn?.Invoke();
        }
    }
}
