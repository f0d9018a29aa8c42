using System.Globalization;

namespace VelvetEngine;

/// <summary>A line of text that the player types.</summary>
public sealed class InputField : Control, IClickHandler, IUpdateSelectedHandler
{
    private const float BlinkTime = 0.5f;
    private static long heardAt = -2;

    private string text = "";
    private int caretAt;
    private float blinkStart;
    private bool isTelling;
    private bool isMarked;
    private string atStart = "";

    static InputField() => World.OnReset(() => heardAt = -2);

    /// <summary>A text field has the keys, or had them until just now: Escape and Enter are meant for it.</summary>
    public static bool IsTyping => heardAt >= Clock.Step - 1;

    /// <summary>Shows the text.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    public SceneObject? Hint { get; set; }

    /// <summary>The caret: a thin picture, a child of the label.</summary>
    public RectTransform? Caret { get; set; }

    /// <summary>Lies over the text while it is marked, a child of the label too.</summary>
    public RectTransform? Mark { get; set; }

    /// <summary>The greatest length of the text, in which an emoji counts for several letters; 0 means any.</summary>
    public int MaxLength { get; set; }

    /// <summary>Told after each change; setting the text from here tells nobody again.</summary>
    public Handlers<string> Changed { get; } = [];

    /// <summary>Told when the player is done: with Enter, or by pressing elsewhere.</summary>
    public Handlers<string> Ended { get; } = [];

    /// <summary>Told when Enter was pressed, after all others.</summary>
    public Handlers Accepted { get; } = [];

    /// <summary>Told when Escape was pressed, which brings back the text of before.</summary>
    public Handlers Refused { get; } = [];

    public string Text
    {
        get => text;
        set
        {
            value = Cut(value ?? "");
            if (text == value) return;
            text = value;
            isMarked = false;
            caretAt = WholeLength(text, caretAt);
            Show();
            if (isTelling) return;
            isTelling = true;
            Changed.Call(text);
            isTelling = false;
        }
    }

    /// <summary>Typing goes to this field.</summary>
    public bool IsFocused => IsSelected;

    public void Focus() => EventSystem.Select(Owner);

    /// <summary>The next letter takes the place of the whole text. Whoever moves the caret first only adds to it.</summary>
    public void MarkAll()
    {
        isMarked = text.Length > 0;
        Show();
    }

    public void OnClick(PointerEvent e)
    {
        if (!IsFocused || Label == null) return;
        MoveCaret(LetterAt(Label!.Transform.PointToLocal(e.PointOn(Label.Transform)).X));
    }

    public override void OnSelect()
    {
        if (!IsUsable) return;
        base.OnSelect();
        atStart = text;
        caretAt = text.Length;
        Show();
    }

    public override void OnDeselect()
    {
        var wasFocused = IsFocused;
        base.OnDeselect();
        isMarked = false;
        Show();
        if (wasFocused) Ended.Call(text);
    }

    public void OnUpdateSelected()
    {
        if (!IsFocused) return;
        heardAt = Clock.Step;
        for (var i = 0; i < Pointer.Strokes.Count && IsFocused; i++) Take(Pointer.Strokes[i]);
        if (IsFocused && Caret != null) Caret!.Owner.Active = (Clock.UnscaledNow - blinkStart) % (2 * BlinkTime) < BlinkTime;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (HasStarted) Show();
    }

    /// <summary>Label and caret may get their places only after the field itself.</summary>
    protected internal override void OnFirstFrame() => Show();

    private void Take(in InputEvent stroke)
    {
        if (stroke.Kind == InputKind.Text)
        {
            for (var typed = stroke.Text.AsSpan(); typed.Length > 0; typed = typed[After(typed, 0)..]) Insert(typed[..After(typed, 0)]);
            return;
        }
        switch (stroke.Key)
        {
            case Key.Backspace: Remove(Before(caretAt), caretAt); break;
            case Key.Delete: Remove(caretAt, After(text, caretAt)); break;
            case Key.Left: MoveCaret(Before(caretAt)); break;
            case Key.Right: MoveCaret(After(text, caretAt)); break;
            case Key.Home: MoveCaret(0); break;
            case Key.End: MoveCaret(text.Length); break;
            case Key.Enter:
                EventSystem.Select(null);
                Accepted.Call();
                break;
            case Key.Escape:
                Text = atStart;
                EventSystem.Select(null);
                Refused.Call();
                break;
        }
    }

    private void Insert(ReadOnlySpan<char> character)
    {
        if (char.IsControl(character[0])) return;
        if (isMarked) Remove(0, text.Length);
        if (MaxLength > 0 && text.Length + character.Length > MaxLength) return;
        var longer = text.Insert(caretAt, character.ToString());
        caretAt += character.Length;
        Text = longer;
    }

    private void Remove(int from, int to)
    {
        if (isMarked) (from, to) = (0, text.Length);
        caretAt = from;
        Text = text.Remove(from, to - from);
    }

    private void MoveCaret(int to)
    {
        caretAt = to;
        isMarked = false;
        Show();
    }

    private string Cut(string value) => MaxLength > 0 && value.Length > MaxLength ? value[..WholeLength(value, MaxLength)] : value;

    /// <summary>Where the character before a place begins. What players see as one character, such as an emoji, may be many letters long.</summary>
    private int Before(int at) => WholeLength(text, at - 1);

    private static int After(ReadOnlySpan<char> text, int at) => at + StringInfo.GetNextTextElementLength(text[at..]);

    /// <summary>The length of all whole characters that end within a length.</summary>
    private static int WholeLength(string text, int most)
    {
        var length = 0;
        while (length < text.Length && After(text, length) is var next && next <= most) length = next;
        return length;
    }

    private int LetterAt(float x)
    {
        var (nearest, least) = (0, float.PositiveInfinity);
        for (var at = 0; ; at = After(text, at))
        {
            var away = MathF.Abs(CaretPlace(at) - x);
            if (away < least) (nearest, least) = (at, away);
            if (at == text.Length) return nearest;
        }
    }

    /// <summary>
    /// Where the caret stands before a letter, in the label's own units. Arabic grows to the left, and its letters join: a part is measured as a
    /// whole.
    /// </summary>
    private float CaretPlace(int letter)
    {
        var (area, whole, passed) = (Label!.Rect.Rect, Label.WidthOf(text), Label.WidthOf(text.AsSpan(0, letter).ToString()));
        var start = area.X + (area.Width - whole) * Label.Side.Share().X;
        return start + (TextDirection.StartsRight(text) ? whole - passed : passed);
    }

    private void Show()
    {
        blinkStart = Clock.UnscaledNow;
        if (Label != null) Label.Text = text;
        if (Hint != null) Hint.Active = text.Length == 0;
        if (Mark != null) ShowMark(Mark);
        if (Caret == null) return;
        Caret.Owner.Active = IsFocused;
        if (Label != null) Caret.LocalPosition = Caret.LocalPosition.WithX(CaretPlace(caretAt));
    }

    private void ShowMark(RectTransform mark)
    {
        mark.Owner.Active = isMarked;
        if (!isMarked || Label == null) return;
        var (first, last) = (CaretPlace(0), CaretPlace(text.Length));
        mark.LocalPosition = mark.LocalPosition.WithX((first + last) / 2);
        mark.SizeDelta = new(MathF.Abs(last - first), mark.SizeDelta.Y);
    }
}
