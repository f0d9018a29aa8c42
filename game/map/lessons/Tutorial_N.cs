using System.Collections;
using System.Globalization;
using Velvet.Actions;

namespace Velvet.HomeMap;

/// <summary>
/// A lesson of the map. It lifts one thing over a veil, points at it, and ends when that thing is touched, or after a while.
/// Things of the scene are named by their paths.
/// </summary>
public sealed class Tutorial_N : Component
{
    public const string StartProjectEvents = "StartProjectEvents", FinishProjectEvents = "FinishProjectEvents", ArrowImage = "ArrowImage", DialogView = "DialogView";

    private const int OverTarget = 10;

    private readonly List<SceneObject> hidden = [];
    private TutorialedObj? tutorialedObj;
    private Transform? targetParentBak;
    private SceneObject? clickTarget;
    private SceneObject? arrowPostionObj;
    private RectTransform? contentTrans;
    private SceneObject? arrow;

    /// <summary>The object that holds what happens at the end; it may hang elsewhere by then.</summary>
    private SceneObject? last;
    private int place;
    private bool isOver;

    /// <summary>Seconds after which it ends by itself; below 0 it waits.</summary>
    public float autoFinishTimeLength = -1;

    /// <summary>What is lifted; without a path <see cref="_target"/>.</summary>
    public string _targetPath = "";
    public string[] _unvisibleTargetPaths = [];

    /// <summary>What has to be touched; anything when there is none.</summary>
    public string _clickTargetPath = "";
    public string _arrowPostionObjPath = "";

    /// <summary>The lesson that follows at once.</summary>
    [Names<SceneObject>("Tutorials/")] public string readyTutorialName = "";

    /// <summary>Seconds in which touches do not count yet.</summary>
    public float clickDelayTime;
    public SceneObject? _target;

    public SceneObject? ClickTarget => clickTarget;
    public new int Id => ExtractId(Owner.Name);

    /// <summary>The number before the first dot of a name.</summary>
    public static int ExtractId(string name) => int.Parse(name.Split('.')[0], CultureInfo.InvariantCulture);

    public void Play()
    {
        Owner.FadeIn();
        Execute(Owner.Find(StartProjectEvents));
        last = Owner.Find(FinishProjectEvents);
        if (_targetPath.Length > 0) _target = World.Find(_targetPath);
        tutorialedObj = _target?.Get<TutorialedObj>();
        arrow = Owner.Find(ArrowImage);
        if (tutorialedObj is not null) HoldContent();
        clickTarget = (_clickTargetPath.Length > 0 ? World.Find(_clickTargetPath) : null) ?? Owner;
        arrowPostionObj = _arrowPostionObjPath.Length > 0 ? World.Find(_arrowPostionObjPath) : null;
        StartRoutine(Lift());
        EventTriggerListener.Get(clickTarget).onClick += OnClickTarget;
        TutorialManager_N.Current?.StartATutorial(this);
        if (autoFinishTimeLength > 0) Owner.RunActions(new JxDelayTime(autoFinishTimeLength), new JxCallFunc(Stop));
    }

    public void Stop()
    {
        if (!Clear()) return;
        Execute(last);
        TutorialManager_N.Current?.FinishATutorial(this);
    }

    /// <summary>What is lifted by its layer stays in the light until the veil has gone, unless another lesson begins.</summary>
    public void PutDown()
    {
        if (tutorialedObj is { } lifted && lifted != null) lifted.End();
        tutorialedObj = null;
    }

    /// <summary>Goes without having taught anything, because something else is shown now.</summary>
    public void Leave()
    {
        if (Clear()) TutorialManager_N.Current?.RemoveTutorial(this);
    }

    protected override void OnCreate() => Owner.Name = Owner.Name.Replace("(Clone)", "", StringComparison.Ordinal);

    protected override void OnFrame()
    {
        if (clickDelayTime > 0) clickDelayTime -= Clock.Delta;
        PlaceArrow();
    }

    protected override void OnDestroyed()
    {
        if (!World.IsQuitting) PutDown();
    }

    /// <summary>Everything is as it was before; false when it already was.</summary>
    private bool Clear()
    {
        if (isOver) return false;
        isOver = true;
        Owner.FadeOut().Then(() => World.Destroy(Owner));
        foreach (var item in hidden) item.Active = true;
        PutBack();
        if (clickTarget != null) EventTriggerListener.Get(clickTarget).onClick -= OnClickTarget;
        return true;
    }

    private void OnClickTarget(SceneObject touched)
    {
        if (clickDelayTime <= 0) Stop();
    }

    private static void Execute(SceneObject? steps)
    {
        foreach (var step in steps?.GetAll<ProjectBaseEvent>() ?? []) step.Execute();
    }

    /// <summary>What points and talks lies over a target that is lifted by its layer.</summary>
    private void HoldContent()
    {
        var children = Transform.Children.ToList();
        var content = new SceneObject("Content", contentTrans = new RectTransform().Fill());
        Owner.Add(content);
        foreach (var child in children) child.SetParent(content.Transform, keepWorld: false);
    }

    private IEnumerator Lift()
    {
        var points = arrow is not null && arrowPostionObj is not null;
        if (points) arrow!.Active = false;
        yield return null;
        if (isOver) yield break;
        if (points) arrow!.Active = true;
        contentTrans?.Owner.Add(new Canvas { OverridesSorting = true, SortingLayer = SortingLayers.Find(TutorialedObj.Layer), SortingOrder = OverTarget });
        LiftTarget();
        PlaceArrow();
    }

    private void LiftTarget()
    {
        if (_target == null) return;
        foreach (var path in _unvisibleTargetPaths)
        {
            if (World.Find(path) is not { } item) continue;
            item.Active = false;
            hidden.Add(item);
        }
        if (tutorialedObj is { } lifted)
        {
            lifted.Begin();
            return;
        }
        (targetParentBak, place) = (_target.Transform.Parent, _target.Transform.SiblingIndex);
        _target.Transform.SetParent(Transform, keepWorld: true);
        _target.Transform.MoveFirst();
    }

    private void PutBack()
    {
        if (_target == null || targetParentBak is not { } parent) return;
        _target.Transform.SetParent(parent, keepWorld: true);
        _target.Transform.SiblingIndex = place;
    }

    private void PlaceArrow()
    {
        if (arrow is null || arrowPostionObj == null) return;
        var thing = arrowPostionObj.Transform;
        arrow.Transform.Position = thing is RectTransform element ? ScreenPlace.PointedAt(element) : thing.Position;
    }
}
