namespace Velvet.GridCore;

/// <summary>Tells older generators what may still come onto the board.</summary>
public sealed partial class AI : Singleton<AI>
{
    private const int MusicColors = 3;
    private const int EvenWeight = 1000;
    private const string NoColors = "AI:: _levelGeneratorModels is null";

    private readonly Dictionary<ElementType, int> rounds = [];
    private LevelGenerateWeightModel? colors;

    /// <summary>Each level has its own, or none. What the level before it left is forgotten.</summary>
    public void SetLevelGenerate(LevelGenerateWeightModel? model)
    {
        colors = model;
        rounds.Clear();
    }

    /// <summary>Whether the level allows one more of a kind on its board.</summary>
    public bool CanGenerateType(ElementType type)
    {
        if (colors is null)
        {
            JxDebug.Log(NoColors);
            return true;
        }
        var most = colors.dropController.Find(limit => limit.type == type)?.maxIn ?? 0;
        if (type is ElementType.MusicNote)
        {
            var needed = MusicGoals().Sum(static goal => goal.numReq - goal.numElim);
            if (needed < 1 || (rounds.TryGetValue(type, out var round) && round == Engine.Instance?.roundInfo.step)) return false;
            most = Math.Min(most, needed);
        }
        return most <= 0 || OnBoard(type).Count() < most;
    }

    /// <summary>Leaves the weights of those notes that are still needed. False when there is none.</summary>
    public bool CanGenerateMusic(int[] weights)
    {
        if (colors is null)
        {
            JxDebug.Log(NoColors);
            return false;
        }
        Array.Clear(weights, MusicColors, weights.Length - MusicColors);
        var notes = OnBoard(ElementType.MusicNote).ToList();
        for (var i = 0; i < MusicColors; i++)
        {
            var goal = MusicGoals().LastOrDefault(goal => (int)goal.color == i + 1);
            var needed = goal is null ? 0 : goal.numReq - goal.numElim - notes.Count(note => note.subType == i + 1);
            weights[i] = needed > 0 ? EvenWeight : 0;
        }
        if (Array.Exists(weights, static weight => weight > 0)) return true;
        JxDebug.LogError("music color is null.");
        return false;
    }

    /// <summary>The first weight belongs to no colour.</summary>
    public int[] GetDefaultColorWeights() => [0, .. colors?.levelColorWeight ?? new int[LevelGenerateWeightConfig.ColorCount]];

    /// <summary>Only one note comes in a round.</summary>
    public void RecodeCreate(ElementType type, int round)
    {
        if (type is ElementType.MusicNote) rounds[type] = round;
    }

    private static IEnumerable<TargetModel> MusicGoals() =>
        LevelController.current?.level?.targets.Where(static goal => goal is { TypeN: ItemType_N.Element, subType: (int)ElementType.MusicNote }) ?? [];

    /// <summary>Everywhere on the board, also where the camera does not look.</summary>
    private static IEnumerable<ElementModel> OnBoard(ElementType type) =>
        LevelController.current?.level?.currGrid.AllCells()
            .Where(cell => cell.element?.type == type && !cell.HasBigElementCellAndNotAnchor()).Select(static cell => cell.element!) ?? [];
}
