using Velvet.Assets;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

/// <summary>A reward that flies out of a gift, and later to where it is kept. It outlives its popup and lets itself go.</summary>
public sealed class RewardItemController : Component
{
    private const float FlightTime = 0.65f, CountTime = 1;

    /// <summary>What one particle on the way to a counter stands for.</summary>
    private const int CoinsOfParticle = 50, GemsOfParticle = 2;

    /// <summary>A handful of coins or gems, from the outermost to the one in front.</summary>
    private static readonly (float X, float Y, float Size, float Angle)[] Handful =
    [
        (-216, -22, 168, 20), (216, -22, 168, -20), (-120, 14, 204, 10), (120, 14, 204, -10), (0, 40, 248, 0),
    ];

    private readonly Sticker text;
    private readonly SceneObject glow, picture;

    /// <param name="type">What it is.</param>
    /// <param name="total">So many of it, or so many seconds.</param>
    /// <param name="prop">What a board with a stock of its own calls it; it looks as it does there.</param>
    public RewardItemController(RewardType type, int total, PropsType prop = PropsType.None)
    {
        (this.type, this.total, Prop) = (type, total, prop);
        text = new("Count", Color.White, 80, Pinned(Alignment.LowerCenter, 0, -26, 300, 110), RewardSpriteTable.TextOf(type, total));
        glow =
            new("Glow", At(0, 0, 420, 420))
            {
                new Image { Sprite = Resources.Picture("effects/glow"), Color = Color.Hex("FFE9F088"), TakesTouches = false },
            };
        picture = RewardSpriteTable.NewPicture("Picture", type, At(0, 0, 220, 220));
        if (prop is not PropsType.None) picture.Get<Image>()!.Sprite = AssetUtility.CreateGamePropImage(prop);
        Item = new("Reward", new RectTransform { Size = new(232, 232) }) { this, glow, picture, text };
    }

    public SceneObject Item { get; }
    public RewardType type { get; }
    public PropsType Prop { get; }
    public int total { get; private set; }

    /// <summary>Called once, when it has arrived.</summary>
    public Action? CompleteAction { get; set; }

    /// <summary>It is all that was given: it is larger, in more light, and coins and gems are a handful.</summary>
    public void StandAlone()
    {
        var size = new Vector3(1.4f, 1.4f, 1);
        glow.Transform.LocalScale = size * 2;
        glow.Get<Image>()!.Color = Color.Hex("FFF0B8");
        text.Rect.LocalScale = size;
        text.Rect.AnchoredPosition -= new Vector2(0, 50);
        if (type is not (RewardType.CurrencyCoin or RewardType.CurrencyGem))
        {
            picture.Transform.LocalScale = size;
            return;
        }
        picture.Active = false;
        foreach (var (x, y, width, angle) in Handful)
        {
            var place = At(x, y, width, width);
            place.LocalAngles = new(0, 0, angle);
            var one = RewardSpriteTable.NewPicture("One", type, place);
            Item.Add(one);
        }
        text.Rect.MoveLast();
    }

    /// <summary>It has become more, and counts up to that.</summary>
    public void CountTo(int count)
    {
        var before = total;
        total = count;
        Tween.Run(CountTime, way => text.Text = RewardSpriteTable.TextOf(type, (int)MathF.Round(before + way * (count - before)))).On(this);
    }

    public void SetAsCollectedMode() => text.Item.Active = glow.Active = false;

    /// <summary>Goes on a bend to where it is kept.</summary>
    public void CollectWithTarget(Vector3 target)
    {
        var (start, size) = (Transform.Position, Transform.LocalScale);
        var bend = new Vector3(target.X, start.Y, start.Z);
        Tween.Run(FlightTime, way =>
        {
            Transform.Position = Numbers.Bezier(start, bend, target, way);
            Transform.LocalScale = size * (1 - way / 2);
        }).On(this).Then(Finish);
    }

    /// <summary>Coins and gems pour into their counters.</summary>
    public void CollectWithoutTarget()
    {
        if (type is RewardType.CurrencyCoin) Pour(GlobalEventId.CoinAnimChange, total / CoinsOfParticle);
        if (type is RewardType.CurrencyGem) Pour(GlobalEventId.GemAnimChange, total / GemsOfParticle);
        Tween.Scale(Transform, 0, 0.2f).Ease(Ease.InBack).Then(Finish);
    }

    private void Pour(GlobalEventId counter, int particles) =>
        EventDispatcher<GlobalEventId>.Instance.NotifyEvent(counter, new CurrencyChangeParams { rewardCount = particles, sourcePosition = Transform.Position });

    private void Finish()
    {
        AudioManager.Play_SFX(AudioClipId.AddReward);
        World.Destroy(Owner);
        // The trays of the levels count it only now.
        if (BoosterWords.Of(type) is { InLevel: not null }) EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.HammerChange);
        CompleteAction?.Invoke();
    }
}
