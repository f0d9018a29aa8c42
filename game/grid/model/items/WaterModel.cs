namespace Velvet.GridCore;

/// <summary>How high the water of a board stands, and how far it is going to rise or sink.</summary>
public sealed class WaterModel
{
    /// <summary>Rows below it are under water.</summary>
    public int CurrentWaterLevel { get; private set; }

    public int WaterOffset { get; private set; }

    public void SetWaterOffset(int value) => WaterOffset += value;
    public void ResetWaterOffset(int value) => WaterOffset = value;
    public void SetWaterLevel(int value) => CurrentWaterLevel = value;
}
