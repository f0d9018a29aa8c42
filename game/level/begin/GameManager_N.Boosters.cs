using Match3;

namespace Velvet.Sessions;

/// <summary>The boosters that the player takes along into the next level.</summary>
public sealed partial class GameManager_N
{
    public Dictionary<StartPropType, int> SelectedStartPropDict { get; } = [];

    /// <summary>The chosen boosters that cost nothing when the player left for the level.</summary>
    public HashSet<StartPropType> EndlessStartProps { get; } = [];

    public void AddSelectedStatrProp(StartPropType type, int count) => SelectedStartPropDict[type] = SelectedStartPropDict.GetValueOrDefault(type) + count;

    public void ReduceSelectedStartProp(StartPropType type, int count)
    {
        if (SelectedStartPropDict.TryGetValue(type, out var selected)) SelectedStartPropDict[type] = selected - count;
    }

    public void ClearSelectedStartProp()
    {
        SelectedStartPropDict.Clear();
        EndlessStartProps.Clear();
    }

    /// <summary>Takes the chosen boosters of a kind from the player's stock, as the level begins.</summary>
    public void UseSelectedStartProp(StartPropType type)
    {
        if (!SelectedStartPropDict.Remove(type, out var selected)) return;
        if (!EndlessStartProps.Contains(type)) User?.ReduceStartProp(type, selected, TrackGotSource.none);
        // Other boards have no colour ball to take along: it counts as their bomb.
        GlobalEventObserver.InvokeUseHeadStartBoosterEvent(BoosterWords.Of(type)?.HeadStart ?? HeadStartBoosterType.Bomb);
    }
}
