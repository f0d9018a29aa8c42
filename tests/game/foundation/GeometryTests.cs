/*
 * Checks the geometry helpers of GPUtils against values that can be worked out by hand. Tangents,
 * angles, areas and curves are pure calculations on their arguments. The rectangle test places
 * scene objects and a camera, and its calls build on each other, since the mark keeps the position
 * and parent it was given before.
 */
using Velvet.BoardCore;

namespace Velvet.Tests.Foundation;

public sealed class GeometryTests : GameTest
{
    [Theory]
    [InlineData(1, 1)]
    [InlineData(1, 3)]
    [InlineData(3, 1)]
    public void OuterTangentsMeetBothCirclesAtRightAngles(float first, float second)
    {
        var a = new ButterFlyItem.Circle { position = new(1, 2, 5), radius = first };
        var b = new ButterFlyItem.Circle { position = new(7, -1, 5), radius = second };
        var tangents = GPUtils.FindOuterTangents(a, b);
        // c1 is the smaller circle, or the first argument when both are equal. The tangent points
        // aren't swapped with it: c1Tan1 and c1Tan2 lie on the first argument, as the distances
        // below show.
        Assert.Same(first > second ? b : a, tangents.c1);
        foreach (var (onA, onB) in new[] { (tangents.c1Tan1, tangents.c2Tan1), (tangents.c1Tan2, tangents.c2Tan2) })
        {
            Assert.Equal((first, second), (MathF.Round(Vector3.Distance(onA, a.position), 4), MathF.Round(Vector3.Distance(onB, b.position), 4)));
            // A tangent is perpendicular to the radius at the point where it touches.
            Assert.Equal(0, Vector3.Dot(onB - onA, onA - a.position), 3);
            // Radii pointing the same way mean an outer tangent; for one crossing between the
            // circles they would be opposed.
            Assert.True(Vector3.Dot(onA - a.position, onB - b.position) > 0);
        }
        // Circles with a common centre have no such tangent, and the result is NaN instead of an
        // exception.
        Assert.True(float.IsNaN(GPUtils.FindOuterTangents(a, new() { position = a.position, radius = 9 }).betaRad));
    }

    [Fact]
    public void AnglesAndAreasTellTheirSide()
    {
        Assert.Equal(
            (90, -90, 0),
            (GPUtils.SignedAngle(Vector2.Right, Vector2.Up), GPUtils.SignedAngle(Vector2.Up, Vector2.Right), GPUtils.SignedAngle(default, Vector2.Up)));
        Assert.Equal([-135, -45, 45, 0], new Vector3[] { new(1, -1), new(-1, 1), new(1, 1), default }.Select(v => MathF.Round(GPUtils.VisualRotationAngleUpAxis(v), 3)));
        // The corners run counterclockwise, which gives a negative area.
        Vector2[] square = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
        Assert.Equal((-1, 0), (GPUtils.SignedArea(square), GPUtils.SignedArea(square[..1])));
    }

    [Fact]
    public void CurvesAndRangesEndAtTheirEnds()
    {
        Assert.Equal((new Vector2(1, 2), new Vector2(5, 6)), (At(-1), At(2)));
        // Halfway between 2 and 4 is 3, and 7 is held at the end value 4. The delay is just
        // carried along and doesn't shift the intensity.
        var change = default(GPUtils.IntensityChange).IntensityRange(2, 4).EaseCurve(new(0, 0, 1, 1)).Delay(3);
        Assert.Equal((2, 3, 4, 3), (change.Intensity(0), change.Intensity(0.5f), change.Intensity(7), change.delay));

        static Vector2 At(float t) => GPUtils.CubicBezier(new(1, 2), new(9, 9), new(-9, 9), new(5, 6), t);
    }

    [Fact]
    public void MasksAndColoursAreFoundByNumber()
    {
        // The result is the place of the highest set bit: 10 is 1010 in binary, which gives 3.
        // Zero and negative masks give 31.
        Assert.Equal([31, 31, 0, 3, 3], new[] { 0, -5, 1, 8, 10 }.Select(GPUtils.ToLayer));
        Assert.Equal((new Color(1, 0, 0), new Color(0, 1, 0)), (GPUtils.colorProvider.GetColor(-1), GPUtils.colorProvider.GetColor(9)));
    }

    [Fact]
    public void RectanglesFindTheirPlaceInsideOthers()
    {
        var (board, mark) = (RectTransform.At(0, 0, 400, 200), RectTransform.At(900, -900, 100, 100));
        _ = new SceneObject("Board", board);
        _ = new SceneObject("Mark", mark);
        GPUtils.uiUtil.RestrictRectTransform(mark, board);
        // The board reaches from -200 to 200 and -100 to 100; less half the mark's size of 100,
        // that leaves 150 and -50.
        Assert.Equal(new(150, -50), mark.Position);
        GPUtils.uiUtil.PositionRectInsideRect(board, mark, new(100, 50));
        Assert.Equal(new(-100, -50), mark.Position);

        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Size = 50;
        mark.SetParent(board);
        GPUtils.uiUtil.AnchorRectInsideScreen(mark, camera);
        // The camera's size is half the visible height, so 50 gives 100, and 9/16 of that is
        // 56.25.
        Assert.Equal(new(56.25f, 100), mark.Size);
    }
}
