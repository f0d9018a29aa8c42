/*
 * Builds the rules window: a row for each entry of Rules, in that order, and then an OK button.
 * Register passes Build on without calling it, and both buttons close the window through the same
 * box.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The rules of the party: what a level costs, what a win brings, and what a stage does.</summary>
public sealed class BeachActivityIntroUI : BeachPanel<BeachActivityIntroUI>
{
    private static readonly (string Picture, string Text)[] Rules =
    [
        ("beach/shovel-stake", "beach.rules-1"),
        ("beach/shovel-full", "beach.rules-2"),
        ("beach/chest-1-open", "beach.rules-3"),
    ];

    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<BeachActivityIntroUI>(
            "Assets/Art/AbResources/Activity/BeachPartyEvent/BeachParty_RuleIntro", PopupPanelType.BeachActivityIntroUI, Build);

    private static SceneObject Build()
    {
        // Made before the window, because both buttons are bound to its ClosePanel and the box
        // itself has to sit inside the window.
        var box = new BeachActivityIntroUI();
        var window = new PopupWindow("BeachParty_RuleIntro", width: 900)
        {
            TitleKey = "beach.title",
            CloseButton = { Clicked = { box.ClosePanel } },
            Inside = { box },
        };
        // The index starts at 0, so the rows are named Rule 1 to Rule 3; a further entry in Rules
        // gets its row without a change here.
        foreach (var (i, (picture, text)) in Rules.Index())
        {
            window.Add(new Panel($"Rule {i + 1}", "kit/row", At(0, 0, 800, 210))
            {
                new Icon("Picture", picture, At(-290, 0, 170, 176)),
                new Caption("Words", TextLook.Words with { Size = 42 }, At(90, 0, 540, 180)) { Key = text },
            });
        }
        window.Add(new PushButton("OK", ButtonLook.Large(Tint.Green), At(0, 0, 460, 160)) { Key = "button.ok", Clicked = { box.ClosePanel } });
        return window;
    }
}
