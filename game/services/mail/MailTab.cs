namespace Velvet.Services;

/// <summary>A tab of the letter box: cream while it is open, with a dot for what has not been read.</summary>
public sealed class MailTab : Part
{
    public const float Width = 150, Height = 132;

    private readonly PictureLook face = new();
    private readonly Badge tip = new("News", Tint.Red, RectTransform.Pinned(Alignment.UpperRight, 10, 12, 40, 40));
    private readonly Image plate = new();

    public MailTab(string name, [Names<Sprite>] string picture, RectTransform place) : base(name, place)
    {
        face.Target = plate;
        Button = new() { Looks = { face } };
        Add(plate);
        Add(Button);
        Add(new TouchFeel { Sound = "tab" });
        Add(new Icon("Picture", picture, new RectTransform().Fill(20, 30, 20, 8)));
        Add(tip);
    }

    public Button Button { get; }

    public bool IsChosen { set => plate.Sprite = face.Normal = face.Pressed = Resources.Picture(value ? "kit/row" : "kit/tab"); }
    public bool HasNews { set => tip.Item.Active = value; }
}
