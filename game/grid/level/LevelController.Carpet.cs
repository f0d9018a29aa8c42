namespace Velvet.GridCore;

public sealed partial class LevelController
{
    /// <summary>Draws the red carpet of this level.</summary>
    public RedCarpetSmoothGrid curRedCarpetSmoothGrid { get; } = new();
}
