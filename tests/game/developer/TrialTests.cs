/*
 * Covers four tools that have little in common: laying a floor, pairing combos, playing as a guest
 * and showing errors. Each test builds the few objects it needs in the world that GameTest
 * provides and looks at the state they leave. The guest and the error box work through static
 * state such as PlayerData.current and ErrorBox.current, so there the order of the steps matters.
 */
using System.IO;
using Velvet.Developer;
using Velvet.Extras;
using Velvet.GridCore;
using Velvet.Sessions;

namespace Velvet.Tests;

/// <summary>Tools that try single things.</summary>
public sealed class TrialTests : GameTest
{
    /// <summary>
    /// The count is not simply rows times lines: 3 and 5 give 15, but 5 and 3 give 25.
    /// </summary>
    [Theory]
    [InlineData(3, 5, 15)]
    [InlineData(5, 3, 25)]
    public void AFloorIsLaidAnewWithoutItsFirstBlock(int rows, int lines, int blocks)
    {
        var first = new SpriteRenderer { Sprite = Resources.Picture("kit/pixel") };
        _ = new SceneObject("Floor") { new SceneObject("First") { first } };
        var floor = new testFloorAnim { FloorBlock = first, RowNum = rows, LineNum = lines };
        floor.Lay();
        floor.Lay();
        Assert.Equal(blocks, floor.floorBlocks.Select(static block => block.Transform.LocalPosition).Distinct().Count());
        // The one more is the first block itself. Had the second laying kept the blocks of the
        // first, there would be twice as many and one.
        Assert.Equal(blocks + 1, World.All<SpriteRenderer>().Count());
    }

    [Theory]
    [InlineData(ElementCombo.Normal, ElementCombo.Color, SwapType.Dye_Fish)]
    [InlineData(ElementCombo.Striped, ElementCombo.None, SwapType.None)]
    [InlineData(ElementCombo.Normal, ElementCombo.Normal, SwapType.Normal)]
    public void TwoCombosMakeASwap(ElementCombo one, ElementCombo other, SwapType swap) => Assert.Equal(swap, TestSerializable.GetSwapType(one, other));

    [Fact]
    public void AGuestLeavesThePlayerAsBefore()
    {
        var (player, folder) = (PlayerData.current = new() { gemCount = 7 }, Folders.PlayerData);
        // The target lies above 502, so the guest's 500 gems would show in the count if they
        // reached this quest.
        var quest = new QuestGemChange { config = new() { actionType = ActionType.Earn, targetCount = 600 } };
        player.questData.allQuest.Add(quest);
        player.questData.Open();
        var guest = new GuestPlayer(30);
        PlayerData.current!.AddGem(500, "test");
        // Written to wherever the folder points during the visit; afterwards it must not be found
        // in the player's own.
        File.WriteAllText(Path.Combine(Folders.PlayerData, "guest.txt"), "");
        guest.Leave();
        Assert.Same(player, PlayerData.current);
        Assert.Equal((7, folder, false), (player.gemCount, Folders.PlayerData, File.Exists(Path.Combine(folder, "guest.txt"))));
        player.AddGem(2, "test");
        // Exactly 2 shows both that the quest listens again and that it heard nothing of the
        // guest's gems.
        Assert.Equal(2, quest.currentCount);
    }

    [Fact]
    public void ANewErrorIsShownOnceToThoseWhoMakeTheGame()
    {
        var helper = new VantorPerformanceHelper();
        _ = new SceneObject("Errors") { helper };
        helper.OnLogMessageReceived("Broken", "here", LogKind.Error);
        Assert.Null(ErrorBox.current);

        GameManager_N.IsCheat = true;
        helper.OnLogMessageReceived("Only a word", "here", LogKind.Warning);
        Assert.Null(ErrorBox.current);
        // A new text, so the result does not depend on whether the error before was remembered.
        helper.OnLogMessageReceived("Broken again", "here", LogKind.Exception);
        Steps(1);
        Assert.Equal("Broken again\nhere", ErrorBox.current!.textError.Text);
        ErrorBox.current.Hide();
        helper.OnLogMessageReceived("Broken again", "here", LogKind.Exception);
        Assert.Null(ErrorBox.current);
    }
}
