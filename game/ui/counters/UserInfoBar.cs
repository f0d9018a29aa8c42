/*
 * Builds the top bar: the constructor makes three pills through NewPill, wires their labels and
 * pictures into counters, and gives these to one UserInfo, which later answers what panels ask
 * for. AddTurning lays a skeleton over a pill's picture. The counters are made first and join the
 * scene tree at the end, as the same instances that UserInfo holds.
 */
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Ui;

/// <summary>The bar over the home map: <c>new UserInfoBar("Player")</c> on the scene's canvas.</summary>
public sealed class UserInfoBar : Part
{
    private const float Top = -40;
    private const float Height = 92;

    private const float IconSize = 118;

    /// <summary>How large the coin and the star of the skeletons are drawn.</summary>
    private const float DrawnIcon = 230;

    public UserInfoBar(string name) : base(name, new RectTransform().Fill())
    {
        var (lives, gold) = (NewPill("Lives", "icons/heart", 348, 288), NewPill("Gold", "icons/coin", 690, 340));
        Stars = NewPill("Stars", "icons/star", 62, 230);
        // NewPill gives a plus to each pill; the stars get no click handler here, so theirs is
        // taken back.
        Stars.OffersMore = false;
        var spent = new Caption("Spent", TextLook.WhiteNumber with { Size = 48 }, At(70, -80, 140, 60));
        Stars.Add(spent);
        var hearts = new EnergyPropertyView { effectView = new(), plusView = lives.More, icon = lives.Picture.Rect, text = lives.Label, Endless = lives.AddEndless() };
        // Spent stars show for the 2 seconds of StarPropertyView, so the keys of the curve below
        // mean clear at 0.2, still clear at 1.4 and gone at 2 seconds.
        View = new()
        {
            _defaultEnergyPropertyView = hearts,
            goldPropertyView = new() { text = gold.Label, icon = gold.Picture.Rect, _iconAnim = AddTurning(gold, "Effects/Skel/Gold"), _iconUI = gold.Picture },
            starPropertyView = new()
            {
                text = Stars.Label,
                icon = Stars.Picture.Rect,
                _iconAnim = AddTurning(Stars, "Effects/Skel/Star"),
                _iconUI = Stars.Picture,
                decreaseNumEff = spent.Label,
                dereaseAlphaCurve = new(new(0, 0), new(0.1f, 1), new(0.7f, 1), new(1, 0)),
            },
        };
        lives.Clicked.Add(CurrencyUIView.OnStaminaClicked);
        gold.Clicked.Add(CurrencyUIView.OnCoinClicked);
        gold.Add(View.goldPropertyView);
        Stars.Add(View.starPropertyView);
        Add(View);
        Add(Stars);
        Add(new SceneObject("Hearts", new RectTransform().Fill()) { hearts.effectView, hearts, lives });
        Add(gold);
    }

    public UserInfo View { get; }
    public CurrencyPill Stars { get; }

    private static CurrencyPill NewPill(string name, [Names<Sprite>] string icon, float x, float width)
    {
        var pill = new CurrencyPill(name, icon, Pinned(Alignment.UpperLeft, x, Top, width, Height), IconSize) { OffersMore = true };
        // The component only steers the group, so the same one must also sit on More. The plus
        // takes touches 0.5 + 0.25 = 0.75 seconds after it is enabled.
        var plus = new UserInfoPlus { Group = new() };
        pill.More.Add(plus.Group);
        pill.More.Add(plus);
        return pill;
    }

    /// <summary>What turns in the place of a pill's picture when more of it arrives.</summary>
    private static MySkeletonGraphic AddTurning(CurrencyPill pill, [Names<SkeletonDataAsset>] string path)
    {
        var scale = pill.Picture.Rect.Width / DrawnIcon;
        var turning = new MySkeletonGraphic { skeletonDataAsset = Resources.Load<SkeletonDataAsset>(path), TakesTouches = false };
        // The position is copied once, and fits only while the picture hangs from the left middle
        // too. A picture 118 wide gives a scale of 118 / 230, about 0.51.
        pill.Add(new SceneObject(
            "Turning",
            new RectTransform { Anchor = new(0, 0.5f), AnchoredPosition = pill.Picture.Rect.AnchoredPosition, LocalScale = new(scale, scale, 1) })
        {
            turning,
        });
        return turning;
    }
}
