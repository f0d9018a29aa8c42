namespace Velvet.Ui;

/// <summary>Covers the screen between two places and opens it again.</summary>
public abstract class LoadingAnimBase : Component
{
    private Action? folded, unfolded;

    public virtual LoadingType LoadingType => LoadingType.Circle;

    public virtual int GetSkinCount() => 1;
    public virtual bool SetSkin(int index) => true;

    /// <summary>Told when the screen is covered, and when it is open again.</summary>
    public void SetCallback(Action? folding, Action? unfolding) => (folded, unfolded) = (folding, unfolding);

    /// <summary>Covers the screen, or opens it.</summary>
    public virtual void Play(bool folding) { }

    protected void Tell(bool folding) => (folding ? folded : unfolded)?.Invoke();
}

public enum LoadingAnimType
{
    LoadingAnim,
    MapSwitchAnim,
}

public enum LoadingType
{
    Circle,
    Icon,
}
