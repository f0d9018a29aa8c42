/*
 * Checks that the balloon tables load without errors and fit together: passed counts of 0, 5 and
 * 50 lead to rivals with usable limits.
 */
using Velvet.Activities;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

public sealed class BalloonTests : SaveTest
{
    /// <summary>Whoever a player flies against is there, and flies.</summary>
    [Fact]
    public void ItsTablesFitTogether()
    {
        var tables = BalloonActivityConfig.Current;
        tables.Init();
        foreach (var passed in new[] { 0, 5, 50 })
        {
            // A group id whose lookup gives null fails the pattern below, so a broken reference
            // shows up here.
            var rivals = tables.GetPlayerGroupConf(passed)!.npcGroups.Select(tables.GetNPCGroupConf).ToArray();
            Assert.NotEmpty(rivals);
            Assert.All(rivals, static rival => Assert.True(rival is { maxDailyPass: > 0, maxBoomCountPerMission: > 0 } && rival.minDailyPass <= rival.maxDailyPass));
        }
        Assert.NotEmpty(tables.GetBaseAwards()!);
        Assert.Null(tables.GetRankAwards(int.MaxValue));
        Assert.Empty(Errors);
    }
}
