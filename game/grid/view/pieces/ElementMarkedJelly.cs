using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A jelly with a label. Where its colour is wanted too, it flies there as well.</summary>
public sealed class ElementMarkedJelly : Element
{
    /// <summary>The label comes off where no goal wants it.</summary>
    public void ShowLabelGone() => EffectController.current?.ShowEffectAndDestroy("Effects/Particle/brick_eliminate/PillowTags_eliminate", row, col, 0, 2);

    /// <summary>A plain jelly flies to the goal of its colour.</summary>
    public void ShowOriginalCollected(int targetIndex)
    {
        if (EffectController.current is not { } effects || LevelController.current is not { } controller) return;
        if (AssetUtility.CreateFlyingTargetByTargetModel(controller.level.targets[targetIndex], element) is not { } jelly) return;
        ShowCollectEffect();
        jelly.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        jelly.Transform.Position = Transform.Position;
        effects.ItemFlyToTargetByAnimCurve(jelly, targetIndex, false, 0, EffectController.CURVE_ITEM_FLY, null, true, false);
        ShowCollectFlyEffect(jelly, targetIndex, EffectController.CURVE_ITEM_FLY);
    }
}
