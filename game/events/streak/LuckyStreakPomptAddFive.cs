/*
 * Shows how many wins in a row are lost by leaving the level. Build asks for no count and leaves
 * Cart and text empty; OnShowEffectStart reads the count for the level in play and fills both. The
 * close button and the green one both run KeepPlaying, so just Leave goes on to OnClose.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>Asks before a level is given up that has a streak at stake.</summary>
public sealed class LuckyStreakPomptAddFive : QuitPrompt
{
    public const string CLOSE_EVENT = "LuckyStreakPomptAddFive_CLOSE_EVENT";

    private const int TeamHeight = 110;

    /// <summary>The carriage with all that would be lost.</summary>
    public required SceneObject Cart { get; init; }
    public required Label text { get; init; }

    protected override string CloseEvent => CLOSE_EVENT;

    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<LuckyStreakPomptAddFive>(
            "Assets/Art/AbResources/Activity/DailyEventLuckyStreak/LuckyStreak_QuitComfirm", PopupPanelType.LuckyStreakPomptAddFive, Build);

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // Without a controller the prompt still opens, with 0 in the text and the skin for 0 wins.
        var wins = LuckyStreakActivityController.Current?.GetStreakCount(isPlayingLevel: true) ?? 0;
        text.Show(("streak.quit", wins));
        // The pony stands 330 ahead of the carriage, so -150 for the carriage puts the pony at 180
        // and the pair about the middle.
        Cart.Add(new StreakTeam("Team", At(-150, -TeamHeight, 0, 0), wins, isOnTheWay: false));
    }

    private static SceneObject Build()
    {
        var words = new Caption("Words", TextLook.Heading with { Size = 50 }, At(0, 0, 780, 130));
        // Made before the window, whose buttons call it and whose inside holds its parts.
        var box = new LuckyStreakPomptAddFive { Cart = new("Cart", At(0, 0, 780, 360)), text = words.Label, Stakes = new() };
        return new PopupWindow("LuckyStreak_QuitComfirm", width: 940)
        {
            TitleKey = "streak.title",
            CloseButton = { Clicked = { box.KeepPlaying } },
            Inside =
            {
                box,
                box.Cart,
                words,
                box.Stakes,
                new PushButton("Keep playing", ButtonLook.Large(Tint.Green), At(0, 0, 720, 180)) { Key = "grid.keepPlaying", Clicked = { box.KeepPlaying } },
                new SceneObject("Bottom", new RectTransform())
                {
                    new Row(),
                    new PushButton("Leave", ButtonLook.Small(Tint.Pink), At(0, 0, 420, 122)) { Key = "grid.leave", Clicked = { box.OnClose } },
                },
            },
        };
    }
}
