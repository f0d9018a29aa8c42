namespace Story;

/// <summary>Something that moves in a story. Nobody speaks before it has come to rest.</summary>
public abstract class AnimatorItemHandler(string name) : Part(name, new RectTransform().Fill())
{
    /// <summary>How near it is seen while it moves, and how far below the middle of the screen.</summary>
    public virtual (float Zoom, float Below) View => (1, 0);

    /// <summary>Begins to move, and calls back at its end.</summary>
    public void StartAnimate(Action ended) => Animate().On(Item).Then(ended);

    protected abstract Tween Animate();
}
