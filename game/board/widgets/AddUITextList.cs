namespace Velvet.BoardCore;

/// <summary>Adds the text with which it was made to its list again, whenever it is switched on.</summary>
public sealed class AddUITextList : Component
{
    private TextList m_UITextList = null!;
    private string m_Text = "";

    protected override void OnCreate()
    {
        m_UITextList = Get<TextList>()!;
        m_Text = m_UITextList.Label!.Text;
    }

    protected override void OnEnabled() => m_UITextList.Add(m_Text);
}
