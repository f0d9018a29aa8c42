/*
 * Lets the second bomb shrink into the first and then runs the base class's blast from the first
 * one's cell, with a larger reach when both are cross bombs. Update holds the base back until the
 * merge time is over.
 */
using Velvet.Actions;

namespace Velvet.GridCore;

/// <summary>Two area bombs melt into a larger one.</summary>
public sealed class ElimSquareSquareNoColorCmd : ElimSquareNoColorCmd
{
    private readonly Element? view2;
    private bool isCombineDone;

    public ElimSquareSquareNoColorCmd(ElementModel element1, ElementModel element2) : base(element1, 2)
    {
        view2 = _gridView?.GetElement(element2);
        if (element1.isCrossBomb && element2.isCrossBomb) (_power, _cornerSize) = (EXTRA_LARGE_POWER, 2);
    }

    public override void Start()
    {
        base.Start();
        view2.RunActions(new JxScaleTo(GameConfig.COMPLEX_COMBIN_TIME, 0));
        Effects?.ShowCommonCombination(new(_element.col, _element.row, 0));
        Sound?.LargePlusLargeCombo();
    }

    public override void Update(float deltaTime)
    {
        if (!isCombineDone)
        {
            _timeCount += deltaTime;
            if (_timeCount < GameConfig.COMPLEX_COMBIN_TIME) return;
            (isCombineDone, _timeCount) = (true, 0);
        }
        // Reached in the same frame in which the merge ends, with the shared clock back at 0, so
        // the blast follows at once.
        base.Update(deltaTime);
    }

    protected override void Done()
    {
        // The base adds the other one, so the pair counts as two bombs.
        Controller.levelLog.bombExplode++;
        _gridView?.DestroyItem(view2, true);
        base.Done();
    }
}
