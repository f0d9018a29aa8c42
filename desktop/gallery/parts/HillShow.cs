/*
 * Builds one of two maps, House or Island, and keeps the skin and visibility of its things in step
 * with what is chosen. Do takes the name of an act: it changes the look, swaps the map or finishes
 * tasks, and then refreshes. Lay makes the ground anew and fills the table of things by area,
 * whose ids also serve as layer names. The layer view reports back through Note into the hidden
 * and locked sets, which Refresh reads. Refresh needs a ground, so Lay has to run first, as
 * OnCreate sees to.
 */
using Velvet.Extras;
using Velvet.HomeMap;

namespace Velvet.Desktop.Gallery;

/// <summary>A map that can be built and changed at will.</summary>
internal sealed class HillShow : Component
{
    private const string Scenery = "Scenery";
    private const int ManyTasks = 7;

    private readonly Dictionary<string, List<MapEnviromentObject>> things = [];
    private readonly HashSet<string> hidden = [], locked = [];
    private SceneObject? ground;
    private MapType map;
    private int look;

    public required PropertyLayersView Layers { get; init; }

    private static UserModel User => UserModel.Current!;

    public void Do(string act)
    {
        if (act == "looks") look = (look + 1) % SkinCustomizePanel.Families;
        else if (act == "island") Lay(map == MapType.House ? MapType.Island : MapType.House);
        else Finish(act == "next task" ? 1 : act == "all" ? TaskConfig.Current.items.Count : ManyTasks);
        // The things without a skin are listed before the refresh gives them one. Without ToList
        // the query would run only in the loop below, when their index has already changed, and
        // would find none of the new ones.
        var old = things.Values.SelectMany(static list => list).Where(static thing => thing.CurrentSkinIndex < 0).ToList();
        Refresh();
        if (act != "next task") return;
        foreach (var thing in old) if (thing.CurrentSkinIndex >= 0) MapEffects.FallIn(thing);
    }

    protected override void OnCreate() => Lay(MapType.House);

    private static void Finish(int count)
    {
        // Takes the first unfinished tasks in the order of the table, fewer when fewer are left.
        // ToList settles the choice before SetStatus changes the very status that is filtered on.
        foreach (var task in TaskConfig.Current.items.Keys.Select(User.GetTaskInfo).Where(static task => task.Status != HomeMap.TaskStatus.Finish).Take(count).ToList())
            task.SetStatus(HomeMap.TaskStatus.Finish, triggerEvent: true);
    }

    private void Lay(MapType shown)
    {
        if (ground is not null) World.Destroy(ground);
        // Both sets hold layer names of the map that is going, and the new view starts with every
        // layer on and none locked.
        foreach (var list in new ICollection<string>[] { hidden, locked }) list.Clear();
        things.Clear();
        map = shown;
        // NewGround fills the table of things, whose keys are the layer names read below.
        Scenes.ComeToLife(() => ground = NewGround());
        List<string> layers = [Scenery, .. things.Keys];
        List<bool> on = [.. layers.Select(static _ => true)];
        // The view tells whether a layer is on, while the set keeps those that are off, hence the
        // negation in the first callback only.
        Layers.SetView(layers, on, [.. layers.Select(static _ => false)], (layer, isOn) => Note(hidden, layer, !isOn), (layer, isOn) => Note(locked, layer, isOn));
        Refresh();
    }

    private SceneObject NewGround()
    {
        var made = new SceneObject("Ground");
        MapScenery.AddTo(made, map);
        foreach (var area in AreaConfig.Current.items.Where(area => area.MapType == map.ToString()))
        {
            things[area.id] = [];
            foreach (var place in MapPlaces.In(area.id))
            {
                var thing = new MapEnviromentObject();
                made.Add(new SceneObject(place.Id, new Transform { LocalPosition = place.Foot }) { thing, new SceneObject("Skins") });
                things[area.id].Add(thing);
            }
        }
        if (map == MapType.House) DarkAttic.AddTo(made);
        return made;
    }

    private void Note(HashSet<string> layers, string layer, bool isIn)
    {
        if (isIn) layers.Add(layer);
        else layers.Remove(layer);
        Refresh();
    }

    private void Refresh()
    {
        ground!.Find(Scenery)!.Active = !hidden.Contains(Scenery);
        foreach (var (area, list) in things)
            foreach (var thing in list) Refresh(thing, isHidden: hidden.Contains(area), isLocked: locked.Contains(area));
    }

    private void Refresh(MapEnviromentObject thing, bool isHidden, bool isLocked)
    {
        var item = thing.MapObjectItem!;
        var shown = item.Skin(User);
        // A negative skin stays as it is, and one that cannot be edited becomes 0. With look 2, a
        // thing in a locked area that wears skin 1 keeps 1, while one that has no skin yet still
        // gets 2.
        if (shown >= 0) shown = !SkinConfig.Current.CanEdit(item.skinId) ? 0 : isLocked && thing.CurrentSkinIndex >= 0 ? thing.CurrentSkinIndex : look;
        thing.SetSkin(shown);
        // CurrSkin is read after SetSkin, so that the visibility lands on the skin just put on.
        if (thing.CurrSkin is { } skin) skin.Active = !isHidden && !MapLooks.IsHidden(thing.id);
    }
}
