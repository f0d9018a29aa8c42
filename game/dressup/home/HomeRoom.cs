using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>The room at home in the evening, with the heroine in its low sun. She waves back when she is touched.</summary>
public sealed class HomeRoom : Part
{
    public HomeRoom(string name) : base(name, At(0, 0, Screen.Width, Screen.Height))
    {
        Add(new SceneObject("Walls", new RectTransform().Fill()) { new Image { Sprite = Picture } });
        Add(new SceneObject("Visit", Pinned(Alignment.LowerCenter, -15, 412, 400, 960)) { new TouchArea(), new Button { Clicked = { () => Heroine.Play("wave") } } });
        Add(new SceneObject("Cat", At(-372, -350, 210, 160)) { new TouchArea(), new Button(), new TouchFeel { Sound = "purr" } });
        Add(Heroine);
    }

    public static Sprite Picture => Resources.Picture("backgrounds/evening");

    public Heroine Heroine { get; } = new("Heroine", Pinned(Alignment.LowerCenter, -15, 412, 660, 990))
    {
        Light = { Color = Color.Hex("FFD27A") },
        Figure = { Clothes = { "dress-party", "hair-long", "shoes-heels" } },
    };
}
