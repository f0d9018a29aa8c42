using static VelvetEngine.RectTransform;

namespace Velvet.Ui;

/// <summary>
/// The bar over home and levels: <c>new CurrencyBar("Currencies")</c> on the screen's canvas. What moves it and counts on it is its <see cref="View"/>.
/// </summary>
public sealed class CurrencyBar : Part
{
    private const float Top = -40;
    private const float Height = 92;

    public CurrencyBar(string name) : base(name, new RectTransform().Fill())
    {
        var lives = new CurrencyPill("Lives", "icons/heart", Place(58, 212), iconSize: 114);
        var count = new Caption("Count", new TextLook(true, 50, Color.White) { Lip = 4, LipColor = Color.Hex("A3103C") }, new RectTransform().Fill(0, 8));
        var full = new Caption("Full", CurrencyPill.Look, new RectTransform().Fill()) { Key = "home.livesFull" };
        lives.Text.Add(full);
        lives.Picture.Add(count);
        View = new()
        {
            heartButton = lives,
            coinButton = new("Coins", "icons/coin", Place(302, 306)) { OffersMore = true },
            gemButton = new("Gems", "icons/gem", Place(648, 284)) { OffersMore = true },
            settingButton = new("Settings", ButtonLook.Small(Tint.Pink) with { IconShare = 0.68f }, Place(956, Height)) { Icon = "icons/gear" },
            staminaText = count.Label,
            staminaStatusText = lives.Label,
            staminaFullText = full.Label,
            staminaInfinityImage = lives.AddEndless().Image,
            coinCollectParticles = new(),
            gemCollectParticles = new(),
        };
        Add(View);
        Add(lives);
        Add(View.coinButton);
        Add(View.gemButton);
        Add(View.settingButton);
        Add(Stream(View.coinCollectParticles, "icons/coin", View.coinButton));
        Add(Stream(View.gemCollectParticles, "icons/gem", View.gemButton));
        lives.Clicked.Add(CurrencyUIView.OnStaminaClicked);
        View.coinButton.Clicked.Add(CurrencyUIView.OnCoinClicked);
        View.gemButton.Clicked.Add(CurrencyUIView.OnGemClicked);
        View.settingButton.Clicked.Add(CurrencyUIView.OnSettingClicked);
    }

    public CurrencyUIView View { get; }

    /// <summary>A bar for popups that sell: it counts, and nothing on it can be pressed.</summary>
    public static CurrencyBar ToLookAt()
    {
        var bar = new CurrencyBar("Currencies") { new FadeGroup { BlocksTouches = false } };
        bar.View.coinButton.OffersMore = bar.View.gemButton.OffersMore = bar.View.settingButton.Item.Active = false;
        // Without the other buttons the three share the bar.
        foreach (var (i, pill) in new[] { bar.View.heartButton, bar.View.coinButton, bar.View.gemButton }.Index())
            (pill.Rect.AnchoredPosition, pill.Rect.SizeDelta) = (new(58 + i * 346, Top), new(286, Height));
        return bar;
    }

    /// <summary>A bar that only shows what can be spent. It stands between two buttons at the upper corners, unless told otherwise.</summary>
    public static CurrencyBar Purse(float x = 232, float y = -65)
    {
        var bar = ToLookAt();
        bar.View.heartButton.Item.Active = false;
        foreach (var (i, pill) in new[] { bar.View.coinButton, bar.View.gemButton }.Index()) pill.Rect.AnchoredPosition = new(x + i * 330, y);
        return bar;
    }

    private static RectTransform Place(float x, float width) => Pinned(Alignment.UpperLeft, x, Top, width, Height);

    private static SceneObject Stream(CollectParticles steering, [Names<Sprite>] string picture, CurrencyPill pill)
    {
        steering.targetTransform = pill.Picture;
        var stream = ParticleEffect.Build("collect", $"{pill.Item.Name} that arrive", picture: picture, size: ParticleEffect.OnCanvas);
        stream.Add(steering);
        return stream;
    }
}
