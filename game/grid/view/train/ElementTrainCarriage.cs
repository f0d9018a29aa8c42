using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A carriage of the toy train.</summary>
public sealed partial class ElementTrainCarriage : Element
{
    public enum State { None, Still, DelayBeforeMove, Moving, DelayBeforeCollectTicket, CollectTicket, Ready, DelayBeforeClick, Click, Stoping, InStation, Collect, Died }

    public void SetState(State state) { }
    public void SetNextCarriage(ElementTrainCarriage? next) { }
    public bool IsMoveOver() => true;
    public void OnCollectTicket() { }
    public void OnClick() { }
}
