/*
 * Fills its cell whenever a frame finds it empty, with no block on it and gravity running. A piece
 * to be brought down has first claim, then the cell's special table of weights, then its written
 * list, and chance serves whatever these leave open. New chips start one cell upstream and are
 * then told to come in.
 */
namespace Velvet.ChipCore;

/// <summary>Refills the board at its cell: as the level has written it, by chance, or with what has to be brought down.</summary>
public sealed class SlotGenerator : Component
{
    /// <summary>The next entry of the written list.</summary>
    private int generatorDropIndex;

    private Slot slot = null!;

    /// <summary>Where new chips come from: the place one cell upstream.</summary>
    private Vector3 vCreateOffset;

    private static BoardManager Board => BoardManager.main;

    private Vector3 Source => slot.Transform.PointToWorld(vCreateOffset);

    protected override void OnCreate()
    {
        slot = Get<Slot>()!;
        slot.generator = true;
        // Worked out once, so the cell needs its DropDir before this runs; a later change of
        // direction does not move the source.
        vCreateOffset = Upstream(slot.DropDir);
    }

    protected override void OnFrame()
    {
        var level = GameMain.main;
        if (level == null || Board.slotGroup == null) return;
        level.isJustGenerateChip = false;
        if (!level.CanIGravity() || slot.GetChip() != null || slot.GetBlock() != null || slot.isPausingGravity) return;
        Generate(level);
        if (slot.GetChip() is { } chip) chip.ComeIn();
    }

    private void Generate(GameMain level)
    {
        if (MakeBringDown(level)) return;
        var place = new BoardPosition(slot.x, slot.y);
        // A cell without a special table goes to the written list, and one without either hands on
        // null, which ends in a random chip. A table whose weights total 0 also leaves it to
        // chance, as does the end of the game.
        if (!Board.dicGeneratorSpecialDrop.TryGetValue(place, out var special)) Drop(Board.dicGeneratorDrop.GetValueOrDefault(place));
        else if (special.totalProb == 0 || level.isGameResult) DropRandom();
        else Drop(special);
        Board.SetChipPositionNextDownChip(slot.x, slot.y);
        level.isJustGenerateChip = true;
    }

    /// <summary>One cell against the fall.</summary>
    internal static Vector3 Upstream(DropDirection direction) => BoardManager.slotoffset * direction switch
    {
        DropDirection.Right => -Vector3.Right,
        DropDirection.Left => Vector3.Right,
        DropDirection.Up => -Vector3.Up,
        _ => Vector3.Up,
    };

    /// <summary>Keeps as many on the board as the level shows at once, until all were made.</summary>
    private bool MakeBringDown(GameMain level)
    {
        // Made pieces less those already brought down: with a target of 5, 4 remaining and 3 made,
        // 3 + 4 - 5 = 2 are on the board.
        var onBoard = level.createdBringDownCount + level.targetBringDownRemainCount - level.targetBringDownCount;
        if (!Board.bringDownGenerator[slot.x, slot.y] || level.createdBringDownCount >= level.targetBringDownCount
            || onBoard >= MapData.main.keepShowBringDownObjectCount) return false;
        if (MapData.main.target == GoalTarget.BringDown) return Board.GetBringDownChip(slot.x, slot.y, Source) is not null;
        return MapData.main.target == GoalTarget.CollectCracker && level.canMakeCreamCracker && Board.GetCreamCrackerChip(slot.x, slot.y, Source) is not null;
    }

    /// <summary>The written list comes first, then chance.</summary>
    private void Drop(MapDataGeneratorDrop? written)
    {
        // The index only grows, so a list that has run out stays with chance.
        if (written is null || generatorDropIndex >= written.dropBlocks.Length)
        {
            DropRandom();
            return;
        }
        var (chipType, color) = (written.dropBlocks[generatorDropIndex].chipType, written.dropBlocks[generatorDropIndex].chipColor);
        generatorDropIndex++;
        // Written colours count from 1, and 0 asks for a random one: 3 becomes chip colour 2.
        Drop(MapData.ChipTypeToPowerup(chipType), color == 0 ? Board.boardData.GetRandomChip() : color - 1);
    }

    private void Drop(MapDataGeneratorSpecialDrop special)
    {
        var dice = RandomSource.Range(0, special.totalProb);
        foreach (var entry in special.dropBlocks)
        {
            // Each weight is taken off the roll, and the entry that brings it below 0 wins. With
            // weights 20 and 30, a roll of 25 leaves 5, then -25, so the second is chosen; a roll
            // of 19 takes the first.
            dice -= entry.prob;
            if (entry.prob <= 0 || dice >= 0) continue;
            var kind = MapData.ChipTypeToPowerup(entry.chipType);
            if (kind == Powerup.Chameleon) DropRandom();
            else Drop(kind, int.Max(entry.chipColor - 1, 0));
            return;
        }
    }

    private void Drop(Powerup kind, int color)
    {
        if (kind == Powerup.None) Board.GetNewSimpleChip(slot.x, slot.y, Source, color);
        else if (Board.AddPowerup(slot.x, slot.y, kind, color) is { } power) power.Transform.Position = Source;
    }

    private void DropRandom() => Board.GetNewSimpleChip(slot.x, slot.y, Source);
}
