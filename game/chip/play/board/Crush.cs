namespace Velvet.ChipCore;

/// <summary>What hits a cell, and how much of the cell it reaches.</summary>
/// <param name="ScoreType">What the chip is worth.</param>
/// <param name="FromCrushId">The colour that it acts for, -1 without one.</param>
/// <param name="SubId">That of the other piece of a mix.</param>
/// <param name="CrushDir">The way that it goes.</param>
/// <param name="DoPaintJelly">It carries jelly along.</param>
/// <param name="Radius">From a cell without a block it reaches the blocks beside it.</param>
/// <param name="IncludeCrushChip">It hits the chip too, not only what lies under and over it.</param>
/// <param name="AddScoreBlockCount">Further chips whose points are counted here.</param>
public readonly record struct Crush(
    ScoreType ScoreType,
    int FromCrushId = -1,
    int SubId = -1,
    Side CrushDir = Side.Null,
    bool DoPaintJelly = false,
    bool Radius = false,
    bool IncludeCrushChip = true,
    int AddScoreBlockCount = 0);
