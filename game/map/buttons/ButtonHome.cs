using JxCore;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>
/// The button of the task list. A mark at its corner tells of a new task, or of stars for one that waits,
/// until the list is opened or no task can be begun any more.
/// </summary>
[Plays("Map/Icons/caution", CAUSION_ANIM_IN, CAUSION_ANIM_STILL, CUASION_ANIM_OUT)]
public sealed class ButtonHome : Component
{
    private const string CAUSION_ANIM_IN = "in", CAUSION_ANIM_STILL = "still", CUASION_ANIM_OUT = "out";
    private const string SeenMessage = "HIDE_NEW_TASK_POPUP";
    private const float WaitBeforeInTime = 0.25f;

    /// <summary>The mark's size on the button, as a share of the size in which it is drawn.</summary>
    private const float Size = 0.68f;

    private float time;
    private State state = State.Still;
    private bool isUp;

    /// <summary>The mark has to be looked at anew: there may be no task left to begin.</summary>
    private bool isInDoubt;

    private enum State
    {
        WaitingBeforeInAnimation,
        In,
        Still,
    }

    public required MySkeletonGraphic caution { get; init; }

    private static UserModel? User => UserModel.Current;

    public static PushButton AddTo(SceneObject screen, RectTransform place)
    {
        var tasks = new PushButton("Tasks", ButtonLook.Side, place) { Icon = "map-ui/tasks", Sound = "tab" };
        var mark = new MySkeletonGraphic { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Map/Icons/caution"), TakesTouches = false };
        var home = new ButtonHome { caution = mark };
        tasks.Add(new SceneObject("News", RectTransform.Pinned(Alignment.UpperRight, -14, -12, 0, 0)) { mark });
        tasks.Add(home);
        tasks.Clicked.Add(home.OnClick);
        screen.Add(tasks);
        return tasks;
    }

    public void OnClick()
    {
        if (User is { NewTaskAvailable: true })
        {
            Go();
            ModelBinder<string>.Invoke(SeenMessage);
        }
        MapScreen.ShowTasks();
    }

    protected override void OnCreate() => ModelBinder.BindProp(nameof(ModelPropKey.UserStar), OnStarsChanged);

    protected override void OnDestroyed() => ModelBinder.UnbindProp(nameof(ModelPropKey.UserStar), OnStarsChanged);

    protected override void OnEnabled()
    {
        caution.Transform.LocalScale = Vector3.Zero;
        if (HasTask()) User!.NewTaskAvailable = true;
        (state, isUp) = (State.Still, false);
    }

    protected override void OnFrame()
    {
        if (isInDoubt && User is { NewTaskAvailable: true } && !HasTask()) Go();
        isInDoubt = false;
        if (state == State.Still)
        {
            if (User is { NewTaskAvailable: true } && !isUp) (state, time, isInDoubt) = (State.WaitingBeforeInAnimation, WaitBeforeInTime, true);
            return;
        }
        time -= Clock.Delta;
        if (time >= 0) return;
        if (state == State.WaitingBeforeInAnimation) ComeIn();
        else
        {
            state = State.Still;
            caution.AnimationState?.SetAnimation(0, CAUSION_ANIM_STILL, true);
        }
    }

    private static bool HasTask() => User is { } user && TaskConfig.Current.items.Values.Any(task => CanBegin(user, task));

    private static bool CanBegin(UserModel user, TaskItem task) =>
        user.GetTaskInfo(task.id).Status == TaskStatus.Active && Builders.CanPay(user, task)
            && AreaConfig.Current.GetItem(task.areaId)?.MapType == user.CurrentMap.ToString();

    /// <summary>Looked at in the next frame: the task that these stars have paid for counts as begun only then.</summary>
    private void OnStarsChanged(object? value) => isInDoubt = true;

    private void Go()
    {
        User!.NewTaskAvailable = false;
        if (isUp) caution.AnimationState?.SetAnimation(0, CUASION_ANIM_OUT, false);
        (state, isUp) = (State.Still, false);
    }

    private void ComeIn()
    {
        isUp = true;
        caution.Transform.LocalScale = new(Size, Size, 1);
        caution.AnimationState?.SetAnimation(0, CAUSION_ANIM_IN, false);
        (state, time) = (State.In, MiscUtils.SkelAnimationTime(caution, CAUSION_ANIM_IN));
    }
}
