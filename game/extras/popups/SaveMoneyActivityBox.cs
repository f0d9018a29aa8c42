/*
 * Builds and runs the window in which saved money is shown and can be bought free. Register hands
 * Build to PopupPanelManager, and Build wires labels and buttons to one box. On opening,
 * OnShowEffectStart ends the waiting state and draws the amount from the activity's user model,
 * while OnFrame keeps the clock current. Either button leads to Buy, which gives the action in
 * Info.data a callback and locks buttons and closing until it runs. Money that changes while the
 * box is open shows only after another call of UpdateMoneyProgress.
 */
using System.Runtime.CompilerServices;
using MySkel;
using Velvet.Activities;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Extras;

/// <summary>The pig on the hill: what it has saved, how full it is, and the button that opens it, blue before it is full. No event brings it.</summary>
[Plays("Events/save-pig", "still_1", "still_2", "still_3", "still_4", "still_5")]
public sealed class SaveMoneyActivityBox : PopupPanel
{
    /// <summary>
    /// Below 200 the buttons are locked, from 200 the blue one works, and from 1000 the green one
    /// takes its place.
    /// </summary>
    private const int Minimum = 200, Full = 1000;

    /// <summary>
    /// PigOf's result is the index into this array, so its order must follow SaveMoneyPigState; its
    /// length sets how many steps Full is split into.
    /// </summary>
    [Names<Animation>] private static readonly string[] PigAnims = ["still_1", "still_2", "still_3", "still_4", "still_5"];

    /// <summary>
    /// Starts at -1 so that the first time left of zero or more counts as a change and gets
    /// written.
    /// </summary>
    private double lastTimeLeft = -1;

    public required Label _time { get; init; }
    public required Label _desc { get; init; }
    public required Label _moneyNum { get; init; }
    public required ProgressBar _progressBar { get; init; }
    public required MySkeletonGraphic _pigAnim { get; init; }
    public required PushButton _buyBlue { get; init; }
    public required SceneObject _buyBlueLoading { get; init; }
    public required PushButton _buyNormal { get; init; }
    public required SceneObject _buyNormalLoading { get; init; }

    /// <summary>While a purchase is under way the box stays open.</summary>
    private bool isBuying;

    private static SaveMoneyActivityUserModel? activityUserModel =>
        ActivityManager.Instance?.GetUserModel<SaveMoneyActivityUserModel>(ActivityType.DailyEvent_SaveMoney);

    /// <summary>
    /// The runtime calls this as the module loads, so no other code has to; for that it must stay
    /// static and without parameters.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<SaveMoneyActivityBox>("Activity/SaveMoney", PopupPanelType.SaveMoneyActivityBox, Build);

    /// <summary>Asks for the purchase of what the pig holds. Any answer ends the waiting.</summary>
    public void Buy()
    {
        if (isBuying || Info.data is not Action<Action> purchase) return;
        // Locked before the call, so that an answer given at once, inside purchase, still comes
        // last and unlocks the box.
        SetBuying(true);
        purchase(() => SetBuying(false));
    }

    /// <summary>
    /// The close button and OnEscape both come here, so neither can close the box during a purchase
    /// or start a second hiding.
    /// </summary>
    public void OnClose()
    {
        if (!isBuying && !IsHiding()) Close();
    }

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // Must come before the amount is drawn: it unlocks both buttons whatever the pig holds,
        // and UpdateMoneyProgress then locks them again below Minimum.
        SetBuying(false);
        UpdateMoneyProgress(activityUserModel?.money ?? 0);
    }

    protected override void OnFrame()
    {
        if (activityUserModel is not { } progress || progress.timeLeft == lastTimeLeft) return;
        lastTimeLeft = progress.timeLeft;
        _time.Text = UserInfo.FormatUnlimitedTime((int)progress.timeLeft);
    }

    /// <summary>Shows an amount, and how full the pig is with it.</summary>
    public void UpdateMoneyProgress(int money)
    {
        var state = StateOf(money);
        _desc.Show(state is SaveMoneyState.Full ? "DailyEvent_SaveMoney_Content2" : "DailyEvent_SaveMoney_Content1");
        _moneyNum.Text = $"{money}";
        // Without the cast, 450 / 1000 would be a whole-number division and give 0 instead of
        // 0.45.
        _progressBar.Value = (float)money / Full;
        _pigAnim.AnimationState?.SetAnimation(0, PigAnims[(int)PigOf(money)], loop: true);
        (_buyBlue.Item.Active, _buyNormal.Item.Active) = (state is not SaveMoneyState.Full, state is SaveMoneyState.Full);
        SetButtonInteractable(state is not SaveMoneyState.NotReachMininum);
    }

    private static SaveMoneyState StateOf(int money) => money switch
    {
        < Minimum => SaveMoneyState.NotReachMininum,
        < Full => SaveMoneyState.ReceiveMininumButNotFull,
        _ => SaveMoneyState.Full,
    };

    /// <summary>
    /// With five pictures, whole-number division makes a step of each 250: 249 * 4 / 1000 is 0, 250
    /// gives 1, 999 gives 3, and 1000 gives 4. The clamp holds 1200 at the last picture and a
    /// negative amount at the first, so the index stays inside PigAnims.
    /// </summary>
    private static SaveMoneyPigState PigOf(int money) =>
        (SaveMoneyPigState)Math.Clamp(money * (PigAnims.Length - 1) / Full, (int)SaveMoneyPigState.state1, (int)SaveMoneyPigState.state5);

    private void SetButtonInteractable(bool interactable) => _buyBlue.CanBeUsed = _buyNormal.CanBeUsed = interactable;

    private void SetBuying(bool isBuying)
    {
        this.isBuying = isBuying;
        SetButtonInteractable(!isBuying);
        _buyBlueLoading.Active = _buyNormalLoading.Active = isBuying;
    }

    private static SceneObject Build()
    {
        var time = new Caption("Time", TextLook.WhiteNumber, new RectTransform().Fill(70, 0, 24, 0));
        var words = new Caption("Words", TextLook.Heading, At(0, 0, 760, 120));
        var money = new Caption("Saved", TextLook.OnBar with { Size = 46 }, new RectTransform().Fill());
        var bar = new ProgressBar("Progress", At(0, 0, 640, 66)) { money };
        var pig = EventFigure.New("Events/save-pig", "still_1");
        var (early, buy) = (NewButton("Open early", Tint.Blue), NewButton("Open", Tint.Green));
        var box = new SaveMoneyActivityBox
        {
            _time = time.Label,
            _desc = words.Label,
            _moneyNum = money.Label,
            _progressBar = bar,
            _pigAnim = pig,
            _buyBlue = early,
            _buyBlueLoading = NewLoading(),
            _buyNormal = buy,
            _buyNormalLoading = NewLoading(),
        };
        early.Add(box._buyBlueLoading);
        buy.Add(box._buyNormalLoading);
        foreach (var button in new[] { early, buy }) button.Clicked.Add(box.Buy);
        return new PopupWindow("SaveMoney", width: 900)
        {
            TitleKey = "piggy.title",
            CloseButton = { Clicked = { box.OnClose } },
            Inside =
            {
                box,
                new ClosesWithActivity { Activity = ActivityType.DailyEvent_SaveMoney },
                new SceneObject("Pig", At(0, 0, 760, 380))
                {
                    new Aura("Light", 0, 0, hasRays: false, size: 0.5f),
                    new SceneObject("Picture", At(0, -170, 0, 0)) { pig },
                    new Panel("Clock", "kit/pill", At(-250, 150, 260, 84))
                    {
                        new Icon("Hourglass", "icons/hourglass", Pinned(Alignment.MiddleLeft, 8, 0, 66, 66)),
                        time,
                    },
                },
                bar,
                words,
                new SceneObject("Bottom", new RectTransform()) { new Row(), early, buy },
            },
        };
    }

    private static PushButton NewButton(string name, Tint tint) => new(name, ButtonLook.Large(tint), At(0, 0, 520, 164)) { Key = "button.collect" };

    /// <summary>
    /// Nothing here hides it; SetBuying(false) does that when the box opens.
    /// </summary>
    private static SceneObject NewLoading() => new("Waiting", Pinned(Alignment.MiddleRight, -24, 0, 80, 80))
    {
        new Image { Sprite = Resources.Picture("icons/hourglass"), TakesTouches = false },
        new Turning(),
    };
}
