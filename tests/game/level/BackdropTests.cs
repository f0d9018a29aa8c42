/*
 * Checks that the backdrop of a level keeps its painting and shelves, unless a picture of the
 * place seen before was taken, which then fills the camera's view.
 */
namespace Velvet.Tests;

public sealed class BackdropTests : GameTest
{
    [Theory]
    [InlineData(false, "level", true)]
    [InlineData(true, "Place", false)]
    public void APaintingGivesWayToThePlaceThatWasSeenLast(bool wasSeen, string shown, bool keepsShelves)
    {
        // This has to come before the backdrop is made, which looks for the picture when it
        // starts.
        if (wasSeen) DecorBlurImageManager.GetSourceTexture();
        var (picture, shelves) = (new SpriteRenderer { Sprite = Resources.Picture("stage/level"), Height = 3 }, new SceneObject("Shelves"));
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(4, 0, -10) }) { new Camera { Size = 5 } };
        _ = new SceneObject("Backdrop", new Transform { LocalPosition = new(0, 0, 10) }) { picture, new LevelBgAdapter { bgRenderer = picture, OnPainting = shelves } };
        Steps(1);
        Assert.Equal((shown, keepsShelves), (picture.Sprite?.Name, shelves.Active));
        // A camera of size 5 sees a height of 10. The picture moves to its x of 4 but keeps its
        // own depth.
        Assert.Equal(wasSeen ? (10, new Vector3(4, 0, 10)) : (3, new(0, 0, 10)), (picture.Height, picture.Transform.Position));
    }
}
