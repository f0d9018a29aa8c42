namespace Velvet.GridCore;

/// <summary>Turns a piece into another one with an effect.</summary>
public sealed class JammingTimeCmd : BaseCommand
{
    public JammingTimeCmd(ElementModel rawElement, ElementModel newElement, float animTime, bool showScore, JammingTimeCmd.Source source)
    {
    }

    /// <summary>Why a piece is replaced.</summary>
    public enum Source
    {
        Undefined,
        PopcornBucket,
        JammingTime,
    }

    public override void Start() => Done();
}
