/*
 * Draws a picture file for each wanted chapter, so that clothes can be judged without playing. Run
 * loads the game's data, picks the chapters and makes one Preview that serves them all; the first
 * Draw lays out a sheet from the rows of ChapterWalk, and the second draws one look into one cell.
 */
using System.IO;
using SkiaSharp;
using Velvet.People;
using Velvet.Tools.Commands;

namespace Velvet.Tools.Skeletons;

/// <summary>Draws all that can be bought in the chapters, a sheet a chapter and a row a thing: her look before it, and with each of its variants.</summary>
public sealed class ChapterSheetCommand : ICommand
{
    private const int Width = 330, Height = 420, Margin = 26;

    public string Name => "chapter-sheets";

    public string Help => "DIR [CHAPTER]: draws all that can be bought in a chapter, before and after; of all chapters when none is named";

    public int Run(string[] args)
    {
        if (args.Length == 0) throw new Misuse();
        // The content folder has to be set before World.Begin and before the character table is
        // read.
        Folders.Content = Repository.Built;
        World.Begin();
        var all = CharacterDataTable.Instance!.data.SelectMany(static character => character.chapters).ToArray();
        // Without a second argument all chapters pass; otherwise the id must match exactly.
        // Failure comes before any folder is made.
        var wanted = Array.FindAll(all, chapter => args.Length == 1 || args[1] == chapter.id);
        if (wanted.Length == 0) return ICommand.Fail($"There is no chapter \"{args[1]}\". There are: {string.Join(", ", all.Select(static chapter => chapter.id))}.");
        var preview = new Preview(new Heroine().Make().Single());
        Directory.CreateDirectory(args[0]);
        foreach (var chapter in wanted) Draw(preview, ChapterView.Load(chapter)!, Path.Combine(args[0], chapter.id + ".png"));
        return 0;
    }

    private static void Draw(Preview preview, ChapterView chapter, string file)
    {
        var rows = ChapterWalk.Through(chapter).ToArray();
        // Rows stand in two halves side by side, the left one longer when the count is odd: seven
        // rows give four and three.
        var half = (rows.Length + 1) / 2;
        using var sheet = new SKBitmap(Width * 2 * (VariantData.Count + 1), (Height + Margin) * half);
        using var canvas = new SKCanvas(sheet);
        using var ink = new SKPaint { Color = new(0x4b, 0x12, 0x50) };
        using var font = new SKFont(SKTypeface.Default, 20);
        canvas.Clear(new(0xff, 0xe6, 0xee));
        foreach (var (index, (item, looks)) in rows.Index())
        {
            // Whole division comes first: with a half of 4, row 5 gives 1 and 1, so it stands in
            // the right half, second from the top.
            var (left, top) = (index / half * Width * (VariantData.Count + 1), index % half * (Height + Margin));
            canvas.DrawText(item.primary.id, left + 8, top + 20, SKTextAlign.Left, font, ink);
            // The first look is the one before buying. A thing without variants has just two
            // looks, and its other cells stay empty.
            for (var i = 0; i < looks.Count; i++) Draw(preview, canvas, SKRect.Create(left + i * Width, top + Margin, Width - 4, Height), item.taskEffect, looks[i]);
        }
        using var stream = File.Create(file);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>Draws her where the game would look at new clothes.</summary>
    private static void Draw(Preview preview, SKCanvas canvas, SKRect cell, TaskEffect effect, IEnumerable<string> look)
    {
        var (middle, height) = Portrait.ViewOf(effect);
        var zoom = cell.Height / height;
        // Measured from the middle of the view, in pixels. Its y grows upwards and the canvas
        // counts downwards, hence the minus in the translation.
        var feet = (Portrait.Standing - new Vector2(0, Portrait.Full.Y / 2) - middle) * zoom;
        canvas.Save();
        canvas.ClipRect(cell);
        canvas.Translate(cell.MidX + feet.X, cell.MidY - feet.Y);
        // Makes the preview's own height as tall as the full portrait at this zoom.
        canvas.Scale(zoom * Portrait.Full.Y / preview.Height);
        // One entry may name several parts: "a+b" is drawn as a and b.
        preview.Draw(canvas, look.SelectMany(static several => several.Split('+')), "idle", 0);
        canvas.Restore();
    }
}
