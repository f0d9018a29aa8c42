namespace Velvet.Ui;

/// <summary>Counts a label on the same object up or down to its value.</summary>
public sealed class CountingNumber : Component
{
    private const float CountTime = 0.6f;

    [Authored] private int shown;
    private int value;
    private Tween counting;
    private Label? label;
    private string written = "";

    public int Value
    {
        get => value;
        set
        {
            if (IsOn) CountTo(value, CountTime);
            else ShowAtOnce(value);
        }
    }

    /// <summary>Counts on from what is shown, after a delay.</summary>
    public void CountTo(int number, float seconds, float delay = 0)
    {
        value = number;
        counting.Kill();
        counting = Tween.To(() => shown, Show, number, seconds).Delay(delay).On(this);
    }

    public void ShowAtOnce(int number)
    {
        value = number;
        counting.Kill();
        Show(number);
    }

    private void Show(int number)
    {
        shown = number;
        label ??= Get<Label>()!;
        label.Text = written = StringUtil.FormatNum(number);
    }

    /// <summary>Writes the number as the new language does, unless others have put something else in its place.</summary>
    private void FollowLanguage()
    {
        if (label?.Text == written) Show(shown);
    }

    protected override void OnCreate() => EventManager.RegisterEvent(UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT, FollowLanguage);
    protected override void OnDestroyed() => EventManager.UnregisterEvent(UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT, FollowLanguage);

    protected override void OnDisabled()
    {
        counting.Kill();
        if (shown != value && Get<Label>() != null) Show(value);
    }
}
