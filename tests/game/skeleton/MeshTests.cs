/*
 * Checks the meshes that MySkeletonRenderer and ArraysSimpleMeshGenerator make from a skeleton:
 * their triangle lists, materials, colours and bounds. The constructor builds a skeleton whose
 * pictures lie on two atlas pages, so that the drawing order changes material twice. Tests then
 * change slots, bones or settings, call LateRefresh or Initialize and look at the renderer. Since
 * the component works with a pair of meshes, some of them refresh more than once.
 */
using Velvet.Skeletons;

namespace Velvet.Tests.Skeletons;

public sealed class MeshTests : SkeletonTest
{
    /// <summary>
    /// Slot "a" is half transparent, "none" is empty, "b" is a triangle from the other page, and
    /// "c" is additive.
    /// </summary>
    private const string Json = """
        {"bones":[{"name":"root"}],
         "slots":[{"name":"a","bone":"root","attachment":"dot","color":"FFFFFF80"},{"name":"none","bone":"root"},{"name":"b","bone":"root","attachment":"other"},{"name":"c","bone":"root","attachment":"dot","blend":"additive"}],
         "skins":{"default":{"a":{"dot":{"width":2,"height":1}},"b":{"other":{"type":"mesh","uvs":[0,0,1,0,1,1],"triangles":[0,1,2],"vertices":[5,0,6,0,6,1]}},"c":{"dot":{"width":2,"height":1}}}}}
        """;

    private readonly MySkeletonRenderer component;
    private readonly MeshRenderer renderer;

    public MeshTests()
    {
        var asset = Asset(Json);
        asset.atlasAssets = [Pictures("""
            one.png
            size: 10,10
            dot
              xy: 0,0
              size: 2,1
              orig: 2,1

            two.png
            size: 10,10
            other
              xy: 0,0
              size: 1,1
              orig: 1,1
            """)];
        asset.atlasAssets[0]!.materials = [new("one") { MainTexture = new("first", 10, 10) }, new("two") { MainTexture = new("second", 10, 10) }];
        component = MySkeletonRenderer.NewSkelSceneObject<MySkeletonRenderer>(asset);
        renderer = component.Owner.Get<MeshRenderer>()!;
    }

    /// <summary>
    /// Asks the renderer on every use, because the mesh it shows may be another one after a
    /// refresh.
    /// </summary>
    private Mesh Mesh => renderer.Mesh!;

    [Fact]
    public void EachRunOfOneMaterialIsAListOfItsOwn()
    {
        // The first and the last run share a material but cannot be joined, since the triangle is
        // drawn between them.
        Assert.Equal(["one", "two", "one"], renderer.SharedMaterials.Select(material => material!.Name));
        // The quads have four vertices and the triangle has three, so the runs begin at vertex 0,
        // 4 and 7.
        Assert.Equal([[0, 2, 1, 2, 3, 1], [4, 5, 6], [7, 9, 8, 9, 10, 8]], Enumerable.Range(0, 3).Select(Mesh.TrianglesOf));
        // The quads reach from -1 to 1 and from -0.5 to 0.5, the triangle from 5 to 6 and from 0
        // to 1. Together that is 7 by 1.5 around (2.5, 0.25).
        Assert.Equal(new Bounds(new(2.5f, 0.25f), new(7, 1.5f)), Mesh.Bounds);
        // The colours are multiplied by their alpha, so white with 80 in hexadecimal becomes 128
        // in all four parts. The additive slot keeps its colour and gets an alpha of 0.
        Assert.Equal((new Color32(128, 128, 128, 128), new Color32(255, 255, 255, 0)), (Mesh.Colors[0], Mesh.Colors[7]));

        // Without meshes the triangle drops out, and the two quads become neighbours with one
        // material.
        component.renderMeshes = false;
        component.LateRefresh();
        Assert.Equal("one", Assert.Single(renderer.SharedMaterials)!.Name);
        // No corner of a quad lies at zero, so the last vertex is a surplus one, which has to be
        // cleared.
        Assert.Equal((8, Vector3.Zero), (component.skeleton!.drawOrder.Count * 2, Mesh.Vertices[^1]));
    }

    [Fact]
    public void TheInterfaceShowsEachRunWithItsOwnPage()
    {
        var generator = new ArraysSimpleMeshGenerator();
        var mesh = generator.GenerateMesh(component.skeleton!);
        Assert.Equal([[0, 2, 1, 2, 3, 1], [4, 5, 6], [7, 9, 8, 9, 10, 8]], Enumerable.Range(0, mesh.PartCount).Select(mesh.TrianglesOf));
        Assert.Equal(["first", "second", "first"], Enumerable.Range(0, 3).Select(part => generator.TextureOf(part)!.Name));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void PicturesComeBackAfterTheyWereGoneForOnePicture(bool renderMeshes)
    {
        var pieces = MySkeletonRenderer.NewSkelSceneObject<MySkeletonRenderer>(Asset("""
            {"bones":[{"name":"root"}],
             "slots":[{"name":"a","bone":"root","attachment":"dot"},{"name":"b","bone":"root","attachment":"dot"},{"name":"c","bone":"root","attachment":"dot"}],
             "skins":{"default":{"a":{"dot":{}},"b":{"dot":{}},"c":{"dot":{}}}}}
            """));
        pieces.renderMeshes = renderMeshes;
        // The counts go up and down and some repeat, so that both meshes of the pair meet a
        // larger, a smaller and an unchanged number of pictures.
        foreach (var shown in new[] { 3, 3, 1, 3, 1, 1, 2, 2, 3 })
        {
            for (var i = 0; i < 3; i++) pieces.skeleton!.SetAttachment("abc"[i].ToString(), i < shown ? "dot" : null);
            pieces.LateRefresh();
            int[] quads = [0, 2, 1, 2, 3, 1, 4, 6, 5, 6, 7, 5, 8, 10, 9, 10, 11, 9];
            // Six indices belong to each visible quad. What the list holds behind them is not
            // compared.
            Assert.Equal(quads.Take(shown * 6), pieces.Owner.Get<MeshRenderer>()!.Mesh!.TrianglesOf(0).Take(shown * 6));
        }
    }

    [Fact]
    public void ForeignMaterialsStayUntilTheStructureChanges()
    {
        // Both meshes of the pair have to know the structure first.
        component.LateRefresh();
        var masked = new Material("masked");
        // Replaces the materials from outside, as a mask would.
        renderer.SharedMaterials = [masked, masked, masked];
        component.skeleton!.bones.Items[0].x = 3;
        component.skeleton.UpdateWorldTransform();
        component.LateRefresh();
        // The quad's left edge moves from -1 to 2, so the vertices were refreshed while the
        // foreign material stayed.
        Assert.Equal(2, Mesh.Vertices[0].X);
        Assert.Same(masked, renderer.SharedMaterials[0]);
        // Without "b" there are fewer runs, which is a new structure, and the component sets its
        // own materials again.
        component.skeleton.SetAttachment("b", null);
        component.LateRefresh();
        Assert.Equal("one", renderer.SharedMaterials[0]!.Name);
    }

    [Fact]
    public void ASkeletonMadeAnewHasTheTrianglesOfItsNewData()
    {
        // Triangles that count as unchangeable are not written again in a normal refresh, so a new
        // skeleton has to override that.
        component.immutableTriangles = true;
        component.Initialize(true);
        component.LateRefresh();
        component.skeletonDataAsset = Asset("""
            {"bones":[{"name":"root"}],"slots":[{"name":"a","bone":"root","attachment":"dot"},{"name":"b","bone":"root","attachment":"dot"}],
             "skins":{"default":{"a":{"dot":{}},"b":{"dot":{}}}}}
            """);
        component.Initialize(true);
        Assert.Equal([0, 2, 1, 2, 3, 1, 4, 6, 5, 6, 7, 5], Mesh.TrianglesOf(0));
    }

    [Fact]
    public void SeparatorsSplitTheMeshForThoseWhoDrawItThemselves()
    {
        // The separator is an empty slot. It draws nothing but still has to split the run.
        component.separatorSlotNames = ["none"];
        var runs = "";
        component.GenerateMeshOverride +=
            instruction => runs = string.Join(", ", instruction.submeshInstructions.Select(run => $"{run.startSlot}-{run.endSlot} {run.forceSeparate}"));
        component.Initialize(true);
        Assert.StartsWith("0-1 True, ", runs);
        // With the override in place the component hands out its instructions and gives the
        // renderer no mesh.
        Assert.Null(renderer.Mesh);
    }
}
