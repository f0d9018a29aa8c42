using JxCore;
using Velvet.Actions;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>Moves, goals and what they fill, above the board. What flies to a goal lands here.</summary>
public sealed partial class LevelTopBar : Component
{
    public const string MOVES_START_UPDATE = "Level_Moves_Start_Update";

    /// <summary>The way between two goals; many stand closer.</summary>
    private const float GoalStep = 184;

    private readonly List<Require> requires = [];

    static LevelTopBar() => World.OnReset(static () => Current = null);

    public static LevelTopBar? Current { get; private set; }

    public required int ShownLevel { get; init; }
    public required TopBarMovesPanel movesPanel { get; init; }
    public required Label levelNum { get; init; }

    /// <summary>Holds the goals, or the coins once the level is won.</summary>
    public required RectTransform GoalRow { get; init; }
    public required SceneObject CoinGO { get; init; }

    /// <summary>Where coins fly to.</summary>
    public required Icon CoinGraphic { get; init; }
    public required Label LabelCoinCount { get; init; }
    public required Icon ProgressIcon { get; init; }

    private static LevelModel Level => LevelController.current!.level;

    /// <summary>Where pieces of a goal land, in the world or below an object.</summary>
    public Vector3 GetRequireTargetPos(int index, Transform? relativeTo = null)
    {
        if (index < 0 || index >= requires.Count) return default;
        var place = requires[index].FlyTarget;
        return relativeTo?.PointToLocal(place) ?? place;
    }

    /// <summary>The points of the attempt.</summary>
    public int Score { get; private set; }

    public void AddScore(int score) => Score += score;

    /// <summary>A goal's icon; none for a goal that there is not.</summary>
    public SceneObject? GetRequireObj(int index) => requires.ElementAtOrDefault(index)?.Owner;

    /// <summary>The goals and the moves with what stands around them, as lessons point at them.</summary>
    public SceneObject GetTargetObj() => GoalRow.Parent!.Owner;
    public SceneObject GetMoveTextObj() => movesPanel.Rect.Parent!.Owner;

    public Vector3 GetMovesPanelPos() => movesPanel.Rect.Position;

    protected override void OnCreate() => Current = this;

    protected override void OnFirstFrame()
    {
        levelNum.Show(LevelController.current!.Title ?? ("level.title", ShownLevel));
        movesPanel.SetMoves(Level.moves);
        CoinGO.Active = false;
        AddGoals();
        ShowProgress();
        Listen(true);
    }

    protected override void OnDestroyed()
    {
        Listen(false);
        if (ReferenceEquals(Current, this)) Current = null;
    }

    /// <summary>The goals are told on a sign before they stand here.</summary>
    public void HideGoals() => GoalRow.LocalScale = Vector3.Zero;

    public void ShowGoals()
    {
        GoalRow.LocalScale = Vector3.One;
        foreach (var goal in requires)
            Tween.Sequence()
                .Append(Tween.Scale(goal.Transform, new Vector3(1.2f, 1.2f, 1), 0.2f))
                .Append(Tween.Scale(goal.Transform, new Vector3(0.9f, 0.9f, 1), 0.1f))
                .Append(Tween.Scale(goal.Transform, Vector3.One, 0.1f))
                .On(goal.Transform);
    }

    private void AddGoals()
    {
        var goals = Level.targets;
        var step = MathF.Min(GoalStep, GoalRow.Width / Math.Max(1, goals.Count));
        for (var i = 0; i < goals.Count; i++)
        {
            var goal = Require.New("Goal", At((i - (goals.Count - 1) / 2f) * step, 0, MathF.Min(150, step - 8), 150));
            GoalRow.Owner.Add(goal.Owner);
            goal.InitView(RequireType.LevelTopBar, goals[i]);
            requires.Add(goal);
        }
    }

    private void Listen(bool on)
    {
        if (on)
        {
            ModelBinder.BindProp(nameof(ModelPropKey.LevelTargets), OnTargetsChanged);
            ModelBinder.BindProp(nameof(ModelPropKey.LevelTargetsInstantly), OnTargetsChangedInstantly);
            EventManager.RegisterEvent(LevelModel.LEVEL_MOVES_VIEW_UPDATE_INSTANT, OnMovesViewUpdated);
            EventManager.RegisterEvent(MOVES_START_UPDATE, OnMovesViewStartUpdated);
            return;
        }
        ModelBinder.UnbindProp(nameof(ModelPropKey.LevelTargets), OnTargetsChanged);
        ModelBinder.UnbindProp(nameof(ModelPropKey.LevelTargetsInstantly), OnTargetsChangedInstantly);
        EventManager.UnregisterEvent(LevelModel.LEVEL_MOVES_VIEW_UPDATE_INSTANT, OnMovesViewUpdated);
        EventManager.UnregisterEvent(MOVES_START_UPDATE, OnMovesViewStartUpdated);
    }

    /// <summary>A piece has landed.</summary>
    private void OnTargetsChanged(object? change)
    {
        if (!Owner.ActiveInScene || change is not TargetModelChangeInfo { targetModel: { } goal } info) return;
        var index = Level.targets.IndexOf(goal);
        if (index < 0 || requires[index] is not { Completed: false } shown) return;
        goal.NumFlyArrived++;
        shown.num = Math.Max(0, shown.num + info.changeValue);
        if (info.showAnim) shown.ShowCollectAnimAndPlaySound();
        if (goal.TypeN is ItemType_N.Collection) shown.ShowParticleEffect("Effects/Particle/target/arrived_target", 3);
        if (goal.isComplete && shown.num == 0) Complete(shown, goal);
    }

    /// <summary>The tick waits until the picture has taken the last piece in.</summary>
    private void Complete(Require shown, TargetModel goal)
    {
        ModelBinder.OnPropChanged(nameof(ModelPropKey.LevelTargetSatisfied), goal);
        shown.Owner.RunActions(new JxDelayTime(0.5f), new JxCallFunc(() =>
        {
            shown.ShowCompleteAnim();
            SoundManager_N.Instance?.TargetCompleted();
        }));
    }
}
