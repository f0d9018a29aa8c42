using JxCore;

namespace Velvet.GridCore;

/// <summary>
/// Leads through the lessons of the third board. It knows the steps of all levels, and asks whether one is due whenever the board rests;
/// <see cref="TutorLayer"/> shows it.
/// </summary>
public sealed partial class TutorManager : Singleton_N<TutorManager>
{
    /// <summary>Where a step is asked for.</summary>
    public const int MAP_SCENE = 0, LEVEL_SCENE = 1;

    private readonly Dictionary<int, TutorStep> steps = [];
    private readonly Dictionary<int, int> firstOfLevel = [];
    private readonly Dictionary<int, int> firstOfMap = [];
    private readonly Dictionary<string, TutorObj> groups = [];
    private readonly List<TutorLayer> layers = [];
    private tutoBtn? canvas;

    /// <summary>The lesson with which the present level began.</summary>
    private int startResetIndex;

    static TutorManager() => World.OnReset(static () => CurrentSceneTutor = 0);

    /// <summary>The step that the present scene has reached; 0 until it is looked for.</summary>
    public static int CurrentSceneTutor { get; set; }

    /// <summary>A step is shown.</summary>
    public static bool isTutorAct => IsInstantiated && Instance?.Canvas?.Owner.IsShown is true;

    /// <summary>The only cells that can be moved; none when all can.</summary>
    public List<CellModel> CtrlList { get; } = [];

    /// <summary>What the steps are shown on; it belongs to the scene in which it was first asked for.</summary>
    internal tutoBtn? Canvas => canvas == null ? null : canvas;

    private static UserModel? User => UserModel.Current;

    public void Register(string keyStr, TutorObj? obj)
    {
        if (obj is not null) groups[keyStr] = obj;
    }

    public static void UnRegist(string keyStr)
    {
        if (IsInstantiated) Instance?.groups.Remove(keyStr);
    }

    public TutorObj? GetTutorObj(string keyStr) => groups.GetValueOrDefault(keyStr);

    public tutoBtn GetTutoCanvas() => Canvas ?? (canvas = tutoBtn.Build());

    /// <summary>Shows the canvas in front of the camera of the scene.</summary>
    public void ResetCam() => GetTutoCanvas().Owner.Active = true;

    protected override void OnCreate() => Init();

    /// <summary>Reads the steps. One that cannot be read is named in the log, and the others stay.</summary>
    private void Init()
    {
        ConfigTable.Read("tutoConf", "TutorManager::Init: Config", (_, row) =>
        {
            var step = new TutorStep(row);
            steps.Add(step.tutoIndex, step);
            var first = step.actScene == TutorObj.Level ? firstOfLevel : firstOfMap;
            first[step.actLv] = Math.Min(first.GetValueOrDefault(step.actLv, int.MaxValue), step.tutoIndex);
        });
    }
}
