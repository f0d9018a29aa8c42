using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>Full buckets spray popcorn over other pieces.</summary>
public sealed class TriggerPopcornBucketCmd : BaseCommand
{
    public TriggerPopcornBucketCmd(List<CellModel> buckets)
    {
    }

    public override void Start() => Done();
}
