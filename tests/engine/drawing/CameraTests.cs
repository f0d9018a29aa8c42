/*
 * Checks how points pass between world, screen and view, which camera counts as the main one, and
 * how the portrait view is fitted into a window. Screen places are counted from the lower left, on
 * 1080 by 1920 pixels whatever the window measures. New hangs each camera on an object of its own.
 */
namespace Velvet.Tests;

public sealed class CameraTests : WorldTest
{
    [Fact]
    public void APointTravelsFromTheBoardThroughTheScreenToTheHud()
    {
        var board = New(new(0, 0, -50), size: 9.6f);
        var hud = New(new(100, 200, -10), size: 1);

        // Size is half the height of the view, so this is its upper right corner; the depth is the
        // distance from the camera, 0 - (-50) = 50.
        var onScreen = board.WorldToScreen(new(5.4f, 9.6f, 0));
        Assert.Equal(new Vector3(1080, 1920, 50), onScreen);
        // With a size of 1, 960 pixels make a unit: 100 + 540 / 960 = 100.5625 and 200 + 960 / 960
        // = 201.
        Assert.Equal(new Vector3(100.5625f, 201, 40), hud.ScreenToWorld(onScreen));
        Assert.Equal(new Vector3(0.5f, 0.5f, 50), board.WorldToView(Vector3.Zero));
    }

    [Fact]
    public void ATurnedCameraFindsItsWayBack()
    {
        var camera = New(new(1, 2, -30), size: 4);
        camera.Transform.Angles = new(20, 30, 40);
        foreach (var point in new Vector3[] { (0, 0, 0), (3, -2, 5), (1, 2, -29) })
            Assert.Equal(0, Vector3.Distance(point, camera.ScreenToWorld(camera.WorldToScreen(point))), 0.0001);
    }

    [Fact]
    public void TheMainCameraIsTheTaggedOneThatIsOn()
    {
        Assert.True(Camera.Main == null);
        var first = New(Vector3.Zero, 1);
        var tagged = New(Vector3.Zero, 1);
        tagged.Owner.Tag = "MainCamera";
        Assert.Same(tagged, Camera.Main);
        tagged.Enabled = false;
        Assert.Same(first, Camera.Main);
    }

    /// <summary>
    /// In the second case 1080 * 9 / 16 = 607.5 is rounded to 608, which leaves (1920 - 608) / 2 =
    /// 656 at each side.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 0, 0, 1080, 1920)]
    [InlineData(1920, 1080, 656, 0, 608, 1080)]
    [InlineData(540, 2000, 0, 520, 540, 960)]
    [InlineData(1, 1, 0, 0, 1, 1)]
    public void TheViewLiesInTheMiddleOfAnyWindow(int windowWidth, int windowHeight, int x, int y, int width, int height) =>
        Assert.Equal(new Portrait(x, y, width, height), Portrait.In(windowWidth, windowHeight));

    [Fact]
    public void APlaceOfTheWindowIsAPlaceOfTheScreenFromTheLowerLeft()
    {
        // The view is 540 wide and begins at 600, so a window pixel spans two of the screen and
        // its middle lies at 1.
        var portrait = Portrait.In(1740, 960);
        Assert.Equal(new Vector2(1, 1919), portrait.ToScreen(600, 0));
        Assert.Equal(new Vector2(1079, 1), portrait.ToScreen(1139, 959));
        Assert.False(Screen.Contains(portrait.ToScreen(599, 0)));
    }

    private static Camera New(Vector3 place, float size)
    {
        var camera = new Camera { Size = size };
        new SceneObject("Camera") { camera }.Transform.Position = place;
        return camera;
    }
}
