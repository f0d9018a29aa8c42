/*
 * Checks where bones, meshes and pictures end up after a skeleton is posed: inherited transforms,
 * the three kinds of constraints, keyed changes and skins. A test writes a small skeleton as JSON,
 * and Posed returns it ready to measure. After a change to a bone, a constraint or a flip,
 * UpdateWorldTransform has to run before world values are read. Expected values are worked out by
 * hand and compared within tolerances that allow for the approximated angles.
 */
using MySkel;

namespace Velvet.Tests.Skeletons;

public sealed class PoseTests : SkeletonTest
{
    /// <summary>
    /// For values that come out without the approximated angles, apart from rounding.
    /// </summary>
    private const float Exact = 0.0001f;

    /// <summary>What angles by table and by approximation may be off, on lengths of about ten.</summary>
    private const float Near = 0.1f;

    [Fact]
    public void RightAnglesAreExactAndTheArcTangentIsTheKnownApproximation()
    {
        // Multiples of 90 degrees must be exact, or upright bones would lean a little. The arc
        // tangent of two zeros is 0 and not an error.
        Assert.Equal((1, 1, -1, 0), (MathUtils.SinDeg(90), MathUtils.CosDeg(0), MathUtils.SinDeg(-90), MathUtils.Atan2(0, 0)));
        // The true value is 0.7853982, so the approximation is off by about 0.004 here. The
        // tolerances of the constraint tests follow from such errors.
        Assert.Equal(0.7895464f, MathUtils.Atan2(1, 1), Exact);
    }

    [Theory]
    [InlineData("normal", 0, 3, 2, 0)]
    [InlineData("onlyTranslation", -1, 0, 0, 1)]
    [InlineData("noRotationOrReflection", -3, 0, 0, 2)]
    [InlineData("noScale", 0, 1, 1, 0)]
    [InlineData("noScaleOrReflection", 0, 1, 1, 0)]
    public void ABoneTakesOverWhatItsModeTells(string mode, float a, float b, float c, float d)
    {
        // The parent is turned by a quarter, scaled by 2 along and by 3 across, and mirrored.
        var skeleton = Posed($$"""{"bones":[{"name":"root","rotation":90,"scaleX":2,"scaleY":3},{"name":"child","parent":"root","x":5,"transform":"{{mode}}"}]}""");
        // Flipping changes nothing by itself. It takes effect in the update that follows.
        skeleton.flipX = true;
        skeleton.UpdateWorldTransform();
        var child = skeleton.FindBone("child")!;
        // The position follows the parent in every mode: 5 along an axis that is scaled by 2 and
        // points up gives (0, 10).
        Assert.Equal((0f, 10f), (MathF.Round(child.worldX, 3), child.worldY));
        // The modes differ in the matrix. In the normal one the parent's x axis (0, 2) and y axis
        // (-3, 0) are mirrored to (0, 2) and (3, 0), which reads 0, 3, 2, 0 row by row.
        Assert.Equal([a, b, c, d], [child.a, child.b, child.c, child.d], (x, y) => MathF.Abs(x - y) < 0.02f);
    }

    /// <summary>
    /// The target at (10, 10) can be reached in two ways, with the elbow at (10, 0) or at (0, 10),
    /// and the bend direction chooses between them.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 90)]
    [InlineData(-1, 90, 0)]
    public void TwoBonesBendToReachTheirTarget(int bend, float upper, float lower)
    {
        var skeleton = Posed(Arm);
        skeleton.ikConstraints.Items[0].bendDirection = bend;
        skeleton.UpdateWorldTransform();
        Assert.Equal(upper, skeleton.FindBone("upper")!.WorldRotationX, 0.6f);
        Assert.Equal(lower, skeleton.FindBone("lower")!.WorldRotationX, 0.6f);
        AssertTip(skeleton, 10, 10);

        // Out of reach they point at it.
        (skeleton.FindBone("target")!.x, skeleton.FindBone("target")!.y) = (0, 50);
        skeleton.UpdateWorldTransform();
        // Both lengths together are 20, so the tip stops at 20 on the way to 50.
        AssertTip(skeleton, 0, 20);

        // With a mix of 0 the constraint has no say, and the arm lies straight along x as in its
        // set-up pose.
        skeleton.ikConstraints.Items[0].mix = 0;
        skeleton.UpdateWorldTransform();
        AssertTip(skeleton, 20, 0);
    }

    [Fact]
    public void TwoBonesReachTheirTargetBelowAnUnevenlyScaledParent()
    {
        var skeleton = Posed(Arm);
        // With y halved, the lower bone reaches 10 along the upper one but 5 across it. Its length
        // depends on its direction, so the solution for two fixed lengths would miss the target.
        skeleton.FindBone("upper")!.scaleY = 0.5f;
        skeleton.FindBone("target")!.y = 4;
        skeleton.UpdateWorldTransform();
        AssertTip(skeleton, 10, 4);
    }

    [Fact]
    public void OneBoneTurnsTowardsItsTargetByItsMix()
    {
        var skeleton = Posed("""
            {"bones":[{"name":"root"},{"name":"eye","parent":"root","length":10},{"name":"target","parent":"root","y":20}],
             "ik":[{"name":"look","bones":["eye"],"target":"target","mix":0.5}]}
            """);
        // The target is straight above, at 90 degrees, and a mix of 0.5 goes half of the way from
        // 0.
        Assert.Equal(45, skeleton.FindBone("eye")!.arotation, Exact);
        (skeleton.FindBone("target")!.x, skeleton.FindBone("target")!.y) = (30, 0);
        skeleton.UpdateWorldTransform();
        Assert.Equal(0, skeleton.FindBone("eye")!.arotation, Exact);
    }

    [Fact]
    public void ABoneFollowsATargetByEachOfItsMixes()
    {
        var skeleton = Posed("""
            {"bones":[{"name":"root"},{"name":"target","parent":"root","x":10,"y":20,"rotation":90,"scaleX":3},{"name":"follower","parent":"root"}],
             "transform":[{"name":"follow","bones":["follower"],"target":"target","x":2,"translateMix":0.5,"scaleMix":0.25,"shearMix":0}]}
            """);
        // The offset of 2 lies along the target's x axis, which points up and is three times as long.
        var bone = skeleton.FindBone("follower")!;
        // The offset point is (10, 20 + 2 × 3) = (10, 26), and half of the way to it is (5, 13).
        // The rotation is taken over in full, and the scale goes a quarter of the way from 1 to 3,
        // which is 1.5.
        Assert.Equal([5, 13, 90, 1.5f], [bone.worldX, bone.worldY, bone.WorldRotationX, bone.WorldScaleX], (a, b) => MathF.Abs(a - b) < 0.01f);
        // The constraint has changed the world transform directly, so the applied local values no
        // longer describe it.
        Assert.False(bone.appliedValid);

        var follow = skeleton.transformConstraints.Items[0];
        (follow.rotateMix, follow.translateMix, follow.scaleMix) = (0, 0, 0);
        skeleton.UpdateWorldTransform();
        // With all mixes at 0 the constraint leaves the bone alone, and its applied values hold
        // again.
        Assert.Equal((0f, true), (bone.worldX, bone.appliedValid));
    }

    /// <summary>
    /// The position is a share of the path's length of 100, and the second bone follows by the
    /// first one's length of 10. Before 0 and after 1 the line goes on straight, so -0.1 gives -10
    /// and 1.1 gives 110.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 25, 35, 90)]
    [InlineData(-0.1f, -10, 0, 90)]
    [InlineData(1.1f, 110, 120, 90)]
    public void BonesStandOnAPathAndBeyondItsEnds(float position, float first, float second, float angle)
    {
        // An upright line of 100 with control points that give even steps.
        var skeleton = Posed("""
            {"bones":[{"name":"root"},{"name":"one","parent":"root","length":10},{"name":"two","parent":"root","length":10}],
             "slots":[{"name":"way","bone":"root","attachment":"line"}],
             "path":[{"name":"line up","bones":["one","two"],"target":"way"}],
             "skins":{"default":{"way":{"line":{"type":"path","vertexCount":6,"lengths":[100],
                "vertices":[0,-30, 0,0, 0,33.333333, 0,66.666667, 0,100, 0,130]}}}}}
            """);
        skeleton.pathConstraints.Items[0].position = position;
        skeleton.UpdateWorldTransform();
        var (one, two) = (skeleton.FindBone("one")!, skeleton.FindBone("two")!);
        Assert.Equal([0, first, 0, second], [one.worldX, one.worldY, two.worldX, two.worldY], (a, b) => MathF.Abs(a - b) < Near);
        Assert.Equal(angle, one.WorldRotationX, Near);

        // Without both mixes the bones have to return to where their own data puts them, with
        // nothing kept from the update before.
        skeleton.pathConstraints.Items[0].rotateMix = skeleton.pathConstraints.Items[0].translateMix = 0;
        skeleton.UpdateWorldTransform();
        Assert.Equal(0, one.worldY);
    }

    [Fact]
    public void KeysMoveMeshesShowPicturesAndChangeTheDrawingOrder()
    {
        var skeleton = Posed("""
            {"bones":[{"name":"root"}],
             "slots":[{"name":"back","bone":"root","attachment":"dot"},{"name":"middle","bone":"root"},{"name":"front","bone":"root"}],
             "skins":{"default":{"back":{"dot":{"type":"mesh","uvs":[0,0,1,0,1,1],"triangles":[0,1,2],"vertices":[0,0,10,0,10,10]}},"middle":{"dot":{}}}},
             "animations":{"all":{
               "slots":{"middle":{"attachment":[{"time":0.5,"name":"dot"},{"time":1,"name":null}]}},
               "deform":{"default":{"back":{"dot":[{"time":0},{"time":1,"offset":2,"vertices":[4]}]}}},
               "drawOrder":[{"time":0.5,"offsets":[{"slot":"back","offset":2}]},{"time":1}]}}}
            """);
        // Poses the skeleton at the given time and sums up the drawing order, the picture in the
        // middle slot and the x of the mesh's second corner.
        string Shown(float time)
        {
            skeleton.PoseWithAnimation("all", time, false);
            var corners = new float[6];
            ((MeshAttachment)skeleton.FindSlot("back")!.Attachment!).ComputeWorldVertices(skeleton.FindSlot("back")!, corners);
            return $"{string.Join(' ', System.Linq.Enumerable.Select(skeleton.drawOrder, slot => slot.data.name))}, {skeleton.FindSlot("middle")!.Attachment?.Name}, {corners[2]}";
        }

        // The corner moves from 10 by up to 4 over one second, which is 11 after a quarter.
        // Pictures and order do not blend and wait for their keys at 0.5.
        Assert.Equal("back middle front, , 11", Shown(0.25f));
        Assert.Equal("middle front back, dot, 12", Shown(0.5f));
        // The last keys take the picture away and, having no offsets, bring back the set-up order.
        Assert.Equal("back middle front, , 14", Shown(1));
    }

    [Fact]
    public void ANewSkinTakesTheOldOnesPlaceAndUnknownNamesAreErrors()
    {
        var skeleton = Posed("""
            {"bones":[{"name":"root"}],"slots":[{"name":"hat","bone":"root","attachment":"hat"}],
             "skins":{"default":{},"red":{"hat":{"hat":{"name":"red hat","path":"dot"}}},"blue":{"hat":{"hat":{"name":"blue hat","path":"dot"}}}}}
            """);
        var hat = skeleton.FindSlot("hat")!;
        // The slot asks for "hat", but the default skin has none, so it stays empty until a skin
        // provides one.
        Assert.Null(hat.Attachment);
        skeleton.SetSkin("red");
        Assert.Equal("red hat", hat.Attachment!.Name);
        // Both skins know their picture as "hat", so the new one replaces the old under the same
        // key although the names differ.
        skeleton.SetSkin("blue");
        Assert.Equal("blue hat", hat.Attachment.Name);
        Assert.StartsWith("Skin not found: green", Assert.Throws<ArgumentException>(() => skeleton.SetSkin("green")).Message);
        Assert.StartsWith("Attachment not found: wig, for slot: hat", Assert.Throws<ArgumentException>(() => skeleton.SetAttachment("hat", "wig")).Message);
        // The failed calls must not have changed what is shown.
        Assert.Equal("blue hat", hat.Attachment.Name);
    }

    private const string Arm = """
        {"bones":[{"name":"root"},{"name":"upper","parent":"root","length":10},{"name":"lower","parent":"upper","x":10,"length":10},{"name":"target","parent":"root","x":10,"y":10}],
         "ik":[{"name":"reach","bones":["upper","lower"],"target":"target"}]}
        """;

    /// <summary>
    /// The point (10, 0) in the lower bone's own space is its far end, so this measures where the
    /// whole chain arrives, whatever the angles are.
    /// </summary>
    private static void AssertTip(Skeleton skeleton, float x, float y)
    {
        var (tipX, tipY) = skeleton.FindBone("lower")!.LocalToWorld(10, 0);
        Assert.Equal([x, y], [tipX, tipY], (a, b) => MathF.Abs(a - b) < Near);
    }
}
