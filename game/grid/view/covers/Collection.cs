namespace Velvet.GridCore;

/// <summary>A hidden thing, as it is seen.</summary>
public sealed class Collection : Component
{
    [Fresh] public CollectionModel? model { get; set; }
}
