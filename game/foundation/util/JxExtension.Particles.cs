namespace Velvet.Foundation;

/// <summary>Particles and clips of an object with all below it.</summary>
public static partial class JxExtension
{
    /// <summary>Plays a clip of the first clip player.</summary>
    public static void ShowEditorAnim(this SceneObject go, string name, bool loop, float startTime = 0) =>
        go.GetBelow<ClipPlayer>()?.Play(name, loops: loop);

    /// <summary>Starts all particles here and below.</summary>
    public static void PlayParticle(this SceneObject? target)
    {
        if (target == null) return;
        if (target.Get<ParticleSystem>() is { } particles)
        {
            particles.Play(below: false);
            particles.Emits = true;
        }
        foreach (var child in target.Transform.Children) child.Owner.PlayParticle();
    }

    /// <summary>Particles are still to be seen or to come, here or below.</summary>
    internal static bool HasLivingParticles(this SceneObject target)
    {
        foreach (var particles in target.GetAllBelow<ParticleSystem>())
            if (particles.IsAlive) return true;
        return false;
    }

    /// <summary>Lets no new particles come, here and below.</summary>
    public static void StopParticle(this SceneObject? target)
    {
        if (target == null) return;
        if (target.Get<ParticleSystem>() is { } particles)
        {
            particles.Emits = false;
            particles.Stop(below: false);
        }
        foreach (var child in target.Transform.Children) child.Owner.StopParticle();
    }
}
