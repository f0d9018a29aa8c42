using System.Collections;
using Velvet.Activities;
using Velvet.Adverts;
using Velvet.Assets;
using Velvet.Home;
using Velvet.People;
using Velvet.Shop;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>Offers more moves, and presents with them, when a level has run out of them.</summary>
public sealed partial class AddFiveStep : HangingPanel
{
    private const int Countdown = 10;
    private const float GoalStep = 290;

    private static readonly Color Reached = Color.Hex("178100");

    /// <summary>Where an event has something at stake, it asks the player first. These say that the player leaves all the same.</summary>
    private static readonly string[] CloseEvents =
        [LuckyStreakPomptAddFive.CLOSE_EVENT, BalloonCollectPromptAddFive.CLOSE_EVENT, SummerPromptQuitLevel.CLOSE_EVENT, ToyCarRacingLevelQuitConfirm.CLOSE_EVENT];

    private AddMovesData? addMovesData;

    /// <summary>The offer was taken, and cannot be paid for again.</summary>
    private bool confirmed;

    public required Caption Words { get; init; }
    public required Ribbon Title { get; init; }
    public required PushButton CloseButton { get; init; }
    public required SceneObject Goals { get; init; }
    public required SceneObject Offer { get; init; }
    public required Caption moneyCostLabel { get; init; }
    public required Caption LabelCountdown { get; init; }
    public required CurrencyPill Gems { get; init; }
    public required RectTransform Clock { get; init; }
    public required StoryPerson CatSkel { get; init; }

    private static bool IsDiscounted => SeniorMemberManager.Instance?.isDiscountOutOfMoveReady() is true;
    private static int Price => IsDiscounted ? PopupGameOutOfMoves.DiscountPrice : PopupGameOutOfMoves.FullPrice;

    /// <summary>Without an offer in the table there is nothing to pay for.</summary>
    private bool CanTake => !IsHiding() && !confirmed && addMovesData is not null;

    /// <summary>Members pay half until they have done so on another board today.</summary>
    public void OnAdd5Moves()
    {
        if (!CanTake || PlayerData.current is not { } player) return;
        var price = Price;
        if (player.gemCount < price)
        {
            Refill.Gems(price);
            return;
        }
        player.Receive(RewardType.CurrencyGem, -price, "more-moves");
        Take(price);
    }

    public void OnAdd5MovesAds()
    {
        if (!CanTake) return;
        AdvertisementManager.Instance?.ShowRewardedAd(() =>
        {
            // The player may have paid with gems meanwhile.
            if (this != null && CanTake) Take();
        }, null);
    }

    public void OnClose()
    {
        if (!IsHiding() && !confirmed && !ActivityFace.AskToStay(new(QuitSource.GameFailedQuit))) Leave();
    }

    protected override void OnEscape() => CloseButton.Button.Click();

    /// <summary>Gems may have been bought meanwhile, and a membership may have begun or ended.</summary>
    protected override void OnFrame()
    {
        if (PlayerData.current is { } player && Gems.Value != player.gemCount) Gems.Value = player.gemCount;
        if (!confirmed) moneyCostLabel.Label.Text = $"{Price}";
        // Nobody pays to play on for a party without knowing that it is over.
        if (BeachActivityController.IsOverBehindLevel) Words.Key = "Summer_Event_EndPop";
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        var controller = LevelController.current!;
        controller.Balloon.HideSurpriseRabbit();
        Title.Key = controller.LevelFailState is LevelFailReason.ClockTimeUp ? "grid.timeUp" : "level.outOfMoves";
        Words.Key = LevelWords.WasClose ? "grid.missing" : "grid.stillMissing";
        CatSkel.Mood = "sad";
        Gems.Number.ShowAtOnce(PlayerData.current?.gemCount ?? 0);
        LabelCountdown.Label.Text = $"{Countdown}";
        addMovesData = AddMovesConfig.Instance.GetAddMovesData(controller.levelLog.failedCount);
        ShowGoals(controller.Goals);
        ShowOffer();
        SoundManager_N.Instance?.StopBGMusic();
        ComeDown();
    }

    protected override void OnShowEffectDone()
    {
        base.OnShowEffectDone();
        // The offer can be taken while the panel still comes down.
        if (confirmed) return;
        SoundManager_N.Instance?.PlayAdd5MovesBGM();
        StartRoutine(CountDown());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var name in CloseEvents) EventManager.RegisterEvent(name, Leave);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var name in CloseEvents) EventManager.UnregisterEvent(name, Leave);
    }

    protected override void OnHideEffectDone()
    {
        var controller = LevelController.current;
        base.OnHideEffectDone();
        if (controller != null) controller!.OnAddFiveLevelHide(confirmed ? addMovesData : null);
    }

    /// <summary>While an event was asking, a late reward of an advert may have brought the moves: then the level goes on.</summary>
    private void Leave()
    {
        if (this != null && !IsHiding() && !confirmed) Close();
    }

    private void Take(int gems = 0)
    {
        if (addMovesData is not { } offer || LevelController.current is not { } controller) return;
        confirmed = true;
        LevelDeal.GoOn(gems);
        SoundManager_N.Instance?.AddFiveStep();
        SoundManager_N.Instance?.PlayLevelContinue();
        controller.OnConfirmAddFive(offer);
        controller.topBar?.PlayAdd5Animation(Offer.Transform.GetChild(0).Position);
        Close(PopupPanelCloseType.OK);
    }

    /// <summary>Only for show: at 0 nothing ends, and the player may take more time.</summary>
    private IEnumerator CountDown()
    {
        for (var left = Countdown; left >= 0; left--)
        {
            // The clock stands still while the shop or an event's question lies over the offer.
            yield return Wait.Until(() => !IsCovered);
            LabelCountdown.Label.Text = $"{left}";
            Tween.Sequence().Append(Tween.Scale(Clock, 1.12f, 0.08f)).Append(Tween.Scale(Clock, 1, 0.2f).Ease(Ease.OutBack)).On(Clock);
            Sounds.Play("clock_tick");
            yield return Wait.Seconds(1);
        }
    }

    private void ShowGoals(IReadOnlyList<LevelGoal> goals)
    {
        var step = MathF.Min(GoalStep, ((RectTransform)Goals.Transform).Width / Math.Max(1, goals.Count));
        foreach (var (i, goal) in goals.Index())
        {
            var picture = new Icon("Picture", goal.Picture, Pinned(Alignment.UpperCenter, 0, -8, 150, 150));
            var cell = new SceneObject("Goal", At((i - (goals.Count - 1) / 2f) * step, 0, step, 240)) { picture };
            Goals.Add(cell);
            if (goal.Left > 0)
                cell.Add(new Caption(
                    "Left", TextLook.Number with { Size = 66, Color = Palette.Berry }, Pinned(Alignment.LowerCenter, 0, 10, step - 10, 70))
                {
                    Key = ("TextLeftNum", goal.Left),
                });
            else
            {
                picture.Image.Color = Color.White.WithA(0.75f);
                cell.Add(new Tick("Done", Pinned(Alignment.UpperCenter, 56, -84, 80, 80)));
                cell.Add(new Caption(
                    "Reached",
                    TextLook.Number with { Size = 66, Color = Reached },
                    Pinned(Alignment.LowerCenter, 0, 10, step - 10, 70),
                    $"{goal.All}<color=#b15c2f>/{goal.All}</color>")
                {
                    Label = { IsRich = true },
                });
            }
        }
    }

    /// <summary>The moves, and a plus before each present.</summary>
    private void ShowOffer()
    {
        if (addMovesData is not { } offer) return;
        Offer.Add(new Panel("Moves", "kit/tile-yellow", At(0, 0, 262, 180))
        {
            new Sticker("Text", Sticker.Gold, 128, new RectTransform().Fill(), $"+{offer.AddMove}"),
        });
        foreach (var item in offer.AddBoosters.Where(static item => item.num != 0))
        {
            Offer.Add(new Caption("Plus", TextLook.Number with { Size = 92, Color = Palette.Berry }, At(0, 0, 50, 100), "+"));
            var present = new Panel("Present", "kit/tile-yellow", At(0, 0, 200, 180))
            {
                new Icon("Picture", "kit/pixel", At(0, 4, 148, 148)) { Image = { Sprite = AssetUtility.CreateSystemItem(item.type, item.subType) } },
            };
            if (item.num > 1) present.Add(new Caption("Count", TextLook.Number, Pinned(Alignment.LowerRight, -8, 4, 90, 60), item.numToString()));
            Offer.Add(present);
        }
    }
}
