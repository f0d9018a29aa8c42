/*
 * Builds the clock popup that gives presents for time played, and registers it with its home
 * button when the module loads. Build puts the ring, the hand, the middle and the presents on one
 * face object, so that they share a centre, and places the texts and buttons below. OnClock turns
 * a minute on the dial into a position for a present. The claim and double buttons are tied to
 * their handlers here, but which parts are to be seen is not decided here.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Home;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

public sealed partial class PopupRewardOnline
{
    /// <summary>From the middle of the clock to its presents.</summary>
    private const float PresentRadius = 276;

    [ModuleInitializer]
    internal static void Register()
    {
        PopupSystem.Register(PopupType.PopupRewardOline, Build);
        // The conditions are passed as functions and not as values, since this runs at module
        // load: an answer worked out here would stay the same for the whole session.
        HomeEvent.Add(new HomeEvent(PopupType.PopupRewardOline)
        {
            IsRunning = RewardOnlineBonusUtility.IsKnown,
            IsWaiting = static _ => RewardOnlineBonusUtility.Available(),
            Elapsed = static () => RewardOnlineBonusUtility.Online,
            Button = new("Time played", IsLeft: true, Place: 3, Rank: 5, "daily/icon-online") { NameKey = "home.online" },
            News = new(1, "home.new.online") { WaitsForPresent = true },
        });
    }

    private static SceneObject Build()
    {
        // Made ahead of the popup because it is needed twice: as a child of the Countdown pill
        // and, through its label, as CountdownText. The left margin of 70 keeps the words clear of
        // the alarm clock.
        var countdown = new Caption("Time", TextLook.WhiteNumber with { Size = 54 }, new RectTransform().Fill(left: 70, right: 20));
        // Countdown, NoAdvert and both buttons stand in the same row at y = -620, so the pill or
        // the notice would cover the buttons if shown with them. The buttons themselves fit side
        // by side: claim reaches from -430 to 70, double from 94 to 434. Presents stand ten
        // minutes apart, the first at minute 10; six fill the round, and a seventh would land on
        // the first.
        var popup = new PopupRewardOnline
        {
            Card = new(),
            rewardOnlineUIPack =
            [
                .. Enumerable.Range(0, RewardOnlineBonusUtility.Packs.Count)
                    .Select(static i => new UIRewardOnlinePack(i, OnClock((i + 1) * 10, PresentRadius, 190, 200))),
            ],
            timeText = new("Time", TextLook.WhiteNumber with { Size = 54 }, At(0, -18, 192, 70)),
            Countdown = new("Next present", At(0, -620, 460, 92))
            {
                new Image { Sprite = Resources.Picture("kit/pill"), TakesTouches = false },
                new Icon("Alarm", "icons/alarm-clock", Pinned(Alignment.MiddleLeft, -24, 4, 110, 110)),
                countdown,
            },
            CountdownText = countdown.Label,
            NoAdvert = new("No advert", TextLook.Words with { Size = 46 }, At(0, -620, 860, 130)) { Key = "advert.none" },
            Ring = new() { TakesTouches = false },
            Hand = At(0, 0, 0, 0),
            Next = new("Next", At(0, -428, 436, 160)) { new Panel("Plate", "kit/tile-yellow", new RectTransform().Fill()) },
            NextPicture = new() { KeepsAspect = true, TakesTouches = false },
            NextCount = new("Count", Color.White, 104, At(64, 4, 240, 130)),
            DoneText = new("Done", TextLook.Words with { Size = 46 }, At(0, -500, 860, 130)) { Key = "online.done" },
            claimButton = new("Claim", ButtonLook.Large(Tint.Green), At(-180, -620, 500, 164)) { Key = "button.collect" },
            x2RewardButton = new("Double", ButtonLook.Advert, At(264, -620, 340, 164)) { Text = "x2", Icon = "kit/advert" },
        };
        popup.claimButton.Clicked.Add(popup.ClaimButtonPressed);
        popup.x2RewardButton.Clicked.Add(popup.X2BonusPressed);
        popup.Next.Add(new SceneObject("Picture", At(-112, 0, 130, 130)) { popup.NextPicture });
        popup.Next.Add(popup.NextCount);
        // The face has no size, so its children count their positions from the centre of the dial.
        // ClockRing draws by the width given here: 809 / 2 less half its thickness of 36 puts the
        // middle of the band at a radius of 386.5.
        var face = new SceneObject("Face", At(0, 146, 0, 0)) { new SceneObject("Ring", At(0, 0, 809, 809)) { popup.Ring } };
        // The tip hangs 148 above an empty pivot, so turning Hand carries it round the centre at
        // that distance.
        face.Add(new SceneObject("Hand", popup.Hand) { new Icon("Tip", "daily/clock-hand", At(0, 148, 40, 60)) });
        face.Add(new Icon("Middle", "daily/clock-middle", At(0, -5, 260, 270))
        {
            new Caption("Played", TextLook.WhiteWords with { Size = 32 }, At(0, 42, 180, 44)) { Key = "online.played" },
            popup.timeText,
        });
        // OnClock measures from the centre of the dial, so the presents belong in the face; added
        // to the window they would sit 146 too low.
        foreach (var pack in popup.rewardOnlineUIPack) face.Add(pack);
        // The clock picture and the face are separate children with centres at y = 177 and y =
        // 146. Whoever moves one must move the other by the same amount, or ring, hand and
        // presents leave the dial.
        return new PopupWindow("PopupRewardOnline", At(0, -20, 988, 1500))
        {
            TitleKey = "online.title",
            HasLight = true,
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside =
            {
                popup, popup.Card, new Icon("Clock", "daily/clock", At(0, 177, 880, 970)), face,
                popup.Next, popup.Countdown, popup.NoAdvert, popup.DoneText, popup.claimButton, popup.x2RewardButton,
            },
        };
    }

    private static RectTransform OnClock(float minute, float radius, float width, float height)
    {
        // A minute is 6 degrees. Taking the sine for x and the cosine for y starts at the top and
        // runs clockwise: minute 10 is 60 degrees, which at radius 276 gives about (239, 138), and
        // minute 60 comes back to the top at (0, 276).
        var (x, y) = MathF.SinCos(float.DegreesToRadians(6 * minute));
        return At(radius * x, radius * y, width, height);
    }
}
