namespace Velvet.Ui;

/// <summary>A button with a text, an icon or both. It sits down on its lip while it is pressed, bounces back, and is heard.</summary>
public sealed class PushButton : Part
{
    private readonly SceneObject face = new("Face", new RectTransform().Fill());
    private readonly PictureLook pictures;
    private readonly SinkLook sink;
    private readonly LipLook lip = new();
    private readonly TouchFeel feel = new();
    private ButtonLook look;
    private Icon? icon;
    private Caption? text;
    private Caption? subtitle;
    private Badge? badge;
    private SceneObject? line;

    /// <param name="name">What it is called in the tree.</param>
    /// <param name="look">What it looks like.</param>
    /// <param name="place">Where it stands.</param>
    /// <param name="button">Another kind of button than the usual one.</param>
    public PushButton(string name, ButtonLook look, RectTransform place, Button? button = null) : base(name, place)
    {
        pictures = new() { Target = Image };
        sink = new() { Target = (RectTransform)face.Transform, FadeTime = 0 };
        Button = button ?? new();
        Button.Looks.AddRange([pictures, sink, lip]);
        Look = look;
        Add(Image);
        Add(Button);
        Add(feel);
        Item.Add(face);
        ComesLast = look == ButtonLook.Advert;
    }

    public Image Image { get; } = new();
    public Button Button { get; }
    public Handlers Clicked => Button.Clicked;

    public bool CanBeUsed { get => Button.CanBeUsed; set => Button.CanBeUsed = value; }

    /// <summary>Another look shows at once, as when a choice is made.</summary>
    public ButtonLook Look
    {
        get => look;
        set
        {
            look = value;
            (pictures.Normal, pictures.Pressed, pictures.Disabled) =
                (Resources.Picture(look.Picture), Resources.Picture(look.Picture + "-pressed"), Resources.Picture(look.Disabled));
            Image.Sprite = CanBeUsed ? pictures.Normal : pictures.Disabled;
            sink.Depth = look.Sink;
            lip.Normal = look.Text.LipColor;
            if (text is not null) look.Text.Dress(text.Label);
        }
    }

    public string Text { get => text?.Label.Text ?? ""; set => Label.Text = value; }

    /// <summary>The key of the text.</summary>
    public TextKey Key { set => Label.Show(value); }

    /// <summary>The label of the text, made when it is first asked for.</summary>
    public Label Label
    {
        get
        {
            if (text is not null) return text.Label;
            Add(text = new("Text", look.Text, new()));
            lip.Target = text.Label;
            Arrange();
            return text.Label;
        }
    }

    /// <summary>Heard when it is pressed; empty when whoever handles the click plays one.</summary>
    [Names<SoundClip>] public string Sound { get => feel.Sound; set => feel.Sound = value; }

    /// <summary>
    /// For a button that spends, shows an advert or gives up: it comes after the rest, so that nobody presses it before they have seen what it belongs to.
    /// </summary>
    public bool ComesLast { set { if (value) Item.GetOrAdd<Latecomer>(); } }

    /// <summary>The same for a button that would leave a hole in its card: it lies pale in its place until then.</summary>
    public bool LiesPaleFirst { set { if (value) Item.GetOrAdd<Latecomer>().IsPaleBefore = true; } }

    /// <summary>A smaller line below the text.</summary>
    public string Subtitle { get => subtitle?.Label.Text ?? ""; set => SubtitleLabel.Text = value; }

    public TextKey SubtitleKey { set => SubtitleLabel.Show(value); }

    /// <summary>A picture in the middle, or left of the text. Glyphs take the colour of the text.</summary>
    [Names<Sprite>]
    public string Icon
    {
        set
        {
            if (icon is null) Add(icon = new("Icon", value, new()));
            icon.Image.Sprite = Resources.Picture(value);
            icon.Image.Color = value.StartsWith("kit/glyph", StringComparison.Ordinal) ? look.Text.Color : Color.White;
            Arrange();
        }
    }

    /// <summary>A count at the upper right corner; 0 hides it.</summary>
    public int Count
    {
        set
        {
            if (badge is null) Item.Add(badge = new("Badge", Tint.Red, RectTransform.Pinned(Alignment.UpperRight, 16, 18, 60, 60)));
            badge.Count = value;
        }
    }

    /// <summary>The key of a name on a plate across the lower edge.</summary>
    public TextKey Plate
    {
        set
        {
            var place = new RectTransform { Anchor = new(0.5f, 0), Size = new(0, 20 + 0.18f * Rect.Height), AnchoredPosition = new(0, 4) };
            Item.Add(new NamePlate("Plate", place) { Key = value });
        }
    }

    protected override SceneObject Body => face;

    private Label SubtitleLabel
    {
        get
        {
            if (subtitle is not null) return subtitle.Label;
            Add(subtitle = new("Subtitle", TextLook.WhiteWords, new()));
            Arrange();
            return subtitle.Label;
        }
    }

    /// <summary>Shares the face between what stands on it, whatever its size.</summary>
    private void Arrange()
    {
        if (icon is not null && text is not null && subtitle is null)
        {
            JoinIconAndText(icon, text);
            return;
        }
        var left = icon is not null && text is not null ? 0.36f : 0.07f;
        var edge = (1 - look.IconShare) / 2;
        Put(icon, text is null ? new(edge, edge) : new(0.08f, 0.16f), text is null ? new(1 - edge, 1 - edge) : new(0.35f, 0.84f));
        Put(text, new(left, subtitle is null ? 0.13f : 0.36f), new(0.93f, subtitle is null ? 0.91f : 0.94f));
        Put(subtitle, new(left, 0.1f), new(0.93f, 0.36f));
    }

    /// <summary>Both stand in the middle as one line; a long text shrinks beside its icon. Icons bring some room of their own to the left edge.</summary>
    private void JoinIconAndText(Icon sign, Caption words)
    {
        if (line is not null) return;
        var size = new Vector2(0.56f, 0.56f) * Rect.Height;
        var (before, after) = look.EndsWithIcon ? (0.24f, 0.2f) : (0.16f, 0.24f);
        face.Add(line = new("Line", new RectTransform().Fill(left: before * Rect.Height, right: after * Rect.Height))
        {
            new Row { SizesCells = true, Spacing = 0.11f * Rect.Height },
        });
        sign.Add(new CellSize { Min = size, Preferred = size });
        line.Add(look.EndsWithIcon ? words : sign);
        line.Add(look.EndsWithIcon ? sign : words);
        words.Label.Wraps = false;
    }

    private static void Put(Part? part, Vector2 low, Vector2 high)
    {
        if (part is null) return;
        (part.Rect.AnchorMin, part.Rect.AnchorMax) = (low, high);
        (part.Rect.SizeDelta, part.Rect.AnchoredPosition) = (Vector2.Zero, Vector2.Zero);
    }
}
