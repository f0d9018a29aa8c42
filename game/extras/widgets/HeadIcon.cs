using JxCore;
using Velvet.Assets;

namespace Velvet.Extras;

/// <summary>Somebody's portrait: one of the game's own, or the picture that a social network has sent for them.</summary>
public sealed class HeadIcon : Component
{
    private string facebookId = "";

    public required Image _iconImgFaceBook { get; init; }
    public required Image _iconImgFaceBookEmpty { get; init; }

    /// <summary>For friends of the game itself.</summary>
    public required Image _iconImgXw { get; init; }
    public Label? _fbIdText { get; init; }

    /// <summary>Shows one of the game's own portraits; a number that has none shows the first.</summary>
    public void SetFaceBookId(string id, int avatarId)
    {
        if (_fbIdText != null) _fbIdText.Text = id;
        facebookId = id;
        var portrait = AssetUtility.CreateIconImage("Avata" + (avatarId is >= 1 and <= GameConfig.AVATAR_COUNT ? avatarId : 0));
        _iconImgFaceBookEmpty.Sprite = _iconImgXw.Sprite = portrait;
        (_iconImgFaceBook.Owner.Active, _iconImgFaceBookEmpty.Owner.Active, _iconImgXw.Owner.Active) = (false, true, false);
    }

    public void UpdateHeadImage(Sprite picture) => _iconImgFaceBook.Sprite = picture;

    protected override void OnCreate() => ModelBinder.BindProp(nameof(ModelPropKey.Picture), FaceBookIconDownloaded);

    protected override void OnDestroyed() => ModelBinder.UnbindProp(nameof(ModelPropKey.Picture), FaceBookIconDownloaded);

    private void FaceBookIconDownloaded(object? id)
    {
        if (facebookId.Length == 0 || !Owner.Active || id as string != facebookId) return;
        (_iconImgFaceBook.Owner.Active, _iconImgFaceBookEmpty.Owner.Active) = (true, false);
    }
}
