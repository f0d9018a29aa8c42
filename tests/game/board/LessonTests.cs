using gemRound;
using Velvet.BoardCore;

namespace Velvet.Tests.Board;

public sealed class LessonTests : BoardTest
{
    /// <summary>Starts the game anew, with a stage that has a lesson.</summary>
    private static bool BeginsToTeach()
    {
        World.Begin();
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        BoardStage.Build();
        Steps(2);
        Match.StartGame(2);
        Settle();
        return KanvuiTutorialManager.Instance.inTutorial;
    }

    [Fact]
    public void ALessonComesAgainWhenTheGameWasClosedInItsMiddle()
    {
        Assert.True(BeginsToTeach());
        Assert.True(BeginsToTeach());
        KanvuiTutorialManager.Instance.OnClick_Skip();
        Assert.False(BeginsToTeach());
    }
}
