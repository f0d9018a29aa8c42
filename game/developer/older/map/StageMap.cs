using Velvet.BoardCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>The scene of the stage map with its car port, and the way from there into a level and back.</summary>
public sealed class StageMap : Component
{
    public const string SceneName = "stage-map";

    static StageMap() => World.OnReset(static () => Leave = static () => { });

    /// <summary>Leads out of the map.</summary>
    public static Action Leave { get; set; } = static () => { };

    /// <summary>The level behind a stage.</summary>
    public static int LevelOf(int stage) => LevelRoad.LevelsOf(LevelBoard.Jellies)[stage];

    /// <summary>Plays a stage. Its stars are taken along to the map.</summary>
    public static void Play(int stage)
    {
        var level = LevelOf(stage);
        var visitor = StageVisitor.Welcome();
        Rehearsal.Begin(level, () => BoardStage.BuildScene(level), () =>
        {
            visitor.Played = Rehearsal.IsWon == true
                ? new(stage, StageWay.StarsFor(MatchManager.Instance.MovesLeft ?? 0), MatchManager.Instance.GameScore)
                : null;
            Scenes.Load(SceneName);
        });
    }

    public static void Build() => Build(GAMESTATE.WorldMap);

    /// <summary>Begins with one of its screens.</summary>
    public static void Build(GAMESTATE first)
    {
        SceneSetup.AddCamera(new());
        _ = new SceneObject("Pool") { new ObjectPool() };
        var (map, port) = (UI_WorldMap.New(), UI_CarPort.New());
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, Distance = 50 }).Add(new SceneObject("Screens", new RectTransform().Fill())
        {
            new GameManager { FirstState = first, m_UIRootInfo = { map, port } },
            new StageMap(),
            map.Owner,
            port.Owner,
        });
    }

    /// <summary>A full picture that stays as it is drawn, in the middle of any screen.</summary>
    internal static SceneObject Land([Names<Sprite>] string picture) => new("Land", At(0, 0, 1080, 1920))
    {
        new Image { Sprite = Resources.Picture(picture), TakesTouches = false },
    };

    protected override void OnCreate()
    {
        StageVisitor.Welcome();
        TableDataManager.Instance.Load_FoodTruck();
        TableDataManager.Instance.Load_FreeCoinReward();
        GameManager.Instance.m_GameData.LoadData_PlayerPrefs();
    }

    protected override void OnFrame()
    {
        if (!BackKey.IsPressed || !GameManager.Instance.m_isTouch) return;
        if (Popup_Manager.Shown is [.., var top]) top.BackButtonClick();
        else GameManager.Instance.m_CrruntUI?.GoBack();
    }
}
