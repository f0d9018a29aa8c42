namespace Velvet.Extras;

/// <summary>Adds the text with which it was made to its list again, whenever it is switched on.</summary>
public sealed class AddUITextList : Component
{
    private TextList uiTextList = null!;
    private string text = "";

    protected override void OnCreate()
    {
        uiTextList = Get<TextList>()!;
        text = uiTextList.Label!.Text;
    }

    protected override void OnEnabled() => uiTextList.Add(text);
}
