namespace Dressup;

/// <summary>Answers side by side. They are there from the beginning, and seen when they are asked for.</summary>
public sealed class AnswerRow(string name, RectTransform place) : Part(name, place)
{
    private const float Gap = 16, Widest = 700, GoTime = 0.12f;

    private readonly List<PushButton> answers = [];

    /// <summary>What each of them looks like.</summary>
    public ButtonLook buttonPref { get; init; } = ButtonLook.Large(Tint.Green);

    public bool IsEmpty => answers.Count == 0;

    /// <summary>Takes the place of former answers; whichever is touched first is the only one.</summary>
    public void Offer(IReadOnlyList<string> texts, Action? chosen)
    {
        Clear();
        for (var i = 0; i < texts.Count; i++)
        {
            var answer = NewAnswer(i, texts.Count);
            answer.Text = texts[i];
            answer.Clicked.Add(() =>
            {
                Clear();
                chosen?.Invoke();
            });
            answer.Add(new Jump());
            answer.Item.Active = false;
            answers.Add(answer);
            Add(answer);
        }
    }

    /// <param name="apart">Seconds between two of them.</param>
    public void Reveal(float apart = 0)
    {
        // Whoever hurries the words does not mean the answer that comes below the finger.
        if (answers.Count > 0) HastyTouches.HoldBack();
        for (var i = 0; i < answers.Count; i++)
        {
            var answer = answers[i].Item;
            if (i * apart == 0) answer.Active = true;
            else Tween.Sequence().Pause(i * apart).Call(() => answer.Active = true).On(answer);
        }
    }

    public void Clear()
    {
        foreach (var answer in answers) answer.Item.FadeOut(GoTime).Then(() => World.Destroy(answer.Item));
        answers.Clear();
    }

    /// <summary>One of a number of answers, without its words: a single one is wide and large.</summary>
    public PushButton NewAnswer(int index, int count)
    {
        var width = MathF.Min(Widest, (Rect.Width - Gap * (count - 1)) / count);
        var look = buttonPref with { Text = buttonPref.Text with { Size = count == 1 ? 74 : 54 } };
        return new($"Option {index + 1}", look, RectTransform.At((index - (count - 1) / 2f) * (width + Gap), 0, width, Rect.Height));
    }
}
