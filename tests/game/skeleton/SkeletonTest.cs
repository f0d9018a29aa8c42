using MySkel;
using Velvet.Skeletons;

namespace Velvet.Tests.Skeletons;

/// <summary>Small skeletons written in the test, and the packaged ones.</summary>
public abstract class SkeletonTest : GameTest
{
    private const string Page = """
        page.png
        size: 100,100
        dot
          rotate: false
          xy: 10,20
          size: 20,10
          orig: 20,10
          offset: 0,0
        """;

    protected static SkeletonDataAsset Packaged(string path) => Resources.Load<SkeletonDataAsset>(path)!;

    /// <summary>A data asset whose file is the given text; its atlas has one picture, "dot", of 20 x 10 pixels.</summary>
    protected static SkeletonDataAsset Asset(string json, string name = "written") => new(name)
    {
        atlasAssets = [Pictures(Page)],
        skeletonJSON = new(name + ".json", System.Text.Encoding.UTF8.GetBytes(json)),
    };

    protected static AtlasAsset Pictures(string text) => new("pictures")
    {
        atlasFile = new("pictures.atlas", System.Text.Encoding.UTF8.GetBytes(text)),
        materials = [new Material("page") { MainTexture = Texture.White }],
    };

    protected static Skeleton Posed(string json) => new(Asset(json).GetSkeletonData(false)!);
}
