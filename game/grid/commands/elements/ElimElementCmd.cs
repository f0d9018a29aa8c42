namespace Velvet.GridCore;

/// <summary>Shows that a piece was hit, and keeps its cells closed meanwhile.</summary>
public class ElimElementCmd : BaseCommand
{
    protected readonly ElementModel _element;
    protected readonly Element? _view;

    /// <param name="targetIndex">The goal that the hit counts for: the engine has sent the piece there already.</param>
    public ElimElementCmd(ElementModel element, int targetIndex) => (_element, _view) = (element, GridView?.GetElement(element));

    public override void Start()
    {
        SpecifyCellRecvDelay();
        if (_view == null) return;
        if (_element.isTrigger) _view.OnTriggerCDChange();
        if (_element.hp != _element.lastHp) _view.OnHPChange();
    }

    public override void Update(float deltaTime) => Done();

    public override string ToString() => "ElimElementCmd";

    protected void SpecifyCellRecvDelay() => Engine.SetCellRecvDelayTime(_element.range, _element.kind.CloseTime);
}
