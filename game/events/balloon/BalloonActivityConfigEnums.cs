/*
 * Names the balloon's tables and, in one Key enum per table, their columns, so that code can refer
 * to both by members whose spelling is the name itself.
 */
namespace Velvet.Activities;

/// <summary>The tables of the balloon, by <see cref="BalloonActivityConfigEnumsFileEnum"/>. Below are the columns of each.</summary>
public static class BalloonActivityConfigEnums
{
    /// <summary>
    /// Enum.GetNames sorts by value, which here is the order of declaration, so the index of a name
    /// equals its member: BalloonActivityNPCGroup is 2, and fileNames[2] is
    /// "BalloonActivityNPCGroup". Renaming a member changes the string.
    /// </summary>
    public static readonly string[] fileNames = Enum.GetNames<BalloonActivityConfigEnumsFileEnum>();
}

public enum BalloonActivityConfigEnumsFileEnum
{
    BalloonActivityCommonConf,
    BalloonActivityPlayerGroup,
    BalloonActivityNPCGroup,
    BalloonActivityBaseAwardsA,
    BalloonActivityBaseAwardsB,
    BalloonActivityRankAwards,
}

public enum KeyBalloonActivityCommonConfEnum { v0 }

public enum KeyBalloonActivityPlayerGroupEnum { DailyPassCount, NPCGroups }

public enum KeyBalloonActivityNPCGroupEnum
{
    minDailyPass,
    maxDailyPass,
    minBombCountPerMission,
    maxBombCountPerMission,
    npcCount,
    comboJudgeBombCount,
    minComboBombPer,
    maxComboBombPer,
    minStartBombs,
    maxStartBombs,
    refreshTime,
    refreshTimeGap,
    minRefreshTimeDuration,
    maxRefreshTimeDuration,
}

public enum KeyBalloonActivityBaseAwardsAEnum { awards }

public enum KeyBalloonActivityBaseAwardsBEnum { awards }

public enum KeyBalloonActivityRankAwardsEnum { rank, awards }
