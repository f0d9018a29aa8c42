namespace Velvet.GridCore;

/// <summary>The toy train rolls on for each ticket.</summary>
public sealed class TrainRollingCmd : BaseCommand
{
    public TrainRollingCmd()
    {
    }

    public override void Start() => Done();
}
