/*
 * Draws the layer that lies under the pieces, such as honey, ice, tiles or cloud, and reads its
 * AdditionModel afresh for each look. A change of hit points enters through OnHPChange, which
 * plays effect and sound at once and calls the base handler either directly or, after a delay,
 * through Finish. Skin picks the picture from type, hit points and cell, and UpdateAnimSkin passes
 * it on with the animation. Factory makes the component and adds it to a scene object.
 */
using Velvet.Actions;
using Velvet.Assets;
using Velvet.Skeletons;
using static Velvet.Ui.SoundManager_N;

namespace Velvet.GridCore;

/// <summary>What lies under the pieces, as it is seen.</summary>
public class Addition : ItemView
{
    public AdditionModel? addition => model as AdditionModel;

    private CellModel? Cell => LevelController.current?.level?.currGrid?.GetCellAt(row, col);
    private bool IsNew => addition!.IsHoney && addition.hp == 1;

    public override void UpdateHolder(Grid grid)
    {
        Transform.SetParent(grid.GetHolder(addition!.IsRedCarpet ? GridHolderType.RedCarpet : GridHolderType.Addition), keepWorld: false);
        AdjustZOrder(grid);
    }

    public override void UpdateAnimSkin([Names<MySkel.Animation>] string? animName, bool loop, float startTime) =>
        SetAnimSkin(Skin(), animName, loop, startTime);

    public override void UpdateView()
    {
        base.UpdateView();
        ShowStillAnim();
    }

    public void ShowStillAnim() => ShowAnim("still", loop: addition!.type is AdditionType.Cloud);

    /// <summary>
    /// Only a drop below lastHp counts as a hit; equal or higher hit points are shown as a layer
    /// being laid.
    /// </summary>
    public override void OnHPChange()
    {
        var wasHit = addition!.hp < addition.lastHp;
        var seconds = wasHit ? ShowCrushAnim() : 0;
        if (wasHit)
        {
            EffectController.current?.PlayCrushAdditionEffect(this);
            PlayHpChangeSound();
        }
        else
        {
            EffectController.current?.PlayAddAdditionEffect(this);
            // New honey is active but fully transparent for 0.2 seconds. Finish then calls
            // ShowAppearAnim, which sets alpha back to 1, so the two places belong together.
            if (IsNew) (seconds, Owner.Active) = (AppearDelay, true);
            if (IsNew) Owner.SetAlpha(0);
        }
        // With nothing to wait for, the base handler runs within this call. A cloud that has just
        // died holds it back for 0.44 seconds, so its break animation gets its time first.
        if (seconds <= 0) base.OnHPChange();
        else Owner.RunActions(new JxDelayTime(seconds), new JxCallFunc(() => Finish(wasHit)));
    }

    public void PlayHpChangeSound()
    {
        switch (addition!.type)
        {
            case AdditionType.Tiles:
                SoundManager_N.Instance?.PlayTileSound(TileSoundType.Collect);
                break;
            case AdditionType.IceLayer:
                SoundManager_N.Instance?.CrushIceLayer();
                break;
        }
    }

    /// <summary>How it bears a hit, and how long that takes.</summary>
    public float ShowCrushAnim()
    {
        if (addition is not { type: AdditionType.Cloud, isDead: true }) return 0;
        ShowAnim("break", loop: false);
        return 0.44f;
    }

    /// <summary>Honey flows in.</summary>
    public void ShowAppearAnim()
    {
        // Finish calls this for any delayed layer that was not hit, so the check is made again
        // here.
        if (!IsNew) return;
        Owner.SetAlpha(1);
        UpdateAnimSkin("honey1_appear", loop: false, 0);
    }

    public override bool ShowCollectAnim(int index)
    {
        if (index < 0 || EffectController.current is not { } effects) return false;
        var goal = LevelController.current!.level.targets[index];
        if (AssetUtility.CreateFlyingTargetByTargetModel(goal, null) is not { } flyView) return false;
        // The layer that flies off is the one above those that remain: with 2 hit points left it
        // wears FloorLayer_3.
        if (flyView.Get<Addition>() is { addition.IsTiles: true } tiles) tiles.SetAnimSkin($"FloorLayer_{addition!.hp + 1}", "FloorLayer_fly", false, 0);
        flyView.Transform.Position = Transform.Position;
        flyView.Transform.LocalScale = Vector3.One;
        effects.ItemFlyToTargetByAnimCurve(flyView, index, false, 0, EffectController.CURVE_LAYER, null, true, false);
        return true;
    }

    private const float AppearDelay = 0.2f;

    private void Finish(bool wasHit)
    {
        base.OnHPChange();
        if (!wasHit) ShowAppearAnim();
    }

    /// <summary>
    /// Dead ice and tiles fall through to null, as do kinds without a case. Cloud has no such
    /// check, so it still has a skin while it breaks. Without a cell, honey gets Honey2 and a cloud
    /// with hp other than 2 gets dust_blank.
    /// </summary>
    private string? Skin() => addition!.type switch
    {
        AdditionType.IceLayer when !addition.isDead => $"IceLayer_{addition.hp}",
        AdditionType.Tiles when !addition.isDead => $"FloorLayer_{addition.hp}",
        AdditionType.Honey => Cell is { dyeRug: not null } ? "Honey1" : "Honey2",
        AdditionType.Cloud => "dust_" + (addition.hp == 2 ? "Two" : Cell is { roadNodeModel: not null } ? "Road" : "blank"),
        _ => null,
    };

    /// <summary>Gives a layer its view; none for a kind without.</summary>
    public static class Factory
    {
        public static Addition? Create(SceneObject view, AdditionType type)
        {
            Addition? added = type switch
            {
                AdditionType.None => null,
                AdditionType.RedCarpet => new RedCarpetAddition(),
                _ => new Addition(),
            };
            if (added is not null) view.Add(added);
            return added;
        }
    }
}
