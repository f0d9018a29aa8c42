/*
 * Checks which picture a goal shows, judged by the panels that StageGoals.Count finds on the drawn
 * board.
 */
using Velvet.BoardCore;

namespace Velvet.Tests.Board;

/// <summary>The pictures of goals whose panels wear down or have a colour.</summary>
public sealed class GoalLookTests : BoardTest
{
    /// <summary>
    /// Two breads of strength 2 outweigh one of strength 1. One cage of each strength is a tie,
    /// which goes to 2. Crackers of different colours give the picture for any colour.
    /// </summary>
    [Theory]
    [InlineData(MissionKind.Bread, "board/bread-2", "_B1", "_B2", "_B2")]
    [InlineData(MissionKind.IceCage, "board/ice-goal-2", "gI1", "gI2")]
    [InlineData(MissionKind.Cracker, "board/cracker-green", "_K3", "_K3")]
    [InlineData(MissionKind.Cracker, "board/cracker-any", "_K3", "_K1")]
    [InlineData(MissionKind.Bottle, "board/bottle-goal", "gV2")]
    public void GoalsLookLikeMostOfWhatLiesThere(MissionKind kind, string picture, params string[] cells)
    {
        var stage = new Stage { missionInfo = [new() { type = StageGoals.TypeOf(kind), kind = kind, count = 9 }] };
        BoardPicture.Draw(stage, cells);
        StageGoals.Count(stage);
        Assert.Equal(picture, GoalItem.PictureOf(stage.missionInfo[0]));
    }
}
