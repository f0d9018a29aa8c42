namespace Velvet.Ui;

/// <summary>A text. What begins at the left begins at the right in Arabic.</summary>
public sealed class Caption : Part
{
    public Caption(string name, TextLook look, RectTransform place, string text = "", Alignment align = Alignment.Center) : base(name, place)
    {
        Label = look.NewLabel(text, align);
        Label.FollowsReading = true;
        Add(Label);
    }

    public Label Label { get; }

    /// <summary>The key of its text; numbers and names are given as texts.</summary>
    public TextKey Key { set => Label.Show(value); }
}
