using Popup;
using Velvet.App;
using Velvet.ChipCore;
using Velvet.Popups;
using Velvet.Shop;
using VelvetEngine;
using Xunit;

namespace Velvet.Tests.Chip;

/// <summary>How a level of chips is won, lost and gone on with, and what that does to the player.</summary>
public sealed class ChipLevelEndTests : ChipTest
{
    private static readonly string[][] OneMatch = [["r", "r", "b", "r"], ["b", "g", "@", "g"]];

    private readonly PlayerData player = new() { gemCount = 60, WinStreakCount = 3, match3Data = { level = 12 }, stamina = { count = 5 } };

    public ChipLevelEndTests()
    {
        player.match3Data.Repair();
        PlayerData.current = player;
    }

    [Fact]
    public void WhoGivesUpAfterTheLastMoveLosesOneLife()
    {
        RunOutOfMoves();
        Assert.Equal((5, 3), (player.stamina.count, player.WinStreakCount));
        World.First<PopupGameOutOfMoves>()!.GiveUp();
        Await<PopupGameLose>();
        Assert.Equal((4, 0, 1, 12), (player.stamina.count, player.WinStreakCount, player.countgameover, player.match3Data.level));
        Assert.Empty(Errors);
    }

    [Fact]
    public void BoughtMovesLetTheLevelGoOn()
    {
        RunOutOfMoves();
        World.First<PopupGameOutOfMoves>()!.ContinueWithGem();
        Steps(240);
        Assert.Equal((5, true, false, 10, 5), (Level.MoveCount, Level.isPlaying, Level.isGameResult, player.gemCount, player.stamina.count));
        Assert.Equal((0, true), (Level.throwingMoveEffectCount, ControlAssistant.MayAct()));
    }

    /// <summary>The gift of a late purchase took the place of the offer, and left a lost level without a way out.</summary>
    [Fact]
    public void WhoIsInTheShopWhenTheMovesRunOutIsAskedAfterwards()
    {
        Play(OneMatch, moves: 1);
        Swap(Board.GetSlot(2, 1)!, Side.Right);
        var shop = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open<PopupShop>()!;
        Steps(600);
        Assert.Null(World.First<PopupGameOutOfMoves>());
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameOutOfMoves).SetCurrentPopupBehaviour(CurrentPopupBehaviour.KeepShowing).Open();
        shop.Buy("mini_gem_1");
        Steps(120);
        Assert.NotNull(World.First<PopupReward>());
        Assert.NotNull(World.First<PopupGameOutOfMoves>());
    }

    [Fact]
    public void AWinTakesThePlayerOnByOneLevel()
    {
        Play(OneMatch, goals: "N1:3", moves: 4);
        Swap(Board.GetSlot(2, 1)!, Side.Right);
        Await<PopupGameWin>();
        Steps(120);
        Assert.Equal((13, 5), (player.match3Data.level, player.stamina.count));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhatStillFliesDoesNotWinALevelThatWasGivenUp()
    {
        Play(OneMatch, goals: "N1:3", moves: 4);
        Swap(Board.GetSlot(2, 1)!, Side.Right);
        for (var step = 0; step < 600 && !Level.IsGameSuccess(true); step++) World.Step();
        Level.ForceQuitProgress(isExitRetry: false);
        Steps(600);
        Assert.Null(World.First<PopupGameComplete>());
        Assert.Equal(12, player.match3Data.level);
    }

    private static void RunOutOfMoves()
    {
        Play(OneMatch, moves: 1);
        Swap(Board.GetSlot(2, 1)!, Side.Right);
        Await<PopupGameOutOfMoves>();
    }

    private static void Await<T>() where T : Popup.PopupBase
    {
        for (var step = 0; step < 3000 && World.First<T>() is null; step++) World.Step();
        Assert.NotNull(World.First<T>());
        Steps(60);
    }
}
