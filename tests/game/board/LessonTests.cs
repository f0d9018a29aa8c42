/*
 * Checks the lessons that the first levels give: when they come back, how early a tap counts and
 * what the shown swap makes. BeginsToTeach builds a new world for each run, while what the player
 * has learned lasts across runs. Page 1 is the one that asks for the player's action, and page 0
 * means that it was taken.
 */
using gemRound;
using Velvet.BoardCore;

namespace Velvet.Tests.Board;

public sealed class LessonTests : BoardTest
{
    /// <summary>What the pieces around a lesson's swap may be: enough boards to meet each colour beside it.</summary>
    private const int Boards = 30;

    /// <summary>
    /// Goes through the board anew whenever it is read, so a loop can wait for a special piece to
    /// appear.
    /// </summary>
    private static IEnumerable<ItemType> Specials =>
        Match.m_ListBoard.Select(static cell => cell.m_Item).Where(static item => item is SpecialItem or ButterFlyItem).Select(static item => item!.m_ItemType);

    /// <summary>Starts the game anew, with a stage that has a lesson.</summary>
    private static bool BeginsToTeach(int stage = 2, int seed = 0)
    {
        World.Begin(seed);
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        BoardStage.Build();
        Steps(2);
        Match.StartGame(stage);
        Settle();
        return KanvuiTutorialManager.Instance.inTutorial;
    }

    [Fact]
    public void ALessonComesAgainWhenTheGameWasClosedInItsMiddle()
    {
        Assert.True(BeginsToTeach());
        // Starting a lesson does not mark it as learned. Only finishing or skipping it does, so
        // the third start has none.
        Assert.True(BeginsToTeach());
        KanvuiTutorialManager.Instance.OnClick_Skip();
        Assert.False(BeginsToTeach());
    }

    [Fact]
    public void ATapThatComesTooSoonDoesNotMakeTheShownSwap()
    {
        BeginsToTeach();
        Until(static () => KanvuiTutorialManager.Instance.Page == 1);
        var lit = World.All<SwipeButton>().Single();
        // This tap comes as soon as the page opens and must change nothing. The same tap counts
        // after 80 steps, when the player has had time to see the swap.
        lit.Click();
        Assert.Equal(1, KanvuiTutorialManager.Instance.Page);
        Steps(80);
        lit.Click();
        Assert.Equal(0, KanvuiTutorialManager.Instance.Page);
    }

    /// <summary>Nothing is lost by that, so it does not wait as long as a swap.</summary>
    [Fact]
    public void TheShownBoosterIsTakenAsSoonAsItIsSeen()
    {
        BeginsToTeach(KanvuiTutorialManager.BoosterLessons[0]);
        Until(static () => KanvuiTutorialManager.Instance.Page == 1);
        Steps(30);
        World.All<SwipeButton>().Single().Click();
        Assert.Equal(0, KanvuiTutorialManager.Instance.Page);
    }

    [Theory]
    [InlineData(2, ItemType.Line_Y)]
    [InlineData(3, ItemType.Butterfly)]
    [InlineData(4, ItemType.Bomb)]
    [InlineData(5, ItemType.Rainbow)]
    public void TheShownSwapMakesWhatTheLessonSpeaksOf(int stage, ItemType special)
    {
        for (var seed = 0; seed < Boards; seed++)
        {
            BeginsToTeach(stage, seed);
            // The first two lit cells are the ones to swap. The pieces are picked up before the
            // lesson is skipped, and the swap is then made directly on the board.
            var cells = KanvuiTutorialManager.Instance.GetTutorialInfo(stage, 1)!.List_MaskBoard;
            var swap = cells.ConvertAll(static info => Match.GetBoard((int)info.coordinate.X, (int)info.coordinate.Y)!.m_Item!);
            KanvuiTutorialManager.Instance.OnClick_Skip();
            Match.Switching(swap[0], swap[1]);
            for (var i = 0; i < 60 && !Specials.Any(); i++) World.Step();
            // The seed stands on both sides, so a failure names the board on which it happened.
            Assert.Equal((seed, special), (seed, Specials.FirstOrDefault()));
        }
    }
}
