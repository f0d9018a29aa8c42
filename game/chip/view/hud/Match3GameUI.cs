using Match3;
using Popup;

namespace Velvet.ChipCore;

/// <summary>What stands around the chip board: moves and goals above it, boosters below it.</summary>
public sealed partial class Match3GameUI : Component
{
    private const float SlideTime = 0.35f;

    /// <summary>From here on each move is pointed out.</summary>
    private const int FewMoves = 5;

    /// <summary>Seconds between two stars over a goal.</summary>
    private const float StarPause = 0.1f;

    private readonly Dictionary<CollectBlockType, GoalCounter> dicCollectObjs = [];
    private UIEdgeSnapPosition countsPlace = null!;
    private UIEdgeSnapPosition trayPlace = null!;
    private float lastStar = float.NegativeInfinity;

    static Match3GameUI() => World.OnReset(static () => Instance = null!);

    public static Match3GameUI Instance { get; private set; } = null!;

    public required LevelCounts Counts { get; init; }
    public required BoosterTray Tray { get; init; }
    public required BoosterPanelView Boosters { get; init; }
    public required CurrencyUIView Currencies { get; init; }

    /// <summary>A new level: its moves, its goals and its number.</summary>
    public void Reset(MapData level)
    {
        movesInFlight = 0;
        SetMoveCount(level.moveCount);
        Counts.Title.Show(("level.title", level.gid));
        foreach (var counter in dicCollectObjs.Values) World.Destroy(counter.Item);
        dicCollectObjs.Clear();
        ShowBonusCoin(false);
        var goals = ChipGoals.Of(level);
        var width = float.Min(Counts.GoalRow.Rect.Width / int.Max(goals.Count, 1), 260);
        foreach (var (i, goal) in goals.Index())
        {
            var counter = new GoalCounter(
                goal.Type.ToString(), goal.Picture, RectTransform.At((i - (goals.Count - 1) / 2f) * width, -8, width - 10, 112), goal.Count);
            Counts.GoalRow.Owner.Add(counter);
            dicCollectObjs[goal.Type] = counter;
        }
        AnimationController.Instance?.RegistGoalAnimation(dicCollectObjs.Keys);
    }

    /// <summary>The chips have another look.</summary>
    public void DressGoals()
    {
        foreach (var (type, counter) in dicCollectObjs) counter.Picture = ChipGoals.PictureOf(type, MapData.main);
    }

    public void SetMoveCount(int count)
    {
        count = Math.Max(0, count - movesInFlight);
        Counts.Moves.ShowAtOnce(count);
        if (count > FewMoves || GameMain.main.isBonusTime) return;
        Tween.KillOf(Counts.Moves.Transform, toEnd: true);
        Tween.Scale(Counts.Moves.Transform, 2, 0.2f).Loop(2, backAndForth: true);
    }

    public void UpdateCollect(CollectBlockType type, int count)
    {
        if (!dicCollectObjs.TryGetValue(type, out var counter)) return;
        if (count < counter.Count) counter.Feed();
        counter.Show(count);
        if (Clock.Now - lastStar < StarPause) return;
        lastStar = Clock.Now;
        SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.BringDownUIEffectDecrease).ShowAt(counter.Target.Position, 0.9f);
    }

    /// <summary>Where a piece of a goal flies to.</summary>
    public Vector3 GetCollectObjectGameCameraPosition(CollectBlockType type) =>
        countsPlace.InPlace(dicCollectObjs.TryGetValue(type, out var counter) ? counter.Target.Position : Counts.GoalRow.Position).WithZ(0);

    public void Show(bool animation) => Slide(true, animation);
    public void Hide(bool animation) => Slide(false, animation);

    protected override void OnCreate()
    {
        Instance = this;
        (countsPlace, trayPlace) = (new(Counts.Rect, new(-1.2f, 0)), new(Tray.Rect, new(0, -1.4f)));
        Tray.Shop.Clicked.Add(static () => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open());
        Skip.Clicked.Add(static () => GameMain.main.SkipFestival());
        Skip.Item.Active = false;
        BonusCoin.Picture.Add(bonusCoinAnim);
    }

    private void Slide(bool isShown, bool animation)
    {
        foreach (var place in new[] { countsPlace, trayPlace })
        {
            place.SetPositionVisibility(animation ? !isShown : isShown);
            if (!animation) continue;
            if (isShown) place.Show(SlideTime, doKill: true);
            else place.Hide(SlideTime, doKill: true);
        }
    }
}
