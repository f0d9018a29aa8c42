/*
 * Shows one look as a tile and passes touches on to the panel. UpdateItem has to run before
 * UpdateSelected or OnClick, which rely on the fields it fills. Tiles are reused for other things,
 * so it may run again.
 */
using Velvet.Assets;

namespace Velvet.HomeMap;

/// <summary>A look in the strip of those that can be chosen.</summary>
public sealed class SkinChoiceItem : Component
{
    private SkinCustomizePanel? skinCustomizePanel;
    private SkinStatus? skinStatus;
    private SkinItem? skinItem;

    public required Image icon { get; init; }

    /// <summary>Its tile, in the colour of the family that its number stands for.</summary>
    public required Image Tile { get; init; }
    public required SceneObject _unselected { get; init; }
    public required SceneObject _selected { get; init; }
    public required SceneObject _new { get; init; }

    public void UpdateItem(SkinCustomizePanel skinCustomizePanel, SkinStatus skinStatus, SkinItem skinItem)
    {
        (this.skinCustomizePanel, this.skinStatus, this.skinItem) = (skinCustomizePanel, skinStatus, skinItem);
        icon.Sprite = AssetUtility.CreateSkinImage(skinItem.icon);
        // With four families, look 5 gets the picture kit/look-1.
        Tile.Sprite = Resources.Picture($"kit/look-{skinItem.index % SkinCustomizePanel.Families}");
    }

    public void UpdateSelected(bool value)
    {
        (_selected.Active, _unselected.Active) = (value, !value);
        // Being selected only hides the flag; the mark itself is removed by a click.
        _new.Active = !value && skinStatus!.IsNewUnlockSkin(skinItem!.index);
        Tween.Scale(Transform, value ? 1.04f : 1, 0.15f).Ease(Ease.OutBack);
    }

    public void OnClick()
    {
        // The active state of _selected doubles as the record of the choice, so a second touch
        // does not count as another try.
        if (_selected.Active) return;
        SoundManager_N.Instance?.ButtonOn();
        skinStatus!.RemoveNewUnlockSkin(skinItem!.index);
        skinCustomizePanel!.SelectItem(this);
    }
}
