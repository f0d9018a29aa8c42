namespace Velvet.GridCore;

/// <summary>A safe breaks only while it is open.</summary>
public sealed class ElimAlternatorCmd(ElementModel element, int targetIndex) : ElimElementCmd(element, targetIndex)
{
    public override void Start()
    {
        if (!_element.isInvincible) base.Start();
        else _view?.ShowAnim("safe_nothing", false);
    }
}
