/*
 * Checks that a font's file bytes can be collected once the font is out of use, even after drawing
 * a glyph.
 */
using System.IO;
using System.Runtime.CompilerServices;

namespace Velvet.Tests;

public sealed class FontTests
{
    [Fact]
    public void AFontThatNothingUsesGivesItsFileBack()
    {
        var file = UseOne();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        // Takes what became free only when the finalisers ran.
        GC.Collect();
        Assert.False(file.IsAlive);
    }

    /// <summary>
    /// Inlined, it could leave the bytes referenced from the test's own frame.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference UseOne()
    {
        var bytes = File.ReadAllBytes(Path.Combine(Folders.Content, "fonts", "LilitaOne.ttf"));
        Assert.NotNull(new Font("font", bytes).Rasterise(glyph: 20, pixels: 30).Coverage);
        return new(bytes);
    }
}
