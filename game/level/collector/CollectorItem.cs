using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>What was gathered since the last time, as one piece with its count: it flies to the bar.</summary>
public sealed class CollectorItem : Part
{
    private const float FlightTime = 0.65f;

    private readonly Image icon = new() { KeepsAspect = true, TakesTouches = false };
    private readonly Sticker text = new("Count", Color.White, 96, At(0, -110, 360, 130));

    public CollectorItem(string name, RectTransform place) : base(name, place)
    {
        Add(new SceneObject("Piece", new RectTransform().Fill()) { icon });
        Add(text);
    }

    public void SetCount(string label) => text.Text = label;
    public void SetIcon(Sprite? sprite) => icon.Sprite = sprite;
    public void SetAsCollectedMode() => text.Item.Active = false;

    /// <summary>Flies to the bar in a bend.</summary>
    public Tween CollectWithTarget(Vector3 target, float delay)
    {
        var start = Rect.Position;
        var bend = new Vector3(target.X, start.Y, start.Z);
        return Tween.Run(FlightTime, way =>
        {
            // Until it flies, it still grows at its place.
            if (way == 0) return;
            SetAsCollectedMode();
            Rect.Position = Numbers.Bezier(start, bend, target, way);
            Rect.LocalScale = Vector3.One * (1 - way / 2);
        }).Delay(delay).On(Item).Then(() =>
        {
            AudioManager.Play_SFX(AudioClipId.AddReward);
            Item.Active = false;
        });
    }
}
