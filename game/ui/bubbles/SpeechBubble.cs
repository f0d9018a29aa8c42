namespace Velvet.Ui;

/// <summary>What somebody on the map says: texts one after another, each as long as it takes to read.</summary>
public sealed partial class SpeechBubble : Bubble<SpeechBubble>
{
    private const string NextText = "</n>";
    private const float LettersASecond = 3;
    private const float Gap = 0.1f;

    private readonly Queue<string> texts = [];
    private bool stopsItself;

    public required Label Text { get; init; }
    public required SpeechBubbleArrow Arrow { get; init; }
    public required SpeechBubbleContentSizeFitter Fitter { get; init; }

    [Names<SceneObject>("CurveTemplate/")] public string ShowCurve { get; set; } = "Dialog_in";
    [Names<SceneObject>("CurveTemplate/")] public string HideCurve { get; set; } = "Dialog_out";

    /// <summary>Lets it come and go.</summary>
    public required UIElementEffectCurveTemplateAction inOutCurve { get; init; }

    /// <summary>Seconds for the present text.</summary>
    public float ReadTime => Text.Text.Length / LettersASecond;

    /// <summary>Cuts a text where the next bubble begins.</summary>
    public static Queue<string> Split(string text) => new(text.Split(NextText, StringSplitOptions.RemoveEmptyEntries));

    /// <param name="delayTime">Seconds until it comes.</param>
    /// <param name="content">What is said; "&lt;/n&gt;" stands between two bubbles.</param>
    /// <param name="autoStop">It goes after its last text.</param>
    /// <param name="usePadding">It stays away from the edges of the screen.</param>
    public void Speak(float delayTime, string content, bool autoStop, bool usePadding)
    {
        texts.Clear();
        // A tester may be stepping through everything that can be said.
        foreach (var text in Split(TestSpeechBubble.IsTestBubbleKey() ? Texts.Of(TestSpeechBubble.TestBubbleKey()) : content)) texts.Enqueue(text);
        _usePadding = usePadding;
        if (texts.Count > 0)
        {
            IsActive = true;
            (stopsItself, _delayTime) = (autoStop, delayTime);
            if (delayTime <= 0) ShowAnim();
        }
        Step(0);
    }

    public override void Stop()
    {
        texts.Clear();
        stopsItself = true;
        HideAnim();
    }

    protected override void ShowAnim()
    {
        if (!texts.TryDequeue(out var text))
        {
            if (stopsItself) base.HideAnim();
            return;
        }
        Text.Text = text;
        _showTime = ReadTime;
        Fitter.SetDirty();
        inOutCurve.Play(ShowCurve, content, static () => { });
    }

    protected override void HideAnim()
    {
        if (texts.Count > 0) _delayTime = Gap;
        else if (stopsItself) inOutCurve.Play(HideCurve, content, base.HideAnim);
    }

    protected override void UpdateViews()
    {
        base.UpdateViews();
        Arrow.UpdateViews(DirectionToTarget);
    }
}
