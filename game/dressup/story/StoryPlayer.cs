using System.Collections;

namespace Dressup;

/// <summary>
/// Plays one step of a story: a picture behind, and lines that are written letter by letter. A touch completes a line, the next one goes on;
/// with answers, these do. The back key is a touch here.
/// </summary>
public abstract class StoryPlayer : Component, IPressHandler
{
    private const float TapPause = 0.5f, NextLineDelay = 0.5f, SignDelay = 0.9f, EndTime = 1;

    private readonly List<PushButton> answers = [];
    private IReadOnlyList<string> content = [], options = [];
    private int contentIdx;
    private bool isAppendingCharacter, canTap;
    private float heldUntil;

    /// <summary>The step has ended.</summary>
    [Fresh] public Action? Callback;

    public required StoryStage Stage { get; init; }
    public required Label Text { get; init; }

    /// <summary>Seconds for a letter.</summary>
    protected abstract float Interval { get; }

    /// <summary>A touch completes a line that is still being written.</summary>
    protected virtual bool CanHurry => true;

    public void OnPress(PointerEvent e) => Tap();

    /// <summary>One of a number of answers, without its words.</summary>
    public static PushButton NewAnswer(int index, int count)
    {
        var (width, x, size) = count == 1 ? (700, 0, 74) : (490, (index - (count - 1) / 2f) * 506, 54);
        var look = ButtonLook.Large(Tint.Green);
        return new($"Option {index + 1}", look with { Text = look.Text with { Size = size } }, RectTransform.Pinned(Alignment.LowerCenter, x, 62, width, 168));
    }

    /// <summary>What comes after the lines that have been read.</summary>
    protected abstract void Advance();

    /// <summary>The first letter comes.</summary>
    protected virtual void LineBegins() { }

    /// <summary>Nobody writes any more.</summary>
    protected virtual void LineWritten() { }

    protected static string Line([NamesText] string key) => CustomLocalization.Get(key) ?? "";

    /// <summary>Touches wait for what moves in the picture.</summary>
    protected void HoldTouches(float seconds) => heldUntil = Clock.Now + seconds;

    protected void End() => Stage.Darken(() =>
    {
        Owner.Active = false;
        Callback?.Invoke();
    }, EndTime);

    protected override void OnFrame()
    {
        if (BackKey.IsPressed) Tap();
    }

    /// <summary>Writes lines one after another, and offers the answers at the end of the last one. Without a delay the first letter is there at once.</summary>
    protected void Write(IReadOnlyList<string> lines, IReadOnlyList<string> answerTexts, float delay)
    {
        (content, options, contentIdx) = (lines, answerTexts, 0);
        Text.Text = "";
        WriteLine(delay);
    }

    private void Tap()
    {
        if (!canTap || Clock.Now < heldUntil) return;
        if (isAppendingCharacter) Finish();
        else if (answers.Count == 0) GoOn();
    }

    private void WriteLine(float delay)
    {
        canTap = false;
        Stage.Next.Item.Active = false;
        StopAllRoutines();
        StartRoutine(WriteBody(delay));
    }

    private IEnumerator WriteBody(float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        (isAppendingCharacter, canTap) = (true, CanHurry);
        LineBegins();
        yield return TypedText.Write(Text, content[contentIdx], Interval, static () => true);
        if (contentIdx == content.Count - 1) EndLines();
        yield return Wait.Seconds(TapPause);
        canTap = true;
        yield return Wait.Seconds(SignDelay - TapPause);
        Stage.Next.Item.Active = options.Count == 0;
    }

    private void Finish()
    {
        Text.Text = content[contentIdx];
        if (contentIdx < content.Count - 1)
        {
            contentIdx++;
            WriteLine(NextLineDelay);
            return;
        }
        canTap = false;
        StopAllRoutines();
        EndLines();
        StartRoutine(WaitForTap());
    }

    private IEnumerator WaitForTap()
    {
        yield return Wait.Seconds(TapPause);
        canTap = true;
        Stage.Next.Item.Active = options.Count == 0;
    }

    private void EndLines()
    {
        isAppendingCharacter = false;
        LineWritten();
        ShowAnswers();
    }

    private void ShowAnswers()
    {
        // Whoever hurries the words does not mean the answer that comes below the finger.
        if (options.Count > 0) HastyTouches.HoldBack();
        for (var i = 0; i < options.Count; i++)
        {
            var answer = NewAnswer(i, options.Count);
            answer.Text = options[i];
            answer.Clicked.Add(GoOn);
            answer.Add(new Jump());
            answers.Add(answer);
            Stage.Over.Add(answer);
        }
    }

    private void GoOn()
    {
        canTap = false;
        StopAllRoutines();
        Stage.Next.Item.Active = false;
        foreach (var answer in answers) World.Destroy(answer.Item);
        answers.Clear();
        Advance();
    }
}
