using System.Collections;

namespace Dressup;

/// <summary>Writes lines one after another, letter by letter. A touch completes the one that is being written.</summary>
public sealed class StoryLines : Component
{
    private const float TapPause = 0.5f, NextLineDelay = 0.5f, SignDelay = 0.9f;

    /// <summary>Nobody answers the end of a line sooner: such a touch was meant to complete it, and must not take it away.</summary>
    private const float Reaction = 0.3f;

    private IReadOnlyList<string> content = [];
    private int contentIdx;

    /// <summary>The line is written out. Its last letter alone does not say so: a touch of that moment still completes it.</summary>
    private bool isWhole;

    public required Label Label { get; init; }

    /// <summary>Seconds for a letter.</summary>
    public required float Interval { get; init; }

    /// <summary>Seconds before the first letter of each line.</summary>
    public float Breath { get; init; }

    /// <summary>Says that it goes on, a moment after the words.</summary>
    public required Icon directObj { get; init; }

    /// <summary>Another way leads on after the last line, so that the sign stays away there.</summary>
    [Fresh] public bool HasAnswers { get; set; }

    [Fresh] public bool CanTap { get; set; }
    public bool IsAppendingCharacter { get; private set; }

    /// <summary>The last line stands there.</summary>
    [Fresh] public Action? Written { get; set; }

    /// <summary>Begins with the first of some lines; without any, all is said at once. Without a delay the first letter is there at once.</summary>
    public void Write(IReadOnlyList<string> lines, float delay)
    {
        (content, contentIdx) = (lines, 0);
        Label.Text = "";
        WriteLine(delay);
    }

    /// <summary>The line stands there at once. When it stood there already, the next one begins.</summary>
    public void Finish()
    {
        var isLast = contentIdx >= content.Count - 1;
        if (!isLast && isWhole)
        {
            contentIdx++;
            WriteLine(NextLineDelay);
            return;
        }
        Label.Text = Line;
        isWhole = true;
        StopAllRoutines();
        if (isLast) End();
        StartRoutine(WaitForTap());
    }

    /// <summary>Nothing is written any more.</summary>
    public void Clear()
    {
        StopAllRoutines();
        (CanTap, IsAppendingCharacter, Label.Text) = (false, false, "");
        directObj.Item.Active = false;
    }

    private string Line => content.ElementAtOrDefault(contentIdx) ?? "";

    private void WriteLine(float delay)
    {
        CanTap = isWhole = false;
        directObj.Item.Active = false;
        StopAllRoutines();
        StartRoutine(AppendCharacterCoroutine(delay));
    }

    private IEnumerator AppendCharacterCoroutine(float delay)
    {
        if (delay + Breath > 0) yield return Wait.Seconds(delay + Breath);
        IsAppendingCharacter = CanTap = true;
        yield return TypedText.Write(Label, Line, Interval, static () => true);
        isWhole = true;
        if (contentIdx >= content.Count - 1) End();
        CanTap = false;
        yield return Wait.Seconds(Reaction);
        CanTap = true;
        yield return Wait.Seconds(SignDelay - Reaction);
        ShowSign();
    }

    private IEnumerator WaitForTap()
    {
        CanTap = false;
        yield return Wait.Seconds(TapPause);
        CanTap = true;
        ShowSign();
    }

    private void End()
    {
        IsAppendingCharacter = false;
        Written?.Invoke();
    }

    private void ShowSign() => directObj.Item.Active = !HasAnswers || IsAppendingCharacter;
}
