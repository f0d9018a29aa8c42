/*
 * Checks the small helpers that the chip board builds on: directions between cells, waiting on a
 * condition, time texts, gingerman sizes and cell arithmetic. Nothing here starts a level; only
 * the wait needs the scene, as a routine has to be stepped.
 */
using Velvet.ChipCore;
using Velvet.Extras;

namespace Velvet.Tests.Chips;

public sealed class ChipUtilsTests : GameTest
{
    private sealed class Waiter : Component;

    [Fact]
    public void SidesHaveOppositesAndSteps()
    {
        foreach (var side in Utils.allSides)
        {
            Assert.Equal(side, Utils.MirrorSide(Utils.MirrorSide(side)));
            Assert.Equal((-Utils.SideOffsetX(side), -Utils.SideOffsetY(side)), (Utils.SideOffsetX(Utils.MirrorSide(side)), Utils.SideOffsetY(Utils.MirrorSide(side))));
        }
        Assert.Equal(Utils.slantedSides.Order(), Utils.allSides.Where(Utils.IsDiagonalSide).Order());
        // The slanted side splits into its two straight parts, and 9, which has no opposite, gives
        // Side.Null.
        Assert.Equal(
            (1, 1, Side.Right, Side.Top, Side.Null),
            (
                Utils.SideOffsetX(Side.TopRight),
                Utils.SideOffsetY(Side.TopRight),
                Utils.SideHorizontal(Side.TopRight),
                Utils.SideVertical(Side.TopRight),
                Utils.MirrorSide((Side)9)));
    }

    [Fact]
    public void AConditionHasToHoldWithoutABreak()
    {
        var waiter = new Waiter();
        _ = new SceneObject("Waiter") { waiter };
        var (asked, ended) = (0, false);
        waiter.StartRoutine(Wait());
        Steps(10);
        Assert.False(ended);
        Steps(5);
        Assert.True(ended);

        System.Collections.IEnumerator Wait()
        {
            // Only the sixth question gets a no, which starts the 0.1 seconds (six steps) again.
            // Without that the wait would be over before step 10; with it the end falls between
            // steps 10 and 15.
            yield return Utils.WaitFor(() => ++asked != 6, 0.1f);
            ended = true;
        }
    }

    [Theory]
    [InlineData(59, "00:59")]
    [InlineData(3600, "01:00:00")]
    [InlineData(90061, "1d:01:01:01")]
    public void TimesAreShort(int seconds, string text) => Assert.Equal(text, Utils.GetTimeFormat(seconds));

    [Fact]
    public void GingermenComeInEightSizes()
    {
        for (var size = RescueGingerManSize.Null; size <= RescueGingerManSize.Size8x4; size++)
            Assert.Equal(size, Utils.GetRescueGingerManSize(Utils.GetRescueGingerManSizeWidth(size), Utils.GetRescueGingerManSizeHeight(size)));
        Assert.Equal(RescueGingerManSize.Null, Utils.GetRescueGingerManSize(3, 3));
    }

    /// <summary>
    /// The offset is cut towards zero before it is added: 1.9 and -1.9 become 1 and -1, so (3, 4)
    /// gives (4, 3). Cutting the sum 2.1 instead would give 2.
    /// </summary>
    [Fact]
    public void StepsAreCutToWholeCells() =>
        Assert.Equal((new IntVector2(4, 3), new IntVector2(3, 2)), (new IntVector2(3, 4) + new Vector2(1.9f, -1.9f), new IntVector2(3, 4) - new Vector2(0.5f, 2.5f)));
}
