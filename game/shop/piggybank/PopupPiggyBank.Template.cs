/*
 * Builds the piggy bank's popup and makes it known to the popup system and the home screen when
 * the module loads. Build first makes the popup with its parts, then hangs these same parts into
 * the window, so that the other half of the class can later change what the window shows. Parts
 * for a hungry, a full and a broken pig are all built here, and Show picks among them.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Home;
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

public sealed partial class PopupPiggyBank
{
    /// <summary>
    /// Only the bar is built with this. Show reads the width from the bar itself when it places the
    /// flag, so the two can't drift apart.
    /// </summary>
    private const float BarWidth = 824;

    /// <summary>
    /// The runtime calls this by itself when the module is initialised, before other code of the
    /// module is used. It therefore only stores callbacks; those that need a player run later.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        PopupSystem.Register(PopupType.PopupPiggyBank, Build);
        // Remaining is infinite while the bank holds too little, because no day runs out for it
        // then. Otherwise it is cut at 0, since the utility answers with a value just below zero
        // once the day is over.
        HomeEvent.Add(new HomeEvent(PopupType.PopupPiggyBank)
        {
            IsRunning = static _ =>
            {
                // This has to come first: it counts a missed day and may begin the next, and
                // Available judges by the level and times that it leaves behind. Asking whether
                // the event runs can thus change the player's bank.
                PiggyBankUtility.Initialize();
                return PiggyBankUtility.Available();
            },
            IsWaiting = static _ => PiggyBankUtility.CanSmash(),
            WaitsAs = HomeCall.EndsToday,
            Remaining = static () => PiggyBankUtility.CanSmash() ? MathF.Max(0, PiggyBankUtility.Get_RemainingTime_To_PeriodExpired()) : float.PositiveInfinity,
            WaitingPicture = "daily/icon-piggy-full",
            Button = new("Piggy bank", IsLeft: false, Place: 3, Rank: 6, "daily/icon-piggy") { NameKey = "home.piggy" },
        });
    }

    private static SceneObject Build()
    {
        var words = TextLook.Words with { Size = 46 };
        // The two buttons share one place, as do the three pigs and the two texts. They would
        // cover each other if Show did not switch off those that don't suit the bank.
        var popup = new PopupPiggyBank
        {
            Card = new(),
            playButton = new("Play", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, -50, 580, 180)) { Key = "button.play" },
            buyButton = new("Buy", ButtonLook.Large(Tint.Orange), Pinned(Alignment.LowerCenter, 0, -50, 580, 180)) { ComesLast = true },
            pigNormal = NewPig("daily/pig-fed"),
            pigFull = NewPig("daily/pig-full"),
            pigBroken = NewPig("daily/pig-broken"),
            lightTransform = At(0, 40, 1500, 1500),
            timeText = new("Time", TextLook.WhiteNumber, new RectTransform().Fill(left: 70, right: 20)),
            timeObject = new("Clock", At(0, 590, 336, 80)),
            minGemText = new("Least", TextLook.Number with { Size = 46 }, new RectTransform().Fill(left: 60, right: 10)),
            maxGemText = new("Most", TextLook.WhiteNumber with { Size = 40 }, Pinned(Alignment.MiddleRight, -20, 0, 110, 60)),
            progressImage = new("Gems", At(14, -382, BarWidth, 88), color: "blue"),
            gemText = new("Count", new TextLook(true, 60, Color.White) { Lip = 4, LipColor = Tint.Blue.Lip() }, At(0, 0, 300, 80)),
            smashText = new("Words", words, At(0, -508, 820, 130)),
            normalText = new("Words", words, At(0, -508, 820, 130)),
            Least = new() { Anchor = new(0, 1), Pivot = new(0.5f, 0), AnchoredPosition = new(0, 18), SizeDelta = new(176, 66) },
        };
        // The handlers are methods of the popup, so they can be added only once it exists, not in
        // its initializer.
        popup.playButton.Clicked.Add(popup.PressPlayButton);
        popup.buyButton.Clicked.Add(popup.PressBuyButton);
        popup.timeObject.Add(new Panel("Pill", "kit/pill", new RectTransform().Fill())
        {
            new Icon("Alarm", "icons/alarm-clock", Pinned(Alignment.MiddleLeft, -20, 4, 96, 96)),
            popup.timeText,
        });
        popup.progressImage.Add(popup.gemText);
        popup.progressImage.Add(popup.maxGemText);
        popup.progressImage.Add(new Icon("Gem", "icons/gem", Pinned(Alignment.MiddleLeft, -56, 0, 130, 130)));
        // Least is the flag's own transform, which Show moves. Its anchor is at the bar's left end
        // and its pivot in its middle, so its x is the distance from that end to the flag's
        // middle: 618 for 60 of 80 gems on a bar 824 wide.
        popup.progressImage.Add(new SceneObject("Flag", popup.Least)
        {
            new Panel("Line", "kit/tile-yellow", Pinned(Alignment.LowerCenter, 0, -98, 10, 96)),
            new Panel("Sign", "kit/tile-yellow", new RectTransform().Fill()),
            new Icon("Gem", "icons/gem", Pinned(Alignment.MiddleLeft, 10, 0, 54, 54)),
            popup.minGemText,
        });
        return new PopupWindow("PopupPiggyBank", At(0, -20, 988, 1450))
        {
            TitleKey = "piggy.title",
            HasLight = true,
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside =
            {
                popup,
                popup.Card,
                new Panel("Stage", "daily/pig-stage", At(0, 166, 912, 764))
                {
                    new SceneObject("Light", new RectTransform().Fill(16, 24, 16, 16))
                    {
                        // The turning rays are 1500 wide and the stage only 912, so they have to
                        // be cut off at its edge.
                        new ClipArea(),
                        new SceneObject("Rays", popup.lightTransform)
                        {
                            new Image { Sprite = Resources.Picture("effects/rays"), Color = Color.Hex("FFF0FF90"), TakesTouches = false },
                        },
                    },
                    new Icon("Stand", "stage/podium", At(0, -236, 760, 250)),
                    popup.pigNormal,
                    popup.pigFull,
                    popup.pigBroken,
                },
                popup.timeObject,
                popup.progressImage,
                popup.smashText,
                popup.normalText,
                popup.playButton,
                popup.buyButton,
            },
        };
    }

    /// <summary>
    /// The same place and size for each pig, so that nothing jumps when Break puts the broken one
    /// where the full one was.
    /// </summary>
    private static Icon NewPig([Names<Sprite>] string picture) => new("Pig", picture, At(0, 40, 690, 613)) { new Breathing() };
}
