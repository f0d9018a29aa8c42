/*
 * Sends touches, rays and pushes to objects in the world and checks what their components report.
 * Pointer places are screen pixels: 540, 960 is the origin of the world and 100 pixels make one
 * unit. The touch tests collect the events as text, so that order and number count as well as
 * content. Time passes only through Steps.
 */
namespace Velvet.Tests;

public sealed class ColliderTests : UiTest
{
    [Fact]
    public void ATouchedColliderTellsPlacesInItsOwnUnits()
    {
        var told = new List<string>();
        var board = new SceneObject("Board") { new BoxCollider { Size = new(4, 4) }, new ColliderTouch() };
        board.Transform.Position = new(1, 0, 0);
        board.Transform.LocalScale = new(2, 2, 1);
        var touch = board.Get<ColliderTouch>()!;
        touch.Began.Add(at => told.Add($"began {at.X:0.0}"));
        touch.Moved.Add(at => told.Add($"moved {at.X:0.0}"));
        touch.Ended.Add(at => told.Add($"ended {at.X:0.0}"));
        touch.LongPressed.Add(_ => told.Add("long"));

        // Pixel 540 is 0 in the world, and the board lies at 1 with scale 2: (0 - 1) / 2 = -0.5.
        // Pixel 740 is 2, hence (2 - 1) / 2 = 0.5.
        Down(540, 960);
        Move(740, 960);
        Steps(60);
        Up(740, 960);
        Assert.Equal(["began -0.5", "moved 0.5", "long", "ended 0.5"], told);

        told.Clear();
        Down(540, 960);
        Steps(60);
        // Cancelling ends the touch at its last place. The release that follows must not end it a
        // second time.
        touch.Cancel();
        Up(540, 960);
        Assert.Equal(["began -0.5", "long", "ended -0.5"], told);

        told.Clear();
        // The piece covers the middle of the board and lies nearer to the viewer, so it takes the
        // click although it has no ColliderTouch.
        new SceneObject("Piece") { new BoxCollider { Size = new(1, 1) } }.Transform.Position = new(0, 0, -5);
        Click(540, 960);
        Assert.Empty(told);

        // Beside the piece, so the board does get this touch. Once destroyed, it must not hear of
        // the release.
        Down(740, 960);
        told.Clear();
        World.Destroy(board);
        Up(740, 960);
        Assert.Empty(told);
    }

    /// <summary>A balloon floats over a board: taps mean the balloon, whole swipes the board.</summary>
    [Theory]
    [InlineData(0, "tapped")]
    [InlineData(100, "began moved ended")]
    public void ASwipeMeansWhatLiesBelowAButtonForTaps(float way, string expected)
    {
        var told = new List<string>();
        var touch = new ColliderTouch();
        _ = new SceneObject("Board") { new BoxCollider { Size = new(8, 8) }, touch };
        touch.Began.Add(_ => told.Add("began"));
        touch.Moved.Add(_ => told.Add("moved"));
        touch.Ended.Add(_ => told.Add("ended"));
        Box("Balloon", 540, 960, 300, 300).Add(new TapButton { Clicked = { () => told.Add("tapped") } });
        Steps(1);
        Down(540, 960);
        // At 640 the pointer is still on the balloon, which reaches from 390 to 690. The length of
        // the way makes it a swipe, not leaving the button.
        if (way > 0) Move(540 + way, 960);
        Up(540 + way, 960);
        Assert.Equal(expected, string.Join(' ', told));
    }

    [Fact]
    public void ARayTellsSolidBoxesFromTheNearest()
    {
        foreach (var height in new[] { 0f, 5f, 20f })
            new SceneObject($"{height}") { new SolidCollider { Size = new(2, 1, 2) } }.Transform.Position = new(0, height, 0);
        var hits = new List<RayHit>();
        // Straight down from 10, the ray meets the tops at 5.5 and 0.5, after 4.5 and 9.5, just
        // within its length of 9.6. The box at 20 lies behind its start. The nearest comes first,
        // though it was made second.
        Colliders.Cast(new(new(0.5f, 10, 0), -Vector3.Up), 9.6f, hits);
        Assert.Equal(["5:4.5", "0:9.5"], hits.ConvertAll(hit => $"{hit.Collider.Owner}:{hit.Distance}"));
    }

    [Fact]
    public void AReleasedBodyFliesUpAndFallsOutOfSight()
    {
        var body = new FallingBody { Spin = 700 };
        new SceneObject("Gem") { body };
        // A held body ignores the push.
        body.Push(new(0, 50));
        Steps(30);
        Assert.Equal(Vector3.Zero, body.Transform.Position);

        body.IsHeld = false;
        body.Push(new(10, 50));
        Steps(60);
        // Still above its start after 60 steps; only later does the fall outweigh the push.
        Assert.InRange(body.Transform.Position.Y, 3, 7);
        Steps(180);
        Assert.True(body.Transform.Position.Y < -20);
    }
}
