/*
 * Plays short levels to their end and checks which popup follows and what becomes of the player's
 * level, lives, gems, coins and streak. A typical test lays OneMatch with few moves, makes its one
 * swap and steps the world until a popup appears. With the goal N1:3 that swap wins; with the
 * default goal and a single move it leaves the player out of moves. The field player is the same
 * object as PlayerData.current, so the tests read from it directly what the game has written.
 */
using Popup;
using Velvet.ChipCore;
using Velvet.Popups;
using Velvet.Shop;

namespace Velvet.Tests.Chip;

/// <summary>How a level of chips is won, lost and gone on with, and what that does to the player.</summary>
public sealed class ChipLevelEndTests : ChipTest
{
    /// <summary>
    /// Moving the b at (2, 1) to the right turns the upper row into r r r b, which removes three r
    /// with one move.
    /// </summary>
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
        // Running out of moves is not yet a loss: lives and streak are untouched while the offer
        // is open. Giving up then takes one life, 5 to 4, and sets the streak from 3 to 0.
        Assert.Equal((5, 3), (player.stamina.count, player.WinStreakCount));
        World.First<PopupGameOutOfMoves>()!.GiveUp();
        Await<PopupGameLose>();
        Assert.Equal((4, 0, 1, 12), (player.stamina.count, player.WinStreakCount, player.countgameover, player.match3Data.level));
        Assert.Empty(Errors);
    }

    /// <summary>The offer has the same number as the counter, which rises as the last pieces land.</summary>
    [Fact]
    public void WhatTheLastMoveBroughtIsCountedBeforeMovesAreOffered()
    {
        Play(OneMatch, moves: 1);
        Swap(Board.GetSlot(2, 1)!, Side.Right);
        // Await would let 60 more steps pass after the popup has come, and by then a late piece
        // could have landed unnoticed. The numbers have to be right in the step in which the offer
        // appears.
        for (var step = 0; step < 600 && World.First<PopupGameOutOfMoves>() is null; step++) World.Step();
        // The goal begins at 99 and the match brings three, which leaves 96 with nothing still in
        // flight.
        Assert.Equal((0, 96, 96), (Level.throwingCollectItemCount, Level.countOfEachTargetCount[0], Level.Goals[0].Left));
    }

    /// <summary>The purple chips are still on their way to their goal when no move is left.</summary>
    [Theory]
    [InlineData(GoalTarget.Jelly, "J:2", "b", "p:J")]
    [InlineData(GoalTarget.CollectCracker, "N0O:1", "c", "p:BDE")]
    [InlineData(GoalTarget.Score, "O13:1", "b", "O13.6:1")]
    public void ALastMoveThatMeetsAllGoalsWins(GoalTarget target, string goal, string above, string below)
    {
        // The p from the upper row goes down between p and y's right side and makes p p p along
        // the bottom. That gives the three for N6:3, and what lies at (0, 0) gives the second goal
        // in the same move.
        Play([[above, ".", "p", ".", "."], [below, "p", "y", "@", "g"]], target, $"N6:3,{goal}", moves: 1);
        Until(static () => Slot.isFirstJellyComplete);
        Swap(Board.GetSlot(2, 1)!, Side.Bottom);
        Await<PopupGameComplete>();
    }

    [Theory]
    [InlineData("_:O2.2")]
    [InlineData("c")]
    public void ALevelGoesOnWhileACandyCanRoll(string neighbour)
    {
        Play([["l", neighbour]]);
        // A board on which nothing can be done would be taken away in this time. This one has no
        // match to offer, but the candy can still be swapped, and doing so costs a move.
        Steps(300);
        Assert.False(Level.isGameResult);
        Swap(Board.GetSlot(0, 0)!, Side.Right);
        Assert.Equal(29, Level.MoveCount);
    }

    [Fact]
    public void AWonBoardNeedsNoMoveAnyMore()
    {
        // When r r r is gone, a b is left above b g y g, where no three can come together. The win
        // has to be noticed before the board is treated as stuck.
        Play([["r", "r", "b", "r"], ["b", "g", "y", "g"]], goals: "N1:3", moves: 4);
        Swap(Board.GetSlot(2, 1)!, Side.Right);
        Await<PopupGameComplete>();
    }

    /// <summary>There is no way to lay two of each so that three can come together.</summary>
    [Fact]
    public void AStuckBoardCostsNoLifeAndIsOfferedAgain()
    {
        Play([["r", "g", "b", "y"], ["b", "y", "r", "g"]]);
        Await<PopupGameStart>();
        Assert.Equal((5, 3), (player.stamina.count, player.WinStreakCount));
    }

    [Fact]
    public void BoughtMovesLetTheLevelGoOn()
    {
        RunOutOfMoves();
        World.First<PopupGameOutOfMoves>()!.ContinueWithGem();
        // The five moves fly to the counter, so it is read only after they have landed. They cost
        // 50 of the 60 gems.
        Steps(240);
        Assert.Equal((5, true, false, 10, 5), (Level.MoveCount, Level.isPlaying, Level.isGameResult, player.gemCount, player.stamina.count));
        Assert.Equal((0, true), (Level.throwingMoveEffectCount, ControlAssistant.MayAct()));
    }

    [Fact]
    public void GoalsKeepTheirLookWhenNothingIsLeftOfThem()
    {
        // The O2.1 lies right below the new match and breaks with it, so its goal falls to 0.
        // N1:99 is far from met and keeps the level from ending.
        Play([["r", "r", "b", "r"], ["b", "g", "_:O2.1", "g"]], goals: "N1:99,O2:1");
        // The player may know the level by another number.
        MapData.main.gid = 12;
        Swap(Board.GetSlot(2, 1)!, Side.Right);
        Settle();
        Assert.Equal((0, "chip/cracker-1"), (Level.Goals[1].Left, Level.Goals[1].Picture));
    }

    [Theory, InlineData(3), InlineData(4)]
    public void MovesThatFlyInSayHowManyTheyAre(int moves)
    {
        Play(OneMatch);
        Level.AddMoves(moves);
        Steps(60);
        Assert.Contains(World.All<WorldLabel>(), label => label.Text == $"+{moves}");
    }

    /// <summary>The gift of a late purchase must not take the place of what the end has to say: the level would have no way out.</summary>
    [Theory]
    [InlineData("", PopupType.PopupGameOutOfMoves)]
    [InlineData("N1:3", PopupType.PopupGameComplete)]
    public void WhoIsInTheShopWhenTheLevelEndsHearsOfItAfterwards(string goals, PopupType end)
    {
        Play(OneMatch, goals: goals, moves: 1);
        Swap(Board.GetSlot(2, 1)!, Side.Right);
        // The shop opens straight after the swap, before the match has been worked out, so the
        // level ends beneath it.
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open();
        Steps(600);
        // Although 600 steps have gone by, the result is held back while the shop is open, and it
        // comes only once that is closed.
        Assert.False(Level.isGameResult);
        PopupSystem.Instance!.ClosePopup();
        Steps(60);
        Assert.True(Level.isGameResult);
        Assert.Equal(end, World.First<PopupBase>()!.type);
    }

    [Fact]
    public void AGiftThatComesLateLeavesWhatHasBegunMeanwhile()
    {
        Play(OneMatch, moves: 4);
        var shop = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open<PopupShop>()!;
        Steps(60);
        shop.Buy("mini_gem_1");
        // This opens while the purchase is still under way, so the gift arrives second. It must
        // join the popup that is already there and not replace it.
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameComplete).Open();
        Steps(300);
        Assert.NotNull(World.First<PopupReward>());
        Assert.NotNull(World.First<PopupGameComplete>());
        PopupSystem.Instance!.ClosePopup();
        Steps(120);
        Assert.Null(World.First<PopupGameComplete>());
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
    public void TheBoardStaysUntilThePartyCoversItAndIsSilentUntilThatIsOver()
    {
        Play(OneMatch, goals: "N1:3", moves: 4);
        Swap(Board.GetSlot(2, 1)!, Side.Right);
        Await<PopupGameWin>();
        Assert.Equal((RenderLayers.Default, true), (Level.Owner.RenderLayer, SoundSFX.offTheSFX));
        Steps(180);
        // W is the alpha of the colour, so 0 means that the picture of the board is now fully
        // transparent.
        Assert.Equal(0, Level.gameCameraTargetDelegate.GetMaterial().Get("_Color").W);
        var late = new SceneObject("Falls in after the show");
        // A piece that joins the board after the change must take over its layer within a step, or
        // it would be drawn on top of the party.
        Board.slotGroup!.Add(late);
        Steps(1);
        Assert.Equal(CameraTargetDelegate.BoardLayer, late.RenderLayer);
        World.First<PopupGameWin>()!.Close(forceDestroying: true);
        Steps(60);
        Assert.False(SoundSFX.offTheSFX);
        // The next level has to undo the change of layer, as the same board is used again.
        Level.StartProto(1);
        Assert.Equal(RenderLayers.Default, Level.Owner.RenderLayer);
    }

    /// <summary>The show may be over before the last coins have landed, and the game before they are collected.</summary>
    [Fact]
    public void EachMoveThatIsLeftPaysItsCoin()
    {
        Play(OneMatch, goals: "N1:3", moves: 4);
        Swap(Board.GetSlot(2, 1)!, Side.Right);
        Await<PopupGameWin>();
        Steps(240);
        // The same win has credited only 215 coins at the moment of success, so the last 15 come
        // in during the show. The popup and the player must agree on the sum.
        Assert.Equal((230, 230), ((int)World.First<PopupGameWin>()!.BonusCoin.Number.Value, player.cointCount));
    }

    /// <summary>Two powers meet their goal as they are swapped, before the move is over.</summary>
    [Fact]
    public void TheMoveThatWinsPaysNoCoin()
    {
        Play([["r-", "r!", "b", "y"], ["b", "g", "@", "g"]], goals: "N1:2", moves: 4);
        Swap(Board.GetSlot(0, 1)!, Side.Right);
        // The loop stops as soon as the win is dealt out, while the swap is still going on. The
        // move must already count as used by then, or it would be paid as one that was left.
        for (var step = 0; step < 600 && LevelDeal.Won is null; step++) World.Step();
        Assert.Equal((215, true), (LevelDeal.Won!.Coins, LevelDeal.HasMoved));
    }

    /// <summary>The last pieces are still on their way to their goal.</summary>
    [Fact]
    public void AWonLevelCannotBeGivenUp()
    {
        Play(OneMatch, goals: "N1:3", moves: 4);
        Swap(Board.GetSlot(2, 1)!, Side.Right);
        // This stops at the moment of success, before the win popup. Level and coins have been
        // credited already, so leaving now must neither take them back nor give them twice, nor
        // cost a life.
        for (var step = 0; step < 600 && !Level.IsGameSuccess(true); step++) World.Step();
        Assert.Equal((13, 215), (player.match3Data.level, player.cointCount));
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameReplay).Open<PopupGameReplay>()!.PressRoomcraft();
        Await<PopupGameWin>();
        Assert.Equal((13, 5), (player.match3Data.level, player.stamina.count));
    }

    private static void RunOutOfMoves()
    {
        Play(OneMatch, moves: 1);
        Swap(Board.GetSlot(2, 1)!, Side.Right);
        Await<PopupGameOutOfMoves>();
    }

    /// <summary>
    /// Steps the world until the popup exists, for at most 3000 steps, so one that never comes
    /// fails the assertion and does not hang the run. The 60 steps afterwards mean that callers see
    /// the state a little later than its first appearance.
    /// </summary>
    private static void Await<T>() where T : Popup.PopupBase
    {
        for (var step = 0; step < 3000 && World.First<T>() is null; step++) World.Step();
        Assert.NotNull(World.First<T>());
        Steps(60);
    }
}
