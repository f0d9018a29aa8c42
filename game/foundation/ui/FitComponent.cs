using VelvetEngine;

namespace Velvet.Foundation;

/// <summary>Fits its object before the first frame of each use, since pools put back what it changed. Until then its user can set the object up.</summary>
public abstract class FitComponent : Component, IPooled
{
    private bool hasStarted;

    void IPooled.OnSpawned()
    {
        if (hasStarted) CallLater(Fit, 0);
    }

    void IPooled.OnDespawned() { }

    protected abstract void Fit();

    protected override void OnFirstFrame()
    {
        hasStarted = true;
        Fit();
    }
}
