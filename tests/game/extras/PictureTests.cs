/*
 * Checks ImageUtil: reading a size from the head of a file, trimming clear borders and scaling.
 * Sizes are read from a temporary file, while the other tests make textures from pixel arrays and
 * compare the pixels that come back. What cannot be read gives false rather than an exception.
 */
using System.IO;
using Velvet.Extras;

namespace Velvet.Tests.Foundation;

public sealed class PictureTests : GameTest
{
    private static readonly Color32 Red = new(200, 10, 0);

    /// <summary>
    /// The second head is the first without its last byte, and even that makes the size unknown.
    /// </summary>
    [Theory]
    [InlineData("89504E470D0A1A0A 0000000D49484452 00000280 000001E0 08", "640 480")]
    [InlineData("89504E470D0A1A0A 0000000D49484452 00000280 000001E0", "no")]
    [InlineData("474946383961 4001 F000 00", "320 240")]
    [InlineData("FFD8 FFE0 0004 0000 FF FFC2 0011 08 00F0 0140 03", "320 240")]
    [InlineData("FFD8 FFDA 0004 0000 FFC2 0011 08 00F0 0140 03", "no")]
    [InlineData("FFD8 FFE0 0000 0000 0000 0000", "no")]
    [InlineData("424D 0000 0000 0000 0000 0000 0000", "no")]
    public void TheHeadOfAPictureFileTellsItsSize(string head, string expected)
    {
        var file = Path.GetTempFileName();
        File.WriteAllBytes(file, Convert.FromHexString(head.Replace(" ", "")));
        var known = ImageUtil.GetImageSize(file, out var width, out var height);
        File.Delete(file);
        Assert.Equal(expected, known ? $"{width} {height}" : "no");
        // The file is deleted by now, so this covers a missing one.
        Assert.False(ImageUtil.GetImageSize(file, out _, out _));
    }

    /// <summary>
    /// Symmetric trimming takes the smaller margin from both sides. For a pixel at 3,5 the margins
    /// are 3 and 6 across and 5 and 4 up, which leaves 10 - 6 = 4 by 10 - 8 = 2. A picture with
    /// nothing to see keeps its size.
    /// </summary>
    [Theory]
    [InlineData("3,5", false, "1 1")]
    [InlineData("3,5", true, "4 2")]
    [InlineData("0,0 9,9", false, "10 10")]
    [InlineData("7,1 8,2", false, "2 2")]
    [InlineData("", true, "10 10")]
    public void TrimmingLeavesWhatIsSeen(string seen, bool symmetric, string expected)
    {
        var pixels = new Color32[100];
        // Each place is one digit, a comma and one digit, so only 0 to 9 can be written.
        foreach (var place in seen.Split(' ', StringSplitOptions.RemoveEmptyEntries)) pixels[place[0] - '0' + (place[2] - '0') * 10] = Red;
        var trimmed = ImageUtil.TrimTexture2D(Texture.FromPixels("picture", 10, 10, pixels), symmetric);
        Assert.Equal(expected, $"{trimmed.Width} {trimmed.Height}");
        Assert.Equal(pixels.Count(pixel => pixel == Red), trimmed.GetPixels().Count(pixel => pixel == Red));
    }

    [Fact]
    public void ASmallerCopyMixesWhatEachPixelCovers()
    {
        Color32[] row = [Red, Red, new(0, 0, 0), new(100, 100, 100), default, Red];
        var texture = Texture.FromPixels("row", 6, 1, row);
        // 6 * 1.05 gives no further whole pixel, so the same texture is handed back uncopied.
        Assert.Same(texture, ImageUtil.ScaleTexture2D(texture, 1.05f, 1));
        // Each new pixel mixes two old ones. Black and 100 give 50, while a clear neighbour halves
        // only the alpha and must not darken the red.
        Assert.Equal([Red, new(50, 50, 50), Red with { A = 128 }], ImageUtil.ScaleTexture2D(texture, 0.5f, 1).GetPixels());
        Assert.Equal(row.SelectMany(color => new[] { color, color }), ImageUtil.ScaleTexture2D(texture, 2, 1).GetPixels());
    }
}
