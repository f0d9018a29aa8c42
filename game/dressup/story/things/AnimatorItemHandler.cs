namespace Story;

/// <summary>Something that moves in a story. Nobody speaks before it has come to rest.</summary>
public abstract class AnimatorItemHandler(string name) : Part(name, new RectTransform().Fill())
{
    /// <summary>Begins to move, and calls back at its end.</summary>
    public void StartAnimate(Action ended) => Animate().On(Item).Then(ended);

    protected abstract Tween Animate();
}
