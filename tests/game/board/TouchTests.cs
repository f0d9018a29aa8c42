/*
 * Sends touches through the pointer to a running board and checks when they swap, are refused or
 * pick up a monster, and that a level can be restarted during a move. Swipe plays a whole touch,
 * one event a step, so the tests can look at the state straight after it. They then read Match, or
 * let the board settle and count the moves left out of 30.
 */
using Velvet.BoardCore;

namespace Velvet.Tests.Board;

public sealed class TouchTests : BoardTest
{
    /// <summary>A touch that trembles swaps nothing; a short swipe does, and a quick one that is past the neighbour in the next step. All slip first.</summary>
    [Theory]
    [InlineData(0.3f, 30), InlineData(0.5f, 29), InlineData(3, 29)]
    public void AHeldTouchSwapsWithTheNeighbourThatItMakesForAndThenWaitsForTheBoard(float cells, int left)
    {
        Play(NewStage());
        // Cells at the edge are left out, so that there is a neighbour on all sides; the swap must
        // also be one that the board allows.
        var cell = Match.m_ListBoard.First(static cell => cell is { X: > 0 and < 8, Y: > 0 and < 8 } && Match.GetCanSwitching(cell).Count > 0);
        var (item, other) = (cell.m_Item!, Match.GetCanSwitching(cell)[0].m_Item!);
        Swipe(item, other, cells);
        if (left < 30) Assert.Equal((item, other), (Item.Swap_A, Item.Swap_B));
        // While the swap runs, a press on a piece must not begin another.
        while (left < 30 && !Match.TakesTouches)
        {
            other.OnPress(new());
            Assert.False(Item.SwitchStart);
            World.Step();
        }
        Settle();
        Assert.Equal(left, Match.m_CSD.LimitMove);
    }

    [Fact]
    public void APieceInACageRefusesASwapAndIsHeard()
    {
        var stage = NewStage();
        stage.panels[40].listinfo.Add(new() { paneltype = PanelType.Lolly_Cage, defence = 1 });
        Play(stage);
        // The free piece is the one touched; the cage holds its partner.
        Swipe(Match.m_ListBoard[41].m_Item!, Match.m_ListBoard[40].m_Item!, 1);
        Assert.Contains(Audio.Voices, static voice => voice.Clip.Name == "popup");
        Assert.True(Match.TakesTouches);
    }

    /// <summary>A finger that slips a little, and one that swaps.</summary>
    [Theory]
    [InlineData(0.45f, TouchState.JellyMonDrop), InlineData(1, TouchState.Switching)]
    public void AFullMonsterIsPickedUpUnlessTheTouchLeavesIt(float cells, TouchState state)
    {
        var stage = NewStage();
        stage.items[40] = ItemType.JellyMon;
        Play(stage);
        var monster = (JellyMon)Match.m_ListBoard[40].m_Item!;
        while (!monster.IsFull) monster.Eat();
        Swipe(monster, Match.m_ListBoard[41].m_Item!, cells);
        // A drop leaves the board open to touches, a swap closes it, so the state also gives the
        // second expected value.
        Assert.Equal((state, state is TouchState.JellyMonDrop), (Match.m_TouchState, Match.TakesTouches));
    }

    [Fact]
    public void ALevelCanStartAnewInTheMiddleOfAMove()
    {
        Play(NewStage());
        for (var i = 0; i < 5; i++)
        {
            var cell = Match.m_ListBoard.First(static cell => Match.GetCanSwitching(cell).Count > 0);
            Match.Switching(cell.m_Item!, Match.GetCanSwitching(cell)[0].m_Item!);
            // Restarts 0, 12, 24, 36 and 48 steps into the move, to catch it at different moments.
            Steps(12 * i);
            Match.StartGame(NewStage());
            Settle();
            Assert.Equal(30, Match.m_CSD.LimitMove);
            // The link must hold both ways: each cell has a piece, and that piece names the cell
            // as its own.
            Assert.All(Match.m_ListBoard, static cell => Assert.True(cell.m_Item is { } item && item.m_Board == cell));
        }
        Assert.Empty(Errors);
    }

    private static void Swipe(Item item, Item other, float cells)
    {
        _ = new SceneObject("Touches") { new EventSystem() };
        // A touch that comes at once still means what was there before the board.
        Until(() => !HastyTouches.Includes(PlaceOf(item)));
        var (from, way) = (PlaceOf(item), PlaceOf(other) - PlaceOf(item));
        // Exchanging x and y turns the way sideways: for a neighbour at (60, 0) the finger first
        // slips to (0, 30), half a cell across, and with cells at 0.3 then goes to (18, 0).
        var (slip, to) = (from + new Vector2(way.Y, way.X) / 2, from + cells * way);
        foreach (var touch in new InputEvent[] { new(InputKind.Down, from), new(InputKind.Move, slip), new(InputKind.Move, to), new(InputKind.Up, to) })
        {
            Pointer.Push(touch);
            Steps(1);
        }
    }

    /// <summary>
    /// Needs the camera of a started scene, so Play has to come first.
    /// </summary>
    private static Vector2 PlaceOf(Item item) => Camera.Main!.WorldToScreen(item.Transform.Position).XY;
}
