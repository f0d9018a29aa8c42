using System;

namespace VelvetEngine;

/// <summary>A line of text that the player types.</summary>
public sealed class InputField : Control, IClickHandler, IUpdateSelectedHandler
{
    private const float BlinkTime = 0.5f;

    private string text = "";
    private int caretAt;
    private float blinkStart;
    private bool isTelling;
    private string atStart = "";

    /// <summary>Shows the text.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    public SceneObject? Hint { get; set; }

    /// <summary>The caret: a thin picture, a child of the label.</summary>
    public RectTransform? Caret { get; set; }

    /// <summary>The most characters; 0 means any number.</summary>
    public int MaxLength { get; set; }

    /// <summary>Told after each change; setting the text from here tells nobody again.</summary>
    public Handlers<string> Changed { get; } = [];

    /// <summary>Told when the player is done: with Enter, or by pressing elsewhere.</summary>
    public Handlers<string> Ended { get; } = [];

    public string Text
    {
        get => text;
        set
        {
            value = Cut(value ?? "");
            if (text == value) return;
            text = value;
            caretAt = Math.Min(caretAt, text.Length);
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

    public void OnClick(PointerEvent e)
    {
        if (!IsFocused || Label == null) return;
        caretAt = LetterAt(Label!.Transform.PointToLocal(e.PointOn(Label.Transform)).X);
        Show();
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
        Show();
        if (wasFocused) Ended.Call(text);
    }

    public void OnUpdateSelected()
    {
        if (!IsFocused) return;
        foreach (var letter in Pointer.Typed) if (!char.IsControl(letter)) Insert(letter);
        if (Pointer.Pressed(Key.Backspace) && caretAt > 0) Remove(caretAt - 1);
        if (Pointer.Pressed(Key.Delete) && caretAt < text.Length) Remove(caretAt);
        if (Pointer.Pressed(Key.Left)) MoveCaret(caretAt - 1);
        if (Pointer.Pressed(Key.Right)) MoveCaret(caretAt + 1);
        if (Pointer.Pressed(Key.Home)) MoveCaret(0);
        if (Pointer.Pressed(Key.End)) MoveCaret(text.Length);
        if (Pointer.Pressed(Key.Escape)) Text = atStart;
        if (Pointer.Pressed(Key.Enter) || Pointer.Pressed(Key.Escape)) EventSystem.Select(null);
        else if (Caret != null) Caret!.Owner.Active = (Clock.UnscaledNow - blinkStart) % (2 * BlinkTime) < BlinkTime;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    private void Insert(char letter)
    {
        if (MaxLength > 0 && text.Length >= MaxLength) return;
        var at = caretAt;
        caretAt = at + 1;
        Text = text.Insert(at, letter.ToString());
    }

    private void Remove(int at)
    {
        if (at < caretAt) caretAt--;
        Text = text.Remove(at, 1);
    }

    private void MoveCaret(int to)
    {
        caretAt = Math.Clamp(to, 0, text.Length);
        Show();
    }

    private string Cut(string value) => MaxLength > 0 && value.Length > MaxLength ? value[..MaxLength] : value;

    private int LetterAt(float x)
    {
        var (nearest, least) = (0, float.PositiveInfinity);
        for (var i = 0; i <= text.Length; i++)
        {
            var away = MathF.Abs(CaretPlace(i) - x);
            if (away < least) (nearest, least) = (i, away);
        }
        return nearest;
    }

    /// <summary>Where the caret stands before a letter, in the label's own units.</summary>
    private float CaretPlace(int letter)
    {
        var area = Label!.Rect.Rect;
        var free = area.Width - Label.WidthOf(text);
        return area.X + free * Label.Align.Share().X + Label.WidthOf(text.AsSpan(0, letter).ToString());
    }

    private void Show()
    {
        blinkStart = Clock.UnscaledNow;
        if (Label != null) Label.Text = text;
        if (Hint != null) Hint.Active = text.Length == 0;
        if (Caret == null) return;
        Caret.Owner.Active = IsFocused;
        if (Label != null) Caret.LocalPosition = Caret.LocalPosition.WithX(CaretPlace(caretAt));
    }
}
