using Velvet.BoardCore;

namespace Velvet.Extras;

/// <summary>A pooled picture, usually a word, that plays its first clip and goes back.</summary>
public sealed class Anim_Text : Component
{
    private Image uiSpr = null!;
    private ClipPlayer anim = null!;

    /// <summary>Shows a picture in its own size.</summary>
    public void SetSprite([Names<Sprite>] string spritename)
    {
        uiSpr.Sprite = Resources.Picture(spritename);
        uiSpr.SetNativeSize();
        var clip = anim.Clips[0];
        anim.Play(clip.Name);
        CancelCalls();
        CallLater(Restore, clip.Length);
    }

    public void Restore() => ObjectPool.Instance.Restore(Owner);

    protected override void OnCreate() => (uiSpr, anim) = (Get<Image>()!, Get<ClipPlayer>()!);
}
