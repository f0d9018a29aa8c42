/*
 * Checks how views of pieces follow their models through hits, collecting, pooling and a change of
 * scene. Most tests call Show first, which makes the pools and then the board, since Views and
 * Board are read from what that builds. They then change a piece and let time pass with Wait. Hit
 * works on one view directly, while Take goes through the engine and so sets off what the board
 * does in answer.
 */
using Velvet.Assets;
using Velvet.GridCore;
using Velvet.Sessions;

namespace Velvet.Tests.Grid;

/// <summary>Pieces as they are seen, in a world without a window.</summary>
public sealed class PieceViewTests : GridTest
{
    private static Velvet.GridCore.Grid Views => Controller.currGridView!;

    private static void Show(params string[] rows) => Show(new SmallLevel(rows));

    private static void Show(SmallLevel level)
    {
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GridStage.BuildScene(level.Create());
        World.Step();
        World.Step();
    }

    private static Element ViewAt(int row, int col) => Views.GetElement(Board.GetCellAt(row, col)!.element)!;

    /// <summary>
    /// Sixty steps make a second, so 0.4 gives 24 steps.
    /// </summary>
    private static void Wait(float seconds)
    {
        for (var i = 0; i < seconds * 60; i++) World.Step();
    }

    /// <summary>Each hit begins where the one before it would have ended, and only the last one ends.</summary>
    [Fact]
    public void AWaffleThatIsHitTwiceInARowShowsBothHits()
    {
        Show("r g b", "b r g");
        var waffle = ElementModel.CreateWaffle(3);
        // The waffle gets a view at this place without being put into the board's cell.
        waffle.SetPosition(0, 0);
        var view = Views.AddElement(waffle)!;
        Assert.Equal("Waffle3", view.GetAnimSkin());

        Hit(view);
        Assert.Equal(("Waffle3", "Waffle_broken_3"), (view.GetAnimSkin(), view.anim!.AnimationName));
        // The second hit has to fall while the first animation still runs. The waits below show
        // that one lasts between 0.5 and 0.8 seconds.
        Wait(0.4f);
        Hit(view);
        // The skin jumps to Waffle2 at once, although the first animation had no time to get
        // there. It stays until the second one ends, and only then turns to Waffle1.
        Assert.Equal(("Waffle2", "Waffle_broken_2"), (view.GetAnimSkin(), view.anim.AnimationName));
        Wait(0.5f);
        Assert.Equal("Waffle2", view.GetAnimSkin());
        Wait(0.3f);
        Assert.Equal("Waffle1", view.GetAnimSkin());
    }

    [Fact]
    public void APieceThatDiesGivesItsSkeletonBackAndLeavesNothing()
    {
        Show("r g b", "b r g");
        var view = ViewAt(1, 1);
        Hit(view);
        Wait(0.2f);
        // The variable is not assigned again, so == turns true through the operator of the type,
        // once the view is destroyed. Assert.Null would look at the reference and fail.
        Assert.False(view == null);
        Wait(0.2f);
        Assert.True(view == null);
        Assert.Null(Views.GetElement(Board.GetCellAt(1, 1)!.element));
    }

    /// <summary>A piece with a view of its own goes back to its pool together with it.</summary>
    [Fact]
    public void AStatueThatIsUsedAgainShowsEachBangAndRests()
    {
        Show("r g b", "b r g");
        var pools = SceneObjectPoolManager.instance!;
        // A count of one makes the second round of the loop meet the skeleton that the first gave
        // back.
        pools.OnSceneLoad(PoolPlace.Map, [new() { path = "Level/Elements/SkelStatue", countConfig = 1, countReal = 1 }]);
        // Loading takes steps, and has to be over before a statue asks for its skeleton.
        Until(() => pools.preloadProgress >= 1);
        for (var use = 0; use < 2; use++)
        {
            var statue = ElementModel.Create(ElementType.Statue, hp: 3);
            statue.SetPosition(0, 0);
            var view = Views.AddElement(statue)!;
            Hit(view);
            Wait(0.2f);
            // The name holds the hit points before and after: from 3 to 2, then at rest with 2.
            // The second round expects the same, so nothing of the first may be left in the
            // skeleton.
            Assert.Equal("strike_3_2", view.anim!.AnimationName);
            Wait(1);
            Assert.Equal("still_2", view.anim.AnimationName);
            Views.DestroyItem(view, true);
        }
    }

    /// <summary>Only the umbrella itself has the colours that it has got.</summary>
    [Fact]
    public void AnUmbrellaFliesToItsGoalItself()
    {
        Show(new SmallLevel("r g b", "b r g") { Level = """{"targets": [{"type": 3, "subType": 29, "num": 1}]}""" });
        var umbrella = ElementModel.Create(ElementType.Umbrella);
        umbrella.SetPosition(0, 0);
        var view = Views.AddElement(umbrella)!;
        view.ShowCollectAnim(0);
        Wait(0.1f);
        // The view itself now hangs below the effects and the grid no longer knows it, so what
        // flies is no copy.
        Assert.Equal(EffectController.current!.uiEffectsHolder, view.Transform.Parent);
        Assert.Null(Views.GetElement(umbrella));
    }

    [Theory, InlineData(CollectionType.Mice, "Mouse Collect Ver 1"), InlineData(CollectionType.ToyDuck, "Bear Collect Ver 1")]
    public void WhatWasHiddenIsHeardWhenItIsFound(CollectionType type, string sound)
    {
        GameManager_N.Instance!.InitUser();
        SoundManager_N.InitInstance();
        Show(new SmallLevel("r g b", "b r g")
        {
            Board = $$"""{"collections": [{"type": {{(int)type}}, "direction": 1, "row": 1, "col": 1, "rowSpan": 1, "colSpan": 1}]}""",
        });
        Wait(0.2f);
        // The animation is started directly, so no piece has to be cleared away first.
        Controller.PlayCollectionAnim(Board.collections[0]);
        Assert.Contains(Audio.Voices, voice => voice.Clip.Name == sound);
    }

    /// <summary>It is laid in halves of cells, each as soon as the roll is over it.</summary>
    [Fact]
    public void RedCarpetLiesOnlyWhereItsRollHasBeen()
    {
        // The rolls begin in the middle of seven columns, so 2 * 3 + 1 = 7 carpets are due. The
        // loop gives them 120 steps at most.
        const int Start = 3;
        Show("r g b y r g b", "b r g y g b r");
        var cell = Board.GetCellAt(1, Start)!;
        Engine.ReplaceElement(cell.element!, ElementModel.Create(ElementType.RedCarpetRolls), true, true);
        Take(cell);
        var carpets = new List<RedCarpetAddition>();
        for (var i = 0; i < 120 && carpets.Count(static carpet => carpet.state is RedCarpetAddition.State.Still) < 2 * Start + 1; i++)
        {
            World.Step();
            carpets = [.. Views.items.Values.OfType<RedCarpetAddition>()];
            // Without a roll the distance is 0, and no half outside the start column may lie yet.
            var rolled = World.First<RedCarpetMove>() is { } roll ? MathF.Abs(roll.Transform.LocalPosition.X - Start) : 0;
            Assert.All(carpets.FindAll(static carpet => carpet.col != Start), carpet =>
            {
                // Each sum is the distance from the start to the far edge of a half. In column 4,
                // leftDown is centred on 4.25 and reaches 1.5, rightDown is centred on 3.75 and
                // reaches 1. The roll must have come that far.
                if (carpet.leftDownActive) Assert.InRange(MathF.Abs(carpet.col + 0.25f - Start) + 0.25f, 0, rolled + 0.01f);
                if (carpet.rightDownActive) Assert.InRange(MathF.Abs(carpet.col - 0.25f - Start) + 0.25f, 0, rolled + 0.01f);
            });
        }
        Assert.Equal(2 * Start + 1, carpets.Count);
    }

    /// <summary>An open lock lets go of its chain. Once the second one is open too, nothing is left of it, also where it runs in a ring.</summary>
    [Fact]
    public void AChainWithTwoLocksFallsWhole()
    {
        var theLock = $$"""{"element": {"type": {{(int)ElementType.Lock}}, "color": {{(int)ElementColor.Blue}}, "hp": 1} }""";
        // Row 0 is the lower text, so the locks take the places of its two underscores.
        Show(new SmallLevel("y gNb rNb y", "_ rNb gNb _") { [0, 0] = theLock, [0, 3] = theLock });
        // The parts of a tuple are worked out from left to right: the count before, after the
        // first lock and after the second.
        Assert.Equal((10, 9, 0), (ChainParts(), AfterTaking(0), AfterTaking(3)));

        int AfterTaking(int col)
        {
            Take(Board.GetCellAt(0, col)!);
            Wait(3);
            return ChainParts();
        }

        static int ChainParts() => Views.GetHolder(GridHolderType.Obstacles).Owner.GetAllBelow<ChainView>().Count();
    }

    [Fact]
    public void ALevelThatIsLeftGivesEveryPieceBackOnce()
    {
        LevelSupplyConfig.Current.Init();
        var manager = GamePools.NewManager();
        _ = new SceneObject("Pools") { manager };
        manager.OnSceneLoad(PoolPlace.Level, null);
        Until(() => manager.preloadProgress >= 1);
        Scenes.Register("level", static () => GridStage.BuildScene(new SmallLevel("r g b", "b r g").Create()));
        Scenes.Register("home", static () => new SceneObject("Home"));
        Scenes.Load("level");
        Steps(30);
        // The list is taken while the level is open, so that the same pools are looked at after it
        // is left.
        var pools = manager.Pools.ToList();
        // Without a piece in use here, the zeros below would prove nothing.
        Assert.Contains(pools, static pool => pool.countActive > 0);
        Scenes.Load("home");
        Steps(5);
        Assert.All(pools, static pool => Assert.Equal(0, pool.countActive));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The sideways letter comes before the upright one, and is dropped when there are no sides:
    /// (1, 1) gives _ru or only _u.
    /// </summary>
    [Theory]
    [InlineData(1, 1, true, "_ru"), InlineData(1, 1, false, "_u"), InlineData(-1, -1, false, "_d"), InlineData(-1, 0, true, "_l"), InlineData(0, 0, true, "")]
    public void AnimationsEndWithTheirWay(int x, int y, bool hasSides, string end) => Assert.Equal(end, ItemView.GetDirectionalName(new(x, y), hasSides));

    /// <summary>
    /// Clearing the cell is followed by telling the engine that the board is not at rest, so that
    /// the coming steps deal with it.
    /// </summary>
    private static void Take(CellModel cell)
    {
        Engine.EliminateCell(cell, ElimSource.Spoon, false, null, null);
        Engine.isStable = false;
    }

    /// <summary>
    /// The model has to be hit first, because the view is then told of a change that must already
    /// have happened.
    /// </summary>
    private static void Hit(Element view)
    {
        view.element!.Eliminate();
        view.OnHPChange();
    }
}
