/*
 * Checks how cotton spreads into the middle cell, once as a machine blows it and once as it comes
 * from neighbouring cells. Both tests make the pools before the scene, build a board of three by
 * three, and step the world three times before a command starts. The first compares the width of
 * the mesh before and after one step, the second counts the steps until its command is done.
 */
using Velvet.Assets;
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>Cotton candy that grows over the jelly in the middle.</summary>
public sealed class CottonTests : GridTest
{
    private static readonly string Cotton = $$"""{ "enable": true, "element": { "type": {{(int)ElementType.CottonCandy}}, "hp": 1 } }""";

    [Fact]
    public void WhatAMachineBlowsIsNotSeenWholeBeforeItGrows()
    {
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GridStage.BuildScene(new SmallLevel(". . .", ". r .", ". . .").Create());
        for (var i = 0; i < 3; i++) World.Step();
        var cell = Board.GetCellAt(1, 1)!;
        new SprawlCottonFromCreatorCmd(cell).Start();
        var seen = Controller.currGridView!.GetElement(cell.element)!.anim!.Owner.Get<MeshRenderer>()!;
        // A view that has no mesh yet counts as 0 wide, so the next step may then show at most
        // 0.1.
        var first = seen.Mesh?.Bounds.Size.X ?? 0;
        World.Step();
        Assert.Equal(seen.Mesh!.Bounds.Size.X, first, 0.1f);
    }

    /// <summary>Foam from more sides meets sooner, and leaves nothing but the cotton.</summary>
    [Theory]
    [InlineData(0.45f, ". c .", ". r .", ". . .")]
    [InlineData(0.45f, ". . .", "c r c", ". . .")]
    [InlineData(0.45f, ". c .", "c r .", ". . .")]
    [InlineData(0.2f, ". c .", "c r c", ". . .")]
    [InlineData(0.15f, ". c .", "c r c", ". c .")]
    public void FoamGrowsFromAllSides(float seconds, params string[] rows)
    {
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        // The c is a mark of this test alone: SmallLevel reads a dot in its place, and the cell
        // gets the JSON of Cotton below.
        var level = new SmallLevel([.. rows.Select(static row => row.Replace('c', '.'))]);
        // Texts run from the top row down and have a blank between columns, so the c of a first
        // text ". c ." lands in row 2, column 1.
        foreach (var (row, col) in from row in Enumerable.Range(0, 3) from col in Enumerable.Range(0, 3) where rows[2 - row][2 * col] == 'c' select (row, col))
            level[row, col] = Cotton;
        GridStage.BuildScene(level.Create());
        for (var i = 0; i < 3; i++) World.Step();

        var command = new SprawlCottonCmd(Board.GetCellAt(1, 1)!);
        command.Start();
        // The command is driven by hand here. 0.45 seconds are 27 steps, and the tolerance of 0.02
        // is little more than one step.
        var steps = Until(() =>
        {
            command.Update(Clock.Delta);
            return command.isDone;
        });
        World.Step();
        Assert.Equal(seconds, steps / 60f, 0.02f);
        // One child for each filled corner: foam that stayed behind would make the holder's count
        // too high.
        var corners = CornerItemGridModel.CornersOf(Board.activeRange).Count(static corner => Board.cornerModel!.GetItemID(corner) != 0);
        Assert.Equal(corners, Controller.currGridView!.GetHolder(GridHolderType.Foams).Children.Count());
    }
}
