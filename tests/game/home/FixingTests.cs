/*
 * Plays the room of the mini game through its buttons and checks what the player is paid. The
 * constructor sets the current player before the scene loads, and hands the controller the data of
 * main level 5. Buttons are called directly, without a pointer, and are found by the names of
 * their objects.
 */
using Velvet.Activities;
using Velvet.App;
using Velvet.Sessions;

namespace Velvet.Tests.Home;

public sealed class FixingTests : GameTest
{
    private readonly PlayerData player = new() { cointCount = 1000, gemCount = 20, mainLevel = 5, match3Data = { level = 5 } };

    public FixingTests()
    {
        PlayerData.current = player;
        Texts.Load();
        GameScenes.Register();
        Scenes.Load(LoadSceneUtility.MiniGameScene);
        World.Step();
        MiniGameController.Current!.Init(MiniGameDataTable.Instance!.GetData(player.mainLevel));
    }

    private static PopupMinigameResult? Result => World.First<PopupMinigameResult>();

    [Fact]
    public void EveryThingIsChosenForOnceAndTheRoomIsPaidOnce()
    {
        for (var thing = 1; thing <= 4; thing++)
        {
            // The first card decides. The two touches after it must change nothing.
            Choose(thing, "Right");
            Card("Wrong").Clicked.Call();
            Card("Right").Clicked.Call();
        }
        // The result has to take touches before its button is pressed.
        Until(static () => Result?.ContinueGroup.BlocksTouches is true);
        // The pay of 300 coins and 1 gem is there before the button is pressed, and pressing it
        // twice adds nothing.
        Assert.Equal((6, 5, 1300, 21), (player.mainLevel, player.match3Data.level, player.cointCount, player.gemCount));
        Result!.OnPressResult();
        Result.OnPressResult();
        Assert.Equal((1300, 21), (player.cointCount, player.gemCount));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AWrongChoiceEndsTheGameWithoutPay()
    {
        Choose(1, "Wrong");
        Card("Right").Clicked.Call();
        Until(static () => Result is not null);
        // Five more seconds, in which a late payment would show.
        Steps(300);
        Assert.Equal((5, 1000), (player.mainLevel, player.cointCount));
    }

    private static void Choose(int thing, string answer)
    {
        Until(() => World.All<Button>().Any(button => button.Owner.Name == $"Fix {thing}"));
        World.All<Button>().First(button => button.Owner.Name == $"Fix {thing}").Clicked.Call();
        Until(static () => World.All<Button>().Any(static button => button.Owner.Name == "Card"));
        Card(answer).Clicked.Call();
    }

    /// <summary>
    /// The button's own name is the same for each card, so the name of its parent tells the answers
    /// apart.
    /// </summary>
    private static Button Card(string answer) => World.All<Button>().First(button => button.Owner.Name == "Card" && button.Transform.Parent!.Owner.Name == answer);
}
