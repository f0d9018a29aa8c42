namespace Velvet.ChipCore;

/// <summary>Shows objects of the pools. Where a kind has no template there is no object, and nothing is shown.</summary>
internal static class PooledEffects
{
    /// <summary>Puts an object at a place of the board, in the board's size; after some seconds it goes back, without them its owner returns it.</summary>
    public static SceneObject? ShowAt(this SceneObject? effect, Vector3 place, float seconds = 0)
    {
        if (effect is null) return null;
        effect.Transform.SetParent(BoardManager.main.slotGroup!.Transform, keepWorld: false);
        effect.Transform.Position = place;
        if (seconds > 0) SpawnPool.Despawn(effect, seconds);
        return effect;
    }
}
