/*
 * Reads skeleton data from packaged, handwritten and damaged files and checks the poses that come
 * out or the errors that are told. The assets come from the builders in SkeletonTest, and PoseAt
 * turns a posed skeleton into one flat array of numbers, so that whole poses can be compared or
 * searched for NaN. Tests with damaged data ask for the same asset more than once and still expect
 * a single entry in Errors, so an asset has to remember that its reading failed.
 */
using System.IO;
using MySkel;
using Velvet.Skeletons;

namespace Velvet.Tests.Skeletons;

public sealed class ReadingTests : SkeletonTest
{
    [Fact]
    public void TextAndBinaryFormsGiveEqualPoses()
    {
        var folder = Path.Combine(Folders.Content, "skeletons/tests/skeletons");
        var binary = Packaged("tests/skeletons/everything");
        // Atlas and scale are borrowed from the binary asset, so that a difference in the poses
        // can only come from the skeleton file.
        var text = new SkeletonDataAsset("text")
        {
            atlasAssets = binary.atlasAssets,
            skeletonJSON = new("everything.json", File.ReadAllBytes(Path.Combine(folder, "everything.json"))),
            scale = binary.scale,
        };
        // Without this check the test could compare text with text and prove nothing.
        Assert.EndsWith(".skel", binary.skeletonJSON!.Name);
        var (a, b) = (new Skeleton(binary.GetSkeletonData(false)!), new Skeleton(text.GetSkeletonData(false)!));
        Assert.Equal(a.data.animations.Select(each => (each.name, each.duration)), b.data.animations.Select(each => (each.name, each.duration)));

        foreach (var animation in a.data.animations)
        {
            for (var moment = 0; moment < 100; moment++)
            {
                // Dividing by 99 makes the 100 moments take in both ends: moment 0 gives time 0
                // and moment 99 the full duration.
                var time = animation.duration * moment / 99;
                // Nothing here sets the skin back, so the first animation is compared with both
                // skins and the later ones with "other" alone.
                if (moment == 50) Array.ForEach([a, b], each => each.SetSkin("other"));
                var poses = new[] { a, b }.Select(each => PoseAt(each, animation.name, time)).ToArray();
                Assert.Equal(poses[0], poses[1]);
                // NaN equals NaN in the comparison above, so two poses broken in the same way
                // would pass it.
                Assert.DoesNotContain(float.NaN, poses[0]);
            }
        }
    }

    [Fact]
    public void EveryPackagedSkeletonCanBeReadAndPlayed()
    {
        var assets = Resources.LoadAll<SkeletonDataAsset>("");
        // A known name must be in the list, since the loop below would pass over an empty one
        // without a word.
        Assert.Contains("Level/Elements/SkelBrick", assets.Select(asset => asset.Name));
        foreach (var asset in assets)
        {
            var skeleton = new Skeleton(asset.GetSkeletonData(false)!);
            // Every skin is put on once, and the last one stays on for the animations.
            foreach (var skin in skeleton.data.skins) skeleton.SetSkin(skin);
            foreach (var animation in skeleton.data.animations) Assert.DoesNotContain(float.NaN, PoseAt(skeleton, animation.name, animation.duration / 2));
        }
        Assert.Empty(Errors);
    }

    /// <summary>
    /// In order: JSON that breaks off, no bones at all, a parent that does not exist, a picture
    /// that the atlas lacks, and a triangle that names corner 3 where three corners only allow 0 to
    /// 2.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("""{"bones":[]}""")]
    [InlineData("""{"bones":[{"name":"root","parent":"nobody"}]}""")]
    [InlineData("""{"bones":[{"name":"root"}],"slots":[{"name":"s","bone":"root"}],"skins":{"default":{"s":{"lost picture":{}}}}}""")]
    [InlineData("""{"bones":[{"name":"root"}],"slots":[{"name":"s","bone":"root"}],"skins":{"default":{"s":{"dot":{"type":"mesh","uvs":[0,0,1,0,1,1],"triangles":[0,1,3],"vertices":[0,0,1,0,1,1]}}}}}""")]
    public void ADamagedSkeletonIsToldOnceAndInvisible(string json)
    {
        var asset = Asset(json, "broken/one");
        var components = Enumerable.Range(0, 3).Select(_ => MySkeletonAnimation.NewSkeletonAnimationSceneObject(asset)).ToArray();
        Steps(5);
        Assert.All(components, component => Assert.Null(component.Skeleton));
        Assert.Contains("broken/one", Assert.Single(Errors));
    }

    [Fact]
    public void AMisspeltFadeIsToldAndTheOthersHold()
    {
        var asset = Asset("""{"bones":[{"name":"root"}],"animations":{"a":{},"b":{}}}""");
        (asset.fromAnimation, asset.toAnimation, asset.duration) = (["a", "a"], ["bee", "b"], [3, 2]);
        var data = asset.GetSkeletonData(false)!;
        Assert.Contains("bee", Assert.Single(Errors), StringComparison.Ordinal);
        Assert.Equal(2, asset.GetAnimationStateData()!.GetMix(data.FindAnimation("a")!, data.FindAnimation("b")!));
    }

    [Fact]
    public void ACutBinaryFileIsToldOnceWhereverItEnds()
    {
        var whole = Packaged("tests/skeletons/everything");
        var bytes = whole.skeletonJSON!.Bytes;
        // The cuts fall at 0, 97, 194 and so on, from an empty file up to one that is nearly
        // whole; the full length is never reached.
        for (var length = 0; length < bytes.Length; length += 97)
        {
            var cut = new SkeletonDataAsset("cut") { atlasAssets = whole.atlasAssets, skeletonJSON = new("cut.SKEL", bytes[..length]) };
            Assert.Null(cut.GetSkeletonData(false));
            Assert.Null(cut.GetSkeletonData(false));
            Assert.Single(Errors);
            // Errors has to be emptied for the next length, or Assert.Single would count this one
            // again.
            Errors.Clear();
        }
    }

    [Fact]
    public void ADamagedAtlasIsToldOnceAndItsSkeletonInvisible()
    {
        var asset = Asset("""{"bones":[{"name":"root"}]}""");
        asset.atlasAssets = [Pictures("page.png\nsize: a,b")];
        Assert.Null(MySkeletonAnimation.NewSkeletonAnimationSceneObject(asset).Skeleton);
        Assert.Null(MySkeletonAnimation.NewSkeletonAnimationSceneObject(asset).Skeleton);
        Assert.Contains("pictures", Assert.Single(Errors));
    }

    [Fact]
    public void PicturesLieOnTheirPageAsTheAtlasTells()
    {
        var atlas = Pictures("""
            page.png
            size: 100,100
            cut
              xy: 10,20
              size: 20,10
              orig: 40,30
              offset: 5,4
            turned
              rotate: true
              xy: 50,60
              size: 20,10
              orig: 20,10
              offset: 0,0
            """).GetAtlas()!;
        var cut = new RegionAttachment("cut", atlas.FindRegion("cut")!) { width = 40, height = 30 };
        cut.UpdateOffset();
        // The atlas counts y from the top and the UVs from the bottom: 10,20 with 20 x 10 on a
        // page of 100 gives u 0.1 to 0.3 and v 0.8 down to 0.7.
        Assert.Equal([0.1f, 0.7f, 0.1f, 0.8f, 0.3f, 0.8f, 0.3f, 0.7f], cut.UVs, Close);
        var corners = new float[8];
        cut.ComputeWorldVertices(Posed("""{"bones":[{"name":"root"}]}""").bones.Items[0], corners);
        // The whole picture of 40 x 30 is centred on the bone, so its lower left corner is
        // -20,-15. The offset 5,4 moves the cut part to -15,-11, and its size of 20 x 10 ends it
        // at 5,-1.
        Assert.Equal([-15, -11, -15, -1, 5, -1, 5, -11], corners, Close);

        // The picture's upper edge lies at the left of its place.
        var turned = new RegionAttachment("turned", atlas.FindRegion("turned")!);
        // Turned, the 20 x 10 picture takes 10 across and 20 down, from 50,60 to 60,80 on the
        // page: u 0.5 to 0.6, v 0.4 to 0.2.
        Assert.Equal([0.6f, 0.2f, 0.5f, 0.2f, 0.5f, 0.4f, 0.6f, 0.4f], turned.UVs, Close);
    }

    private static bool Close(float a, float b) => MathF.Abs(a - b) < 1e-4f;

    /// <summary>
    /// The setup pose comes first, or values that this animation does not move would remain from
    /// the one before. World transforms must be updated before bones and corners are read. Two
    /// skeletons with different numbers of corners give arrays of different length, which also fail
    /// a comparison.
    /// </summary>
    private static float[] PoseAt(Skeleton skeleton, string animation, float time)
    {
        skeleton.SetToSetupPose();
        skeleton.PoseWithAnimation(animation, time, false);
        skeleton.UpdateWorldTransform();
        // Room for 2000 corners; only the first count of them are filled and returned.
        var (verts, uvs, colors) = (new Vector3[2000], new Vector2[2000], new Color32[2000]);
        var (count, temp, min, max) = (0, new float[8], Vector3.Zero, Vector3.Zero);
        ArraysMeshGenerator.FillVerts(skeleton, 0, skeleton.drawOrder.Count, 1, true, verts, uvs, colors, ref count, ref temp, ref min, ref max);
        return
        [
            .. skeleton.bones.SelectMany(bone => new[] { bone.a, bone.b, bone.c, bone.d, bone.worldX, bone.worldY }),
            .. Enumerable.Range(0, count)
                .SelectMany(i => new[] { verts[i].X, verts[i].Y, verts[i].Z, uvs[i].X, uvs[i].Y, colors[i].R, colors[i].G, colors[i].B, colors[i].A }),
        ];
    }
}
