namespace VelvetEngine;

/// <summary>A scene on its way; a routine can wait for it.</summary>
public sealed class SceneLoad : IWaitable
{
    internal SceneLoad(SceneEntry entry, bool beside) => (Entry, IsBeside, AskedAt) = (entry, beside, Clock.Step);

    internal SceneEntry Entry { get; }
    internal bool IsBeside { get; }
    internal long AskedAt { get; }

    /// <summary>While false the load stops at 0.9; the scene begins once it is true.</summary>
    public bool MayBegin { get; set; } = true;

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; internal set; }

    /// <summary>The scene, once it is there.</summary>
    public Scene? Scene { get; internal set; }

    public bool IsDone => Scene is not null;
}
