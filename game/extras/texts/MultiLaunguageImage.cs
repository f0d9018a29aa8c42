/*
 * Swaps in the picture for the current language code on the first frame and tries the default code
 * when that one is missing.
 */
using Velvet.Assets;

namespace Velvet.Extras;

/// <summary>Shows the picture of the player's language, or the English one.</summary>
public sealed class MultiLaunguageImage : Component
{
    [Authored] private string spriteName = "";

    public string SpriteName { init => spriteName = value; }

    /// <summary>
    /// For spriteName "title" and code "de" it looks up MultiLanguage/de/ui/title_de; false means
    /// the image was left untouched, so another code can be tried.
    /// </summary>
    public bool TrySetSprite(Image image, string code)
    {
        if (AssetUtility.CreateMultiLangSprite($"MultiLanguage/{code}/ui/{spriteName}_{code}") is not { } sprite) return false;
        ImageUtil.SetImageWithSpriteNativeSize(image, sprite);
        return true;
    }

    protected override void OnFirstFrame()
    {
        if (spriteName.Length == 0) JxDebug.LogError("多语言UI图片配置name为空....SceneObject:" + Owner.Name);
        else if (Get<Image>() is not { } image) JxDebug.LogError("多语言UI图片找不到图片组件....SceneObject:" + Owner.Name);
        else if (!TrySetSprite(image, LangConfig.Current.CurLangCode)) TrySetSprite(image, LangConfig.DefaultLangCode);
    }
}
