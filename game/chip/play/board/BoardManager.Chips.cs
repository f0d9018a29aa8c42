/*
 * Makes chips and powers and puts them on cells. The GetNew methods choose a template and pass it
 * to Place, which names the object, moves it and hands it to its cell; powers then go through
 * Present for their effect and short protection. At the start of a board GenerateChips fills the
 * cells and GeneratePowerups replaces some chips through AddPowerup. A null result means that no
 * piece was made.
 */
namespace Velvet.ChipCore;

/// <summary>Makes chips and powers and puts them on cells.</summary>
public sealed partial class BoardManager
{
    /// <summary>Seconds in which nothing harms a power that a match has made.</summary>
    public const float defaultMutekiTime = 0.4f;

    /// <summary>Codes of a board record for cells that begin without a chip.</summary>
    private const int FirstEmptyCode = 9;
    private const int LastEmptyCode = 10;

    /// <summary>
    /// Draws the colour from the board record, then goes the way of the overload below.
    /// </summary>
    public Chip? GetNewSimpleChip(int x, int y, Vector3 position) => GetNewSimpleChip(x, y, position, boardData.GetRandomChip());

    /// <summary>
    /// A chip is made when IsInvalidChipID returns true, whatever its name suggests; otherwise the
    /// result is null. The coloured powers below use the same test.
    /// </summary>
    public Chip? GetNewSimpleChip(int x, int y, Vector3 position, int id) =>
        IsInvalidChipID(id) ? Place(SpawnStringBlock.GetSpawnBlockObjectSimpleChip(id), "Chip_" + ChipColours.Names[id], x, y, position) : null;

    public Chip? GetNewBomb(int x, int y, Vector3 position, int id, bool isCombination) =>
        IsInvalidChipID(id)
            ? Present(Place(SpawnStringBlock.GetSpawnBlockObjectSimpleBomb(id), "Bomb_" + ChipColours.Names[id], x, y, position), isCombination)
            : null;

    public Chip? GetNewColorHBomb(int x, int y, Vector3 position, int id, bool isCombination) =>
        IsInvalidChipID(id)
            ? Present(Place(SpawnStringBlock.GetSpawnBlockObjectHBomb(id), "ColorHBomb" + ChipColours.Names[id], x, y, position), isCombination)
            : null;

    public Chip? GetNewColorVBomb(int x, int y, Vector3 position, int id, bool isCombination) =>
        IsInvalidChipID(id)
            ? Present(Place(SpawnStringBlock.GetSpawnBlockObjectVBomb(id), "ColorVBomb" + ChipColours.Names[id], x, y, position), isCombination)
            : null;

    public Chip? GetNewPlusMoveChip(int x, int y, Vector3 position, int id) =>
        IsInvalidChipID(id)
            ? Present(Place(SpawnStringBlock.GetSpawnBlockObjectPlusMoveChip(id), "PMChip_" + ChipColours.Names[id], x, y, position), false)
            : null;

    /// <summary>
    /// Has no colour, so there is no id to test.
    /// </summary>
    public Chip? GetNewRainbowBomb(int x, int y, Vector3 position, bool isCombination) =>
        Present(Place(SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.RainbowBomb), "RainbowBomb", x, y, position), isCombination);

    public Chip? GetNewCandyChip(int x, int y, Vector3 position, bool isCombination) =>
        Present(Place(SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.SmallCandy), "SmallCandy", x, y, position), isCombination);

    public Chip? GetBringDownChip(int x, int y, Vector3 position)
    {
        var kind = boardData.GetRandomBringDown();
        // A piece that isn't a BringDownChip gives null and isn't counted.
        if (Place(SpawnStringBlock.GetSpawnBlockObjectBringDown(kind), "BringDownObject", x, y, position) is not BringDownChip chip) return null;
        chip.spriteType = (BringDownSpriteType)kind;
        // Counts pieces made, crackers included, as GetCreamCrackerChip adds to the same number.
        GameMain.main.createdBringDownCount++;
        return chip;
    }

    public Chip? GetCreamCrackerChip(int x, int y, Vector3 position)
    {
        var chip = Place(SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.CreamCracker), "Cream", x, y, position);
        if (chip is not null) GameMain.main.createdBringDownCount++;
        return chip;
    }

    /// <summary>Replaces the chip of a cell by a power; -1 keeps its colour. None for powers that boards don't make.</summary>
    public Chip? AddPowerup(int x, int y, Powerup powerup, int setChipId)
    {
        // Refuses before anything is removed, so the chip in the cell survives a power that isn't
        // made.
        if (GetSlot(x, y) is not { } cell || !IsMade(powerup)) return null;
        var former = cell.GetChip();
        // A given colour wins, then that of the former chip, then a random one: with -1 and a chip
        // of id 4 the power gets 4, and in an empty cell it gets a random colour. It is read
        // before the former chip is removed.
        var color = setChipId >= 0 ? setChipId : former is { id: >= 0 } ? former.id : boardData.GetRandomChip();
        if (former != null) Remove(former);
        var place = cell.Transform.Position;
        return powerup switch
        {
            Powerup.SimpleBomb => GetNewBomb(x, y, place, color, false),
            Powerup.RainbowBomb => GetNewRainbowBomb(x, y, place, false),
            Powerup.ColorHBomb => GetNewColorHBomb(x, y, place, color, false),
            Powerup.ColorVBomb => GetNewColorVBomb(x, y, place, color, false),
            Powerup.ColorRandomLineBomb => RandomSource.Range(0, 2) == 0
                ? GetNewColorHBomb(x, y, place, color, false)
                : GetNewColorVBomb(x, y, place, color, false),
            Powerup.Plus5Move => GetNewPlusMoveChip(x, y, place, color),
            Powerup.CandyChip => GetNewCandyChip(x, y, place, false),
            Powerup.BringDownObject => GetBringDownChip(x, y, place),
            Powerup.Chameleon => NewChameleon(x, y, place, color),
            Powerup.CreamCracker => GetCreamCrackerChip(x, y, place),
            _ => null,
        };
    }

    /// <summary>Lines a new chip up with the one that falls before it, so that a column comes as one stream.</summary>
    public void SetChipPositionNextDownChip(int x, int y)
    {
        // Applies just when the next cell down the flow holds a chip that is moving; beside a
        // resting one the new chip stays where it is.
        if (GetSlot(x, y) is not { } cell || cell.GetChip() is not { } chip || cell.GetNearSlotDropDown()?.GetChip() is not { move: true } next) return;
        // One step upstream is turned into world units, so the gap fits the scale of the board.
        // Taking over the speed as well keeps that gap while both fall.
        var step = cell.Transform.PointToWorld(SlotGenerator.Upstream(cell.DropDir)) - cell.Transform.Position;
        (chip.Transform.Position, chip.velocity) = (next.Transform.Position + step, next.velocity);
    }

    private void GenerateChips()
    {
        // Must run before the loop reads the codes.
        boardData.FirstChipGeneration();
        foreach (var cell in Cells())
        {
            var code = boardData.chips[cell.x, cell.y];
            // A cell is skipped if its code stands for no chip, or if it holds a block of a kind
            // that doesn't include one. A cell without a block needs a fitting code alone.
            if (!BeginsWithChip(code) || cell.GetBlock() is { } block && !MapData.IsBlockTypeIncludingChip(block.blockType)) continue;
            GetNewSimpleChip(cell.x, cell.y, cell.Transform.Position, code);
        }
    }

    /// <summary>
    /// Code 5 begins with a chip; -1, 9 and 10 don't.
    /// </summary>
    private static bool BeginsWithChip(int code) => code is >= 0 and not (FirstEmptyCode or LastEmptyCode);

    private void GeneratePowerups()
    {
        foreach (var cell in Cells())
            if (boardData.powerUps[cell.x, cell.y] is > Powerup.None and var power) AddPowerup(cell.x, cell.y, power, -1);
    }

    private Chip? NewChameleon(int x, int y, Vector3 position, int color)
    {
        // A chameleon starts as a simple chip of its colour and is changed afterwards; if no chip
        // was made, null is passed on.
        var chip = GetNewSimpleChip(x, y, position, color);
        (chip as SimpleChip)?.SetPowerupChameleon();
        return chip;
    }

    /// <summary>
    /// For these four AddPowerup returns null without touching the cell. A power added to its
    /// switch must not be listed here.
    /// </summary>
    private static bool IsMade(Powerup powerup) =>
        powerup is not (Powerup.None or Powerup.CrossBomb or Powerup.ColorDiagonalRBomb or Powerup.ColorDiagonalLBomb);

    private static void Remove(Chip chip)
    {
        // The chip is detached from its cell before the pool takes its object back.
        chip.ParentRemove();
        SpawnPool.Despawn(chip.Owner);
    }

    /// <summary>Puts a new piece on a cell. A chip that is still there, since it was protected or in a jail, makes room for it.</summary>
    private Chip? Place(SceneObject? item, string name, int x, int y, Vector3 position)
    {
        // Covers both an empty pool result and an object without a Chip.
        if (item?.Get<Chip>() is not { } chip) return null;
        item.Name = name;
        item.Transform.Position = position;
        // Without a cell at x, y the chip is still returned, lying at the position but belonging
        // to no cell.
        if (GetSlot(x, y) is not { } cell) return chip;
        // A chip already being destroyed is left to finish; one that is not goes back to the pool,
        // so the cell doesn't lose track of it when the new chip is set.
        if (cell.GetChip() is { destroying: false } survivor) Remove(survivor);
        cell.SetChip(chip);
        return chip;
    }

    private static Chip? Present(Chip? chip, bool isCombination)
    {
        // Null passes through, so callers can wrap Place without a test of their own.
        chip?.ShowCreateEffect();
        // Powers made by a combination are protected for 0.4 seconds, so the burst that made them
        // doesn't set them off at once.
        if (isCombination) chip?.SetMutekiTime(defaultMutekiTime);
        return chip;
    }
}
