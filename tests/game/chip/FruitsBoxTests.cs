using Velvet.ChipCore;

namespace Velvet.Tests.Chip;

/// <summary>Boxes of fruits go when a line is drawn over them.</summary>
public sealed class FruitsBoxTests : ChipTest
{
    private const int Moves = 30;

    [Theory]
    [InlineData("1,1", true, 0)]
    [InlineData("1,1 2,1 3,1", false, 2)]
    // Blue does not follow red, and whoever goes back takes red off again.
    [InlineData("1,1 2,1 2,2", false, 1)]
    [InlineData("1,1 2,1 1,1", true, 0)]
    // Corners join; cells further away do not.
    [InlineData("1,1 0,0 4,1", false, 1)]
    public void ALineTakesWhatItJoins(string way, bool isLeft, int strokes)
    {
        Play([[.. "g p g p g".Split(' ')], [.. "o y b o r".Split(' ')], [.. "p y r r o".Split(' ')], [.. "g o y g p".Split(' ')]]);
        var cell = Board.GetSlot(1, 1)!;
        FruitsBox.LayOn(cell);
        Settle();
        foreach (var (step, place) in way.Split(' ').Select(static place => place.Split(',').Select(int.Parse).ToArray()).Index())
        {
            var point = Camera.Main!.WorldToScreen(Board.GetSlot(place[0], place[1])!.Transform.Position).XY;
            if (step == 0) Pointer.Push(new(InputKind.Down, point));
            else Pointer.Push(new(InputKind.Move, point));
            Steps(2);
        }
        Assert.Equal(strokes, Board.slotGroup!.Transform.Children.Count(static item => item.Owner.Name == "Line(Clone)"));
        Pointer.Push(new(InputKind.Up, Pointer.Position));
        Settle();
        Assert.Equal(isLeft, cell.GetBlock() is FruitsBox);
        Assert.Equal(isLeft ? Moves : Moves - 1, Level.MoveCount);
        Assert.Empty(Errors);
    }
}
