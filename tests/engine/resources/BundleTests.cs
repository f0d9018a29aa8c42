/*
 * Checks that a bundle, which is a zip file, is opened once, finds its assets by path and gives
 * null when it is missing or torn. Each test works in a temporary folder of its own.
 */
using System.IO;
using System.IO.Compression;

namespace Velvet.Tests;

public sealed class BundleTests
{
    private readonly string folder = Directory.CreateTempSubdirectory("velvet-bundles-").FullName;

    public BundleTests() => World.Begin();

    [Fact]
    public void AssetsAreFoundByTheirFullPaths()
    {
        var file = Path.Combine(folder, "story");
        using (var zip = ZipFile.Open(file, ZipArchiveMode.Create))
        {
            // The writer must be closed before the next entry is made, because a zip being created
            // allows one open entry at a time.
            using (var text = new StreamWriter(zip.CreateEntry("Assets/Story/step1.txt").Open())) text.Write("Once");
            // The entry is empty: the object itself comes from the builder registered under the
            // same path without its ending.
            zip.CreateEntry("Assets/Story/Box.template");
        }
        Templates.Register("Assets/Story/Box", () => new SceneObject("Box"));

        var bundle = Bundle.Open(file)!;

        // A small first letter in "assets" is forgiven, while one in the file name, as in
        // box.template below, is not.
        Assert.Equal("Once", bundle.Load<TextAsset>("assets/Story/step1.txt")!.Text);
        Assert.Equal("Box", bundle.Load<SceneObject>("Assets/Story/Box")!.Name);
        Assert.True(bundle.Has("Assets/Story/Box.template"));
        Assert.False(bundle.Has("Assets/Story/box.template"));
        Assert.Null(bundle.Load<TextAsset>("Assets/Story/step2.txt"));
        Assert.Same(bundle, Bundle.Open(file));
        bundle.Close();
        Assert.NotSame(bundle, Bundle.Open(file));
    }

    [Fact]
    public void AnUnreadableBundleIsNone()
    {
        var file = Path.Combine(folder, "torn");
        File.WriteAllText(file, "PK");
        Assert.Null(Bundle.Open(file));
        Assert.Null(Bundle.Open(file + "-missing"));
    }
}
