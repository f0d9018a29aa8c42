namespace Velvet.GridCore;

/// <summary>A full lawnmower drives to the edge and clears its way.</summary>
public sealed class TriggerLawnmowerCmd : BaseCommand
{
    public TriggerLawnmowerCmd(ElementModel lawnmower)
    {
    }

    public override void Start() => Done();
}
