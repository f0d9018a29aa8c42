/*
 * Steps a Commander by hand and checks when its commands start, are updated and leave it. The
 * constructor plays a small board first, because the Commander is made from the Engine. Counted
 * records its calls and ends after a set number of updates, Failing throws at its start, and
 * Errors holds what gets reported on the way.
 */
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>When commands start, end and keep cells closed.</summary>
public sealed class CommanderTests : GridTest
{
    private readonly Commander commander;

    public CommanderTests()
    {
        Play(new ShownMove("r g b | r g b").CreateLevel());
        commander = new(Engine);
    }

    /// <summary>
    /// The delay of 0.5 runs out in the third step of 0.2, so Starts becomes 1 there while Updates
    /// stays 0. The fourth and fifth steps bring the two updates it needs.
    /// </summary>
    [Fact]
    public void ADelayedCommandIsUpdatedFromTheStepAfterItsStartUntilItIsDone()
    {
        var command = new Counted(2);
        commander.AddCommand(command, 0.5f);
        var seen = new List<(int Starts, int Updates, bool IsEmpty)>();
        for (var i = 0; i < 6; i++)
        {
            commander.Update(0.2f);
            seen.Add((command.Starts, command.Updates, commander.isEmpty));
        }
        Assert.Equal([(0, 0, false), (0, 0, false), (1, 0, false), (1, 1, false), (1, 2, true), (1, 2, true)], seen);
    }

    /// <summary>
    /// The late command is added during an update: it starts within that step but is first updated
    /// in the next.
    /// </summary>
    [Fact]
    public void WhatACommandAddsWaitsForTheNextStep()
    {
        var late = new Counted(1);
        commander.AddCommand(new Counted(1) { Updated = () => commander.AddCommand(late) });
        commander.Update(0.1f);
        Assert.Equal((1, 0), (late.Starts, late.Updates));
        commander.Update(0.1f);
        Assert.True(late.isDone && commander.isEmpty);
    }

    [Fact]
    public void WhoeverNeverEndsIsNamedOnce()
    {
        commander.AddCommand(new Counted(int.MaxValue));
        for (var i = 0; i < 50; i++) commander.Update(1);
        Assert.Contains(nameof(Counted), Assert.Single(Errors));
    }

    /// <summary>It neither holds the board nor takes others along.</summary>
    [Theory, InlineData(0), InlineData(0.1f)]
    public void ACommandThatFailsAtItsStartIsOver(float delay)
    {
        var (failing, other) = (new Failing(), new Counted(2));
        commander.AddCommand(new Counted(1));
        commander.AddCommand(failing, delay);
        commander.AddCommand(other);
        // Both delays, 0 and 0.1, are over within the first step of 0.2, and the command behind
        // the failing one still gets both updates.
        for (var i = 0; i < 2; i++) commander.Update(0.2f);
        Assert.True(failing.isDone && commander.isEmpty);
        Assert.Equal(2, other.Updates);
        Assert.Single(Errors);
    }

    /// <summary>
    /// After 0.25 only the delay of 0.2 is over, after 0.5 both are. The cases swap the order, so a
    /// shorter delay set later must not open the cell early.
    /// </summary>
    [Theory, InlineData(0.3f, 0.2f), InlineData(0.2f, 0.3f)]
    public void OfTwoDelaysTheLongerOneKeepsACellClosed(float first, float second)
    {
        var cell = Board.GetCellAt(0, 0)!;
        cell.element = null;
        commander.SetCellRecvDelayTime(cell, first);
        commander.SetCellRecvDelayTime(cell, second);
        commander.Update(0.25f);
        Assert.False(cell.isAllowReceive || commander.isEmpty);
        commander.Update(0.25f);
        Assert.True(cell.isAllowReceive && commander.isEmpty);
    }

    private sealed class Failing : BaseCommand
    {
        public override void Start() => throw new InvalidOperationException("It cannot begin.");
    }

    /// <summary>Is done after so many updates.</summary>
    private sealed class Counted(int updates) : BaseCommand
    {
        public int Starts { get; private set; }
        public int Updates { get; private set; }
        public Action? Updated { get; init; }

        public override void Start() => Starts++;

        public override void Update(float deltaTime)
        {
            Updated?.Invoke();
            if (++Updates >= updates) Done();
        }
    }
}
