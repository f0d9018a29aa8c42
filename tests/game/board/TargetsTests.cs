/*
 * Checks the way a butterfly flies and the cell that it picks for a goal. For the way, a butterfly
 * is sent from one cell to another with a fixed chance, and its places are noted until it arrives.
 * For the pick, a board is painted on which one cell holds what the goal asks for, and
 * AbilityManager is asked for its target.
 */
using Velvet.BoardCore;

namespace Velvet.Tests.Board;

/// <summary>Where butterflies fly.</summary>
public sealed class TargetsTests : BoardTest
{
    private const int Wanted = 40;
    /// <summary>
    /// The cell one row further on in the same column, which is the one expected for the strawberry
    /// cake.
    /// </summary>
    private const int BelowWanted = Wanted + MatchDefine.MaxX;

    /// <summary>Its way is drawn by chance, which the settings of butterflies can fix.</summary>
    [Fact]
    public void TheSameChanceLeadsAButterflyTheSameWay()
    {
        Play(NewStage());
        Assert.Equal(WayOf(0.3f), WayOf(0.3f));
        Assert.NotEqual(WayOf(0.3f), WayOf(0.9f));

        static List<Vector3> WayOf(float chance)
        {
            // Each call makes a butterfly of its own and destroys it at the end, so the ways can
            // be compared from the same start.
            var butterfly = (ButterFlyItem)Match.GetBoard(1, 1)!.CreateItem(ItemType.Butterfly, ColorType.RED)!;
            (butterfly.settings.overrideT, butterfly.settings.t) = (true, chance);
            var (way, isThere) = (new List<Vector3>(), false);
            butterfly.InitFly(butterfly.Transform.Position, Match.GetBoard(7, 6)!.GetBoardPos(), () => isThere = true);
            // The place is noted at each check, the last one included, so the lists also differ if
            // one flight takes longer.
            Until(() =>
            {
                way.Add(butterfly.Transform.Position);
                return isThere;
            });
            butterfly.settings.overrideT = false;
            butterfly.Destroy();
            return way;
        }
    }

    /// <summary>A goal, and what one cell of the board has to hold for it.</summary>
    [Theory]
    [InlineData(MissionKind.Donut, "0")]
    [InlineData(MissionKind.Spiral, "s")]
    [InlineData(MissionKind.Orange, "o")]
    [InlineData(MissionKind.TimeBomb, "gt")]
    [InlineData(MissionKind.Bear, "gj")]
    [InlineData(MissionKind.Bread, "_B3")]
    [InlineData(MissionKind.LollyCage, "gL2")]
    [InlineData(MissionKind.IceCage, "gI2")]
    [InlineData(MissionKind.Cracker, "_K3")]
    [InlineData(MissionKind.S_Tree, "_T2")]
    [InlineData(MissionKind.Wafer, "gW2")]
    [InlineData(MissionKind.IceCream, "_C2")]
    [InlineData(MissionKind.Stele, "gZH2")]
    [InlineData(MissionKind.StrawberryCake, "f", BelowWanted)]
    [InlineData(MissionKind.Red, "gk")]
    [InlineData(MissionKind.Score, "gk")]
    public void ButterfliesFlyToWhatTheGoalAsksFor(MissionKind goal, string word, int target = Wanted)
    {
        var stage = NewStage();
        // With a move at the lower left, or the board would be painted anew.
        BoardPicture.Draw(
            stage,
            [.. Enumerable.Range(0, MatchDefine.Cells)
                .Select(cell => cell == Wanted ? word : cell is 72 or 73 or 65 ? "y" : $"{"gbp"[(cell + cell / MatchDefine.MaxX) % 3]}")]);
        var type = StageGoals.TypeOf(goal);
        stage.missionInfo = [new() { type = type, kind = goal, count = 99 }];
        // The name of the flag is built from the type, as in isOrderSMission; a type without such
        // a field is passed over.
        typeof(Stage).GetField($"is{type}Mission")?.SetValue(stage, true);
        Play(stage);
        // Asked ten times, since a single right answer could be luck.
        for (var i = 0; i < 10; i++) Assert.Equal(target, AbilityManager.Instance.GetFlyTargetBoard(isJam: false)?.Index);
    }
}
