using System.Text;
using JxCore;
using Match3;
using Popup;
using Velvet.Activities;
using Velvet.Home;
using Velvet.Sessions;

namespace Velvet.GridCore;

/// <summary>The way into a level of the third board: its goals, and props to take along.</summary>
public sealed partial class LevelStart : CardPopup, ILevelStart
{
    private const float PlayDelay = 0.15f, PlayTime = 0.25f;
    private const float LessonDelay = 0.5f;

    /// <summary>How high the goals are, and how far the parts of the card stand apart, without and with something of an event.</summary>
    private const float UsualGoals = 260, LowGoals = 172;
    private const float UsualSpacing = 34, NarrowSpacing = 20;
    private const float FriendsWithStrip = 0.74f;

    private static readonly StartPropType[] Offered = [StartPropType.Stripe, StartPropType.Square, StartPropType.ColorBomb];

    private readonly bool[] itemsSelected = new bool[Offered.Length];
    private readonly StringBuilder time = new();
    private bool updateProps;

    /// <summary>The prop that was missing, while it is offered for stars.</summary>
    private Prop? offered;

    /// <summary>The level loads, or the player leaves for lives: closing it leads nowhere else.</summary>
    private bool isPlay;

    private static (int Level, TextKey Title)? latestBeside;

    static LevelStart() => World.OnReset(static () => (IsContinue, latestBeside) = (false, null));

    /// <summary>The next box that opens follows a won level.</summary>
    public static bool IsContinue { get; set; }

    /// <summary>The level that the box has shown last.</summary>
    public static int LevelId { get; private set; }

    /// <summary>The level that is offered when it lies beside the road; none for the player's next one.</summary>
    private (int Level, TextKey Title)? besideRoad;
    private bool isFilled;

    /// <summary>The event that has something to say of the level, and what it shows; none for most.</summary>
    private ActivityFace? decorator;
    private StartDecoration? decoration;

    public required Ribbon Title { get; init; }
    public required Onlookers Friends { get; init; }

    /// <summary>What an event adds to the card, and who looks over it then.</summary>
    public required SceneObject Strip { get; init; }
    public required SceneObject Guests { get; init; }
    public required GoalRow Goals { get; init; }
    public required Caption TakeAlong { get; init; }
    public required List<Prop> props { get; init; }
    public required PushButton buttonPlay { get; init; }

    /// <summary>Stands in the place of <see cref="buttonPlay"/> after a won level.</summary>
    public required PushButton playContinue { get; init; }

    /// <summary>Plays with more moves after an advert.</summary>
    public required PushButton extraMovesPlay { get; init; }

    /// <summary>Stands in the place of <see cref="extraMovesPlay"/> while more moves cost nothing, and tells for how long.</summary>
    public required Panel EndlessMoves { get; init; }
    public required Caption EndlessTime { get; init; }

    private static bool IsInLevel => LoadSceneUtility.CurrentSceneName == LoadSceneUtility.Match3SceneName;

    public void FollowWin() => IsContinue = true;

    /// <summary>What a level beside the road is called, as it was offered last.</summary>
    public static TextKey TitleOf(int level) => latestBeside is { } latest && latest.Level == level ? latest.Title : "level.bonus";

    /// <summary>Offers a level of an event, or an extra one. A lost one is offered again under the same title.</summary>
    public static LevelStart? OpenBeside(int level, TextKey? title = null)
    {
        latestBeside = (level, title ?? TitleOf(level));
        return PopupSystem.GetOpenBuilder().SetType(PopupType.PopupLevelStart).SetPreparation(static box => ((LevelStart)box).besideRoad = latestBeside).Open<LevelStart>();
    }

    public override void Show()
    {
        base.Show();
        Friends.Mood = "happy";
        Friends.Greet();
        FillContent();
        foreach (var button in new[] { buttonPlay, playContinue }) PopupAnimationUtility.AnimateScale(button.Rect, Ease.OutBack, 0, 1, PlayTime, PlayDelay);
        ShowPlay();
        if (!isFilled) Begin();
        FollowEndless();
        SetProps();
        TakeBought();
    }

    /// <summary>Puts a prop into the basket or takes it out again; one that is missing is bought.</summary>
    public void onPropTouch(Prop prop)
    {
        var index = props.IndexOf(prop);
        if (index < 0 || GameManager_N.Instance is not { } game) return;
        var (type, model) = (Offered[index], ModelOf(index));
        if (model.locked)
        {
            prop.Shiver();
            Sounds.Play("crate");
            return;
        }
        if (model.isEndless) return;
        if (!model.isUsed && model.num < 1)
        {
            offered = prop;
            PropBuyBox.Open((int)type, SysteItemType.StartProp);
            return;
        }
        itemsSelected[index] = !model.isUsed;
        if (model.isUsed) game.ReduceSelectedStartProp(type, 1);
        else game.AddSelectedStatrProp(type, 1);
        prop.SetModel(ModelOf(index));
        prop.Squash();
        if (itemsSelected[index]) TutorManager.Instance?.TutoDone();
        SoundManager_N.Instance?.PropButtonSelect();
    }

    /// <summary>Inside a level, which is over by now, there is nothing to go back to but home.</summary>
    public void OnClose()
    {
        if (isPlay) return;
        if (!IsInLevel)
        {
            CloseInternal();
            return;
        }
        isPlay = true;
        if (LevelController.current is { } controller) controller.ComfirmQuitGame();
        else LevelExit.GoHome();
    }

    public override void GoBack() => OnClose();

    /// <summary>Inside a level a touch beside the box does not close it.</summary>
    public override bool CanClose() => !IsInLevel && base.CanClose();

    public override void Close(bool forceDestroying)
    {
        if (forceDestroying) IsContinue = false;
        base.Close(forceDestroying);
    }

    protected override void OnCreate() => ModelBinder.BindProp(nameof(ModelPropKey.UserStartProps), OnStartPropsChanged);

    protected override void OnFirstFrame() => CallRepeatedly(FollowClock, 1);

    protected override void OnFrame()
    {
        if (!updateProps) return;
        updateProps = false;
        SetProps();
    }

    protected override void OnDestroyed() => ModelBinder.UnbindProp(nameof(ModelPropKey.UserStartProps), OnStartPropsChanged);

    /// <summary>What was chosen stays chosen while the player is away for lives or props.</summary>
    private void Begin()
    {
        isFilled = true;
        GameManager_N.Instance?.ClearSelectedStartProp();
        var things = new TutorObj(TutorObj.Start);
        things.AddObject("start", buttonPlay);
        foreach (var (i, name) in new[] { "startStrip", "startSquare", "startColor" }.Index())
        {
            props[i].touchHander = onPropTouch;
            things.AddObject(name, props[i]);
        }
        TutorManager.Instance?.Register(TutorObj.Start, things);
        if (!IsContinue) TutorManager.Instance?.CheckActive(TutorManager.LEVEL_SCENE, LessonDelay, LevelId, -1, false);
    }

    /// <summary>Whoever buys a prop here wants it to come along.</summary>
    private void TakeBought()
    {
        if (offered is { } prop && ModelOf(props.IndexOf(prop)).num > 0) onPropTouch(prop);
        offered = null;
    }

    private void FillContent()
    {
        LevelId = besideRoad?.Level ?? PlayerData.GetLevel();
        Title.Key = besideRoad?.Title ?? ("level.title", LevelId);
        if (besideRoad is null && BonusDataManager.isBonus) Title.Label.Text += " " + Texts.Of("level.bonus");
        Decorate();
        Goals.Show(LevelOrder.PreviewGoals(LevelId));
    }

    /// <summary>At most one event has something to say of a level.</summary>
    private void Decorate()
    {
        var status = GameManager_N.Instance?.GetLevelStatus(LevelId);
        (decorator, decoration) = status is null
            ? default
            : ActivityFace.All.Select(face => (face, shown: face.InStartBox(status))).FirstOrDefault(static one => one.shown is not null);
        Fill(Strip, decoration?.Strip);
        Fill(Guests, decoration?.Above);
        MakeRoom(Strip.Active);
        Friends.Item.Active = decoration is not { Above: not null, KeepsFriends: false };

        static void Fill(SceneObject place, SceneObject? shown)
        {
            foreach (var old in place.Transform.Children.ToArray()) World.DestroyNow(old.Owner);
            place.Active = shown is not null;
            if (shown is null) return;
            ((RectTransform)place.Transform).Size = ((RectTransform)shown.Transform).Size;
            place.Add(shown);
        }
    }

    /// <summary>With a strip the card still leaves room above for whoever looks over it.</summary>
    private void MakeRoom(bool forStrip)
    {
        Goals.Height = forStrip ? LowGoals : UsualGoals;
        TakeAlong.Item.Active = !forStrip;
        Card.Get<Column>()!.Spacing = forStrip ? NarrowSpacing : UsualSpacing;
        var size = forStrip ? FriendsWithStrip : 1;
        Friends.Rect.LocalScale = new(size, size, 1);
    }

    private void ShowPlay() => (buttonPlay.Item.Active, playContinue.Item.Active) = (!IsContinue, IsContinue);

    private void OnStartPropsChanged(object? changeValue) => updateProps = true;

    private void SetProps()
    {
        for (var i = 0; i < props.Count; i++) props[i].SetModel(ModelOf(i));
    }

    /// <summary>What was there at the touch comes along, however long an advert before the level lasts.</summary>
    private void FollowClock()
    {
        // What lies over the box was asked for, and stays.
        if (isPlay || Attention.IsAway || PopupSystem.Instance?.IsOnTop(this) is not true) return;
        FollowEndless();
        if (decorator is not { Remaining: <= ActivityController.LastSecond }) return;
        // What the event has promised goes with it, and so do levels of its own.
        LevelsOfEvents.Between?.Invoke();
        if (decoration?.LetsIn is null) Decorate();
        else OnClose();
    }

    /// <summary>Props that cost nothing for a while come along unasked, and no longer once their time is over.</summary>
    private void FollowEndless()
    {
        if (isPlay || GameManager_N.Instance is not { } game) return;
        foreach (var (i, type) in Offered.Index())
        {
            var isEndless = !ModelOf(i).locked && EndlessSeconds(BoosterWords.Of(type)?.HeadStart) > 0;
            if (!(isEndless ? game.EndlessStartProps.Add(type) : game.EndlessStartProps.Remove(type))) continue;
            itemsSelected[i] = isEndless;
            game.SelectedStartPropDict[type] = isEndless ? 1 : 0;
            updateProps = true;
        }
        var seconds = EndlessSeconds(HeadStartBoosterType.Move);
        (EndlessMoves.Item.Active, extraMovesPlay.Item.Active) = (seconds > 0, seconds <= 0 && LevelId > PopupGameStart.LastLevelWithoutAdvert);
        DateTimeUtility.ToMinuteSecond(time, seconds);
        EndlessTime.Label.Text = $"{time}";
    }

    private static int EndlessSeconds(HeadStartBoosterType? booster) => booster is { } type ? PlayerData.current?.match3Data.GetInfinityRemainingTime(type) ?? 0 : 0;

    private StartPropModel ModelOf(int index)
    {
        var type = Offered[index];
        return new(type, UserModel.Current?.GetStartProp(type, true) ?? 0)
        {
            locked = !GameConfig.IsStartPropUnlock(type, PlayerData.GetLevel()),
            isUsed = itemsSelected[index],
            isEndless = GameManager_N.Instance?.EndlessStartProps.Contains(type) is true,
        };
    }
}
