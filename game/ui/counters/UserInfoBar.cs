using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Ui;

/// <summary>The bar over the home map: <c>new UserInfoBar("Player")</c> on the scene's canvas.</summary>
public sealed class UserInfoBar : Part
{
    private const float Top = -40;
    private const float Height = 92;

    /// <summary>How large the coin of the skeleton is drawn.</summary>
    private const float DrawnCoin = 230;

    public UserInfoBar(string name) : base(name, new RectTransform().Fill())
    {
        var (lives, gold) = (NewPill("Lives", "icons/heart", 58), NewPill("Gold", "icons/coin", 326));
        var scale = gold.Picture.Rect.Width / DrawnCoin;
        var turning = new MySkeletonGraphic { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Effects/Skel/Gold"), TakesTouches = false };
        gold.Add(new SceneObject(
            "Turning",
            new RectTransform { Anchor = new(0, 0.5f), AnchoredPosition = gold.Picture.Rect.AnchoredPosition, LocalScale = new(scale, scale, 1) })
        {
            turning,
        });
        var hearts = new EnergyPropertyView { effectView = new(), plusView = lives.More, icon = lives.Picture.Rect };
        View = new()
        {
            _defaultEnergyPropertyView = hearts,
            goldPropertyView = new() { text = gold.Label, icon = gold.Picture.Rect, _iconAnim = turning, _iconUI = gold.Picture },
        };
        gold.Add(View.goldPropertyView);
        Add(View);
        Add(new SceneObject("Hearts", new RectTransform().Fill()) { hearts.effectView, hearts, lives });
        Add(gold);
    }

    public UserInfo View { get; }

    private static CurrencyPill NewPill(string name, [Names<Sprite>] string icon, float x)
    {
        var pill = new CurrencyPill(name, icon, Pinned(Alignment.UpperLeft, x, Top, 300, Height)) { OffersMore = true };
        var plus = new UserInfoPlus { Group = new() };
        pill.More.Add(plus.Group);
        pill.More.Add(plus);
        return pill;
    }
}
