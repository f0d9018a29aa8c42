using System.Collections;

namespace Velvet.HomeMap;

/// <summary>The sand castle keeps its ribbons on its flags: they only unfold there.</summary>
public sealed class IslandWishingTreeItem : MapWishingTreeItem
{
    private const float UnfoldTime = 0.3f;

    protected override IEnumerator Fly(Transform goal)
    {
        (flyNode.LocalPosition, flyNode.LocalScale) = (goal.LocalPosition, Vector3.Zero);
        flyRibbonAnim.Transform.LocalAngles = Vector3.Zero;
        yield return Tween.Scale(flyNode, 1, UnfoldTime).Ease(Ease.OutBack);
    }
}
