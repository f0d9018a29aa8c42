/*
 * Checks the line of explanation that appears when a stage holds a thing the player has not met.
 * The constructor starts a stage with one wafer for a new player and lets the line fade in, so the
 * tests begin while it is shown. Touch and PlayAgain then end it or start another stage, and
 * IsTold reads from its fade whether it can be seen.
 */
using Popup;
using Velvet.BoardCore;
using Velvet.Tutorials;

namespace Velvet.Tests.Board;

public sealed class FirstSightTests : BoardTest
{
    public FirstSightTests()
    {
        // A new player has been told of nothing yet, so the wafer counts as new.
        PlayerData.current = new();
        PlayerData.current.match3Data.Repair();
        Assert.NotNull(PopupSystem.Instance);
        Play(Wafers());
        Steps(30);
    }

    /// <summary>Somebody explains something.</summary>
    private static bool IsTold => World.Find("First sight")?.Get<FadeGroup>() is { Alpha: > 0 };

    /// <summary>
    /// Cell 40 is the middle of the nine by nine board, column 4 of row 4.
    /// </summary>
    private static Stage Wafers()
    {
        var stage = NewStage();
        stage.panels[40].listinfo.Add(new() { paneltype = PanelType.Wafer_floor });
        return stage;
    }

    /// <summary>
    /// The tap lands near the corner of the screen, away from the pieces, so it ends the line
    /// without moving anything.
    /// </summary>
    private static void Touch()
    {
        Tap(new(20, 20));
        Steps(30);
    }

    private static void PlayAgain(Stage stage)
    {
        Match.StartGame(stage);
        Settle();
        Steps(30);
    }

    [Fact]
    public void ANewThingIsToldOfOnceAndNobodyHasToWait()
    {
        Assert.True(IsTold);
        Assert.True(Match.TakesTouches);
        var pieces = Match.GetBoard(4, 4)!.GetBoardPos();
        // The line catches no touches above the pieces, so play can go on beneath it; only the
        // surroundings catch them.
        Assert.Empty(EventSystem.GraphicsAt(Camera.Main!.WorldToScreen(pieces).XY));
        Assert.Equal("Around", Assert.Single(EventSystem.GraphicsAt(new(20, 20))).Owner.Name);
        // These steps come on top of the constructor's 30, long enough for the line to count as
        // read. Without them it would be told again.
        Steps(60);
        Touch();
        Assert.False(IsTold);

        PlayAgain(Wafers());
        Assert.False(IsTold);
        var stage = Wafers();
        stage.panels[41].listinfo.Add(new() { paneltype = PanelType.Bread_Block });
        PlayAgain(stage);
        Assert.True(IsTold);
    }

    [Fact]
    public void WhoHadNoTimeToReadIsToldAgain()
    {
        Touch();
        Assert.False(IsTold);
        PlayAgain(Wafers());
        Assert.True(IsTold);
    }

    /// <summary>A banner would flash up before a line that nobody has announced.</summary>
    [Fact]
    public void WhileMovesAreCountedThatWereTakenAlongALineIsAnnounced()
    {
        // With moves taken along, the line is held back at first: there is news, but nothing is
        // shown yet.
        Match.HeadStartBooster = [1, 0, 0];
        Match.StartGame(Wafers());
        Settle();
        Steps(30);
        Assert.False(IsTold);
        Assert.True(World.First<FirstSight>()!.HasNews);
        Steps(120);
        Assert.True(IsTold);
    }

    [Fact]
    public void EscapeEndsTheLineAndAsksForNothingElse()
    {
        Pointer.Push(new(InputKind.Key, Key: Key.Escape));
        Steps(1);
        // The line uses up the key press, so nothing else takes it as a wish to go back.
        Assert.False(BackKey.IsPressed);
        Steps(30);
        Assert.False(IsTold);
    }

    [Fact]
    public void WhateverOpensOverTheLineEndsIt()
    {
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupStaminaStore).Open();
        Steps(30);
        Assert.False(IsTold);
    }
}
