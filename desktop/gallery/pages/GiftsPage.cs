/*
 * Shows four gift boxes, all with the same awards, which the player receives anew at each opening.
 * Build needs its order: the pools and the player come first, then the canvas that InUse names as
 * the place for panels, then the sofa's look, and last the page whose buttons call Open.
 */
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.Popups;

namespace Velvet.Desktop.Gallery;

/// <summary>The gift boxes of the home map, with coins, boosters and a new look in them.</summary>
[GalleryPage(PageGroup.Popups, "Gifts", "icons/gift", IsWhole = true)]
internal static class GiftsPage
{
    private const string EditorIcon = "Assets/Art/AbResources/ZelEnv/UI/SkinEdit/couch";
    private const string SkinIcon = "Assets/Art/AbResources/ZelUI/SkinIcons/salon/couch";

    /// <summary>
    /// Sofa_2 has to be the key that ShowSofa puts into the skin table, or the award names a look
    /// that isn't there.
    /// </summary>
    private static readonly SystemAwardItem[] Awards =
    [
        new("Prop-Cross-2", TrackGotSource.none),
        new("Diamond-None-250", TrackGotSource.none),
        new("UnlimitEnergy-None-1800", TrackGotSource.none),
        new("Skin-Sofa_2-1", TrackGotSource.none),
    ];

    public static SceneObject Build(GalleryStage stage)
    {
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        TrialPlayer.Begin();
        TrialPlayer.BeginOnHill();
        stage.Things.Add(new SceneObject("UI", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 40, SortingOrder = 1 },
            new CanvasTouches(),
            new InUse(),
            new UserInfoBar("Player"),
            new SceneObject("Panels", new RectTransform()) { new PopupPanelManager() },
        });
        ShowSofa();
        return new SceneObject("Gifts page", new RectTransform().Fill())
        {
            new Image { Sprite = Resources.Picture("backgrounds/evening") },
            new Openers("Boxes",
            [
                ("Gift", () => Open("RewardBox/Gift")),
                ("Bonus", () => Open("RewardBox/BonusGift")),
                ("Daily", () => Open("RewardBox/DailyBonus")),
                ("Sent", () => Open("RewardBox/DeepLink", "gift.welcome")),
            ]),
        };
    }

    /// <summary>
    /// Gives the awards at once and lets the box show them afterwards. The gold bar must be told to
    /// hold back before that, or it would show the new sum while the box is still closed.
    /// </summary>
    private static void Open([Names<SceneObject>] string box, [NamesText] string introduction = "")
    {
        // The bar counts the gold when it arrives.
        var gold = UserInfo.Current!.goldPropertyView.AddDelayInfo(
            float.MaxValue, SystemAwardItem.GetAwardNum(Awards, SysteItemType.Diamond), delayTimeNotSure: true);
        // Has to follow AddDelayInfo. The awards hold one diamond entry, so the bar holds back
        // 250; the delay has no real end of its own, and the box gets it as delayInfoGold.
        UserModel.Current!.GetAward(Awards);
        PopupPanelManager.Show<OpenGiftView>(new OpenGiftView.Data(Awards, box) { introduceKey = introduction, delayInfoGold = gold });
    }

    /// <summary>Adds a look that can be won, since the map's own tables have none.</summary>
    private static void ShowSofa()
    {
        // Both paths end in the name that the table below gives as icon and editorIcon, and both
        // lead to one picture. Change the name in all places together.
        foreach (var path in new[] { SkinIcon, EditorIcon }) Resources.Add(path, static () => Resources.Picture("icons/couch"));
        SkinConfig.Current.InitSkinConfig(JxJSON.Deserialize("""
            { "Sofa_2": { "id": "Sofa", "index": 2, "areaId": "salon", "icon": "couch", "location": "salon", "editorIcon": "couch" } }
            """));
    }

    /// <summary>Lets panels open on this canvas, not on that of a level.</summary>
    private sealed class InUse : Component
    {
        /// <summary>
        /// Takes the canvas from its own object, so InUse must be added to the object that has the
        /// Canvas.
        /// </summary>
        protected override void OnCreate() => UIManager_N.Instance!.SetCanvas(Get<Canvas>());
    }
}
