namespace Velvet.ChipCore;

/// <summary>A lantern on the road, which flies to its goal when the milk reaches it.</summary>
public sealed class ConnectionObj : BlockInterface
{
    private const float ThrowDelay = 0.1f;

    public override void Initialize()
    {
        base.Initialize();
        slot.RockCandyRemove();
    }

    public void Rescue()
    {
        if (destroying) return;
        destroying = true;
        foreach (var picture in GetAllBelow<SpriteRenderer>()) picture.SortingLayer = ChipLooks.EffectLayer;
        GameMain.main.ThrowCollectItem(Owner, CollectBlockType.LanternwayConnect, ThrowDelay);
        LeaveCell();
    }
}
