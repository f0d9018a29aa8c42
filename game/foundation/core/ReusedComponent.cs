namespace Velvet.Foundation;

/// <summary>Begins before the first frame of each use, since pools put back what it changed. Until then its user can set the object up.</summary>
public abstract class ReusedComponent : Component, IPooled
{
    private bool hasStarted;

    void IPooled.OnSpawned()
    {
        if (hasStarted) CallLater(Begin, 0);
    }

    void IPooled.OnDespawned() { }

    protected abstract void Begin();

    protected override void OnFirstFrame()
    {
        hasStarted = true;
        Begin();
    }
}
