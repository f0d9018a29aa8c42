namespace Velvet.ChipCore;

/// <summary>What is done to an object and all below it. An object that is gone is left alone.</summary>
public static partial class Utils
{
    /// <summary>Also below what is switched off.</summary>
    public static void EnableAllSpriteRenderer(SceneObject? item)
    {
        if (item == null) return;
        foreach (var picture in item.GetAllBelow<SpriteRenderer>(inactiveToo: true)) picture.Enabled = true;
    }

    /// <summary>Not below what is switched off.</summary>
    public static void DisableAllSpriteRenderer(SceneObject? item)
    {
        if (item == null) return;
        foreach (var picture in item.GetAllBelow<SpriteRenderer>()) picture.Enabled = false;
    }

    public static void SetLayers(SceneObject? item, int layer)
    {
        if (item != null) item.SetRenderLayer(layer);
    }

    public static void PlayChildrenParticleSystem(SceneObject? item)
    {
        if (item == null) return;
        foreach (var particles in item.GetAllBelow<ParticleSystem>(inactiveToo: true)) particles.Play(below: false);
    }

    public static void RestartChildrenParticleSystem(SceneObject? item)
    {
        if (item == null) return;
        foreach (var particles in item.GetAllBelow<ParticleSystem>(inactiveToo: true)) particles.Restart(below: false);
    }

    /// <summary>Whether more lies at a point of the screen than the board's own cover.</summary>
    public static bool IsKanvuiHit(Vector2 screenPoint) => EventSystem.Current is not null && EventSystem.GraphicsAt(screenPoint).Count > 1;

    public static void StartVibrate() => Device.Vibrate();
}
