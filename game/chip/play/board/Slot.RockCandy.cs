/*
 * Puts a rock candy layer in the cell, wears it down and removes it; without a layer, crushing and
 * removing do nothing.
 */
namespace Velvet.ChipCore;

/// <summary>Rock candy under the chip.</summary>
public sealed partial class Slot
{
    /// <summary>None on most cells.</summary>
    [Fresh] public RockCandy? rockCandy { get; private set; }

    public void GenerateRockCandy(int level)
    {
        if (level == 0) return;
        rockCandy = NewLayer<RockCandy>("RockCandy");
        rockCandy.Level = level;
    }

    public void CrushRockCandy()
    {
        // The rescue check for this cell follows only when Crush returns true.
        if (rockCandy != null && rockCandy.Crush()) GameMain.main.CheckRescueGingerMan(x, y);
    }

    public void RockCandyRemove()
    {
        if (rockCandy != null) rockCandy.Remove();
    }

    public bool IsExistRockCandy() => rockCandy != null && rockCandy.Level > 0;
}
