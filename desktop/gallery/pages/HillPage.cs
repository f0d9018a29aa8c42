using Velvet.App;
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.HomeMap;

namespace Velvet.Desktop.Gallery;

/// <summary>The house on the hill and the island without people and buttons. Everything can be built task by task, or room by room, and seen in each of its looks.</summary>
[GalleryPage(PageGroup.Screens, "Hill", "icons/house")]
internal static class HillPage
{
    private static readonly string[] Acts = ["next task", "next room", "all", "looks", "island"];

    public static void Build()
    {
        AreaConfig.Current.Init();
        MapObjectConfig.Current.Init();
        TaskConfig.Current.Init();
        SkinConfig.Current.Init();
        TrialPlayer.GiveProps();
        _ = new SceneObject("Pools") { GamePools.NewManager() };
        SceneSetup.AddCamera(new());
        var show = new HillShow();
        _ = new SceneObject("Hill") { show };
        var screen = SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, SortingOrder = 20000 });
        foreach (var (i, act) in Acts.Index())
            screen.Add(new PushButton(act, ButtonLook.Small(Tint.Green), RectTransform.Pinned(Alignment.LowerCenter, (i - 2) * 206, 40, 196, 90)) { Text = act, Clicked = { () => show.Do(act) } });
    }

    private sealed class HillShow : Component
    {
        private readonly List<MapEnviromentObject> things = [];
        private SceneObject? ground;
        private MapType map;
        private int look;

        private static UserModel User => GameManager_N.Instance!.User!;

        public void Do(string act)
        {
            if (act == "looks") look = (look + 1) % 4;
            else if (act == "island") Lay(map == MapType.House ? MapType.Island : MapType.House);
            else Finish(act == "next task" ? 1 : act == "all" ? 99 : 7);
            foreach (var thing in things) Refresh(thing);
        }

        protected override void OnCreate() => Lay(MapType.House);

        private void Lay(MapType shown)
        {
            if (ground is not null) World.Destroy(ground);
            things.Clear();
            map = shown;
            Scenes.ComeToLife(() => ground = NewGround());
            foreach (var thing in things) Refresh(thing);
        }

        private SceneObject NewGround()
        {
            var ground = new SceneObject("Ground");
            MapScenery.AddTo(ground, map);
            foreach (var place in AreaConfig.Current.items.Where(area => area.MapType == map.ToString()).SelectMany(area => MapPlaces.In(area.id)))
            {
                var thing = new MapEnviromentObject();
                ground.Add(new SceneObject(place.Id, new Transform { LocalPosition = place.Foot }) { thing, new SceneObject("Skins") });
                things.Add(thing);
            }
            return ground;
        }

        private static void Finish(int count)
        {
            foreach (var task in TaskConfig.Current.items.Keys.Where(id => User.GetTaskInfo(id).Status != Velvet.HomeMap.TaskStatus.Finish).Take(count).ToList())
                User.GetTaskInfo(task).SetStatus(Velvet.HomeMap.TaskStatus.Finish, triggerEvent: true);
        }

        private void Refresh(MapEnviromentObject thing)
        {
            var item = thing.MapObjectItem!;
            var shown = item.Skin(User);
            if (shown >= 0) shown = SkinConfig.Current.CanEdit(item.skinId) ? look : 0;
            thing.SetSkin(shown);
            if (thing.CurrSkin is { } skin) skin.Active = !MapLooks.IsHidden(thing.id);
        }
    }
}
