namespace Velvet.Extras;

/// <summary>Dots that grow behind a text, one by one, and begin anew: "Loading...". In Arabic they stand before it.</summary>
public sealed class TextAddStringCycleEffect : Component
{
    private string baseText = "";
    private float currAddTimeCount;
    private int currAddCount;

    public required Label? text { get; init; }
    public string perAddText { get; init; } = ".";

    /// <summary>Seconds for each.</summary>
    public float perAddTimeLength { get; init; } = 0.3f;

    /// <summary>So many are added before they begin anew.</summary>
    public float addMaxPoint { get; init; } = 3;

    public void SetBaseText(string words)
    {
        (baseText, currAddTimeCount, currAddCount) = (words, 0, 0);
        if (text != null) text.Text = words;
    }

    protected override void OnFirstFrame()
    {
        if (baseText.Length == 0 && text != null) SetBaseText(text.Text);
    }

    protected override void OnFrame()
    {
        if (text == null || addMaxPoint < 1 || perAddTimeLength <= 0 || perAddText.Length == 0) return;
        currAddTimeCount += Clock.Delta;
        if (currAddTimeCount < perAddTimeLength) return;
        currAddTimeCount = 0;
        if (currAddCount >= addMaxPoint)
        {
            (currAddCount, text.Text) = (0, baseText);
            return;
        }
        currAddCount++;
        text.Text = LangConfig.Current.IsArabic() ? perAddText + text.Text : text.Text + perAddText;
    }
}
