/*
 * Plays the fixing game of level 5 by pressing its cards, and checks the level, the coins and the
 * pictures that follow. The constructor sets a player by hand, builds a camera and a canvas, lets
 * MiniGameController fill the stage, and starts the room; the tests then reach it through
 * MiniGameController.Current. Choose plays a row of choices through Press, and Steps lets the
 * movements run between them.
 */
using Velvet.Activities;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

public sealed class FixingTests : SaveTest
{
    private readonly PlayerData player = new() { mainLevel = 5, cointCount = 1000 };

    public FixingTests()
    {
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        Texts.Load();
        PlayerData.current = player;
        var stage = new SceneObject("Stage", new RectTransform { Size = new(1080, 1920) });
        _ = new SceneObject("Screen", new RectTransform()) { new Canvas { Place = CanvasPlace.BeforeCamera }, stage };
        MiniGameController.Fill(stage);
        MiniGameController.Current!.Init(MiniGameDataTable.Instance!.GetData(5));
        Steps(200);
    }

    /// <summary>
    /// The room has four things to fix. RRRR wins it, which brings level 6 and 300 coins; a single
    /// W ends it, and level and coins stay as they were.
    /// </summary>
    [Theory]
    [InlineData("RRRR", 6, 1300)]
    [InlineData("RRW", 5, 1000)]
    [InlineData("W", 5, 1000)]
    public void OnlyTheFirstChoiceForEachThingCounts(string choices, int mainLevel, int coins)
    {
        Choose(choices);
        Assert.Equal((mainLevel, coins), (player.mainLevel, player.cointCount));
        Assert.Single(World.All<PopupMinigameResult>());
        Assert.Empty(Errors);
    }

    /// <summary>Two touches in a hurry begin it once.</summary>
    [Fact]
    public void WhoTriesAgainFixesTheSameRoomFromItsFirstThing()
    {
        Choose("RW");
        var lost = World.All<PopupMinigameResult>().Single();
        lost.OnPressResult();
        lost.OnPressResult();
        Steps(120);
        Assert.DoesNotContain(World.All<PopupMinigameResult>(), static popup => popup.Owner.ActiveInScene);
        // Four right choices from index 0 win, so neither the R before the loss nor the loss
        // itself is carried over.
        Choose("RRRR");
        Assert.Equal((6, 1300), (player.mainLevel, player.cointCount));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AThingIsFixedWhenAllThatChangesWithItHasBeenSeen()
    {
        var controller = MiniGameController.Current!.fixingGame.itemEffectHandler;
        var lamp = World.All<FixingItemView>().Single(static item => item.subItems.Count > 0);
        var ends = new List<bool>();
        lamp.SetHighlight(lamp.Transform.Parent!);
        // The callback notes whether the last part was whole when it ran. The list [true] means
        // that it ran once, and not too early.
        lamp.UpdateState(true, controller, () => ends.Add(lamp.subItems[^1].visual.correctSprite.Fill >= 1));
        Steps(60);
        Assert.Equal([true], ends);
    }

    /// <summary>A movement begins in the step after its making: until then it has to wait at its start.</summary>
    [Fact]
    public void NoPictureShowsAThingWholeBeforeItComes()
    {
        var roof = World.All<FixingItemView>().First(static item => item.effectType is DesignItemEffectType.HorizontalBlendWithParticle);
        roof.SetHighlight(roof.Transform.Parent!);
        roof.UpdateState(true, MiniGameController.Current!.fixingGame.itemEffectHandler, static () => { });
        // No step runs after UpdateState, so that call itself has to put the fill at 0.
        Assert.Equal(0, roof.visual.correctSprite.Fill);
    }

    [Fact]
    public void WhatIsPaidFliesFromItsPlaceFromTheFirstPictureOn()
    {
        Choose("RRRR");
        Steps(600);
        var won = World.All<PopupMinigameResult>().Single();
        won.OnPressResult();
        // The place is compared as soon as the flying picture exists, because later it would have
        // left the gem.
        Until(() => won.Sky.Owner.Find("Flying") != null);
        var way = won.Sky.Owner.Find("Flying")!.Transform.Position - won.BonusGem.Picture.Rect.Position;
        Assert.True(way.Length < 0.1f, $"{way} from the gem that it leaves");
    }

    private static void Choose(string choices)
    {
        foreach (var (i, choice) in choices.Index())
        {
            // The place of a letter in the text is the number of the thing that it unlocks.
            MiniGameController.Current!.fixingGame.OnPressUnlock(i);
            Steps(60);
            // The three presses come without a step between them, so the second and third meet a
            // choice already made and must change nothing.
            Press(choice == 'R' ? "Right" : "Wrong");
            Press(choice == 'R' ? "Wrong" : "Right");
            Press(choice == 'R' ? "Right" : "Wrong");
            Steps(200);
        }
        Steps(60);
    }

    private static void Press(string card) => MiniGameController.Current!.fixingGame.selection.Item.Find(card)!.GetBelow<Button>()!.Click();
}
