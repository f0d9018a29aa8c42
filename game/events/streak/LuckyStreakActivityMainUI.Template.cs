/*
 * Registers the lucky streak's window at load and builds its fixed parts. Stage and Presents lack
 * the carriage and the strip here, because these depend on the streak; OnShowEffectStart adds them
 * when the window opens.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

public sealed partial class LuckyStreakActivityMainUI
{
    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<LuckyStreakActivityMainUI>(
            "Assets/Art/AbResources/Activity/DailyEventLuckyStreak/MapUILuckyStreak", PopupPanelType.LuckyStreakActivityBox, Build);

    private static SceneObject Build()
    {
        // Made ahead of the box, which needs their labels to write the time and the words, while
        // the captions themselves go into the pill and the bubble.
        var time = new Caption("Time", TextLook.WhiteNumber, new RectTransform().Fill(70, 0, 24, 0));
        var words = new Caption("Words", TextLook.Words, new RectTransform().Fill(30, 16, 30, 16));
        var box = new LuckyStreakActivityMainUI
        {
            timeLabel = time.Label,
            chatBubbleLabel = words.Label,
            chatBubble = new("Bubble", At(140, 226, 560, 144))
            {
                new Panel("Back", "kit/tooltip", new RectTransform().Fill()),
                new Icon("Tip", "kit/tooltip-tip", Pinned(Alignment.LowerCenter, 120, -30, 60, 40)),
                words,
            },
            Stage = new("Stage", At(0, 0, StreakStrip.Width, 560)),
            Presents = new("Presents", At(0, 0, StreakStrip.Width, StreakStrip.Height)),
        };
        // Stage is filled after the initializer because the bubble is a property of the box too,
        // and can be reached only once the box exists.
        box.Stage.Add(new Aura("Light", 0, -40, hasRays: false, size: 0.7f));
        box.Stage.Add(box.chatBubble);
        box.Stage.Add(new Panel("Clock", "kit/pill", At(-296, 240, 264, 84))
        {
            new Icon("Hourglass", "icons/hourglass", Pinned(Alignment.MiddleLeft, 8, 0, 66, 66)),
            time,
        });
        // The box goes in as a component beside its own Stage and Presents; it works on them by
        // reference. Both the cross and the OK button lead to OnClose, which bears being called
        // twice.
        return new PopupWindow("MapUILuckyStreak", width: 964)
        {
            TitleKey = "streak.title",
            CloseButton = { Clicked = { box.OnClose } },
            Inside =
            {
                box,
                new ClosesWithActivity { Activity = ActivityType.DailyEvent_LuckyStreak },
                box.Stage,
                box.Presents,
                new SceneObject("Bottom", new RectTransform())
                {
                    new Row(),
                    new PushButton("OK", ButtonLook.Small(Tint.Green), At(0, 0, 380, 122)) { Key = "button.ok", Clicked = { box.OnClose } },
                },
            },
        };
    }
}
