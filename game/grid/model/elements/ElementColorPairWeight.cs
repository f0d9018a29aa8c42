namespace Velvet.GridCore;

/// <summary>How often jellies of one colour fall in, and how many of them are marked.</summary>
public sealed class ElementColorPairWeight
{
    public int markedColorWeight;
    public int normalAndMarkedColorWeight;

    /// <summary>Whether the next jelly of this colour is a marked one.</summary>
    public bool RandomMarked() => markedColorWeight > 0 && RandomSource.Range(0, normalAndMarkedColorWeight) < markedColorWeight;
}
