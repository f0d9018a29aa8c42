/*
 * Starts a level with several blocks and reads which floor pictures are shown in the empty layers
 * of its cells. The look is a static number, so it is set in prepare, before the level starts and
 * the cells are laid out.
 */
using Velvet.ChipCore;

namespace Velvet.Tests.Chip;

/// <summary>What lies below chips and blocks.</summary>
public sealed class FloorTests : ChipTest
{
    /// <summary>Where jam is spread, and only if it is asked for.</summary>
    [Theory]
    [InlineData(GoalTarget.Jelly, 0, "")]
    [InlineData(GoalTarget.Jelly, 1, "jelly-floor")]
    [InlineData(GoalTarget.Jelly, 2, "dig-blank")]
    [InlineData(GoalTarget.Jelly, 3, "tray-b")]
    [InlineData(GoalTarget.Score, 3, "")]
    public void TheFloorBelowFactoriesAndPastryBagsIsMarked(GoalTarget target, int look, string picture)
    {
        Play([["_:O3.1", "_:O6.1.1", "_:O2.1", "r"], ["b:J", "g", "@", "g"]], target, "J:9", prepare: () => Slot.jellyModeTileTestLogicIndex = look);
        var layers = Board.Cells().Select(static cell => cell.EmptyLayer).OfType<SpriteRenderer>().Where(static layer => layer.Owner.Active);
        string[] shown = [.. layers.Select(static layer => layer.Sprite!.Name)];
        // Two cells are marked, both with the same picture; look 0 and a level without the jelly
        // goal give none.
        Assert.Equal(picture == "" ? [] : [picture, picture], shown);
        Assert.Empty(Errors);
    }
}
