using Velvet.Assets;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>A prop to take along into a level: locked, owned, chosen, or to be bought.</summary>
public sealed class Prop : Part
{
    private const float PaleShare = 0.45f;

    private readonly PushButton button = new("Button", ButtonLook.Booster(false), new RectTransform().Fill()) { Sound = "" };
    private readonly Icon itemRender = new("Picture", "kit/pixel", At(0, 4, 186, 186));
    private readonly Icon lockedView = new("Lock", "icons/lock", At(0, 4, 76, 76));
    private readonly NamePlate unlockLevel = new("Level", new() { Anchor = new(0.5f, 0), Size = new(0, 62), AnchoredPosition = new(0, 8) });
    private readonly Badge numView = new("Count", Tint.Green, Corner);
    private readonly Badge addView = new("More", Tint.Orange, Corner, "+");
    private readonly Tick selectedView = new("Tick", Corner);
    private readonly Icon endlessView = new("Endless", "icons/stopwatch", Corner);

    public Prop(string name, RectTransform place) : base(name, place)
    {
        button.Add(itemRender);
        button.Clicked.Add(OnClick);
        foreach (var part in new SceneObject[] { button, lockedView, unlockLevel, numView, addView, selectedView, endlessView }) Add(part);
        // It answers late, so that quick taps on what was there before take nothing out of the stock.
        Add(new Latecomer());
    }

    /// <summary>Called with the cell when it is touched.</summary>
    [Fresh] public Action<Prop>? touchHander { get; set; }

    public StartPropType propType { get; private set; }

    private static RectTransform Corner => Pinned(Alignment.UpperRight, 14, 18, 88, 88);

    public void OnClick() => touchHander?.Invoke(this);

    /// <summary>Shows how many the player has, also of a prop that is still locked.</summary>
    public void SetModel(StartPropModel model)
    {
        SetType(model.type);
        itemRender.Image.Color = Color.White.WithA(model.locked ? PaleShare : 1);
        lockedView.Item.Active = unlockLevel.Item.Active = model.locked;
        if (model.locked) unlockLevel.Key = ("level.title", PropConfig.Current.GetPropItemByEnum(model.type)?.UnlockLevel ?? 0);
        numView.Count = model.isUsed ? 0 : Math.Max(model.num, 0);
        addView.Item.Active = model is { locked: false, isUsed: false, num: < 1 };
        selectedView.Item.Active = model is { locked: false, isUsed: true, isEndless: false };
        endlessView.Item.Active = model.isEndless;
        button.Look = ButtonLook.Booster(model is { locked: false, isUsed: true });
    }

    public void SetType(StartPropType type)
    {
        if (type == propType) return;
        propType = type;
        itemRender.Image.Sprite = AssetUtility.CreateStartPropImage(type);
    }

    /// <summary>Answers a touch while the prop cannot be had yet.</summary>
    public void Shiver() => Tween.Sequence()
        .Append(Tween.RotateLocal(lockedView.Rect, 12, 0.06f))
        .Append(Tween.RotateLocal(lockedView.Rect, -12, 0.1f))
        .Append(Tween.RotateLocal(lockedView.Rect, 0, 0.08f))
        .On(lockedView.Rect);

    /// <summary>Answers a touch that has chosen it or put it back.</summary>
    public void Squash() => Tween.Sequence()
        .Append(Tween.Scale(Rect, 0.92f, 0.07f)).Append(Tween.Scale(Rect, 1, 0.25f).Ease(Ease.OutBack)).On(Rect);
}
