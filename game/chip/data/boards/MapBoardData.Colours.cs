namespace Velvet.ChipCore;

/// <summary>What falls onto the board, by weights.</summary>
public sealed partial class MapBoardData
{
    /// <summary>How many chances a draw gets to bring another colour.</summary>
    private const int MostDraws = 100;

    /// <summary>The weight of a colour that comes in when the level is won.</summary>
    private const int BonusWeight = 20;

    private const int BonusSpecialWeight = 30;

    public int[] dropBlockProb = [25, 25, 25, 25, 0, 0];

    /// <summary>Each colour, from 0 on, as often as its weight says.</summary>
    public List<int> dropRandomChipColor = [];

    /// <summary>How many colours fall.</summary>
    public int chipCount;

    /// <summary>Makes everything ready that a level needs on this board.</summary>
    public void InitForGamePlay()
    {
        var level = MapData.main;
        chipCount = GetChipCount();
        dropRandomChipColor = GenerateRandomList(dropBlockProb);
        level.dropRandomBringDown = GenerateRandomList(level.dropBringDownProb);
        foreach (var slot in listMovingSlot) slot.InitForGamePlay();
        foreach (var slot in listRotationSlot) slot.InitForGamePlay();
        if (level.target == GoalTarget.Digging) level.InitForDiggingMode();
    }

    public int GetChipCount() => dropBlockProb.Count(static weight => weight > 0);

    /// <summary>Each index as often as its weight says.</summary>
    public static List<int> GenerateRandomList(int[] weights) =>
        [.. weights.SelectMany(static (weight, index) => Enumerable.Repeat(index, weight > 0 ? weight : 0))];

    public int GetRandomChip() => Draw(dropRandomChipColor);

    /// <summary>Another colour, if the board has one.</summary>
    public int GetRandomChipExceptOneColor(int exceptColorId)
    {
        for (var draws = 0; dropRandomChipColor.Count > 1 && draws < MostDraws; draws++)
            if (GetRandomChip() is var color && color != exceptColorId) return color;
        return exceptColorId;
    }

    public int GetRandomBringDown() => Draw(MapData.main.dropRandomBringDown);

    /// <summary>Brings in a colour that the board did not have, for the party after a win.</summary>
    public void AddChipTypeInRandomList()
    {
        var missing = Enumerable.Range(0, MapData.MaxBlockColor).Except(dropRandomChipColor).ToList();
        if (missing.Count > 0) dropRandomChipColor.AddRange(Enumerable.Repeat(Draw(missing), BonusWeight));

        var generators = dicGeneratorSpecialDropBlock.Values;
        var dropped = generators.SelectMany(static generator => generator.dropBlocks).Where(static drop => drop.prob > 0).Select(static drop => drop.chipColor);
        var spared = Enumerable.Range(1, MapData.MaxBlockColor).Except(dropped).ToList();
        if (generators.Count == 0 || spared.Count == 0) return;
        var color = Draw(spared);
        foreach (var generator in generators)
        {
            generator.totalProb += BonusSpecialWeight;
            generator.dropBlocks[color - 1] = new() { chipType = ChipType.SimpleChip, chipColor = color, prob = BonusSpecialWeight };
        }
    }

    /// <summary>A board whose weights are all 0 has the first one only.</summary>
    private static int Draw(List<int> list) => list.Count == 0 ? 0 : list[RandomSource.Range(0, list.Count)];
}
