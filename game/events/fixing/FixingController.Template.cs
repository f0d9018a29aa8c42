/*
 * Puts together the scene tree of the fixing game and the buttons that lie over its broken things.
 * Build runs once for each controller and leaves the mask, the choice and the heroine hidden until
 * a button is pressed. AddButton is called while a level is set up, once for each item, and its
 * buttons wait unseen until ShowButton brings them in.
 */
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

public sealed partial class FixingController
{
    /// <summary>The room swings back a little when it has come, and its edges stay out of sight.</summary>
    private const float Overscan = 1.035f;

    internal static FixingController Build()
    {
        var thought = new Icon("Thought", "fixing/shared/thought", At(0, 622, 300, 257));
        var heroine = new Heroine("Nerys", At(0, 30, 691, 1037)) { Figure = { IsFromHome = true } };
        heroine.Add(thought);
        var effect = new DesignItemEffect();
        var controller = new FixingController
        {
            itemEffectHandler = new() { collection = [effect] },
            View = new RectTransform { LocalScale = new(Overscan, Overscan, 1) }.Fill(),
            Room = new RectTransform().Fill(),
            Light = new RectTransform().Fill(),
            Buttons = new RectTransform().Fill(),
            // It covers the floor that comes into sight when the room moves up.
            blackMask = new("Mask", new RectTransform().Fill(bottom: -Screen.Height)) { new Image { Color = Palette.Veil } },
            selection = new("Selection", At(0, -657, 960, 490)),
            character = heroine,
            cloudEmoji = thought,
            iconEmoji = new("Feeling", "icons/question", At(-6, 26, 108, 108)),
        };
        // The feeling hangs on the thought, so it grows with it. Think mirrors both by the same
        // side, and -1 * -1 = 1 keeps the picture itself the right way round.
        thought.Add(controller.iconEmoji);
        controller.blackMask.Active = controller.selection.Item.Active = heroine.Item.Active = false;
        // Order is depth here: Light comes after the mask, so a thing moved there stands in front
        // of it, while Room stays behind. The heroine and the choice are outside View and keep
        // their place when it is raised.
        _ = new SceneObject("Fixing", At(0, 0, Screen.Width, Screen.Height))
        {
            controller,
            effect,
            controller.itemEffectHandler,
            new SceneObject("View", controller.View)
            {
                new SceneObject("Room", controller.Room),
                controller.blackMask,
                new SceneObject("Light", controller.Light),
                new SceneObject("Buttons", controller.Buttons),
            },
            heroine,
            controller.selection,
        };
        return controller;
    }

    /// <summary>
    /// Numbers start at 0 and must be added in order, since ShowButton and OnPressUnlock use the
    /// number as the index into listButton. The middle is that of the item in Room, which fills
    /// View just as Buttons does.
    /// </summary>
    private void AddButton(int number, Vector2 middle)
    {
        var button = new SceneObject($"Fix {number + 1}", At(middle.X, middle.Y, 200, 200))
        {
            new Image { Sprite = Resources.Picture("fixing/shared/button") },
            new Button { Clicked = { () => OnPressUnlock(number) } },
            new TouchFeel(),
        };
        button.Transform.LocalScale = Vector3.Zero;
        button.Active = false;
        listButton.Add(button);
        Buttons.Owner.Add(button);
    }
}
