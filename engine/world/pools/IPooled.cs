namespace VelvetEngine;

/// <summary>A component that counts its object's way in and out of a pool: each step comes exactly once.</summary>
public interface IPooled
{
    /// <summary>The object was taken: it stands as authored and is active.</summary>
    void OnSpawned();

    /// <summary>The object goes back; it is still active.</summary>
    void OnDespawned();
}
