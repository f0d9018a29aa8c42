/*
 * Sets off specials, swapped pairs and boosters, then checks how far they reach, how they count
 * for missions and what they leave on the board. NewBoard turns a string of marks into a stage
 * with a wafer floor under every cell, Play starts it, a swap or Fire sets things off, and
 * Showcase.EndTurn runs before the result is read. A worn floor is the trace that a cell was
 * reached. The tests read the running board through Match, so Play has to come before any look at
 * its cells.
 */
using Velvet.BoardCore;
using BoardCell = Velvet.BoardCore.Board;

namespace Velvet.Tests.Board;

/// <summary>
/// Which cells a special, a pair of them or a booster reaches. The files in "showcase/reach" name what goes off and draw its reach on a full board:
/// <code>
/// 1 2    the special, and the one that it is swapped onto
/// x .    reached, and left alone; ? may be either
/// k s    a key, where butterflies like to fly, and a spiral, which spares its floor
/// n      a plain piece on a board of keys
/// </code>
/// </summary>
public sealed class SpecialsTests : BoardTest
{
    /// <summary>
    /// NewBoard lays this many layers and the reach test looks for exactly this number, so a floor
    /// with any other count is taken as reached.
    /// </summary>
    private const int Layers = 3;

    /// <summary>Columns beside each other share no colour, so nothing matches however pieces fall.</summary>
    private static readonly ColorType[][] Colours = [[ColorType.RED, ColorType.YELLOW, ColorType.GREEN], [ColorType.BLUE, ColorType.PURPLE, ColorType.ORANGE]];

    /// <summary>
    /// The name serves the failure message alone; the text holds the kinds and the drawing.
    /// </summary>
    public static TheoryData<string, string> Reaches => Showcase.Read("reach");

    [Theory, MemberData(nameof(Reaches))]
    public void ItReachesWhatIsMarked(string name, string text)
    {
        // The first row names one or two kinds, and all rows behind it are the drawing.
        var rows = text.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        // Without spaces and line ends, the place of a mark in the string is also the index of its
        // cell in m_ListBoard.
        var (kinds, marks) = (rows[0].Split(' '), string.Concat(rows.Skip(1)).Replace(" ", ""));
        var centre = marks.IndexOf('1');
        Play(NewBoard(marks, kinds));
        // Two names stand for a swap of the cells marked 1 and 2; a single name goes off alone at
        // 1.
        if (kinds.Length == 2) Match.Switching(Match.m_ListBoard[centre].m_Item!, Match.m_ListBoard[marks.IndexOf('2')].m_Item!);
        else Fire(kinds[0], Match.m_ListBoard[centre]);
        Showcase.EndTurn();

        // Draws the result in the marks of the file. A worn floor gives back the cell's own mark,
        // or x where the file has a dot or a question mark, so wear on a dot shows up as a
        // difference. For a spiral the test is turned round: its full floor gives s, and a worn
        // one gives a dot.
        var reached =
            string.Concat(Match.m_ListBoard.Select((cell, i) =>
                cell.GetPanel(PanelType.Wafer_floor) is { Defence: Layers } == (marks[i] != 's') ? '.' : marks[i] is '.' or '?' ? 'x' : marks[i]));
        var isAsDrawn = reached.Zip(marks).All(static cell => cell.Second == '?' || cell.First == cell.Second);
        Assert.True(isAsDrawn, $"{name}:\n{string.Join('\n', reached.Chunk(MatchDefine.MaxX).Select(static row => string.Join(' ', row)))}");
        Assert.Empty(Errors);
    }

    /// <summary>
    /// One swap moves two goals: the single kind by count, the pair by one. Two rockets take Line
    /// from 99 to 97 and Line_Line from 99 to 98.
    /// </summary>
    [Theory]
    [InlineData(ItemType.Line_X, ItemType.Line_Y, MissionKind.Line, 2, MissionKind.Line_Line)]
    [InlineData(ItemType.Line_C, ItemType.Line_X, MissionKind.Cross, 1, MissionKind.Cross_Line)]
    [InlineData(ItemType.Line_C, ItemType.Line_C, MissionKind.Cross, 2, MissionKind.Cross_Cross)]
    [InlineData(ItemType.Line_Y, ItemType.Bomb, MissionKind.Bomb, 1, MissionKind.Bomb_Line)]
    [InlineData(ItemType.Bomb, ItemType.Line_C, MissionKind.Bomb, 1, MissionKind.Bomb_Cross)]
    [InlineData(ItemType.Bomb, ItemType.Bomb, MissionKind.Bomb, 2, MissionKind.Bomb_Bomb)]
    [InlineData(ItemType.Rainbow, ItemType.Bomb, MissionKind.Rainbow, 1, MissionKind.Rainbow_Bomb)]
    [InlineData(ItemType.Rainbow, ItemType.Rainbow, MissionKind.Rainbow, 2, MissionKind.Rainbow_Rainbow)]
    public void APairCountsAsItselfToo(ItemType pressed, ItemType other, MissionKind single, int count, MissionKind pair)
    {
        // NewBoard reads one mark for each cell, hence the padding; the pair lies in cells 0 and
        // 1.
        var stage = NewBoard("12".PadRight(MatchDefine.Cells, '.'), [$"{pressed}", $"{other}"]);
        stage.isOrderSMission = true;
        stage.missionInfo = [.. new[] { single, pair }.Select(static kind => new MissionInfo { type = MissionType.OrderS, kind = kind, count = 99 })];
        Play(stage);
        Match.Switching(Match.m_ListBoard[0].m_Item!, Match.m_ListBoard[1].m_Item!);
        Showcase.EndTurn();
        Assert.Equal((99 - count, 98), (MissionManager.Instance.GetMissionLeftCnt(single), MissionManager.Instance.GetMissionLeftCnt(pair)));
    }

    /// <summary>A ghost lets the rocket go off, which counts it already.</summary>
    [Theory]
    [InlineData(ItemType.Line_X, ItemType.Line_X, 2)]
    [InlineData(ItemType.Butterfly, ItemType.Line_X, 1)]
    [InlineData(ItemType.Ghost, ItemType.Line_X, 1)]
    public void RocketsThatMixCountAsLaunched(ItemType pressed, ItemType other, int launched)
    {
        Play(NewBoard("12".PadRight(MatchDefine.Cells, '.'), [$"{pressed}", $"{other}"]));
        var count = 0;
        // Added after Play and before the swap, so that the count covers just what the swap sets
        // off.
        GlobalEventObserver.TriggerSpecialAbilityEvent += kind => count += kind == ItemType.Line_X ? 1 : 0;
        Match.Switching(Match.m_ListBoard[0].m_Item!, Match.m_ListBoard[1].m_Item!);
        Showcase.EndTurn();
        Assert.Equal(launched, count);
    }

    [Fact]
    public void WhatARainbowChangesInACageIsLeftInItsUsualSize()
    {
        var stage = NewStage();
        (stage.items[40], stage.items[41]) = (ItemType.Rainbow, ItemType.Line_X);
        // The swapped rocket and the caged piece in cell 0 share their colour, which is how the
        // rainbow comes to change that piece.
        stage.colors[0] = stage.colors[41] = ColorType.RED;
        // With five layers the cage outlasts the turn, so the changed piece is still in cell 0 to
        // be measured.
        stage.panels[0].listinfo.Add(new() { paneltype = PanelType.Ice_Cage, defence = 5 });
        Play(stage);
        Match.Switching(Match.m_ListBoard[40].m_Item!, Match.m_ListBoard[41].m_Item!);
        Showcase.EndTurn();
        var caged = Assert.IsAssignableFrom<LineItem>(Match.m_ListBoard[0].m_Item);
        Assert.Equal(Vector3.One, caged.Transform.LocalScale);
    }

    /// <summary>
    /// Any name but the two boosters falls to the hammer, which hits the named special where it
    /// lies. A misspelt name ends there too, on a plain piece.
    /// </summary>
    private static void Fire(string name, BoardCell cell)
    {
        switch (name)
        {
            case "CrossBomb": AbilityManager.Instance.CrossBomb(cell, null); break;
            case "ColorThunder": AbilityManager.Instance.ColorThunder(cell, null); break;
            default: AbilityManager.Instance.Hammer(cell, null); break;
        }
    }

    private static Stage NewBoard(string marks, string[] kinds)
    {
        var stage = NewStage();
        // A rainbow alone has one colour to choose from.
        stage.appearColor = [false, true, false, false, false, false];
        // What falls in has no colour and matches nothing.
        (stage.DonutSpawnLine, stage.Donut_MaxExist, stage.Donut_SpawnCnt) = (stage.defaultSpawnLine, MatchDefine.Cells, MatchDefine.Cells);
        // A score out of reach keeps the goal from being met during the test.
        stage.missionInfo = [new() { type = MissionType.Score, kind = MissionKind.Score, count = int.MaxValue }];
        for (var i = 0; i < MatchDefine.Cells; i++)
        {
            stage.panels[i].listinfo.Add(new() { paneltype = PanelType.Wafer_floor, defence = Layers });
            // Mark 1 takes kinds[0] and mark 2 kinds[1]; a name that ItemType does not know leaves
            // a plain piece. A single n anywhere turns the unmarked cells into keys.
            stage.items[i] = marks[i] switch
            {
                '1' or '2' => Enum.TryParse<ItemType>(kinds[marks[i] - '1'], out var kind) ? kind : ItemType.Normal,
                'k' => ItemType.Key,
                's' => ItemType.Spiral,
                'n' => ItemType.Normal,
                _ => marks.Contains('n') ? ItemType.Key : ItemType.Normal,
            };
            var (x, y) = (i % MatchDefine.MaxX, i / MatchDefine.MaxX);
            // Even columns draw from the first three colours and odd ones from the others. Cell x
            // 2, y 0 gets index (0 + 1) % 3 = 1, yellow, while x 0, y 0 gets red.
            stage.colors[i] = stage.items[i] is ItemType.Rainbow or ItemType.Ghost or ItemType.Spiral or ItemType.BonusCross or ItemType.BonusBomb
                ? ColorType.None
                : Colours[x % 2][(y + x / 2) % 3];
        }
        // A board without any move would be painted anew.
        if (kinds.Length == 1) stage.colors[^2] = stage.colors[^3];
        // Not started yet, so a test can still replace the goals before Play.
        return stage;
    }

    [Fact]
    public void DevelopersClearTheBoardWithOneClick()
    {
        var stage = NewStage();
        foreach (var cell in stage.panels) cell.listinfo.Add(new() { paneltype = PanelType.Wafer_floor, defence = 9 });
        stage.panels[40].listinfo.Add(new() { paneltype = PanelType.Ring, defence = 1 });
        Play(stage);
        UI_ThreeMatch.Instance.setCheatClearClick();
        // The same click is made twice: without IsCheat it must start nothing.
        Assert.False(AbilityManager.Instance.IsBusy);

        Velvet.Sessions.GameManager_N.IsCheat = true;
        UI_ThreeMatch.Instance.setCheatClearClick();
        Assert.True(AbilityManager.Instance.IsBusy);
        Settle();
        Assert.Null(Match.m_ListBoard[40].GetPanel<RingPanel>());
        // Both sides are checked: a floor must have lost a layer, and one that is gone altogether
        // would throw here.
        Assert.All(Match.m_ListBoard, static cell => Assert.True(cell.GetPanel(PanelType.Wafer_floor)!.Defence < 9));
        Assert.Equal(stage.limit_Move, Match.m_CSD.LimitMove);
        Assert.Empty(Errors);
    }
}
