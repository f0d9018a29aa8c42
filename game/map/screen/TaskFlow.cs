using System.Collections;
using Popup;

namespace Velvet.HomeMap;

/// <summary>What the player lives through with a task: a talk, stars that fly, dust and hammering, the new thing, another talk, and the choice of its look.</summary>
public sealed class TaskFlow : Component
{
    private const float GlideTime = 0.6f;
    private const float NearZoom = 1.5f;

    /// <summary>Seconds until the dust hides the old thing, and until the new one has landed.</summary>
    private const float DustTime = 0.9f;
    private const float LandTime = 0.6f;

    /// <summary>Nobody talks over something new before it has been seen.</summary>
    private const float AdmireTime = 1;

    /// <summary>The tailor's, which ends the story: it is read aloud.</summary>
    private const string LastLetter = "L12";

    private readonly HashSet<MapEnviromentObject> shown = [];

    public required TaskBubble Bubble { get; init; }

    public bool IsBusy { get; private set; }

    /// <summary>The look of a thing is being chosen.</summary>
    public bool IsChoosing { get; private set; }

    private static UserModel? User => UserModel.Current;
    private static MapScreen Map => MapScreen.Current!;

    /// <summary>The thing is part of what is being shown, and changes at its moment.</summary>
    public bool Shows(MapEnviromentObject thing) => shown.Contains(thing);

    /// <summary>Begins a task that waits, or tells what is missing for it.</summary>
    public void Begin(string id)
    {
        if (IsBusy || User is not { } user || TaskConfig.Current.GetItem(id) is not { } task || user.GetTaskInfo(id).Status != TaskStatus.Active) return;
        if (!Builders.CanPay(user, task)) Refuse($"{Texts.Of("map.needStars")}\n{AddStarBox.NextStars}", hopPlay: true);
        else if (task.buildTime > 0 && Builders.AreBusy(user)) Refuse(Texts.Of("map.busy"), hopPlay: false);
        else Run(Build(user, task));
    }

    /// <summary>Shows how a task ended; false while something else is shown.</summary>
    public bool ShowEnd(string id)
    {
        if (IsBusy || User is not { } user || TaskConfig.Current.GetItem(id) is not { } task) return false;
        Run(End(user, task));
        return true;
    }

    /// <summary>Leads to a room that opened while the player left; false when there is none.</summary>
    public bool ShowNextRoom()
    {
        if (IsBusy || User is not { } user || RoomToShow(user) is not { } room) return false;
        Run(Visit(user, room));
        return true;
    }

    protected override void OnCreate() => EventManager.RegisterEvent<string, SkinCustomizePanelEntry>(SkinCustomizePanel.UpdateEditerSkinEvent, OnLookAsked);
    protected override void OnDestroyed() => EventManager.UnregisterEvent<string, SkinCustomizePanelEntry>(SkinCustomizePanel.UpdateEditerSkinEvent, OnLookAsked);

    private void Run(IEnumerator show) => StartRoutine(Hold(show));

    private IEnumerator Hold(IEnumerator show)
    {
        IsBusy = Map.Camera.IsHeld = true;
        yield return show;
        shown.Clear();
        HastyTouches.Surprise();
        IsBusy = Map.Camera.IsHeld = false;
        Map.ShowHud(true);
    }

    private void Refuse(string words, bool hopPlay)
    {
        Bubble.Shake();
        PopupUtility.OpenPopupLiteMessage(words);
        if (hopPlay) Map.Main.Hop();
    }

    private IEnumerator Build(UserModel user, TaskItem task)
    {
        yield return Talk(task.sBuildCutsceneId);
        Map.ShowHud(true);
        Bubble.PointAt(user, task.id);
        var things = Map.ObjectsOf(task.id);
        shown.UnionWith(things);
        MapPeople.Current?.MakeRoom(things);
        // Nothing is paid before the stars are there, and then all of it at once.
        var isPaid = false;
        yield return Bubble.TakeStars(task.starCost, () => isPaid = Builders.Begin(user, task));
        if (!isPaid) yield break;
        if (user.GetTaskInfo(task.id).Status == TaskStatus.Finish) yield return End(user, task);
        else foreach (var thing in things) MapEffects.Dust(thing);
    }

    private IEnumerator End(UserModel user, TaskItem task)
    {
        var things = Map.ObjectsOf(task.id);
        shown.UnionWith(things);
        Map.ShowHud(false);
        // What a task opens lies on the other map: its end is told there.
        if (things.Count == 0 && user.CurrentTopMap() is var top && top != user.CurrentMap)
        {
            if (Finished(user, task) is { } left) yield return Celebrate(left);
            Map.TravelTo(top);
            yield break;
        }
        if (things.Count > 0) yield return Reveal(user, task, things);
        if (things.Count > 0 && task.eBuildCutsceneId.Length > 0) yield return Wait.Seconds(AdmireTime);
        yield return Talk(task.eBuildCutsceneId);
        foreach (var thing in things) yield return ChooseLook(user, thing);
        foreach (var name in ObjectNameConfig.Current.NamedAfter(task.id)) yield return AskName(user, name);
        if (Array.IndexOf(task.localMailWhenFinish, LastLetter) >= 0) yield return Read();
        var finished = Finished(user, task);
        // Who leaves while the room is celebrated is led to the next one later.
        if (finished is not null) user.RoomToShow = AreaConfig.Current.items.Find(room => Waits(user, room))?.id ?? "";
        Builders.MarkSeen(user, task.id);
        if (finished is not null && Map.IsHere(task.id)) yield return Celebrate(finished);
        if (RoomToShow(user) is { } next) yield return Open(user, next);
        yield return Map.Camera.LookAtAll(GlideTime);
    }

    private static IEnumerator Visit(UserModel user, AreaItem room)
    {
        Map.ShowHud(false);
        yield return Open(user, room);
        yield return Map.Camera.LookAtAll(GlideTime);
    }

    private static AreaItem? RoomToShow(UserModel user) => AreaConfig.Current.GetItem(user.RoomToShow) is { } room && Waits(user, room) ? room : null;

    /// <summary>Nothing has begun in the room yet.</summary>
    private static bool Waits(UserModel user, AreaItem room) => Map.IsHere(room.activeTask) && user.GetTaskInfo(room.activeTask).Status == TaskStatus.Active;

    /// <summary>The new things fall into the dust of the old ones.</summary>
    private static IEnumerator Reveal(UserModel user, TaskItem task, List<MapEnviromentObject> things)
    {
        MapPeople.Current?.MakeRoom(things);
        yield return Map.Camera.LookAt(things[0].Transform.LocalPosition.XY, NearZoom, GlideTime);
        SoundManager_N.Instance?.Hammering();
        foreach (var thing in things) MapEffects.Dust(thing);
        yield return Wait.Seconds(DustTime);
        foreach (var thing in things)
        {
            Map.Show(thing, thing.MapObjectItem!.Skin(user));
            MapEffects.FallIn(thing);
        }
        yield return Wait.Seconds(LandTime);
        EventManager.ExecuteEvent(MapScreen.ThingsBuiltEvent, task.id);
    }

    /// <summary>What is new may want a name.</summary>
    private static IEnumerator AskName(UserModel user, string name)
    {
        if (user.HasObjectName(name)) yield break;
        var isOver = false;
        PopupPanelManager.Show<InputNameBox>(name, onLoadDone: box => box.OnHideDone += () => isOver = true);
        yield return Wait.Until(() => isOver);
    }

    private IEnumerator ChooseLook(UserModel user, MapEnviromentObject thing)
    {
        if (thing.MapObjectItem is not { skinId: { Length: > 0 } skin } || !SkinConfig.Current.CanEdit(skin) || SkinCustomizePanel.Current is not { } panel) yield break;
        yield return LookAtWhole(thing);
        // Whoever still taps through the talk would take the first look, and only one is free.
        HastyTouches.Surprise();
        panel.Show(skin, allowCancel: false, SkinCustomizePanelEntry.Task);
        yield return Wait.Until(() => !IsChoosing);
        // The end is not seen yet: by itself the map would still show the old thing.
        Map.Show(thing, thing.MapObjectItem.Skin(user));
    }

    /// <summary>It stands free between the tasks above it and the looks below, and nobody stands in front of it.</summary>
    private Tween LookAtWhole(MapEnviromentObject thing)
    {
        IsChoosing = true;
        MapPeople.Current?.MakeRoom([thing]);
        var view = ChoiceView.Of(MapPlaces.Of(thing.id)!);
        return Map.Camera.LookAt(view.Middle, view.Zoom, GlideTime);
    }

    /// <summary>The room that a task finishes: of several that ended while nobody looked, the one that is seen last.</summary>
    private static AreaItem? Finished(UserModel user, TaskItem task) =>
        AreaConfig.Current.GetItem(task.areaId) is { } area && area.finishTasks.Contains(task.id) && area.IsFinished(user)
        && !area.finishTasks.Exists(other => other != task.id && user.EndedBuilds.Contains(other)) ? area : null;

    private static IEnumerator Celebrate(AreaItem area)
    {
        yield return Map.Camera.LookAtAll(GlideTime);
        var isOver = false;
        yield return RoomCompeleteBox.Open(area.id, () => isOver = true);
        yield return Wait.Until(() => isOver);
    }

    /// <summary>The next room opens through a hole in the dark.</summary>
    private static IEnumerator Open(UserModel user, AreaItem area)
    {
        if (BlackScreen.Current is not { } dark) yield break;
        dark.ZoomIn();
        yield return Wait.Seconds(BlackScreen.ClosingTime);
        yield return Map.Camera.LookAt(MapPlaces.MiddleOf(area.id), NearZoom, 0);
        dark.ZoomOut();
        AreaTitle.Show(Map.Screen, area);
        yield return Wait.Seconds(AreaTitle.Seconds);
        user.RoomToShow = "";
        UserFile.Write(user);
    }

    private static IEnumerator Read()
    {
        if (Letter.Current is not { } letter) yield break;
        BlackBar.Current?.Stand();
        letter.Show();
        yield return Wait.Until(() => !letter.IsShow);
    }

    private static IEnumerator Talk(string id)
    {
        if (id.Length == 0 || Closeup.Current is not { } people) yield break;
        Map.ShowHud(false);
        var isOver = false;
        people.Hided += End;
        people.ShowById(id);
        yield return Wait.Until(() => isOver);
        people.Hided -= End;

        void End() => isOver = true;
    }

    /// <summary>A thing was held, or the choice of its look is over.</summary>
    private void OnLookAsked(string skin, SkinCustomizePanelEntry entry)
    {
        if (skin.Length == 0) IsChoosing = false;
        else if (!IsBusy && Map.Objects.FirstOrDefault(thing => thing.MapObjectItem?.skinId == skin) is { } thing) Run(Change(thing, skin, entry));
    }

    private IEnumerator Change(MapEnviromentObject thing, string skin, SkinCustomizePanelEntry entry)
    {
        if (SkinCustomizePanel.Current is not { } panel) yield break;
        Map.ShowHud(false);
        yield return LookAtWhole(thing);
        // A task that ends meanwhile leaves it in the look that is tried.
        shown.Add(thing);
        panel.Show(skin, allowCancel: true, entry);
        yield return Wait.Until(() => !IsChoosing);
        Map.Refresh(thing);
        yield return Map.Camera.LookAtAll(GlideTime);
    }
}
