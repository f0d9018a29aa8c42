using System.Runtime.CompilerServices;
using Velvet.Activities;
using static VelvetEngine.RectTransform;

namespace Velvet.Extras;

/// <summary>The pig on the hill: what it has saved, how full it is, and the button that opens it. No event brings it yet.</summary>
public sealed class SaveMoneyActivityBox : PopupPanel
{
    private const int Full = 1000;

    private double lastTimeLeft = -1;

    public required Label _time { get; init; }
    public required Label _desc { get; init; }
    public required Label _moneyNum { get; init; }
    public required ProgressBar _progressBar { get; init; }
    public required PushButton _buyNormal { get; init; }
    public required SceneObject _buyNormalLoading { get; init; }

    /// <summary>While a purchase is under way the box stays open.</summary>
    private bool isBuying;

    private static SaveMoneyActivityUserModel? activityUserModel =>
        ActivityManager.Instance?.GetUserModel<SaveMoneyActivityUserModel>(ActivityType.DailyEvent_SaveMoney);

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<SaveMoneyActivityBox>("Activity/SaveMoney", PopupPanelType.SaveMoneyActivityBox, Build);

    /// <summary>What the pig holds is asked for; the answer ends the waiting, whatever it is.</summary>
    public void Buy()
    {
        if (isBuying || Info.data is not Action<Action> purchase) return;
        SetBuying(true);
        purchase(() => SetBuying(false));
    }

    public void OnClose()
    {
        if (!isBuying && !IsHiding()) Close();
    }

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        SetBuying(false);
        var money = activityUserModel?.money ?? 0;
        _desc.Show(money < Full ? "DailyEvent_SaveMoney_Content1" : "DailyEvent_SaveMoney_Content2");
        _moneyNum.Text = $"{money}";
        _progressBar.Value = (float)money / Full;
    }

    protected override void OnFrame()
    {
        if (activityUserModel is not { } progress || progress.timeLeft == lastTimeLeft) return;
        lastTimeLeft = progress.timeLeft;
        _time.Text = UserInfo.FormatUnlimitedTime((int)progress.timeLeft);
    }

    private void SetBuying(bool isBuying)
    {
        this.isBuying = isBuying;
        _buyNormal.CanBeUsed = !isBuying;
        _buyNormalLoading.Active = isBuying;
    }

    private static SceneObject Build()
    {
        var time = new Caption("Time", TextLook.WhiteNumber, new RectTransform().Fill(70, 0, 24, 0));
        var words = new Caption("Words", TextLook.Heading, At(0, 0, 760, 120));
        var money = new Caption("Saved", TextLook.OnBar with { Size = 46 }, new RectTransform().Fill());
        var bar = new ProgressBar("Progress", At(0, 0, 640, 66)) { money };
        var buy = new PushButton("Open", ButtonLook.Large(Tint.Green), At(0, 0, 520, 164)) { Key = "button.collect" };
        var box = new SaveMoneyActivityBox
        {
            _time = time.Label,
            _desc = words.Label,
            _moneyNum = money.Label,
            _progressBar = bar,
            _buyNormal = buy,
            _buyNormalLoading = new("Waiting", Pinned(Alignment.MiddleRight, -24, 0, 80, 80))
            {
                new Image { Sprite = Resources.Picture("icons/hourglass"), TakesTouches = false },
                new Turning(),
            },
        };
        buy.Add(box._buyNormalLoading);
        buy.Clicked.Add(box.Buy);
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
                    new Icon("Picture", "icons/piggy", At(0, -10, 330, 330)),
                    new Panel("Clock", "kit/pill", At(-250, 150, 260, 84))
                    {
                        new Icon("Hourglass", "icons/hourglass", Pinned(Alignment.MiddleLeft, 8, 0, 66, 66)),
                        time,
                    },
                },
                bar,
                words,
                new SceneObject("Bottom", new RectTransform()) { new Row(), buy },
            },
        };
    }
}
