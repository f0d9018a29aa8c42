using System.IO;

namespace Velvet.Tests;

/// <summary>Adverts, gifts and the shop in the very moment in which a level has something to say: each recording ends where the player can go on.</summary>
public sealed class InterruptionJourney
{
    [Theory]
    [InlineData("gift-after-a-loss.txt")]
    [InlineData("gift-after-a-win.txt")]
    [InlineData("moves-for-an-advert.txt")]
    [InlineData("paid-moves.txt")]
    [InlineData("lesson-over-shop.txt")]
    public void NothingIsLostBehindIt(string recording)
    {
        var run = GameRun.To("--input", Path.Combine("recordings", "interruptions", recording), "--quit-after", "300");
        Assert.Equal((0, ""), (run.ExitCode, run.Errors));
    }
}
