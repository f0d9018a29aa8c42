using JxCore;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>The button of the task list. A mark at its corner tells of a new task, or of stars for one that waits, until the list is opened.</summary>
[Plays("Map/Icons/caution", CAUSION_ANIM_IN, CAUSION_ANIM_STILL, CUASION_ANIM_OUT)]
public sealed class ButtonHome : Component
{
    private const string CAUSION_ANIM_IN = "in", CAUSION_ANIM_STILL = "still", CUASION_ANIM_OUT = "out";
    private const string SeenMessage = "HIDE_NEW_TASK_POPUP";
    private const float WaitBeforeInTime = 0.25f;

    /// <summary>The mark is drawn larger than it stands there.</summary>
    private const float Size = 0.68f;

    private float time;
    private State state = State.Still;
    private bool isUp;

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
        if (User is { NewTaskAvailable: true } user && caution.AnimationState is { } animations)
        {
            user.NewTaskAvailable = false;
            (state, isUp) = (State.Still, false);
            animations.SetAnimation(0, CUASION_ANIM_OUT, false);
            ModelBinder<string>.Invoke(SeenMessage);
        }
        MapScreen.ShowTasks();
    }

    protected override void OnEnabled()
    {
        caution.Transform.LocalScale = Vector3.Zero;
        if (User is { } user && TaskConfig.Current.items.Values.Any(task => CanBegin(user, task))) user.NewTaskAvailable = true;
        (state, isUp) = (State.Still, false);
    }

    protected override void OnFrame()
    {
        if (state == State.Still)
        {
            if (User is { NewTaskAvailable: true } && !isUp) (state, time) = (State.WaitingBeforeInAnimation, WaitBeforeInTime);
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

    private static bool CanBegin(UserModel user, TaskItem task) =>
        user.GetTaskInfo(task.id).Status == TaskStatus.Active && Builders.CanPay(user, task)
            && AreaConfig.Current.GetItem(task.areaId)?.MapType == user.CurrentMap.ToString();

    private void ComeIn()
    {
        isUp = true;
        caution.Transform.LocalScale = new(Size, Size, 1);
        caution.AnimationState?.SetAnimation(0, CAUSION_ANIM_IN, false);
        (state, time) = (State.In, MiscUtils.SkelAnimationTime(caution, CAUSION_ANIM_IN));
    }
}
