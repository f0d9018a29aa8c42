using System.Collections;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>The sand castle keeps its ribbons on its flags: they only show themselves there.</summary>
public sealed class IslandWishingTreeItem : MapWishingTreeItem
{
    protected override IEnumerator Tie(MySkeletonAnimation ribbon)
    {
        var size = ribbon.Transform.LocalScale;
        ribbon.Owner.Active = true;
        ribbon.Transform.LocalScale = Vector3.Zero;
        yield return Tween.Scale(ribbon.Transform, size, RevealTime).Ease(Ease.OutBack);
    }
}
