/*
 * Drives the level editor by pointer strokes and compares the stage it holds, Editor.CSD, with
 * what should have been drawn. The constructor opens the editor's scene on a temporary project
 * folder and starts a new stage, so a test begins with a fresh board. Paint and PaintBelt choose a
 * brush, press, drag and release; Panels puts the result into one line of text. Cells are counted
 * row by row on a board nine cells wide, so cell 10 lies right below cell 1. The last test also
 * plays the drawn stage through and returns to the editor.
 */
using System.IO;
using Velvet.BoardCore;
using Velvet.Developer;

namespace Velvet.Tests.Board;

/// <summary>The level editor, painted on through its manager.</summary>
public sealed class EditorTests : BoardTest
{
    /// <summary>
    /// Stages are saved below this folder, so saving in a test touches no real project. xUnit makes
    /// a new instance for each case, and with it a new folder.
    /// </summary>
    private readonly DirectoryInfo project = Directory.CreateTempSubdirectory("velvet-editor-");

    /// <summary>
    /// The folder and both scenes have to be known before Open loads the editor. "Threematch" is
    /// registered too because PlayGame leaves the editor to play the stage.
    /// </summary>
    public EditorTests()
    {
        StageFiles.Project = project.FullName;
        Scenes.Register(EditorManager.SceneName, EditorScreen.Build);
        Scenes.Register("Threematch", LevelOrder.BuildScene);
        Open();
        Editor.NewStage();
    }

    private static EditorManager Editor => EditorManager.Instance;

    /// <summary>
    /// StageFiles.Project is static and would outlive the test, so it is emptied before the folder
    /// it names is deleted.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        StageFiles.Project = "";
        project.Delete(recursive: true);
    }

    /// <summary>What would leave the board, or lie on its like, is refused as a whole.</summary>
    [Theory]
    [InlineData(PanelType.Cake_A, 3, new[] { 0 }, "0:24 1:25 9:26 10:27")]
    [InlineData(PanelType.Cake_A, 3, new[] { 8, 72 }, "")]
    [InlineData(PanelType.Stele, 4, new[] { 7 }, "")]
    [InlineData(PanelType.Stele, 4, new[] { 6, 5 }, "6:82 7:82 8:82 15:82 16:82 17:82")]
    [InlineData(PanelType.Bread_Block, 2, new[] { 4 }, "4:20")]
    public void LargeThingsComeWhole(PanelType type, int strength, int[] touched, string panels)
    {
        // The touched cell becomes the upper left corner. A stele of strength 4 is three cells
        // wide and two high: from 6 it fills 6 to 8 and 15 to 17, from 7 it would leave the row,
        // and from 5 it would overlap the one at 6.
        foreach (var cell in touched) Paint(CompManager.GetPanelComp(type, strength)!, cell);
        Assert.Equal(panels, Panels());
        if (panels.Length == 0) return;
        // A press that is not the left button clears. One cell is enough to take the whole thing
        // away, and ordinary pieces lie there again afterwards.
        Editor.EventPointerDown(Editor.GetEBoard(touched[0])!, isLeft: false);
        Editor.EventPointerUp();
        Assert.Equal("", Panels());
        Assert.All(Editor.CSD.items, static piece => Assert.Equal(ItemType.Normal, piece));
    }

    /// <summary>
    /// The cake covers 0, 1, 9 and 10. Painting over 10 alone must also clear the other three, or
    /// parts of a cake would be left behind.
    /// </summary>
    [Theory]
    [InlineData(PanelType.Cake_A, 3, PanelType.Creator_Food, "10:-20")]
    [InlineData(PanelType.Stele, 3, PanelType.JewelTree_A, "10:32 11:33 19:34 20:35")]
    public void WhatTakesAPartOfALargeThingTakesTheWhole(PanelType large, int strength, PanelType over, string panels)
    {
        Paint(CompManager.GetPanelComp(large, strength)!, 0);
        Paint(CompManager.GetPanelComp(over, 1)!, 10);
        Assert.Equal(panels, Panels());
    }

    [Fact]
    public void GoalsFollowWhatLiesOnTheBoard()
    {
        var stele = CompManager.GetPanelComp(PanelType.Stele, 1)!;
        // The goal is added with the first stele, and its count rises with each further one.
        // Steles are counted, not the cells they cover.
        foreach (var (cell, steles) in new[] { (0, 1), (4, 2), (72, 3) })
        {
            Paint(stele, cell);
            Assert.Equal([(MissionKind.Stele, steles)], Editor.CSD.missionInfo.Select(static goal => (goal.kind, goal.count)));
        }
        // Erasing the last stele takes the goal away as well, instead of leaving it with a count
        // of zero.
        foreach (var cell in new[] { 0, 4, 72 }) Paint(CompManager.Empty, cell);
        Assert.Empty(Editor.CSD.missionInfo);
        // No bread lies there.
        Editor.SwitchGoal(MissionKind.Bread);
        Assert.Contains(Editor.Faults, static fault => fault.Text.EndsWith("the goal Bread", StringComparison.Ordinal));
    }

    /// <summary>What is painted in place of a gap or a block holds a jelly, as everywhere else.</summary>
    [Theory]
    [InlineData(PanelType.Default_Empty, -1, PanelType.Ice_Cage, 1)]
    [InlineData(PanelType.Bread_Block, 2, PanelType.ConveyerBelt, 0)]
    public void WhereAPieceCanLieAgainOneComes(PanelType closed, int strength, PanelType open, int openStrength)
    {
        // A gap and a block hold no piece, so the cell's item is first taken away. The next brush
        // has to bring one back, of a random colour.
        Paint(CompManager.GetPanelComp(closed, strength)!, 4);
        Assert.Equal(ItemType.None, Editor.CSD.items[4]);
        Paint(CompManager.GetPanelComp(open, openStrength)!, 4);
        Assert.Equal((ItemType.Normal, ColorType.Rnd), (Editor.CSD.items[4], Editor.CSD.colors[4]));
    }

    /// <summary>
    /// Sides are written as the way in and the way out. In the first path 10 leads right to 11 and
    /// 11 leads down to 20, so 11 reads "Left Bottom". When the last cell lies beside the first,
    /// the belt becomes a ring without start or end. The third path jumps from 30 to 32, and the
    /// straight gap at 31 is filled in.
    /// </summary>
    [Theory]
    [InlineData(new[] { 10, 11, 20 }, "Start Left Right, Mid Left Bottom, End Top Right")]
    [InlineData(new[] { 11, 20, 19, 10 }, "Mid Left Bottom, Mid Top Left, Mid Right Top, Mid Bottom Right")]
    [InlineData(
        new[] { 30, 32, 50, 48, 39 },
        "Mid Bottom Right, Mid Left Right, Mid Left Bottom, Mid Top Bottom, Mid Top Left, Mid Right Left, Mid Right Top, Mid Bottom Top")]
    public void ABeltFollowsThePointerAndClosesBesideItsStart(int[] path, string belt)
    {
        PaintBelt(path);
        // A cell of the belt that is touched once more stays as it is.
        PaintBelt(path[1]);
        Assert.Equal(path[0], Editor.BeltStart?.INDEX);
        var drawn = Editor.m_ListEBoard.Where(static cell => cell.HasBelt).Select(static cell => cell.m_ConveyerBeltInfo).ToList();
        // The board lists its cells by index and not along the belt, so both sides are sorted
        // before they are compared. The shared WaropIndex then shows that the parts belong to one
        // belt.
        Assert.Equal(belt.Split(", ").Order(), drawn.Select(static part => $"{part.Type} {part.Dir_In} {part.Dir_Out}").Order());
        Assert.Single(drawn.Select(static part => part.WaropIndex).Distinct());
    }

    /// <summary>It never leads back to where its pieces come from.</summary>
    [Theory]
    [InlineData(10, -1, "Top Right")]
    [InlineData(10, 1, "Bottom Right")]
    [InlineData(11, -1, "Left Bottom")]
    [InlineData(20, 1, "Top Left")]
    public void TheWheelTurnsTheEndsOfABelt(int cell, float wheel, string sides)
    {
        // The start at 10 reads "Left Right" and the end at 20 "Top Right"; only their free side
        // turns. Upwards the wheel goes Left, Bottom, Right, Top: at 20 it passes over Top, where
        // pieces come in, and stops at Left. The middle cell 11 has no free side and stays as it
        // is.
        PaintBelt(10, 11, 20);
        Editor.Turn(Editor.GetEBoard(cell)!, wheel);
        var belt = Editor.GetEBoard(cell)!.m_ConveyerBeltInfo;
        Assert.Equal(sides, $"{belt.Dir_In} {belt.Dir_Out}");
    }

    [Fact]
    public void ABeltThatCutsACornerIsMendedWithTheMissingCell()
    {
        // 31 and 41 touch only at a corner, and such a step is not filled in as a straight jump
        // is. Of the two cells that could join them, 40 already belongs to the belt, so 32 is the
        // missing one.
        PaintBelt(30, 31, 41, 40, 39);
        Assert.NotNull(Editor.FaultOf(Editor.LatestBelt));
        Editor.LeaveFault();
        Assert.Equal(32, Editor.Cut?.Missing.INDEX);
        Editor.AddMissing();
        Assert.Null(Editor.Cut);
        Assert.Null(Editor.FaultOf(Editor.LatestBelt));
        Assert.DoesNotContain(Editor.Faults, static fault => fault.Cell is not null);
    }

    [Fact]
    public void UndoAndFilesBringAStageBack()
    {
        var before = DataManager.Serialize(Editor.CSD);
        Paint(CompManager.GetItemComp(ItemType.Bomb, ColorType.BLUE)!, 5);
        var after = DataManager.Serialize(Editor.CSD);
        // One stroke counts as one unsaved change. Undo brings the count back to 0 along with the
        // stage, so both are compared together.
        Assert.Equal(1, Editor.Unsaved);
        Editor.Undo();
        Assert.Equal((before, 0), (DataManager.Serialize(Editor.CSD), Editor.Unsaved));
        Editor.Redo();
        Editor.SaveStage();
        Assert.Equal((after, 0), (DataManager.Serialize(StageFiles.Load(1, 0)!), Editor.Unsaved));
        // Without ways of its own a stage is written without rows.
        var record = File.ReadAllText(StageFiles.RecordOf(1, 0));
        Assert.Contains("\"KeySpawnLineY\":null", record);
        Assert.DoesNotContain("\"LimitMove\"", record);
        // A goal is chosen here so that NewStage has a choice to drop. The text with the bomb must
        // still be found under the ending .old1.
        Editor.SwitchGoal(MissionKind.Red);
        Editor.NewStage();
        Assert.Null(Editor.ChosenGoal);
        Assert.Contains("bomb", File.ReadAllText(StageFiles.TextOf(1) + ".old1"), StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>The stage that was drawn is played, with its belt in a ring. Its end leads back to the editor, and the player is as before.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void AStageIsPlayedByNobodyWhoCouldLoseSomething(bool wins)
    {
        // Loading and saving first puts the player's files into their settled form. Otherwise a
        // first save during play could look like a change made by the rehearsal.
        Model.Instance.Load();
        Model.Instance.Save();
        var (player, files) = (PlainJson.Write(PlayerData.current!), FilesOfPlayer());
        PaintBelt(30, 32, 50, 48, 39);
        Editor.SwitchGoal(MissionKind.Red);
        // Lowering the goal's count by 19 puts it within reach of the few moves, and raising it by
        // 100 puts it out of reach.
        Editor.Count(wins ? -19 : 100);
        Editor.ChooseGoal(null);
        for (var i = 0; i < 3; i++) Editor.Count(1);
        Assert.Empty(Editor.Faults);
        Editor.PlayGame();
        Steps(10);
        Settle();
        // Column 3 of row 3 is cell 30, where the ring begins. It must hold a piece again after
        // each turn, which shows that the ring keeps its cells filled.
        var belt = Match.GetBoard(3, 3)!;
        // Both loops have an upper bound, so a rehearsal that never ends fails at the checks below
        // instead of hanging the test.
        for (var turn = 0; turn < 8 && Rehearsal.IsRunning; turn++)
        {
            var (from, to) = SensiblePlayer.Choose();
            Match.Switching(from, to);
            for (var i = 0; i < 3000 && Rehearsal.IsRunning && !Match.TakesTouches; i++) World.Step();
            if (Rehearsal.IsRunning) Assert.True(belt is { m_Item: not null });
        }
        Steps(5);
        Assert.Equal((wins, EditorManager.SceneName), (Rehearsal.IsWon, Scenes.Active.Name));
        Assert.Equal((player, files), (PlainJson.Write(PlayerData.current!), FilesOfPlayer()));
        Assert.Empty(Errors);
    }

    private static void Open()
    {
        Scenes.Load(EditorManager.SceneName);
        Steps(2);
    }

    /// <summary>
    /// Press and release make up one whole stroke, which undo takes back as one step.
    /// </summary>
    private static void Paint(Comp comp, int cell)
    {
        Editor.Choose(comp);
        Editor.EventPointerDown(Editor.GetEBoard(cell)!, isLeft: true);
        Editor.EventPointerUp();
    }

    /// <summary>
    /// The path needs at least one cell. With a single one nothing is entered, and the stroke is a
    /// mere touch.
    /// </summary>
    private static void PaintBelt(params int[] path)
    {
        Editor.Choose(CompManager.GetPanelComp(PanelType.ConveyerBelt, 0)!);
        Editor.EventPointerDown(Editor.GetEBoard(path[0])!, isLeft: true);
        foreach (var cell in path[1..]) Editor.EventPointerEnter(Editor.GetEBoard(cell));
        Editor.EventPointerUp();
    }

    /// <summary>Everything on the board besides its floor.</summary>
    private static string Panels() => string.Join(' ', Editor.CSD.panels.Index().SelectMany(static cell =>
        cell.Item.listinfo.Where(static panel => panel.paneltype != PanelType.Default_Full).Select(panel => $"{cell.Index}:{(int)panel.paneltype}")));

    /// <summary>
    /// The files are sorted because their order on disk is not guaranteed. Names and contents are
    /// both written out, so a file that is added, removed or changed shows up.
    /// </summary>
    private static string FilesOfPlayer() => string.Join('\n', Directory.GetFiles(Folders.Saves, "*", SearchOption.AllDirectories).Order()
        .Select(static file => $"{file} {Convert.ToHexString(File.ReadAllBytes(file))}"));
}
