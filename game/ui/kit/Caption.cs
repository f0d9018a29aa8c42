namespace Velvet.Ui;

/// <summary>A text.</summary>
public sealed class Caption : Part
{
    public Caption(string name, TextLook look, RectTransform place, string text = "", Alignment align = Alignment.Center) : base(name, place) =>
        Add(Label = look.NewLabel(text, align));

    public Label Label { get; }

    /// <summary>The key of its text; numbers and names are given as texts.</summary>
    public TextKey Key { set => Label.Show(value); }
}
