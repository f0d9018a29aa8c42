namespace Velvet.BoardCore;

/// <summary>A pooled picture, usually a word, that plays its first clip and goes back.</summary>
public sealed class Anim_Text : Component
{
    private Image m_UISpr = null!;
    private ClipPlayer m_Anim = null!;

    /// <summary>Shows a picture in its own size.</summary>
    public void SetSprite([Names<Sprite>] string spritename)
    {
        m_UISpr.Sprite = Resources.Picture(spritename);
        m_UISpr.SetNativeSize();
        var clip = m_Anim.Clips[0];
        m_Anim.Play(clip.Name);
        CancelCalls();
        CallLater(Restore, clip.Length);
    }

    public void Restore() => ObjectPool.Instance.Restore(Owner);

    protected override void OnCreate() => (m_UISpr, m_Anim) = (Get<Image>()!, Get<ClipPlayer>()!);
}
