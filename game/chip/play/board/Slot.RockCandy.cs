using VelvetEngine;

namespace Velvet.ChipCore;

/// <summary>Rock candy under the chip.</summary>
public sealed partial class Slot
{
    /// <summary>On every cell off the rails; level 0 means none.</summary>
    [Fresh] public RockCandy? rockCandy { get; private set; }

    public void GenerateRockCandy(int level)
    {
        rockCandy = NewLayer("RockCandy").Get<RockCandy>()!;
        rockCandy.Level = level;
    }

    public void RockCandyCrush()
    {
        if (rockCandy != null && rockCandy.Crush()) GameMain.main.CheckRescueGingerMan(x, y);
    }

    public void RockCandyRemove()
    {
        if (rockCandy != null) rockCandy.Remove();
    }

    public bool IsExistRockCandy() => rockCandy != null && rockCandy.Level > 0;
}
