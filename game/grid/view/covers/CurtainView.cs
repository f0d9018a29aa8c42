using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A curtain before three by three cells.</summary>
public sealed class CurtainView : ItemView
{
    public enum State { Opend, Closed, Opening, Closing }

    public void SetState(State state) { }
    public void SwitchState() { }
    public void Shake(bool onlyWhenClosed) { }
}
