/*
 * Opens a window of the width and height given as the two arguments and lets 5000 squares bounce
 * about in it. LoadContent scatters them, Update moves them and Draw paints them. The two share
 * the start field: Update sets it and Draw reads it, so a time covers moving and drawing together.
 * After the warm-up Draw collects 80 times, prints the middle one and ends the program.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Velvet.Desktop.Bench;

namespace Velvet.Bare;

/// <summary>
/// Moves and draws tinted sprites, sorted by depth, with nothing but the graphics library: the measure for the engine.
/// Prints the processor time of a picture in milliseconds.
/// </summary>
internal sealed class Program : Game
{
    private const int Count = 5000;
    private const int WarmUp = 50;
    private const int Measured = 80;

    /// <summary>As often as the engine draws, so that both rest between their pictures: without that pause either would be faster.</summary>
    private const int PicturesASecond = 15;

    private const int Side = 64;

    /// <summary>
    /// The fixed seed gives each run the same squares, so that runs can be compared.
    /// </summary>
    private readonly Random random = new(1);
    private readonly Piece[] pieces = new Piece[Count];
    private readonly List<double> times = [];
    private SpriteBatch batch = null!;
    private Texture2D picture = null!;
    private double start;
    private int pictures;

    private Program(int width, int height)
    {
        // The manager registers itself with the game, so no reference is kept. Without the wait
        // for the screen, the target time below alone sets the pace.
        _ = new GraphicsDeviceManager(this) { PreferredBackBufferWidth = width, PreferredBackBufferHeight = height, SynchronizeWithVerticalRetrace = false };
        TargetElapsedTime = TimeSpan.FromSeconds(1.0 / PicturesASecond);
    }

    private static void Main(string[] size)
    {
        using var program = new Program(int.Parse(size[0], CultureInfo.InvariantCulture), int.Parse(size[1], CultureInfo.InvariantCulture));
        program.Run();
    }

    protected override void LoadContent()
    {
        batch = new SpriteBatch(GraphicsDevice);
        picture = new Texture2D(GraphicsDevice, Side, Side);
        var pixels = new Color[Side * Side];
        Array.Fill(pixels, Color.White);
        picture.SetData(pixels);
        var area = GraphicsDevice.Viewport;
        for (var i = 0; i < Count; i++)
        {
            pieces[i] = new Piece
            {
                Place = new(random.NextSingle() * area.Width, random.NextSingle() * area.Height),
                Speed = new(random.NextSingle() * 300 - 150, random.NextSingle() * 300 - 150),
                Depth = random.NextSingle(),
                Tint = new Color(random.NextSingle(), random.NextSingle(), 1f),
            };
        }
    }

    protected override void Update(GameTime time)
    {
        start = ThreadTime.Now;
        var area = GraphicsDevice.Viewport;
        for (var i = 0; i < pieces.Length; i++)
        {
            // By reference, since Piece is a struct and a copy would lose the changes.
            ref var piece = ref pieces[i];
            // Turns only a piece that is still heading outward. One that is outside but already on
            // its way back would otherwise flip at each update and stick to the edge.
            if (piece.Place.X < 0 && piece.Speed.X < 0 || piece.Place.X > area.Width && piece.Speed.X > 0) piece.Speed.X = -piece.Speed.X;
            if (piece.Place.Y < 0 && piece.Speed.Y < 0 || piece.Place.Y > area.Height && piece.Speed.Y > 0) piece.Speed.Y = -piece.Speed.Y;
            // A fixed sixtieth of the speed, whatever time has really passed: 150 moves a piece by
            // 2.5 pixels an update.
            piece.Place += piece.Speed / 60;
        }
    }

    protected override void Draw(GameTime time)
    {
        GraphicsDevice.Clear(Color.Purple);
        // A window 960 high gives 0.5, which draws the 64-pixel square 32 pixels wide.
        var scale = GraphicsDevice.Viewport.Height / 1920f;
        batch.Begin(SpriteSortMode.BackToFront);
        foreach (ref readonly var piece in pieces.AsSpan())
            batch.Draw(picture, piece.Place, null, piece.Tint, 0, new Vector2(Side / 2f), scale, SpriteEffects.None, piece.Depth);
        // Sorting by depth and handing over to the device happen here, so the time must be read
        // after it.
        batch.End();
        pictures++;
        // Pictures 51 to 130 are the ones that count.
        if (pictures > WarmUp) times.Add(ThreadTime.Now - start);
        if (times.Count < Measured) return;
        times.Sort();
        // Of 80 sorted times this takes the one at index 40, the upper of the two in the middle,
        // so a few slow pictures hardly matter.
        Console.WriteLine((times[Measured / 2] * 1000).ToString("0.000", CultureInfo.InvariantCulture));
        Exit();
    }

    private struct Piece
    {
        public Vector2 Place;
        public Vector2 Speed;
        public float Depth;
        public Color Tint;
    }
}
