/*
 * Merges two line bombs and then runs the base class's blast as a cross from the first bomb's
 * cell. Start only shows the merge; base.Start is put off until Update has counted the merge time,
 * and it sets the shared clock back to 0 for the sweep.
 */
using Velvet.Actions;

namespace Velvet.GridCore;

/// <summary>Two line bombs melt into one that sweeps both ways.</summary>
public sealed class ElimStripedStripedCmd : ElimStripedCmd
{
    private readonly Element? view2;
    private bool isCombineDone;

    public ElimStripedStripedCmd(ElementModel element1, ElementModel element2) : base(element1)
    {
        view2 = _gridView?.GetElement(element2);
        _bombType = BombType.Cross;
        // A mixed pair colours each line by the bomb that points that way. Two horizontal bombs
        // both take element2's colour for both lines, two vertical ones element1's.
        _hColor = ((BombType)element2.subType == BombType.Horizontal ? element2 : element1).color;
        _vColor = ((BombType)element1.subType == BombType.Vertical ? element1 : element2).color;
    }

    public override void Start()
    {
        view2.RunActions(new JxScaleTo(GameConfig.COMPLEX_COMBIN_TIME, 0));
        Effects?.ShowCommonCombination(new(_col, _row, 0));
        Sound?.LinePlusSmallCombo();
    }

    public override void Update(float deltaTime)
    {
        if (isCombineDone)
        {
            base.Update(deltaTime);
            return;
        }
        _timeCount += deltaTime;
        if (_timeCount < GameConfig.COMPLEX_COMBIN_TIME) return;
        isCombineDone = true;
        base.Start();
    }

    protected override void Done()
    {
        Controller.levelLog.bombExplode++;
        _gridView?.DestroyItem(view2, true);
        base.Done();
    }
}
