using System.Collections;
using JxCore;
using Popup;
using Velvet.Sessions;

namespace Velvet.HomeMap;

/// <summary>The house on the hill, or the island: everything that stands there as the player has made it, and what can be done with it.</summary>
public sealed partial class MapScreen : Component
{
    internal const float HudTime = 0.25f;
    private const float MusicFade = 0.5f;
    private const float ArrivalZoom = 1.15f;
    private const float ArrivalTime = 1;

    private readonly Dictionary<string, MapEnviromentObject> objects = [];
    private bool isStale;

    /// <summary>It pulses as long as a finger rests on it.</summary>
    private MapEnviromentObject? held;

    /// <summary>None where the map is not shown.</summary>
    public static MapScreen? Current => SingleObject.Get<MapScreen>();

    public required MapType Map { get; init; }

    /// <summary>Lies flat; whatever stands on the map is placed on it in x and y.</summary>
    public required SceneObject Ground { get; init; }

    /// <summary>The canvas over the map.</summary>
    public required SceneObject Screen { get; init; }

    /// <summary>Buttons and bubble, which make room for what the map shows.</summary>
    public required FadeGroup Hud { get; init; }

    /// <summary>All that lies over the map.</summary>
    public required FadeGroup Over { get; init; }
    public required MapCamera Camera { get; init; }
    public required TaskFlow Tasks { get; init; }
    public required MapMain Main { get; init; }

    public IReadOnlyCollection<MapEnviromentObject> Objects => objects.Values;

    /// <summary>Something can begin: what lies over the map, such as a lesson, decides itself what it lets through.</summary>
    public bool IsFree => !Tasks.IsBusy && MapShow.Current is not { IsPlaying: true }
        && !MapClouds.IsUnderWay && !LoadingScreenController.HidesScene && !LoadSceneUtility.IsLoading;

    /// <summary>Nobody talks, nothing is shown and nothing is open.</summary>
    public bool IsAtRest => IsFree && !UIBoxOverlay.HasBox() && PopupSystem.Instance?.IsShowingPopup() is not true;

    /// <summary>There is no lesson either, and no short message to read.</summary>
    public bool IsQuiet => IsAtRest && !PopupUtility.IsTelling && TutorialManager_N.Current?.TutorialN == null;

    private static UserModel? User => UserModel.Current;

    public MapEnviromentObject? Find(string id) => objects.GetValueOrDefault(id);

    /// <summary>What a task puts on this map.</summary>
    public List<MapEnviromentObject> ObjectsOf(string task) =>
        [.. objects.Values.Where(thing => thing.MapObjectItem is { } item && item.activeTasks.Exists(group => group.Contains(task)))];

    /// <summary>Shows a thing as it stands now.</summary>
    public void Refresh(MapEnviromentObject thing)
    {
        if (User is not { } user || thing.MapObjectItem is not { } item) return;
        var (index, isShown) = (ShownSkin(user, item), item.IsShow(user) && !MapLooks.IsHidden(thing.id));
        // What stays the same stays as the player has left it: a lamp may be off.
        if (index == thing.CurrentSkinIndex && (thing.CurrSkin is not { } last || last.Active == isShown)) return;
        Show(thing, index, isShown);
    }

    /// <summary>Shows a look of a thing, chosen or only tried.</summary>
    public void Show(MapEnviromentObject thing, int look) => Show(thing, look, isShown: true);

    public void ShowHud(bool isShown)
    {
        Hud.BlocksTouches = isShown;
        Tween.Fade(Hud, isShown ? 1 : 0, HudTime);
    }

    /// <summary>Opens the list of tasks.</summary>
    public static void ShowTasks()
    {
        if (Current is { IsFree: true }) PopupPanelManager.Show<TaskListBox>();
    }

    protected override void OnCreate()
    {
        if (User is { } user) Builders.FinishDue(user);
        foreach (var thing in Ground.GetAllBelow<MapEnviromentObject>()) objects[thing.id] = thing;
        ModelBinder.BindProp(nameof(ModelPropKey.UserTask), OnTasksChanged);
        EventManager.RegisterEvent<HashSet<string>>(MapObjectConfig.ITEMS_SPECIAL_ACTIVCE_COUNT_CHANGE, OnSpecialsChanged);
        foreach (var thing in objects.Values)
        {
            Refresh(thing);
            EventTriggerListener.Get(thing.Owner).onClick += _ => OnThingTouched(thing);
        }
    }

    protected override void OnFirstFrame()
    {
        AudioManager.Instance?.CrossOut(MusicFade, stop: true, null);
        SoundManager_N.Instance?.PlayMapBGM(Map);
        UserInfo.Current?.SetBase(new(setAll: true));
        CallRepeatedly(FinishDue, 1);
        StartRoutine(Arrive());
    }

    protected override void OnFrame()
    {
        // Two fingers bring the map nearer; anywhere else they would press two buttons at once.
        Pointer.MultiTouch = IsAtRest;
        if (isStale) RefreshAll();
        foreach (var thing in objects.Values)
        {
            thing.Step();
            // A thing that is still to be built has no look to change.
            if (thing is { isHold: true, isShow: false, CurrentSkinIndex: >= 0 } && IsFree) ShowRing(thing);
        }
        if (held is { isHold: false } left)
        {
            MapObjectSeletedEffect.Cancel(left.Owner);
            held = null;
        }
        if (BackKey.IsPressed && IsAtRest) HomeScene.GoToDressingRoom();
    }

    protected override void OnDestroyed()
    {
        ModelBinder.UnbindProp(nameof(ModelPropKey.UserTask), OnTasksChanged);
        EventManager.UnregisterEvent<HashSet<string>>(MapObjectConfig.ITEMS_SPECIAL_ACTIVCE_COUNT_CHANGE, OnSpecialsChanged);
        SoundManager_N.Instance?.StopBGMusic();
        Pointer.MultiTouch = false;
    }

    /// <summary>The clouds part, the hill comes to rest, and the way to the next level jumps in last.</summary>
    private IEnumerator Arrive()
    {
        MapClouds.Part();
        Hud.Alpha = 0;
        Camera.LookAt(Vector2.Zero, ArrivalZoom, 0);
        yield return Wait.Until(static () => !LoadingScreenController.HidesScene);
        Camera.LookAtAll(ArrivalTime);
        yield return Wait.Seconds(ArrivalTime / 2);
        ShowHud(true);
        yield return Wait.Seconds(HudTime);
        MapClouds.LetThrough();
        Main.Hop();
    }

    /// <summary>What was built stays as it was until its end is shown.</summary>
    private static int ShownSkin(UserModel user, MapObjectItem item)
    {
        var unseen = item.activeTasks.FindIndex(group => group.Exists(user.EndedBuilds.Contains));
        return unseen >= 0 ? unseen - item.activeTasks.Count : item.Skin(user);
    }

    /// <summary>Only a look that is seen lets the thing be touched, so it is switched first.</summary>
    private static void Show(MapEnviromentObject thing, int look, bool isShown)
    {
        if (thing.GetSkin(look) is { } skin) skin.Active = isShown;
        thing.SetSkin(look);
    }

    private void ShowRing(MapEnviromentObject thing)
    {
        if (EditorPressProgress.Current is not { } ring) return;
        thing.isShow = true;
        MapObjectSeletedEffect.Selected((held = thing).Owner);
        ring.Show(Pointer.Position.X, Pointer.Position.Y);
    }

    private static void FinishDue()
    {
        if (User is { } user) Builders.FinishDue(user);
    }

    private void OnTasksChanged(object? task) => isStale = true;
    private void OnSpecialsChanged(HashSet<string> changed) => isStale = true;

    private void RefreshAll()
    {
        isStale = false;
        // Things that are being shown change when their moment has come.
        foreach (var thing in objects.Values) if (!Tasks.Shows(thing)) Refresh(thing);
    }
}
