/*
 * Checks how pictures are packed onto pages, shrunk and drawn in pairs, and how lost opacity is
 * counted in SVG text. The tests make their input in memory and keep no fields, so their order
 * does not matter.
 */
using SkiaSharp;
using Velvet.Tools.Checks;
using Velvet.Tools.Pictures;
using Velvet.Tools.Pictures.Kit;
using Picture = Velvet.Tools.Pictures.Picture;

namespace Velvet.Tests;

public sealed class PictureTests
{
    [Fact]
    public void EveryPictureGetsAPlaceOfItsOwnWithRoomAroundIt()
    {
        var random = new Random(5);
        var pictures = Enumerable.Range(0, 300).Select(i => new Picture($"p{i}", Picture.NewPixels(random.Next(1, 300), random.Next(1, 300)))).ToList();
        // Wider than PageLimit by 500: a picture beyond the limit must still get a place that lies
        // within its page.
        pictures.Add(new Picture("wide", Picture.NewPixels(AtlasPacker.PageLimit + 500, 20)));

        var pages = AtlasPacker.Pack(pictures);

        // Comparing the sorted paths finds a picture that was left out as well as one that was
        // placed twice.
        Assert.Equal(pictures.Select(p => p.Path).Order(), pages.SelectMany(p => p.Places.Keys).Select(p => p.Path).Order());
        foreach (var page in pages)
        {
            var places = page.Places.Values.ToArray();
            Assert.All(places, place => Assert.True(SKRectI.Create(page.Size).Contains(place)));
            // Rectangles that merely touch do not intersect, so this asks for at least Gap - 1
            // pixels between two places.
            for (var i = 0; i < places.Length; i++)
                for (var j = 0; j < i; j++)
                    Assert.False(SKRectI.Inflate(places[i], AtlasPacker.Gap - 1, AtlasPacker.Gap - 1).IntersectsWith(places[j]));
        }
    }

    [Fact]
    public void ShrinkingKeepsFlatColoursAndNeverLightsUpEdges()
    {
        var color = new SKColor(200, 100, 50);
        using var picture = Picture.NewPixels(256, 256);
        using (var canvas = new SKCanvas(picture)) canvas.DrawCircle(128, 128, 100, new SKPaint { Color = color, IsAntialias = true });

        using var small = Resampler.Shrink(picture, 100, 100);

        Assert.Equal(color, small.GetPixel(50, 50));
        // This pixel stems from about 5, 5 in the large picture, well outside the circle of radius
        // 100 around 128, 128.
        Assert.Equal(0, small.GetPixel(2, 2).Alpha);
        // Four bytes make a pixel, alpha last. In premultiplied pixels no colour may exceed alpha,
        // or edges would shine.
        var pixels = small.GetPixelSpan().ToArray().Chunk(4).ToArray();
        Assert.All(pixels, p => Assert.True(p[0] <= p[3] && p[1] <= p[3] && p[2] <= p[3]));
    }

    [Fact]
    public void APressedPictureTakesTheSamePlaceAsItsRestingOne()
    {
        var kit = KitPictures.Draw().ToDictionary(p => p.Path);
        var pressed = kit.Keys.Where(path => path.EndsWith("-pressed")).ToArray();

        // Assert.All passes on an empty list, so without this a changed suffix would go unnoticed.
        Assert.NotEmpty(pressed);
        Assert.All(pressed, path =>
        {
            var (down, up) = (kit[path], kit[path[..^"-pressed".Length]]);
            Assert.Equal((up.Pixels.Info.Size, up.Pad, up.Split), (down.Pixels.Info.Size, down.Pad, down.Split));
        });
    }

    /// <summary>
    /// Only opacity on a path inside the filtered group counts, even one group deeper. Opacity on
    /// the filtered group itself, fill-opacity, and paths in defs or outside the group add nothing.
    /// </summary>
    [Theory]
    [InlineData("<g filter='url(#soft)'><g><path opacity='.2'/></g></g>", 1)]
    [InlineData("<g filter='url(#soft)' opacity='.5'><path fill-opacity='.2'/></g><path opacity='.2'/>", 0)]
    [InlineData("<g filter='url(#soft)'><defs><path opacity='.2'/></defs></g>", 0)]
    public void OpacityThatWouldNotBeDrawnIsNamed(string drawing, int lost) => Assert.Equal(lost, LayerCheck.CountLost($"<svg>{drawing}</svg>"));
}
