/*
 * Builds the object tree of the reward popup and hands the popup the parts that it animates.
 * Register runs when the module loads and gives PopupSystem the Build method for this popup type.
 * Build makes the button and stand first, since the popup's required properties need their rects,
 * and then places all of them under one root.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

public sealed partial class PopupReward
{
    /// <summary>Some coins have rolled onto the stand.</summary>
    private static readonly (float X, float Y)[] Spilt = [(306, 74), (366, 52), (304, 24)];

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupReward, Build);

    private static SceneObject Build()
    {
        var collect = new PushButton("Collect", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, 120, 580, 178).ByMiddle()) { Key = "button.collect" };
        // A child of the button, so it stays hidden with it until the rewards are let out.
        collect.Item.Add(new Caption("Anywhere", TextLook.WhiteWords, At(0, -160, 900, 50)) { Key = "reward.anywhere" });
        var stand = new Icon("Stand", "stage/podium", Pinned(Alignment.LowerCenter, 0, 130, 940, 310));
        // Children of the stand, so they ride along when Show lowers and raises it.
        foreach (var (x, y) in Spilt) stand.Add(new Icon("Coin", "icons/coin", At(x, y, 76, 76)));
        // Items is 960 wide, which caps the step in Align: four in a row at the default spacing
        // get 960 / 4 = 240 instead of 10 * 32 = 320.
        var popup = new PopupReward
        {
            Background = new(),
            Title = new("Title", Pinned(Alignment.UpperCenter, 0, -120, 840, Ribbon.Height), hasTails: true) { Key = "reward.title" },
            Thanks = new("Thanks", TextLook.WhiteWords with { Size = 46 }, Pinned(Alignment.UpperCenter, 0, -312, 900, 64)) { Key = "reward.thanks" },
            Stand = stand.Rect,
            Gift = new() { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Effects/Skel/GiftBox"), startingAnimation = "still1", TakesTouches = false },
            Opening = At(0, -310, 0, 0),
            Items = At(0, 250, 960, 700),
            CollectButton = collect.Rect,
        };
        collect.Clicked.Add(popup.PlayCollectItems);
        // Sits on the root, which fills its parent, so touches beside the button collect too;
        // canCollect lets only the first one count.
        var anywhere = new Button();
        anywhere.Clicked.Add(popup.PlayCollectItems);
        // The Gift's position and scale here are where Drop ends: it squashes to 2.3 * 0.8 = 1.84
        // in height, then returns to 2.3.
        return new("PopupReward", new RectTransform().Fill())
        {
            popup,
            anywhere,
            new TouchFeel { Target = collect.Rect },
            new SceneObject("Background", new RectTransform().Fill())
            {
                popup.Background,
                new Image { Color = Color.Hex("5A1A7A") },
                new Aura("Light", 0, -270, size: 1.6f),
                NewDust(),
            },
            stand,
            new SceneObject("Gift", new RectTransform { AnchoredPosition = new(0, -610), LocalScale = new(2.3f, 2.3f, 1) }) { popup.Gift },
            new SceneObject("Opening", popup.Opening),
            new SceneObject("Items", popup.Items),
            popup.Title,
            popup.Thanks,
            collect,
        };
    }

    /// <summary>Motes of dust that climb in the light.</summary>
    private static SceneObject NewDust()
    {
        var dust = ParticleEffect.Build("motes", size: ParticleEffect.OnCanvas);
        dust.Transform.LocalPosition = new(0, -100);
        return dust;
    }
}
