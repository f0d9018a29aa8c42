namespace Velvet.Players;

/// <summary>What the coins of the home map are spent on.</summary>
public enum UseCashSourceType
{
    BuildingSpeedUp = 3,
    ChangeSkin = 4,
    BeachActivityEnergyBuy = 7,
}
