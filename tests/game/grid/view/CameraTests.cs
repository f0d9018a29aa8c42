/*
 * Checks the camera's tour between areas, its size for wide boards, and what is on view after a
 * change of area. The constructor starts a level with two areas and places the camera on the
 * first. The later tests call World.Begin and build a whole stage instead, as they need the
 * background or the piece views.
 */
using Velvet.Assets;
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>The camera of the board goes from area to area.</summary>
public sealed class CameraTests : GridTest
{
    private const int TwoFloors = 24;

    private readonly GridCamera camera = new();
    private readonly List<string> heard = [];

    public CameraTests()
    {
        Play(RandomPlayTests.Load(TwoFloors));
        _ = new SceneObject("Camera") { camera };
        camera.Init(Board, 1);
        camera.LookAtGridInitPoint(Board);
        World.Step();
        // Listened to only after the camera has taken its first place, so that "heard" holds
        // nothing but the tour.
        camera.MoveStartEvent += _ => heard.Add("start");
        camera.MoveCompleteEvent += _ => heard.Add("over");
    }

    /// <summary>Six cells with 12 units a second squared: it never reaches its full speed.</summary>
    [Fact]
    public void ATourTakesItsTimeAndTellsOfItsEndOnce()
    {
        var from = camera.Transform.Position;
        camera.LookAtSequenceExceptFirst(Board.cameraSequenceLevelBegin);
        var steps = 0;
        while (camera.isMoving && steps < 1000)
        {
            World.Step();
            steps++;
        }
        Assert.Equal(["start", "over"], heard);
        Assert.Equal(6, (camera.Transform.Position - from).Length, 0.01);
        // Speeding up over three cells and braking over three takes 2 × √(2 × 3 / 12) ≈ 1.414
        // seconds, which is 85 steps at 60 a second; up to 90 are allowed.
        Assert.InRange(steps / 60f, 1.41f, 1.5f);
    }

    [Theory, InlineData(9, 9.97f), InlineData(12, 13.29f)]
    public void ThePlaceBehindAWideBoardFillsTheView(int columns, float size)
    {
        World.Begin();
        DecorBlurImageManager.GetSourceTexture();
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        // The board has three columns; cameraColCount alone widens the view, by about 1.108 of
        // size for each column.
        GridStage.BuildScene(new SmallLevel("r g b", "b r g") { Board = $$"""{"cameraColCount": {{columns}}}""" }.Create());
        World.Step();
        var picture = LevelBgCreater.Instance!.BgAdapter.bgRenderer;
        Assert.Equal("Place", picture.Sprite!.Name);
        Assert.Equal(size, Camera.Main!.Size, 0.01f);
        // Half the picture's height has to cover the camera's size, with at most 5 percent to
        // spare.
        Assert.InRange(picture.Height / 2, size, size * 1.05f);
    }

    /// <summary>What is left behind may fall into the next area, and is seen there.</summary>
    [Fact]
    public void ASpecialPieceThatComesAlongLeavesNothingUnseenBehind()
    {
        World.Begin();
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GridStage.BuildScene(RandomPlayTests.Load(TwoFloors));
        Until(static () => Controller.IsOperatable());
        var upstairs = Board.activeRange;
        // The cells are listed first, so that replacing pieces cannot disturb the walk over them.
        foreach (var cell in Board.AllCells(upstairs).ToList())
            if (cell.element is { type: ElementType.MusicNote } note) Engine.ReplaceElement(note, ElementModel.CreateBomb(BombType.Color, ElementColor.None), true, true);
        Engine.Run();
        // A new range alone is not enough: the board must also take moves again before its pieces
        // are looked at.
        Until(() => Board.activeRange != upstairs && Controller.IsOperatable());
        // Exactly two bombs are expected, and neither may still lie in the area that was left.
        Assert.Equal([false, false], Cells().Where(static cell => cell.element is { isBomb: true }).Select(cell => upstairs.Contains(cell.pos)));
        Assert.All(Cells(), static cell => Assert.True(cell.element is null || Controller.currGridView!.GetElement(cell.element)!.Owner.Active));
    }
}
