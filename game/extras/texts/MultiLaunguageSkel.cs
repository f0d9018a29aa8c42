using Velvet.Skeletons;

namespace Velvet.Extras;

/// <summary>Dresses a skeleton in the skin of the player's language.</summary>
public sealed class MultiLaunguageSkel : Component
{
    /// <summary>The skeleton has skins only for the languages with pictures of their own.</summary>
    [Authored] private bool isSpecil;

    public bool IsSpecial { init => isSpecil = value; }

    public void ChangeSkin()
    {
        var skin = isSpecil ? LangConfig.Current.CurrSpecialLocalizationActiveLang : LangConfig.Current.CurLangCode;
        if (skin.Length == 0) return;
        if (Get<MySkeletonAnimation>() is { } inWorld)
        {
            if (inWorld.valid) inWorld.Skeleton!.SetSkin(skin);
            else inWorld.initialSkinName = skin;
        }
        if (Get<MySkeletonGraphic>() is { } inInterface)
        {
            if (inInterface.IsValid) inInterface.Skeleton!.SetSkin(skin);
            else inInterface.initialSkinName = skin;
        }
    }

    protected override void OnCreate() => ChangeSkin();
}
