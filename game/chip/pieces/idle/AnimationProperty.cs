namespace Velvet.ChipCore;

/// <summary>How often and by how many objects an idle movement is played.</summary>
public sealed class AnimationProperty
{
    /// <summary>Objects that have begun in this pass: each waits a little longer than the one before.</summary>
    public int aniCount;

    /// <summary>Played all the time, not by the scheduler.</summary>
    public bool isLoop;

    /// <summary>Times an object plays.</summary>
    public int numOfAni = 1;

    /// <summary>Objects that play; -1 for all.</summary>
    public int numOfAniObj = -1;

    /// <summary>Seconds until the next entry.</summary>
    public float time;
}
