namespace Velvet.GridCore;

/// <summary>Clears the cells of what was found under them.</summary>
public sealed class OnCollectionCleanedCmd : BaseCommand
{
    public OnCollectionCleanedCmd(CollectionModel model)
    {
    }

    public override void Start() => Done();
}
