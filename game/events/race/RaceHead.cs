using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>Who drives, in a round frame: a neighbour, or the player with a golden one.</summary>
public sealed class RaceHead : Part
{
    private const float Size = 100, PlayerSize = 118, Rim = 7;

    private readonly SceneObject frame = new("Player", new RectTransform().Fill(-Rim, -Rim, -Rim, -Rim))
    {
        new Image { Sprite = Resources.Picture("effects/circle"), Color = Color.Hex("FFA92E"), TakesTouches = false },
    };
    private readonly SceneObject window;
    private readonly Panel you;

    /// <param name="name">What it is called in the tree.</param>
    /// <param name="x">Its middle, from the left edge.</param>
    /// <param name="y">Its middle, from the upper edge.</param>
    public RaceHead(string name, float x, float y) : base(name, new() { Anchor = new(0, 1), AnchoredPosition = new(x, -y), Size = new(Size, Size) })
    {
        window = new("Window", new RectTransform().Fill(Rim, Rim, Rim, Rim))
        {
            new Image { Sprite = Resources.Picture("effects/circle"), TakesTouches = false },
            new Mask(),
        };
        you = new("You", "kit/small-button-green", Pinned(Alignment.LowerCenter, 0, -22, 96, 46))
        {
            new Caption("Words", TextLook.WhiteNumber with { Size = 30 }, new RectTransform().Fill(8, 2, 8, 0)) { Key = "race.you" },
        };
        Add(frame);
        Add(new SceneObject("Rim", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("effects/circle"), TakesTouches = false } });
        Add(window);
        Add(you);
    }

    /// <summary>The player as she is dressed at home.</summary>
    public void ShowPlayer()
    {
        Rect.Size = new(PlayerSize, PlayerSize);
        Tint("FFD166");
        var person = Cast.New("nerys", new() { Anchor = new(0.5f, 1), Pivot = new(0.5f, 1), Size = new(180, 214) });
        person.Figure.IsFromHome = true;
        window.Add(person);
        frame.Active = you.Item.Active = true;
    }

    /// <summary>Somebody else, on a ground of their own colour.</summary>
    public void Show([Names<Sprite>] string picture, string ground)
    {
        Tint(ground);
        window.Add(new Icon("Head", picture, new RectTransform().Fill(-6, -8, -6, -4)));
        frame.Active = you.Item.Active = false;
    }

    private void Tint(string colour) => window.Get<Image>()!.Color = Color.Hex(colour);
}
