namespace Velvet.GridCore;

/// <summary>One step of a lesson, from its turn until the player has done it.</summary>
public sealed partial class TutorLayer : Component
{
    /// <summary>
    /// What ends a step: a swap, or two taps on its only cell; a touch after reading; a touch at any time;
    /// a touch after reading, which does not change what the player may do on the board; the use of a prop;
    /// a touch after reading, with which hints begin.
    /// </summary>
    public const int SWAP_TYPE = 0, SHOW_TYPE = 1, BTN_TYPE = 2, CLICKBOARD_TYPE = 3, USE_PROP = 4, DISPLAY_TYPE = 5;

    /// <summary>The board takes no touches for so long after a taught swap.</summary>
    private const float Pause = 1.5f;

    private TutorObj group = null!;
    private TutorStep step = null!;
    private float showDelay, createTime;

    /// <summary>What is to be read has come to rest.</summary>
    private bool btnShowed;
    private bool isOver;

    public HashSet<GridPosition> highlightPoses { get; } = [];

    private static LevelController? Level => LevelController.current;
    private static tutoBtn Canvas => TutorManager.Instance!.GetTutoCanvas();

    public static TutorLayer Create(TutorObj obj, TutorStep tutoJson, float showDelay)
    {
        var layer = new TutorLayer { group = obj, step = tutoJson, showDelay = showDelay };
        _ = new SceneObject("tutoLayer") { layer };
        if (Level is { } level) layer.Hold(level);
        // The box before a level has lessons of its own; those of the board wait until it is seen.
        if (obj.SceneName == TutorObj.Level) Attention.WhenFree(layer, layer.SetUp);
        else layer.SetUp();
        Level?.StopSwapHint();
        return layer;
    }

    /// <summary>Ends this step and goes on to the next one. Gives the kind of the step that has ended.</summary>
    public int TutoDone()
    {
        if (step.IsLast) UserModel.Current?.SetTutorPassed(step.Level);
        TakeDown();
        if (UserModel.Current is { } user) user.TutorIndex = step.nextIndex;
        TutorManager.CurrentSceneTutor = LevelController.InLvTutorIndex = step.nextIndex;
        if (Level is { } level) LetGo(level);
        if (step.actNext > 0) TutorManager.Instance!.ActiveNext(step.delayActive);
        World.Destroy(Owner);
        return step.tutoType;
    }

    /// <summary>Who leaves in the middle of a lesson finds the interface as it was.</summary>
    protected override void OnDestroyed()
    {
        if (!isOver && !World.IsQuitting) TakeDown();
    }

    private void SetUp()
    {
        createTime = Clock.Now;
        var canvas = Canvas;
        var change = canvas.InitLayer(step);
        canvas.Touched += OnTouched;
        canvas.OnButoBtnShow += OnButoBtnShow;
        StartRoutine(ShowTutoLayer(change));
    }

    /// <summary>The board waits until the step is shown.</summary>
    private void Hold(LevelController level)
    {
        level.TutorReferenceCount++;
        if (step.tutoType is CLICKBOARD_TYPE) return;
        level.MustUsePropWhenShowTutor = step.tutoType is USE_PROP;
        level.IsShowTutor = step.tutoType is not USE_PROP;
        if (step.tutoType is not USE_PROP) level.CanUsePropWhenShowTutor = step.useProp;
    }

    private void LetGo(LevelController level)
    {
        level.TutorReferenceCount--;
        if (step.tutoType is SWAP_TYPE) level.BlockBackBtn(Pause);
        else if (step.tutoType is USE_PROP) level.MustUsePropWhenShowTutor = false;
        else if (step.tutoType is not CLICKBOARD_TYPE) (level.IsShowTutor, level.CanUsePropWhenShowTutor) = (level.IsShowTutor && step.actNext > 0, true);
    }

    private void OnButoBtnShow() => btnShowed = true;

    /// <summary>A touch goes on once everything could be read.</summary>
    private void OnTouched()
    {
        if (step.tutoType is SWAP_TYPE or USE_PROP || step.touchDelay < 0 || (!btnShowed && step.tutoType is not BTN_TYPE)) return;
        if (Clock.Now - createTime > step.touchDelay) TutorManager.Instance!.TutoDone();
    }
}
