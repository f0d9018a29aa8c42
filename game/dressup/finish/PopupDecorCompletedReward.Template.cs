/*
 * Registers the popup that hands over a finished chapter's reward, and builds it. Register runs by
 * itself when the module loads and leaves behind only delegates: PopupSystem gets Build, and the
 * home event asks DecorCompletedReward whether anything is owed. Build makes the moving pieces
 * first, since each goes both into the visible tree and into a property that the popup's Show
 * animates. What the pieces look like at rest is set here, and Show reads those values as the ends
 * of its movements.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Home;
using static VelvetEngine.RectTransform;

namespace Dressup;

public sealed partial class PopupDecorCompletedReward
{
    /// <summary>From the middle of the podium, with how they lie there.</summary>
    private static readonly (string Picture, float X, float Y, float Turn)[] Flowers =
    [
        ("stage/rose-pink", -300, 30, -70), ("stage/rose-white", 310, 28, 66), ("stage/rose-gold", -205, -34, -100), ("stage/rose-pink", 210, -40, 104),
    ];

    /// <summary>
    /// The runtime calls this before other code of the module is used, so nothing may be looked up
    /// here yet; whether a reward is owed is asked inside the lambdas, each time anew.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        PopupSystem.Register(PopupType.PopupDecorCompletedReward, Build);
        HomeEvent.Add(new HomeEvent(PopupType.PopupDecorCompletedReward)
        {
            IsRunning = static _ => DecorCompletedReward.IsOwed,
            // No offer follows it at this homecoming.
            Greeting = new(11, static _ => DecorCompletedReward.IsOwed) { Come = static _ => Homecoming.IsOfferOver = true },
        });
    }

    private static SceneObject Build()
    {
        // The same drapes as in the show, so the popup opens on a stage that the player knows.
        var drapes = new[] { FinishGameController.Drape("Left drape", 0, 1), FinishGameController.Drape("Right drape", 1, -1) };
        Icon[] roses = [.. Flowers.Select(static flower => new Icon("Rose", flower.Picture, At(flower.X, flower.Y, 84, 142)))];
        // Roses are made from Flowers in the same order, so Zip gives each its own turn. Their
        // places are where they end: Show throws the first one from (-480, -870) to (-300, 30).
        foreach (var (rose, flower) in roses.Zip(Flowers)) rose.Rect.LocalRotation = Quaternion.AboutZ(flower.Turn);
        var popup = new PopupDecorCompletedReward
        {
            Background = new(),
            Character = new("Heroine", Pinned(Alignment.LowerCenter, 0, 690, 640, 960)),
            fxController = new(),
            Curtains = [.. drapes.Select(static drape => (RectTransform)drape.Transform)],
            Roses = [.. roses.Select(static rose => rose.Rect)],
            Lives = new(RewardType.CurrencyStaminaInf, DecorCompletedReward.Lives, -205, 244),
            Coins = new(RewardType.CurrencyCoin, DecorCompletedReward.Coins, 205, 244),
            btnX2Reward = new("Double", ButtonLook.Advert, Pinned(Alignment.LowerCenter, 0, 92, 400, 130)) { Text = "x2", Icon = "kit/advert" },
            txtContinue = new("Words", TextLook.WhiteWords, Pinned(Alignment.LowerCenter, 0, 20, 800, 56)) { Key = "gift.continue" },
        };
        // Added only now because the handler belongs to the popup, which its own initializer
        // cannot refer to yet.
        popup.btnX2Reward.Clicked.Add(popup.BtnX2Reward);
        var stage = new SceneObject("Stage", new RectTransform().Fill())
        {
            new Image { Sprite = Resources.Picture("stage/back") },
            new Aura("Light", 0, 230, size: 1.2f),
        };
        foreach (var drape in drapes) stage.Add(drape);
        stage.Add(new Icon("Podium", "stage/podium", Pinned(Alignment.LowerCenter, 0, 520, 900, 300)));
        stage.Add(popup.Character);
        // Has no size of its own: it is only the point from which the places in Flowers are
        // counted.
        var flowers = new SceneObject("Roses", Pinned(Alignment.LowerCenter, 0, 700, 0, 0));
        foreach (var rose in roses) flowers.Add(rose);
        stage.Add(flowers);
        stage.Add(new SceneObject("Sparkles", At(0, 0, 0, 0)) { popup.fxController });
        stage.Add(new SceneObject("Valance", Pinned(Alignment.UpperCenter, 0, 130, Screen.Width, 500))
        {
            new Image { Sprite = Resources.Picture("stage/valance"), TakesTouches = false },
        });
        // The button without a picture takes the tap that collects the reward. PlayCollectItems
        // turns it down until Show has let the words at the bottom grow in, so wiring it up from
        // the start does no harm.
        return new("PopupDecorCompletedReward", new RectTransform().Fill())
        {
            popup,
            popup.Background,
            new Button { Clicked = { popup.PlayCollectItems } },
            stage,
            new Ribbon("Title", Pinned(Alignment.LowerCenter, 0, 462, 920, Ribbon.Height), hasTails: true) { Key = "chapter.complete" },
            popup.Lives,
            popup.Coins,
            popup.btnX2Reward,
            popup.txtContinue,
        };
    }
}
