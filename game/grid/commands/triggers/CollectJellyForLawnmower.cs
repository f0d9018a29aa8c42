namespace Velvet.GridCore;

/// <summary>A jelly flies into its lawnmower.</summary>
public sealed class CollectJellyForLawnmower : BaseCommand
{
    public CollectJellyForLawnmower(ElementModel jelly, ElementModel lawnmower)
    {
    }

    public override void Start() => Done();
}
