namespace VelvetEngine;

/// <summary>A component that hears when its object is taken from a pool and when it goes back, each exactly once for every use.</summary>
public interface IPooled
{
    /// <summary>The object was taken: it stands as authored and is active.</summary>
    void OnSpawned();

    /// <summary>The object goes back; it is still active.</summary>
    void OnDespawned();
}
