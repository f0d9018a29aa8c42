namespace Velvet.GridCore;

/// <summary>Chains fall link by link from their lock.</summary>
public sealed class ElimLockCmd : ElimElementCmd
{
    public ElimLockCmd(ElementModel element, int targetIndex) : base(element, targetIndex)
    {
    }

    public override void Start() => Done();
}
