using Velvet.Actions;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Staging;

/// <summary>A number beside the picture of what it counts, which wobbles when something has arrived.</summary>
internal sealed class ArrivalCounter : Part
{
    private readonly Icon icon;
    private readonly Label number = TextLook.WhiteNumber.NewLabel("0");

    public ArrivalCounter(string name, string picture, RectTransform place) : base(name, place)
    {
        var height = place.Size.Y;
        icon = new("Icon", picture, Pinned(Alignment.MiddleLeft, -10, 4, height * 1.25f, height * 1.25f));
        Add(new Image { Sprite = Resources.Picture("kit/pill") });
        Add(new SceneObject("Number", new RectTransform().Fill(height, 0, 14, 0)) { number });
        Add(icon);
    }

    /// <summary>The middle of the picture, where things fly.</summary>
    public Vector3 Goal => icon.Rect.PointToWorld(icon.Rect.Rect.Center);

    public void Show(object? count)
    {
        number.Text = $"{count}";
        icon.Item.StopAllActions();
        icon.Rect.LocalScale = Vector3.One;
        icon.Item.RunAction(EffectUtil.CreateJellyAction(icon.Item, 0, 0.6f));
    }
}
