using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Finds the best match on the board, one a step, crushes it, and makes a power of a larger one.</summary>
public sealed partial class GameMain
{
    /// <summary>Seconds between two chips of a match that fly to their goal.</summary>
    private const float CollectInterval = 0.15f;

    private const int HighestCombo = 10;

    /// <summary>What a match makes: the power, the goal that asks for it, what it scores, and who counts it.</summary>
    private readonly record struct Made(Func<Slot, int, Chip?> Create, CollectBlockType Goal, ScoreType Score, Action Count);

    private static readonly Made ColumnBomb = new(
        static (cell, color) => Board.GetNewColorVBomb(cell.x, cell.y, cell.Transform.Position, color, true),
        CollectBlockType.MakeVBomb,
        ScoreType.MakeItem4x1,
        static () => AppEventManager.m_TempBox.howManyMakeBlock4x1++);
    private static readonly Made RowBomb = ColumnBomb with
    {
        Create = static (cell, color) => Board.GetNewColorHBomb(cell.x, cell.y, cell.Transform.Position, color, true),
        Goal = CollectBlockType.MakeHBomb,
    };
    private static readonly Made AreaBomb = new(
        static (cell, color) => Board.GetNewBomb(cell.x, cell.y, cell.Transform.Position, color, true),
        CollectBlockType.MakeSimpleBomb,
        ScoreType.MakeItem3x3,
        static () => AppEventManager.m_TempBox.howManyMakeBlock3x3++);
    private static readonly Made Rainbow = new(
        static (cell, _) => Board.GetNewRainbowBomb(cell.x, cell.y, cell.Transform.Position, true),
        CollectBlockType.MakeRainbowChip,
        ScoreType.MakeItem5x1,
        static () => AppEventManager.m_TempBox.howManyMakeBlock5x1++);

    private int lastMovementId;

    private static BoardManager Board => BoardManager.main;

    /// <summary>Tells swaps apart: the chip that moved last becomes the power.</summary>
    public int GetMovementID() => ++lastMovementId;

    /// <summary>Every match on the board, from each of its cells.</summary>
    public static List<Solution> FindSolutions()
    {
        List<Solution> found = [];
        foreach (var cell in Board.slots)
            if (cell != null && cell.slotForChip.MatchAnaliz(false) is { } match) found.Add(match);
        return found;
    }

    private IEnumerator FindingSolutionsRoutine()
    {
        while (true)
        {
            if ((isPlaying || isBonusTime && actors.Count == 0) && Board.slotGroup != null && FindBestMatch() is { } best) MatchSolution(best);
            yield return null;
        }
    }

    /// <summary>Of equal ones the first.</summary>
    private static Solution? FindBestMatch()
    {
        Solution? best = null;
        foreach (var cell in Board.slots)
            if (cell != null && cell.slotForChip.MatchAnaliz(false) is { } match && match.potential > (best?.potential ?? 0)) best = match;
        return best;
    }

    private void MatchSolution(Solution match)
    {
        EventCounter();
        List<Slot> cells = [.. match.Cells()];
        var special = LastMoved(cells);
        var paintsJelly = MapData.main.target == GoalTarget.Jelly && cells.Exists(static cell => cell.IsPaintedJelly);
        var crush = new Crush(ScoreType.None, match.color, DoPaintJelly: paintsJelly, Radius: true);
        cells.Sort(static (a, b) => (a.x - a.y).CompareTo(b.x - b.y));
        DelayCollecting(cells, match.count > 3 ? special : null);
        if (WhatMakes(match) is { } made)
        {
            IncCombo();
            MakePower(match, made, special, crush);
            cells.Remove(special);
            foreach (var cell in cells) Gather(cell, special, crush);
        }
        else
        {
            foreach (var cell in cells) Board.SlotCrush(cell.x, cell.y, crush);
            IncCombo();
        }
    }

    /// <summary>A line of four makes the bomb that clears across it.</summary>
    private static Made? WhatMakes(Solution match) => match switch
    {
        { count: <= 3 } => null,
        { count: 4 } => match.h ? ColumnBomb : RowBomb,
        { itemBlock51Count: > 0 } => Rainbow,
        _ => AreaBomb,
    };

    private static Slot LastMoved(List<Slot> cells)
    {
        var last = cells[0];
        foreach (var cell in cells)
            if (cell.GetChip()!.movementID > last.GetChip()!.movementID) last = cell;
        return last;
    }

    /// <summary>Chips that are asked for leave one after another.</summary>
    private void DelayCollecting(List<Slot> cells, Slot? special)
    {
        var sent = 0;
        foreach (var cell in cells)
        {
            if (cell.GetChip() is not { } chip || !IdNeedCollected(chip.id)) continue;
            chip.collectDelayTime = CollectInterval * sent++ + (cell == special ? Chip.combineBombDuration : 0);
        }
    }

    private void MakePower(Solution match, Made made, Slot cell, Crush crush)
    {
        var isMoved = cell.GetChip()!.movementID == lastMovementId;
        Board.SlotCrush(cell.x, cell.y, crush with { ScoreType = made.Score, AddScoreBlockCount = match.count - 1 });
        made.Create(cell, match.color);
        DecreaseCollectMakeSpecialBlock(made.Goal, cell.Transform.Position, match.color);
        SoundSFX.PlayCap(SFXIndex.Fusion, "");
        if (isMoved && currentTurn == VSTurn.Player) made.Count();
    }

    /// <summary>Simple chips fly into the power; powers among them go off where they are.</summary>
    private static void Gather(Slot cell, Slot into, Crush crush)
    {
        if (cell.GetChip() is not { } chip || chip == null) return;
        var isSimple = chip.chipType == ChipType.SimpleChip;
        if (!Board.SlotCrush(cell.x, cell.y, crush with { IncludeCrushChip = !isSimple }) && isSimple) chip.CombineBomb(into.x, into.y);
    }

    private void IncCombo()
    {
        SoundSFX.Play(SFXIndex.Combo_1 + int.Min(ComboCount, HighestCombo - 1), false, 0);
        ComboCount++;
    }
}
