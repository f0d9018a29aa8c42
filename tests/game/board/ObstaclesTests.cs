/*
 * Checks how blocks and special pieces of the board answer to hits, moves and warps. Each test
 * builds a stage with NewStage, fills its items and panels by cell number before Play, then drives
 * the board with Hit, direct calls or steps of the world. Cells are numbered row by row, nine to a
 * row, so cell 40 is column 4, row 4, and cell 72 is column 0, row 8. Results are read from the
 * shared Match and from static counters such as DonutItem.m_Count.
 */
using Velvet.BoardCore;

namespace Velvet.Tests.Board;

/// <summary>Obstacles that take more than one move.</summary>
public sealed class ObstaclesTests : BoardTest
{
    /// <summary>
    /// EndTurn steps the world at least once and stops when the board takes touches again or is
    /// about to shuffle, so the next hit meets a board at rest.
    /// </summary>
    private static void Hit(int x, int y)
    {
        AbilityManager.Instance.Hammer(Match.GetBoard(x, y)!, null);
        Showcase.EndTurn();
    }

    /// <summary>
    /// Index() numbers the four cells 0 to 3 and that number is added to the anchor: Cake_A itself
    /// lies at cell 40, the next type at 41, then 49 and 50. This holds only while the four parts
    /// follow one another in PanelType in that order.
    /// </summary>
    private static void AddBlock(Stage stage, PanelType anchor, int defence)
    {
        foreach (var (part, cell) in new[] { 40, 41, 49, 50 }.Index()) stage.panels[cell].listinfo.Add(new() { paneltype = anchor + part, defence = defence });
    }

    [Fact]
    public void ACakeExplodesWithItsEighthHitAndTakesTheBoardAlong()
    {
        var stage = NewStage();
        AddBlock(stage, PanelType.Cake_A, 3);
        // A plain cell holds one entry by now and a cell of the cake two, so the wafer goes
        // everywhere except below the cake. AddBlock has to run first for this.
        foreach (var panels in stage.panels.Where(static panels => panels.listinfo.Count == 1))
            panels.listinfo.Add(new() { paneltype = PanelType.Wafer_floor, defence = 9 });
        Play(stage);
        // The hits go to (4,4), (5,4), (4,4), (5,4) and then likewise along row 5, two for each
        // part. All four parts must still stand before every hit, the eighth included.
        for (var i = 0; i < 8; i++)
        {
            Assert.Equal(4, Match.m_ListBoard.Count(static cell => cell.GetPanel<CakePanel>() is not null));
            Hit(4 + i % 2, 4 + i / 4);
        }
        // A wafer below 9, or none left, proves that the explosion reached the cell. The cake's
        // own four cells never had one and pass as null.
        Assert.All(
            Match.m_ListBoard,
            static cell =>
                Assert.True(cell is { IsItemExist: true, m_IsCakeBoard: false } && cell.GetPanel(PanelType.Wafer_floor) is null or { Defence: < 9 }));
        Assert.Empty(Errors);
    }

    /// <summary>Whoever leaves a level in the middle of a move leaves that move there.</summary>
    [Fact]
    public void ObstaclesRestUntilTheFirstMove()
    {
        // The flag is static, so it outlives a level. Setting it before Play imitates a level that
        // was left during a move.
        BaseStep.isItemStep = true;
        var stage = NewStage();
        stage.IceCream_Interval = 1;
        stage.panels[40].listinfo.Add(new() { paneltype = PanelType.IceCream_Block, defence = 1 });
        Play(stage);
        // Only the block that the stage brought along may be counted. With an interval of 1, a
        // leftover step taken for a move could already add another.
        Assert.Equal(1, IceCreamPanel.m_Count);
    }

    [Fact]
    public void AJewelTreeThrowsItsFourPiecesWithEveryFourthHit()
    {
        var stage = NewStage();
        AddBlock(stage, PanelType.JewelTree_A, 1);
        (stage.JewelTreeItem, stage.JewelTreeItemColor) = ([.. Enumerable.Repeat(ItemType.Donut, 4)], new ColorType[4]);
        Play(stage);
        // No donut may exist before any of the four hits, so the tree has thrown nothing after
        // three of them.
        for (var i = 0; i < 4; i++)
        {
            Assert.Equal(0, DonutItem.m_Count);
            Hit(5, 5);
        }
        Assert.Equal(4, Match.m_ListBoard.Count(static cell => cell.m_Item is DonutItem));
        // The static counter has to agree with the donuts found in cells, so that none is counted
        // without lying on the board.
        Assert.Equal(4, DonutItem.m_Count);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhatAJewelTreeThrowsBesideItsLikeBurstsAtOnce()
    {
        var stage = NewStage();
        AddBlock(stage, PanelType.JewelTree_A, 1);
        (stage.JewelTreeItem, stage.JewelTreeItemColor) = (new ItemType[4], [.. Enumerable.Repeat(ColorType.RED, 4)]);
        Play(stage);
        // Twelve hits make three throws of four red pieces, which gives them ample chance to land
        // beside other red ones.
        for (var i = 0; i < 12; i++) Hit(5, 5);
        Assert.All(Match.m_ListBoard, static cell => Assert.Empty(cell.FindMatchesAround(2)));
    }

    [Fact]
    public void AFullJellyMonsterJumpsToWhereItIsSentAndBurstsWhatLiesThere()
    {
        var stage = NewStage();
        (stage.items[40], stage.colors[40]) = (ItemType.JellyMon, ColorType.RED);
        Play(stage);
        var monster = (JellyMon)Match.GetBoard(4, 4)!.m_Item!;
        // The monster is not full yet, so a tap must leave the touch state as it was.
        Tap(monster);
        Assert.Equal(TouchState.Switching, Match.m_TouchState);

        Assert.Null(monster.GetBelow<ParticleSystem>());
        while (!monster.IsFull) monster.Eat();
        // Sixty steps later a living particle system below the monster has to mark it as full;
        // before it ate there was none.
        monster.Animation_Eat();
        Steps(60);
        Assert.True(monster.GetBelow<ParticleSystem>() is { IsAlive: true });
        Tap(monster);
        Assert.Equal(TouchState.JellyMonDrop, Match.m_TouchState);
        // A booster that is aimed meanwhile comes first.
        Match.SetTouchState(TouchState.CashItemUse);
        Tap(monster);
        Assert.Equal(TouchState.CashItemUse, Match.m_TouchState);
        Match.SetTouchState(TouchState.Switching);
        Tap(monster);
        Assert.Equal(TouchState.JellyMonDrop, Match.m_TouchState);
        // In the state JellyMonDrop a tap names the target instead of starting a switch. Touches
        // stay closed from here until the jump is over.
        Tap(Match.GetBoard(1, 4)!.m_Item!);
        Assert.False(Match.TakesTouches);
        Showcase.EndTurn();
        // The monster has arrived in column 1 and is empty again. Its row is left open.
        Assert.True(Match.m_ListBoard.Single(static cell => cell.m_Item is JellyMon) is { X: 1, m_Item: JellyMon { IsFull: false } });
        Assert.All(Match.m_ListBoard, static cell => Assert.True(cell.IsItemExist));
        Assert.Empty(Errors);

        static void Tap(Item item)
        {
            item.OnPress(new());
            item.OnRelease(new());
        }
    }

    [Fact]
    public void AMonsterThatEatsInHasteKeepsItsShape()
    {
        var stage = NewStage();
        stage.items[40] = ItemType.JellyMon;
        Play(stage);
        var monster = (JellyMon)Match.GetBoard(4, 4)!.m_Item!;
        monster.Animation_Eat();
        Steps(10);
        // The second animation starts ten steps into the first, while the shape is still changing.
        // Were that passing scale taken for the one to return to, the monster would stay
        // misshapen.
        monster.Animation_Eat();
        Steps(60);
        Assert.Equal(Vector3.One, monster.Look.Transform.LocalScale);
    }

    [Fact]
    public void AMonsterIsAsFullAsBeforeWhenItHasFallenThroughAWarp()
    {
        var stage = NewStage();
        stage.items[72] = ItemType.JellyMon;
        // The monster starts in the entrance at (0,8); the exit is cell 44, at (8,4).
        stage.panels[72].listinfo.Add(new() { paneltype = PanelType.Warp_In });
        stage.panels[44].listinfo.Add(new() { paneltype = PanelType.Warp_Out });
        Play(stage);
        var monster = (JellyMon)Match.GetBoard(0, 8)!.m_Item!;
        while (!monster.IsFull) monster.Eat();
        // The hit opens a gap below the exit, in the same column. As pieces fall into it, the exit
        // empties and draws the monster through the warp.
        Hit(8, 8);
        Assert.True(Match.m_ListBoard.Single(static cell => cell.m_Item is JellyMon) is { X: 8, m_Item: JellyMon { IsFull: true } });
    }

    [Fact]
    public void AStageThatIsOftenLostKeepsTheColoursThatOpenItsCrackers()
    {
        var stage = NewStage();
        // A cracker keeps the colour that opens it in its defence.
        stage.panels[40].listinfo.Add(new() { paneltype = PanelType.Cracker, defence = (int)ColorType.PURPLE });
        Play(NewStage());
        var record = GameManager.Instance.m_GameData.SSD_GetData(5);
        // The losses must be saved under the same number that StartTrial gets, here 5, because the
        // colours are dealt when the trial starts.
        record.FailCount = 7;
        GameManager.Instance.m_GameData.SSD_Save(5, record);
        Match.StartTrial(stage, 5);
        Assert.Equal([ColorType.RED, ColorType.YELLOW, ColorType.GREEN, ColorType.PURPLE], Match.m_AppearColor);
    }

    /// <summary>Of five moves that are bought, no bomb takes one away.</summary>
    [Theory]
    [InlineData(1, 30, 5)]
    [InlineData(3, 1, 7)]
    public void BombsWaitForMovesThatAreBought(int movesOfBombs, int moves, int movesAfter)
    {
        var stage = NewStage();
        (stage.TimeBomb_FirstCount, stage.limit_Move) = (movesOfBombs, moves);
        foreach (var cell in new[] { 0, 8 }) stage.items[cell] = ItemType.TimeBomb;
        Play(stage);
        // The bombs lie in cells 0 and 8, at the ends of the first row. Taking the last cell that
        // can switch keeps the move away from them.
        var from = Match.m_ListBoard.Last(static cell => Match.GetCanSwitching(cell).Count > 0);
        Match.Switching(from.m_Item!, Match.GetCanSwitching(from)[0].m_Item!);
        Until(static () => MissionManager.Instance.CheckMissionFail());

        MissionManager.Instance.AD_MoveAddCnt(5);
        Assert.False(MissionManager.Instance.CheckMissionFail());
        // The move takes one from each bomb and the purchase adds five: 1 - 1 + 5 = 5 and 3 - 1 +
        // 5 = 7. In the first case the bombs end the level, in the second the lack of moves.
        Assert.All(Match.m_ListBoard.Select(static cell => cell.m_Item).OfType<TimeBombItem>(), bomb => Assert.Equal(movesAfter, bomb.m_TimeBombCnt));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(PanelType.MagicColor)]
    [InlineData(PanelType.Creator_Food)]
    [InlineData(PanelType.IceCream_Block)]
    public void APanelThatIsTakenAwayWhileItMovesComesBackAtRest(PanelType type)
    {
        Play(NewStage());
        var cell = Match.GetBoard(4, 4)!;
        cell.GenPanel(type, 1, 0, null);
        var panel = cell.GetPanel(type)!;
        panel.AddAction();
        if (panel is MagicColorPanel magic) magic.IsRotate = true;
        // The panel is taken away in the middle of a running tween, ten steps in.
        Tween.Scale(panel.Transform, 0.5f, 1);
        Steps(10);
        cell.PanelDestroy(panel);
        cell.GenPanel(type, 1, 0, null);
        Steps(10);
        // The very same object comes back, so whatever it kept from its earlier use would show.
        // The ten steps before this give a tween that was not stopped the time to spoil the scale
        // again.
        Assert.Same(panel, cell.GetPanel(type));
        Assert.Equal((Vector3.Zero, Vector3.One), (panel.Look!.Transform.LocalAngles, panel.Transform.LocalScale));
    }
}
