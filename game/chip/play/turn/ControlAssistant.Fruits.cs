namespace Velvet.ChipCore;

/// <summary>A line is drawn from a box of fruits over boxes and chips of one colour: all of them go when the pointer lets go.</summary>
public sealed partial class ControlAssistant
{
    /// <summary>What the line joins, and its pieces between.</summary>
    private readonly List<FruitsBoxDragEnable> joined = [];
    private readonly List<SceneObject> strokes = [];

    private void BeginLine(FruitsBox box)
    {
        ReleasePressedChip();
        if (!MayAct()) return;
        var end = box.Get<FruitsBoxDragEnable>()!;
        end.SetParentSlot();
        joined.Add(end);
    }

    private void DrawLine()
    {
        if (!Pointer.IsDown) FinishLine();
        else if (EndAt(GetSlotFromTouch()) is { } end) Join(end);
    }

    private static FruitsBoxDragEnable? EndAt(Slot? cell) =>
        cell?.GetBlock() is { } block && block != null ? block.Get<FruitsBoxDragEnable>() : cell?.GetChip()?.Get<FruitsBoxDragEnable>();

    /// <summary>Goes on to a neighbour; back on its own way the line becomes shorter.</summary>
    private void Join(FruitsBoxDragEnable end)
    {
        end.SetParentSlot();
        if (joined.IndexOf(end) is >= 0 and var index)
        {
            joined.RemoveRange(index + 1, joined.Count - index - 1);
            RemoveStrokes(index);
        }
        else if (joined[^1] is { parentSlot: { } from } last && end.parentSlot is { } to && last.Fits(end) && int.Abs(from.x - to.x) <= 1
            && int.Abs(from.y - to.y) <= 1)
        {
            joined.Add(end);
            strokes.Add(BoardManager.main.GetNewFruitBoxDragLine(from.Transform.Position, to.Transform.Position));
        }
    }

    private void FinishLine()
    {
        if (joined.Count > 1 && MayAct())
        {
            var level = GameMain.main;
            level.TurnStart();
            level.EventCounter();
            level.TurnEnd();
            foreach (var end in joined)
            {
                if (end.Get<FruitsBox>() is { } box) box.RemoveBlock();
                else if (end.parentSlot is { } cell) BoardManager.main.SlotCrush(cell.x, cell.y, new(ScoreType.None, Radius: true));
            }
        }
        joined.Clear();
        RemoveStrokes(0);
    }

    private void RemoveStrokes(int first)
    {
        for (var i = first; i < strokes.Count; i++) World.Destroy(strokes[i]);
        strokes.RemoveRange(first, strokes.Count - first);
    }
}
