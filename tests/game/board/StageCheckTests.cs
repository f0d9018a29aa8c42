using Velvet.BoardCore;

namespace Velvet.Tests.Board;

public sealed class StageCheckTests : GameTest
{
    /// <summary>The eleventh level is one of chips, so there is no such stage; behind the last level earlier ones come again.</summary>
    [Theory]
    [InlineData(9, 9), InlineData(11, 10), InlineData(2415, 1211)]
    public void AStageThatCannotBeReadGivesWayToAnother(int level, int played) => Assert.Equal(played, DataManager.StageOf(level)?.Number);

    [Fact]
    public void AWarpThatFeedsItselfIsRefused()
    {
        var stage = BoardTest.NewStage();
        Assert.Empty(StageCheck.FaultsOf(stage));
        stage.panels[0].listinfo.Add(new() { paneltype = PanelType.Warp_Out, value = 1 });
        stage.panels[72].listinfo.Add(new() { paneltype = PanelType.Warp_In, value = 1 });
        Assert.Equal(["pieces fall in a ring"], StageCheck.FaultsOf(stage));
    }
}
