/*
 * Checks the colours that a Gradient gives to the four corners of a box. The corners are made by
 * hand from local places turned into world positions, and Change is called directly, so no drawing
 * takes part.
 */
namespace Velvet.Tests;

public sealed class GradientTests : UiTest
{
    /// <summary>Greys of the corners at the lower left, the lower right, the upper left and the upper right.</summary>
    [Theory]
    [InlineData(Gradient.Type.Vertical, 0, new[] { 0f, 0, 1, 1 })]
    [InlineData(Gradient.Type.Horizontal, 0, new[] { 0f, 1, 0, 1 })]
    [InlineData(Gradient.Type.Horizontal, 0.25f, new[] { 0f, 0.75f, 0, 0.75f })]
    [InlineData(Gradient.Type.Vertical, -0.25f, new[] { 0.25f, 0.25f, 1, 1 })]
    public void ColoursGoAcrossTheGraphic(Gradient.Type type, float offset, float[] greys)
    {
        // From black to white, a grey is the share of the way: offset 0.25 lowers the right side
        // from 1 to 0.75.
        var gradient = new Gradient { GradientType = type, Offset = offset, StartColor = Color.Black, EndColor = Color.White };
        var box = Box("Box", 300, 400, 200, 100);
        box.Add(gradient);
        Vertex[] corners =
        [
            .. new[] { new Vector3(-100, -50), new(100, -50), new(-100, 50), new(100, 50) }.Select(place =>
                new Vertex { Position = box.Transform.PointToWorld(place), Color = Color.White }),
        ];
        gradient.Change(corners, box.Get<Image>()!);
        Assert.Equal(greys, corners.Select(static corner => MathF.Round(((Color)corner.Color).R, 2)));
    }
}
