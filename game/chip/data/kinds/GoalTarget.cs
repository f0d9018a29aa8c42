/*
 * NotAssign is -1, so Score is 0, the default, and Max, 11, counts the goals.
 */
namespace Velvet.ChipCore;

/// <summary>What a level is about.</summary>
public enum GoalTarget
{
    NotAssign = -1,
    Score,
    BringDown,
    Lanternway,
    RescueVS,
    RescueMouse,
    RescueGingerMan,
    BonusRoulette,
    BonusScore,
    Jelly,
    Digging,
    CollectCracker,
    Max,
}
