/*
 * Builds the scene tree of the gift view and registers Build under the popup's path. The view and
 * its required parts are made first and then placed in the tree, beside decorations that the view
 * does not know of. NewItem makes the one item that is copied for each reward. The code that
 * copies and animates it relies on its shape, so a change to the tree here can break the flow
 * there.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

public sealed partial class OpenGiftView
{
    /// <summary>
    /// The box hangs under a container of this scale, so a box whose own scale is 1 is seen at
    /// twice its size.
    /// </summary>
    private const float BoxScale = 2;

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<OpenGiftView>("Popup/OpenGiftView", PopupPanelType.OpenGiftView, Build);

    private static SceneObject Build()
    {
        // The required properties have to be set as the view is made, so its parts come before the
        // tree. The same instances are placed below, which is why a change through the view is
        // seen on the screen.
        var view = new OpenGiftView
        {
            itemsHolder = At(0, 300, 1000, 560),
            itemPerfab = NewItem(),
            continueView = new Caption("Continue", TextLook.Title with { Size = 54 }, Pinned(Alignment.LowerCenter, 0, 70, 900, 90)) { Key = "gift.continue" },
            introduceWord = TextLook.Title.On(Tint.Purple).NewLabel(),
            userInfoParams = new(setAllView: true, setAllViewPlus: false),
            animationContainer = new RectTransform { AnchoredPosition = new(0, -490), LocalScale = new(BoxScale, BoxScale, 1) },
        };
        view.continueView.Add(new Swaying { Time = 0.8f });
        // The item template sits in the very grid that its copies go into; OnShowEffectStart turns
        // it off so that it does not pass for a reward.
        return new("OpenGiftView", new RectTransform().Fill())
        {
            view,
            new SceneObject("Surroundings", new RectTransform().Fill())
            {
                // A box that flies in is there before them.
                new FadeGroup { Alpha = 0 },
                new PresetTween { Make = static item => Tween.Fade(item.Get<FadeGroup>()!, 1, 0.25f) },
                new SceneObject("Rays", At(0, -300, 2400, 2400))
                {
                    new Image { Sprite = Resources.Picture("effects/rays"), Color = Color.Hex("FF9FE0AA"), TakesTouches = false },
                    new Turning(),
                },
                new Icon("Stand", "stage/podium", At(0, -610, 940, 310)),
                new SceneObject("Introduction", Pinned(Alignment.UpperCenter, 0, -220, 960, 160)) { view.introduceWord },
            },
            new SceneObject("Box", view.animationContainer),
            new SceneObject("Items", view.itemsHolder)
            {
                new Grid { CellSize = new(240, 270), Spacing = new(10, 10), Columns = 4, CentersRest = true },
                view.itemPerfab.Owner,
            },
            view.continueView,
        };
    }

    /// <summary>
    /// Content has to stay the first child object of the item, and the FlyProp has to stay
    /// somewhere below the item, because both are looked up that way for each copy.
    /// </summary>
    private static SystemAwardItemView NewItem()
    {
        var (picture, editor) = (new Image { KeepsAspect = true, TakesTouches = false }, new Image { KeepsAspect = true, TakesTouches = false });
        var amount = (TextLook.WhiteNumber with { Size = 68 }).NewLabel();
        (amount.OutlineColor, amount.OutlineWidth) = (Palette.Plum, 5);
        // Name and location lie far below the picture. They meet no neighbour there, as a skin
        // comes in a batch of its own.
        var name = new Caption("Name", TextLook.Title with { Size = 64 }, At(0, -270, 800, 80));
        var location = new Caption("Location", TextLook.WhiteWords, At(0, -336, 420, 50));
        var view = new SystemAwardItemView
        {
            _awardImage = picture,
            _awardBottomText = amount,
            _skinInfoRootView = new("Skin", new RectTransform()) { new SceneObject("Editor", At(-110, -336, 60, 60)) { editor }, name, location },
            _skinInfoEditerImage = editor,
            _skinInfoNameText = name.Label,
            _skinInfoLocationText = location.Label,
        };
        // One action object is both a component of the item and the hideAction of its effect;
        // HideAnim sets it off when a skin is put away.
        var leaving = new UIElementEffectFadeOutAction();
        // The new object needs no variable: it takes in the view as a component and is reached
        // through view.Owner.
        _ = new SceneObject("Item", new RectTransform { Size = new(240, 270) })
        {
            view,
            leaving,
            new UIElementEffect { hideAction = leaving },
            new SceneObject("Content", new RectTransform().Fill())
            {
                new SceneObject("Glow", At(0, 10, 420, 420))
                {
                    new Image { Sprite = Resources.Picture("effects/glow"), Color = Color.Hex("FFE9F088"), TakesTouches = false },
                },
                new SceneObject("Reward", At(0, 10, 200, 200))
                {
                    new FlyProp(),
                    new SceneObject("Picture", new RectTransform().Fill()) { picture },
                    new SceneObject("Amount", Pinned(Alignment.LowerCenter, 0, -44, 300, 90)) { amount },
                },
                view._skinInfoRootView,
            },
        };
        return view;
    }
}
