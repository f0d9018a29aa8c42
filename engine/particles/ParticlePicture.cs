namespace VelvetEngine;

/// <summary>Shows the particles below it at its place in a canvas: what comes later in the tree lies over them. Others fly before the whole canvas.</summary>
public sealed class ParticlePicture : Graphic
{
    public ParticlePicture() => TakesTouches = false;

    protected internal override void OnEnabled()
    {
        using var systems = Rented<ParticleSystem>.List();
        Owner.GetAllBelow(systems.Items);
        foreach (var system in systems.Items) system.IsInCanvas = true;
    }

    /// <summary>Particles have their own colours, materials and ways to fade.</summary>
    protected internal override void Draw(DrawBatch batch, Color32 tint, Material material)
    {
        using var systems = Rented<ParticleSystem>.List();
        Owner.GetAllBelow(systems.Items);
        foreach (var system in systems.Items) system.Draw(batch);
    }
}
