namespace Velvet.Ui;

/// <summary>A counter in the bar at the top: its picture, a number or a text, and a sign that there is more to get. All of it can be pressed.</summary>
public sealed class CurrencyPill : Part
{
    /// <summary>Where the middle of the picture stands, from the left end, and the gap between picture and number.</summary>
    private const float IconMiddle = 40, Gap = 8;
    private const float RoomForMore = 84;
    private const float RoomAtEnd = 17;
    private const float LetterShare = 0.48f;

    internal static readonly TextLook Look = TextLook.WhiteNumber with { Size = 44, Lip = 4, LipColor = Color.Hex("2A0C38") };

    private readonly Button button = new();

    public CurrencyPill(string name, [Names<Sprite>] string icon, RectTransform place, float iconSize = 100) : base(name, place)
    {
        More.Image.TakesTouches = false;
        Label = (Look with { Size = LetterShare * place.Height }).NewLabel();
        Text = new("Text", new RectTransform()) { Label, Number };
        Picture = new("Icon", icon, new() { Anchor = new(0, 0.5f), AnchoredPosition = new(IconMiddle, 3), SizeDelta = new(iconSize, iconSize) });
        Add(new Image { Sprite = Resources.Picture("kit/pill") });
        Add(button);
        Add(new TouchFeel());
        Add(Text);
        Add(Picture);
        Add(More);
        OffersMore = false;
    }

    public Icon Picture { get; }
    public SceneObject Text { get; }
    public Label Label { get; }
    public CountingNumber Number { get; } = new();
    public int Value { get => Number.Value; set => Number.Value = value; }
    public Handlers Clicked => button.Clicked;

    public Panel More { get; } = new("More", "kit/round-green", RectTransform.Pinned(Alignment.MiddleRight, -9, 0, 66, 66))
    {
        new Icon("Sign", "kit/glyph-plus", new RectTransform().Fill(13, 13, 13, 13)),
    };

    /// <summary>The sign on a heart for lives without end.</summary>
    public Icon AddEndless()
    {
        var endless = new Icon("Endless", "kit/glyph-endless", new RectTransform().Fill(28, 33, 28, 25));
        Picture.Add(endless);
        return endless;
    }

    public bool OffersMore
    {
        set
        {
            More.Item.Active = value;
            ((RectTransform)Text.Transform).Fill(IconMiddle + Picture.Rect.Width / 2 + Gap, 0, value ? RoomForMore : RoomAtEnd, 0);
        }
    }
}
