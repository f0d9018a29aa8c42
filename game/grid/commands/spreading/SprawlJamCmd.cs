/*
 * Waits out the delay, then Done creates the jam view, adds it to the grid and plays its
 * appearance.
 */
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Shows jam on a cell once what brought it has arrived.</summary>
public sealed class SprawlJamCmd(CellModel cell, float delay) : BaseCommand
{
    private float timeCount;

    public override void Update(float deltaTime)
    {
        timeCount += deltaTime;
        if (timeCount >= delay) Done();
    }

    public override string ToString() => nameof(SprawlJamCmd);

    protected override void Done()
    {
        if (GridView is { } grid && AssetUtility.CreateJamView(cell, true) is { } view)
        {
            grid.AddJamView(cell, view);
            // Jam_1 without a dye rug; on a rug chance picks between the other two skins.
            view.UpdateSkin(!cell.HasDyeRug() ? "Jam_1" : RandomSource.Value() > 0.5f ? "Jam_2" : "Jam_3");
            view.ShowAnim("jam_appear", false, 0);
        }
        // The spread effect is asked for even when no view was created.
        EffectController.current?.ShowJamSpreadEffect(cell.row, cell.col);
        base.Done();
    }
}
