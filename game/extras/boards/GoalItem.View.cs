using System.Globalization;

namespace Velvet.BoardCore;

/// <summary>Shows a goal as a picture with a number or a share, or with a check mark when nothing is left.</summary>
public sealed partial class GoalItem : Component
{
    private static readonly Color Done = new(0.5f, 0.5f, 0.5f, 1);

    /// <summary>Where it stands once it tells of a goal.</summary>
    public Vector3 m_LocalPos { get; init; }
    public required Image m_Sprite { get; init; }
    public required Label m_Label { get; init; }
    public required SceneObject m_Check { get; init; }

    public MissionInfo? m_Info { get; private set; }

    public void SetInfo(MissionInfo info, int index)
    {
        m_Info = info;
        SetSprite(info.kind);
        Show(isDone: false, info.count.ToString(CultureInfo.InvariantCulture));
        Transform.LocalPosition = m_LocalPos;
    }

    public void SetSprite(MissionKind kind) => (m_Sprite.Sprite, m_Sprite.Color) = (Resources.Picture(PictureOf(kind)), Color.White);

    /// <param name="num">What is left.</param>
    /// <param name="per">It is a share, which is never done.</param>
    public void SetLabel(int num, bool per)
    {
        var isDone = num < 1 && !per;
        Show(isDone, string.Create(CultureInfo.InvariantCulture, $"{num}{(per ? "%" : "")}"));
        if (isDone) m_Sprite.Color = Done;
    }

    private void Show(bool isDone, string text)
    {
        (m_Label.Owner.Active, m_Check.Active) = (!isDone, isDone);
        m_Label.Text = text;
    }
}
