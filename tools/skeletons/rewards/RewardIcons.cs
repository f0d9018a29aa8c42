/*
 * Makes square icons from the reward rigs in their setup pose. For each entry of Icons, Portrait
 * draws the rig on a roomy transparent canvas, SeenPart finds the pixels that show, Cut scales the
 * square around them to the icon's size, and a soft shadow with the atlas folder's settings is
 * laid under the result.
 */
using SkiaSharp;
using Velvet.Tools.Pictures;
using Picture = Velvet.Tools.Pictures.Picture;

namespace Velvet.Tools.Skeletons;

/// <summary>The icons of what players are given: the things themselves at rest, so that what lies in a bar is what flies into it.</summary>
public static class RewardIcons
{
    private const string Atlas = "icons";

    /// <summary>The canvas on which a thing is drawn before its icon is cut out.</summary>
    private const int Room = 900;

    /// <summary>
    /// Skeleton must equal a path made by Rewards exactly, or the lookup in Draw throws; Size is
    /// the icon's side in pixels.
    /// </summary>
    private static readonly (string Icon, string Skeleton, int Size)[] Icons =
    [
        ("coin", "Effects/Skel/Gold", 256),
        ("gem", "Effects/Skel/Gem", 256),
        ("star", "Effects/Skel/Star", 256),
        ("gift", "Effects/Skel/GiftBox", 256),
    ];

    /// <summary>
    /// Runs lazily: nothing is made until the pictures are enumerated, and the large canvas is
    /// disposed when the next one is asked for.
    /// </summary>
    public static IEnumerable<Picture> Draw()
    {
        var shadow = new PictureFolder(Atlas).Settings.Shadow;
        var rigs = new Rewards().Make().ToDictionary(rig => rig.Path);
        foreach (var (icon, skeleton, size) in Icons)
        {
            using var thing = Portrait(rigs[skeleton]);
            yield return SoftShadow.Under(new($"{Atlas}/{icon}", Cut(thing, size)), shadow);
        }
    }

    private static SKBitmap Portrait(Rig rig)
    {
        var pixels = Picture.NewPixels(Room, Room);
        using var canvas = new SKCanvas(pixels);
        // The root stands at three quarters of the height, leaving 675 pixels above it and 225
        // below. The rig's longer side becomes 450 pixels: the gift box, 400 by 440, is scaled by
        // about 1.02.
        canvas.Translate(Room / 2f, Room * 0.75f);
        canvas.Scale(Room / 2f / Math.Max(rig.Width, rig.Height));
        new Preview(rig).Draw(canvas, ["default"], null, 0);
        return pixels;
    }

    /// <summary>What is seen fills the square.</summary>
    private static SKBitmap Cut(SKBitmap drawn, int size)
    {
        var body = SeenPart(drawn);
        // The longer side decides, so nothing is cropped or stretched: a body of 400 by 300 keeps
        // 50 empty pixels above and below.
        var side = Math.Max(body.Width, body.Height);
        var from = SKRect.Create(body.MidX - side / 2f, body.MidY - side / 2f, side, side);
        var icon = Picture.NewPixels(size, size);
        using var canvas = new SKCanvas(icon);
        using var image = SKImage.FromBitmap(drawn);
        canvas.DrawImage(image, from, SKRect.Create(size, size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return icon;
    }

    private static SKRectI SeenPart(SKBitmap drawn)
    {
        // Pixels with an alpha of 12 or less don't count, so a faint fringe can't shrink the icon.
        // A drawing with nothing above that makes Min throw.
        const byte Faint = 12;
        var seen = Enumerable.Range(0, drawn.Width * drawn.Height)
            .Where(i => drawn.GetPixel(i % drawn.Width, i / drawn.Width).Alpha > Faint).Select(i => (X: i % drawn.Width, Y: i / drawn.Width)).ToList();
        // Right and bottom lie one past the last seen pixel: columns 10 to 19 give 10 and 20, a
        // width of 10.
        return new(seen.Min(at => at.X), seen.Min(at => at.Y), seen.Max(at => at.X) + 1, seen.Max(at => at.Y) + 1);
    }
}
