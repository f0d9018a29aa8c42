namespace Velvet.ChipCore;

/// <summary>A sweet that does not burst: whatever hits it sends it rolling.</summary>
public sealed class CandyChip : PowerChip
{
    private protected override float SeenAfter => 0.58f;
    private protected override SceneObject? NewMaking() => SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.SmallCandyMake);

    protected override void OnCreate()
    {
        base.OnCreate();
        chipType = ChipType.CandyChip;
        aniType = AnimationController.IdleAnimationType.SmallCandy;
    }

    public override void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop) => PlayIdle(prop);

    /// <summary>Goes without a trace: something else takes its place.</summary>
    public void CrushCandyChip()
    {
        ParentRemove();
        SpawnPool.Despawn(Owner);
    }

    /// <summary>Rolls off from its cell.</summary>
    public void Roll(Side side)
    {
        if (parentSlot is not { } cell) return;
        var place = Transform.Position;
        CrushCandyChip();
        if (SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.SmallCandyMixEffect).ShowAt(place)?.Get<SmallCandyMixEffect>() is not { } rolling) return;
        cell.SetChip(rolling);
        rolling.Rolling(side);
    }

    /// <summary>A hit sends it aside, one without a direction anywhere.</summary>
    protected override bool GoOff(int fromCrushId, Side crushDir)
    {
        Roll(crushDir switch
        {
            Side.Top or Side.Bottom => AnyOf(Side.Right, Side.Left),
            Side.Right or Side.Left => AnyOf(Side.Top, Side.Bottom),
            Side.Null => AnyOf(Utils.straightSides),
            _ => crushDir,
        });
        return true;
    }

    private static Side AnyOf(params Side[] sides) => sides[RandomSource.Range(0, sides.Length)];
}
