/*
 * Sets the hp of living cuckoo clocks in the given cells back to GetMaxHP and refreshes their
 * views, all in Start. Cells that hold something else or a dead clock are passed over, and the
 * first Update ends the command.
 */
namespace Velvet.GridCore;

/// <summary>Cuckoo clocks that nobody hit again close.</summary>
public sealed class ResetCuckooClockCmd(List<CellModel> cells) : BaseCommand
{
    public override void Start()
    {
        foreach (var cell in cells)
        {
            if (cell.element is not { type: ElementType.CuckooClock, isDead: false } clock) continue;
            clock.hp = GameConfig.GetMaxHP(ElementType.CuckooClock, 0);
            GridView?.GetElement(clock)?.OnHPChange();
        }
    }

    public override void Update(float deltaTime) => Done();
}
