using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>Goals, moves, and where new pieces come from.</summary>
public sealed partial class EditorManager
{
    /// <summary>The rows of the table "New pieces from".</summary>
    public enum TOGGLE_TYPE { DEFAULT, FOOD, SPIRAL, DONUT, TIMEBOMB, MYSTERY, CHAMELEON, KEY, NUM }

    private const int UsualCount = 20;

    /// <summary>The table shows the columns of the board, else its rows.</summary>
    [Fresh] public bool ToggleOn { get; private set; } = true;

    /// <summary>The goal whose count the buttons change; none for the moves.</summary>
    [Fresh] public MissionInfo? ChosenGoal { get; private set; }

    /// <summary>The moves that players see.</summary>
    public int Moves => Math.Max(0, CSD.limit_Move - Reduction);

    private static int Reduction => PopupGameStart.MoveReduction(m_Stage);

    public void ShowColumns(bool areColumns)
    {
        ToggleOn = areColumns;
        Version++;
    }

    public bool[] LineOf(TOGGLE_TYPE type) => LineOf(type, ToggleOn);

    public bool[] LineOf(TOGGLE_TYPE type, bool areColumns) => type switch
    {
        TOGGLE_TYPE.DEFAULT => areColumns ? CSD.defaultSpawnLine : CSD.defaultSpawnLineY,
        TOGGLE_TYPE.FOOD => areColumns ? CSD.foodSpawnLine : CSD.foodSpawnLineY,
        TOGGLE_TYPE.SPIRAL => areColumns ? CSD.SpiralSpawnLine : CSD.SpiralSpawnLineY,
        TOGGLE_TYPE.DONUT => areColumns ? CSD.DonutSpawnLine : CSD.DonutSpawnLineY,
        TOGGLE_TYPE.TIMEBOMB => areColumns ? CSD.TimeBombSpawnLine : CSD.TimeBombSpawnLineY,
        TOGGLE_TYPE.MYSTERY => areColumns ? CSD.MysterySpawnLine : CSD.MysterySpawnLineY,
        TOGGLE_TYPE.CHAMELEON => areColumns ? CSD.ChameleonSpawnLine : CSD.ChameleonSpawnLineY,
        _ => areColumns ? CSD.KeySpawnLine : CSD.KeySpawnLineY,
    };

    public void SwitchLine(TOGGLE_TYPE type, int at)
    {
        var line = LineOf(type);
        line[at] = !line[at];
        Commit();
    }

    /// <summary>Switches a whole row on, or off when all of it is on.</summary>
    public void clickAllCheckToggle(int idxType)
    {
        var line = LineOf((TOGGLE_TYPE)idxType);
        Array.Fill(line, !line.All(static on => on));
        Commit();
    }

    /// <summary>Adds a goal, or takes it away.</summary>
    public void SwitchGoal(MissionKind kind)
    {
        ChosenGoal = null;
        if (CSD.missionInfo.RemoveAll(goal => goal.kind == kind) == 0)
        {
            ChosenGoal = new() { kind = kind, type = StageGoals.TypeOf(kind), count = UsualCount };
            CSD.missionInfo.Add(ChosenGoal);
        }
        FollowGoals();
        Commit();
    }

    public void ChooseGoal(MissionInfo? goal)
    {
        ChosenGoal = goal == ChosenGoal ? null : goal;
        Version++;
    }

    /// <summary>Changes the count of the chosen goal, or else the moves.</summary>
    public void Count(int step)
    {
        if (ChosenGoal is { } goal) goal.count = Math.Max(1, goal.count + step);
        else CSD.limit_Move = Math.Max(Reduction + 1, CSD.limit_Move + step);
        Commit();
    }

    /// <summary>The stage counts the kinds that it has goals of.</summary>
    private void FollowGoals()
    {
        bool Has(MissionType type) => CSD.missionInfo.Exists(goal => goal.type == type);
        (CSD.isOrderNMission, CSD.isOrderSMission, CSD.isWaferMission, CSD.isFoodMission) =
            (Has(MissionType.OrderN), Has(MissionType.OrderS), Has(MissionType.Wafer), Has(MissionType.Food));
        (CSD.isBearMission, CSD.isIceCreamMission, CSD.isJamMission, CSD.isScoreMission) =
            (Has(MissionType.Bear), Has(MissionType.IceCream), Has(MissionType.Jam), Has(MissionType.Score));
        CSD.missionType = CSD.missionInfo is [var first, ..] ? first.type : default;
    }
}
