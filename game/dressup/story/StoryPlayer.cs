using System;
using System.Collections;
using System.Collections.Generic;
using Velvet.Ui;
using VelvetEngine;

namespace Dressup;

/// <summary>
/// Plays one step of a story: a picture behind, and lines that are written letter by letter. A touch completes a line, the next one goes on;
/// with answers, these do.
/// </summary>
public abstract class StoryPlayer : Component, IPressHandler
{
    private const float TapPause = 0.3f;

    private readonly List<PushButton> answers = [];
    private bool isWriting, canTap;

    /// <summary>The step has ended.</summary>
    [Fresh] public Action? Callback;

    public required StoryStage Stage { get; init; }

    /// <summary>Seconds for a letter.</summary>
    protected abstract float Interval { get; }

    public void OnPress(PointerEvent e)
    {
        if (!canTap) return;
        if (isWriting) isWriting = false;
        else if (answers.Count == 0) GoOn();
    }

    /// <summary>What comes after the line that has been read.</summary>
    protected abstract void Advance();

    /// <summary>Nobody writes any more.</summary>
    protected virtual void LineWritten() { }

    protected static string Line([NamesText] string key) => CustomLocalization.Get(key) ?? "";

    protected void End()
    {
        canTap = false;
        Stage.Darken(() =>
        {
            Owner.Active = false;
            Callback?.Invoke();
        });
    }

    protected void Write(Label label, string text, IReadOnlyList<string> options)
    {
        foreach (var answer in answers) World.Destroy(answer.Item);
        answers.Clear();
        label.Text = "";
        Stage.Next.Item.Active = false;
        StopAllRoutines();
        StartRoutine(WriteBody(label, text, options));
    }

    private IEnumerator WriteBody(Label label, string text, IReadOnlyList<string> options)
    {
        (isWriting, canTap) = (true, true);
        yield return TypedText.Append(text, Interval, () => isWriting, written => label.Text = written);
        isWriting = canTap = false;
        label.Text = text;
        LineWritten();
        yield return Wait.Seconds(TapPause);
        canTap = true;
        if (options.Count == 0) Stage.Next.Item.Active = true;
        else ShowAnswers(options);
    }

    private void ShowAnswers(IReadOnlyList<string> options)
    {
        for (var i = 0; i < options.Count; i++)
        {
            var (width, x) = options.Count == 1 ? (700, 0) : (500, (i - (options.Count - 1) / 2f) * 516);
            var answer = new PushButton($"Option {i + 1}", ButtonLook.Large(Tint.Green), RectTransform.Pinned(Alignment.LowerCenter, x, 62, width, 168)) { Text = options[i], Clicked = { GoOn } };
            answer.Add(new Jump());
            answers.Add(answer);
            Stage.Over.Add(answer);
        }
    }

    private void GoOn()
    {
        canTap = false;
        foreach (var answer in answers) World.Destroy(answer.Item);
        answers.Clear();
        Advance();
    }
}
