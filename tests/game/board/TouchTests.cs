using Velvet.BoardCore;

namespace Velvet.Tests.Board;

public sealed class TouchTests : BoardTest
{
    [Fact]
    public void AHeldTouchSwapsWithTheNeighbourThatItReachesAndThenWaitsForTheBoard()
    {
        Play(NewStage());
        var cell = Match.m_ListBoard.First(static cell => Match.GetCanSwitching(cell).Count > 0);
        var (item, other) = (cell.m_Item!, Match.GetCanSwitching(cell)[0].m_Item!);
        var far = Match.m_ListBoard.First(far => far.m_Item != item && !far.m_Item!.CheackNeighbor(item)).m_Item!;

        item.OnPress(new());
        far.OnEnter(new());
        Assert.True(Match.TakesTouches);
        item.OnRelease(new());
        other.OnEnter(new());
        Assert.True(Match.TakesTouches);

        item.OnPress(new());
        other.OnEnter(new());
        item.OnRelease(new());
        do
        {
            Assert.False(Match.TakesTouches);
            far.OnPress(new());
            Assert.False(Item.SwitchStart);
            World.Step();
        }
        while (Match.m_StepType != StepType.Wait || !Match.TakesTouches);
        Assert.Equal(29, Match.m_CSD.LimitMove);
    }

    [Fact]
    public void APieceInACageRefusesASwapAndIsHeard()
    {
        var stage = NewStage();
        stage.panels[40].listinfo.Add(new() { paneltype = PanelType.Lolly_Cage, defence = 1 });
        Play(stage);
        var caged = Match.m_ListBoard[40].m_Item!;
        Match.m_ListBoard[41].m_Item!.OnPress(new());
        caged.OnEnter(new());
        Assert.Contains(Audio.Voices, static voice => voice.Clip.Name == "popup");
        Assert.True(Match.TakesTouches);
    }

    [Fact]
    public void ALevelCanStartAnewInTheMiddleOfAMove()
    {
        Play(NewStage());
        for (var i = 0; i < 5; i++)
        {
            var cell = Match.m_ListBoard.First(static cell => Match.GetCanSwitching(cell).Count > 0);
            Match.Switching(cell.m_Item!, Match.GetCanSwitching(cell)[0].m_Item!);
            Steps(12 * i);
            Match.StartGame(NewStage());
            Settle();
            Assert.Equal(30, Match.m_CSD.LimitMove);
            Assert.All(Match.m_ListBoard, static cell => Assert.True(cell.m_Item is { } item && item.m_Board == cell));
        }
        Assert.Empty(Errors);
    }
}
