using Velvet.Assets;

namespace Velvet.Popups;

/// <summary>Shows a reward: its picture, how much of it, and of a new look also its name and where it belongs. A view may have only some of these.</summary>
public sealed class SystemAwardItemView : Component
{
    private const float SkinScale = 2;

    public Label? _awardBottomText { get; init; }
    public Image? _awardImage { get; init; }

    /// <summary>Only seen with a new look.</summary>
    public SceneObject? _skinInfoRootView { get; init; }
    public Image? _skinInfoEditerImage { get; init; }
    public Label? _skinInfoNameText { get; init; }
    public Label? _skinInfoLocationText { get; init; }

    public SystemAwardItem? _awardItem { get; private set; }

    public void UpdateView(SystemAwardItem item)
    {
        _awardItem = item;
        if (_awardImage is { } picture)
        {
            picture.Sprite = AssetUtility.CreateSystemItem(item.type, item.subType);
            var scale = item.type is SysteItemType.Skin ? SkinScale : 1;
            picture.Transform.LocalScale = new(scale, scale, 1);
        }
        if (_awardBottomText is { } amount) amount.Text = item.numToString();
        ShowSkin(item.subType is string key ? SkinConfig.Current.GetItem(key) : null);
    }

    private void ShowSkin(SkinItem? skin)
    {
        if (_skinInfoRootView is { } details) details.Active = skin is not null;
        if (skin is null) return;
        if (_skinInfoEditerImage is { } picture)
        {
            picture.Owner.Active = skin.editorIcon.Length > 0;
            if (picture.Owner.Active) picture.Sprite = AssetUtility.CreateEditorViewIcon(skin.editorIcon);
        }
        if (_skinInfoNameText is { } name) name.Text = Texts.Of("skin.name." + skin.GetKey());
        if (_skinInfoLocationText is { } place) place.Text = Texts.Of("Name." + skin.location);
    }
}
