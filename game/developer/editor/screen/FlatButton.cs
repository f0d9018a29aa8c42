namespace Velvet.Developer;

/// <summary>A button of tools: a low key with a sign, a picture or a word.</summary>
internal sealed class FlatButton : Part
{
    private readonly Image plate;
    private readonly FadeGroup group = new();
    private readonly DimLook dim;
    private Icon? icon;
    private Caption? words;

    public FlatButton(string name, RectTransform place, KeyLook look, float corner = 1.5f) : base(name, place)
    {
        plate = new() { PixelsPerUnit = corner };
        look.Dress(plate);
        dim = new() { Target = group };
        Button = new() { Looks = { dim } };
        Add(plate);
        Add(group);
        Add(Button);
        Add(new TouchFeel { Sound = "select" });
    }

    public Button Button { get; }
    public Handlers Clicked => Button.Clicked;
    public bool CanBeUsed { get => Button.CanBeUsed; set => Button.CanBeUsed = value; }
    public KeyLook Look { set => value.Dress(plate); }

    /// <summary>Signs are white and take a colour; pictures keep theirs.</summary>
    [Names<Sprite>]
    public string Icon
    {
        set
        {
            var edge = Rect.Height * 0.16f;
            if (icon is null) Add(icon = new("Icon", value, new RectTransform().Fill(edge, edge, edge, edge)));
            icon.Image.Sprite = Resources.Picture(value);
        }
    }

    public Color IconColor { set => icon!.Image.Color = value; }

    /// <summary>The icon stands on the left, and words beside it.</summary>
    public void PutIconLeft() => icon!.Rect.Fill(Rect.Height * 0.3f, Rect.Height * 0.24f, Rect.Width - Rect.Height * 0.9f, Rect.Height * 0.24f);

    /// <summary>The icon leaves room below for a word.</summary>
    public void PutIconAbove() => icon!.Rect.Fill(Rect.Width * 0.3f, Rect.Height * 0.46f, Rect.Width * 0.3f, Rect.Height * 0.18f);

    public Label Words(float size, Color color, float left = 4)
    {
        if (words is null) Add(words = EditorLook.NewWords("Words", size, new RectTransform().Fill(left, 0, 4, 0), Alignment.Center, color));
        words.Label.Color = color;
        return words.Label;
    }
}
