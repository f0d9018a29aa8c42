/*
 * Checks the way from an SVG drawing to a posed skeleton, and the keeping and dyeing of drawings
 * on that way. The rig tests build a Rig, turn it into JSON, read that back with Preview and
 * measure the resulting Skeleton, so the writing and the reading are tested together. The drawing
 * tests write SVG text to a temporary file and load it through Drawing, which keeps what it has
 * drawn between calls. Their names and file contents therefore have to differ where a fresh
 * drawing is wanted.
 */
using System.IO;
using System.Threading.Tasks;
using MySkel;
using Velvet.Tools.Skeletons;
using Part = Velvet.Tools.Skeletons.Part;

namespace Velvet.Tests;

public sealed class SkeletonTests
{
    /// <summary>
    /// A rectangle from 60, 40 to 110, 130, shared by the rig tests. Its empty surroundings are not
    /// part of the picture, apart from a border of one pixel.
    /// </summary>
    private static readonly Part Part =
        Drawing.Parse("""<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200"><g id="part"><rect x="60" y="40" width="50" height="90" fill="#f00"/></g></svg>""")["part"];

    [Fact]
    public void PartsStandWhereTheyWereDrawnHoweverTheirBonesAreTurned()
    {
        var rig = new Rig("trial", 100, 150, 200, 200) { Unit = 0.5f };
        // Unit halves the bone coordinates, so the root stands at 100, 150 of the drawing. The
        // limbs lean in different directions, so a part that wrongly followed the turn of its bone
        // would miss the expected box.
        rig.Bone("root", null, 200, 300);
        rig.Limb("upper", "root", (150, 100), (190, 180));
        rig.Limb("lower", "upper", (190, 180), (120, 260));
        rig.Slot("stiff", "lower");
        rig.Slot("soft", "upper");
        rig.Skin().Region("stiff", Part);
        rig.Skin().Bend("soft", Part, 2, 3, 10, "upper", "lower");

        var skeleton = new Skeleton(Preview.Read(rig.ToJson().ToJsonString(), rig.Parts));
        var stiff = new float[RegionAttachment.CornerNumbers];
        // A grid of 2 by 3 cells has 3 x 4 = 12 corners with two numbers each.
        var soft = new float[24];
        // Slots keep the order in which they were added to the rig: stiff is 0 and soft is 1.
        foreach (var slot in skeleton.slots) slot.SetToSetupPose();
        ((RegionAttachment)skeleton.slots.Items[0].Attachment!).ComputeWorldVertices(skeleton.slots.Items[0].bone, stiff);
        ((MeshAttachment)skeleton.slots.Items[1].Attachment!).ComputeWorldVertices(skeleton.slots.Items[1], soft);

        // One empty pixel around 50 x 90, seen from the root with y up.
        Assert.Equal((-41, 11, 19, 111), Box(stiff));
        // Both ways of attaching must give the same box: left 59 - 100 = -41, right 111 - 100 =
        // 11, bottom 150 - 131 = 19, top 150 - 39 = 111.
        Assert.Equal((-41, 11, 19, 111), Box(soft));
    }

    [Fact]
    public void AKeptDrawingIsDrawnAnewWhenItsFileOrDyeChanges()
    {
        var file = Path.GetTempFileName();
        // Rewrites the same file, loads it under the same prefix and sums up the part in a line.
        // Pixel 5, 5 lies inside the rectangle even at its height of 9, so it shows the plain
        // fill.
        string Draw(int width, Func<string, string>? change = null)
        {
            File.WriteAllText(
                file,
                $"""<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200"><g id="part"><rect x="60" y="40" width="{width}" height="9" fill="#a8452f"/></g></svg>""");
            var part = Drawing.Load(file, "trial/kept/", change)["part"];
            return $"{part.Name} {part.X} {part.Width} {part.Picture.Pixels.GetPixel(5, 5)}";
        }

        Assert.Equal("trial/kept/part 59 52 #ffa8452f", Draw(50));
        // The same text again may come from what was kept, and must look the same.
        Assert.Equal("trial/kept/part 59 52 #ffa8452f", Draw(50));
        Assert.Equal("trial/kept/part 59 72 #ffa8452f", Draw(70));
        // The file is as before and only the dye differs, so the dye has to count when a kept
        // drawing is looked up.
        Assert.Equal("trial/kept/part 59 72 #ff5a2a58", Draw(70, text => Pigment.Copper.Dye(text, Pigment.Violet)));
        File.Delete(file);
    }

    [Fact]
    public void FamiliesThatAreMadeAtTheSameTimeShareADrawing()
    {
        var file = Path.GetTempFileName();
        // Another one each time, so that nothing of it is kept yet.
        File.WriteAllText(
            file,
            $"""<svg xmlns="http://www.w3.org/2000/svg" width="900" height="900"><g id="{Path.GetFileName(file)}"><rect width="900" height="900"/></g></svg>""");
        // All sixteen loads ask for the same file at once. A failed assertion in one of them comes
        // out of Parallel.For as an AggregateException and fails the test.
        Parallel.For(0, 16, _ => Assert.True(Drawing.Load(file, "trial/shared/").Has(Path.GetFileName(file))));
        File.Delete(file);
    }

    /// <summary>
    /// Colours of the copper pigment change even without a leading #, as in the filter's name. The
    /// path number 568453 and the pink ribbon are no copper colours and stay.
    /// </summary>
    [Fact]
    public void ADyeLeavesRibbonsAndNumbersAsTheyAre() => Assert.Equal(
        """<strands dark="1c0a22"/><path d="M5 568453 2" fill="#ff6fae"/><g filter="url(#soft-7-5a2a58-10)"/>""",
        Pigment.Copper.Dye("""<strands dark="5a1c26"/><path d="M5 568453 2" fill="#ff6fae"/><g filter="url(#soft-7-a8452f-10)"/>""", Pigment.Violet));

    [Fact]
    public void KeysFlowWithoutAJoltAndNeverBeyondTheirValues()
    {
        var rig = new Rig("trial", 0, 0, 1, 1);
        rig.Bone("root", null, 0, 0);
        rig.Slot("part", "root");
        rig.Skin().Region("part", Part);
        rig.Animation("move", a => a.Rotate("root", (0, 0), (1, 10), (1.5f, 40), (2, 40), (3, -20), (4, 0)));
        var data = Preview.Read(rig.ToJson().ToJsonString(), rig.Parts);
        var skeleton = new Skeleton(data);

        // Samples four seconds in steps of a hundredth, both ends included. Going back to the
        // setup pose first keeps one sample from building on the one before.
        var angles = Enumerable.Range(0, 401).Select(i =>
        {
            skeleton.SetToSetupPose();
            skeleton.PoseWithAnimation("move", i / 100f, false);
            return skeleton.bones.Items[0].rotation;
        }).ToArray();

        // Index 175 lies between two keys of 40 and must stay there, while the others fall on
        // keys.
        Assert.Equal([0, 10, 40, -20], new[] { 0, 100, 175, 300 }.Select(i => (int)System.MathF.Round(angles[i])));
        Assert.InRange(angles.Max(), 39.9f, 40.1f);
        Assert.InRange(angles.Min(), -20.1f, -19.9f);
        var steps = angles.Zip(angles.Skip(1), (a, b) => b - a).ToArray();
        // Bounds how much the speed may change from one step to the next. Straight lines between
        // the keys would fail: 30 degrees in half a second are 0.6 a step, followed by 0 after 1.5
        // seconds.
        Assert.All(steps.Zip(steps.Skip(1)), pair => Assert.InRange(System.MathF.Abs(pair.Second - pair.First), 0, 0.4f));
    }

    /// <summary>
    /// The corners alternate x and y. Rounding to whole pixels removes small floating-point errors
    /// before the box is compared.
    /// </summary>
    private static (int Left, int Right, int Bottom, int Top) Box(float[] corners)
    {
        var xs = corners.Where((_, i) => i % 2 == 0).Select(x => (int)System.MathF.Round(x)).ToArray();
        var ys = corners.Where((_, i) => i % 2 == 1).Select(y => (int)System.MathF.Round(y)).ToArray();
        return (xs.Min(), xs.Max(), ys.Min(), ys.Max());
    }
}
