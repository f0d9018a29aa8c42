using System.Collections.Generic;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>Where a chapter plays, with the heroine in the light of the place. She waves back when she is touched.</summary>
public sealed class HomeRoom : Part
{
    private const string Attic = "backgrounds/evening";

    /// <summary>From the middle of the room.</summary>
    private const float HeadHeight = 330;

    private static readonly Color EveningSun = Color.Hex("FFD27A");

    /// <summary>The light on her side, where it is another than the sun of the attic.</summary>
    private static readonly Dictionary<string, Color> lights = new()
    {
        ["places/flat"] = Color.Hex("FFF1C4"),
        ["places/rain"] = Color.Hex("BFE3FF"),
        ["places/backstage"] = Color.Hex("FFDFA0"),
        ["places/workshop"] = Color.Hex("FFE9B8"),
        ["places/roof"] = Color.Hex("FF9E7A"),
        ["places/garden"] = Color.Hex("FFF6C9"),
    };

    private readonly Image walls = new() { Sprite = Picture };
    private readonly SceneObject cat = new("Cat", At(-372, -350, 210, 160)) { new TouchArea(), new Button(), new TouchFeel { Sound = "purr" } };

    public HomeRoom(string name) : base(name, At(0, 0, Screen.Width, Screen.Height))
    {
        Add(new SceneObject("Walls", new RectTransform().Fill()) { walls });
        Add(new SceneObject("Visit", Pinned(Alignment.LowerCenter, -15, 412, 400, 960)) { new TouchArea(), Visit, new TouchFeel { Sound = "kiss" } });
        Visit.Clicked.Add(() => Heroine.Play("wave"));
        Add(cat);
        Add(Heroine);
        Flies = Flies.AddTo(Item, Heroine.Rect.AnchoredPosition.X, HeadHeight);
        Flies.Owner.Active = false;
    }

    /// <summary>The picture of the place.</summary>
    public Sprite Place => walls.Sprite!;

    private static Sprite Picture => Resources.Picture(Attic);

    public Heroine Heroine { get; } = new("Heroine", Pinned(Alignment.LowerCenter, -15, 412, 660, 990))
    {
        Light = { Color = EveningSun },
        Figure = { Clothes = { "dress-party", "hair-long", "shoes-heels" } },
    };

    /// <summary>Pressed wherever she stands.</summary>
    public Button Visit { get; } = new();
    public Flies Flies { get; }

    /// <summary>Goes where the chapter plays. The cat stays in the attic.</summary>
    public void Show(ChapterView chapter)
    {
        walls.Sprite = chapter.backgroundImage ?? Picture;
        cat.Active = walls.Sprite == Picture;
        Heroine.Light.Color = lights.GetValueOrDefault(walls.Sprite.Path, EveningSun);
    }
}
