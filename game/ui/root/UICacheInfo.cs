namespace Velvet.Ui;

/// <summary>A part of the interface that exists once.</summary>
public interface UICacheInfo
{
    UIHolderType HolderType { get; }

    /// <summary>It goes with the player from scene to scene.</summary>
    bool GlobalCache { get; }

    SceneObject CacheSceneObject { get; }
}
