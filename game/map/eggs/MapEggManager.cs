using System.Globalization;

namespace Velvet.HomeMap;

/// <summary>
/// Hides eggs at some of its children. What a hunt has drawn and what was found of it is kept as numbers of these children: 3|5_|7 says
/// that the second egg was found.
/// </summary>
public sealed class MapEggManager : Component
{
    /// <summary>Event with the place of a found egg on the screen, and the name of its hiding place.</summary>
    public const string FoundAnEggInMapEvent = "MapEggManager.FoundAnEggInMapEvent";
    public const string prefsKey = "MapEggManager_map_egg_current_points";

    private const string PointName = "Mapegg", EasyMark = "_e_";
    private const char Separator = '|', FoundMark = '_';

    public static MapEggManager? instance { get; private set; }

    static MapEggManager() => World.OnReset(static () => instance = null);

    public List<SceneObject> EggPoints { get; } = [];

    /// <summary>The eggs of this hunt, in the order in which they were hidden: true while they wait.</summary>
    public OrderedDictionary<SceneObject, bool> CurrentEggPoints { get; } = [];

    public int totalEasyEggCount { get; set; } = 4;
    public int totalHardEggCount { get; set; } = 3;

    /// <summary>Nothing would lie over an egg there.</summary>
    public Func<SceneObject, bool> CanHide { get; set; } = static _ => true;

    /// <summary>There are enough places for a new hunt.</summary>
    public bool HasRoom => PlacesFor(isEasy: true).Count >= totalEasyEggCount && PlacesFor(isEasy: false).Count >= totalHardEggCount;

    public void Deserialize()
    {
        CurrentEggPoints.Clear();
        foreach (var entry in Stored())
        {
            if (!int.TryParse(entry.Trim(FoundMark), NumberStyles.None, CultureInfo.InvariantCulture, out var index) || index >= EggPoints.Count) continue;
            CurrentEggPoints.TryAdd(EggPoints[index], !entry.Contains(FoundMark));
        }
    }

    public void Serialize() => Preferences.SetText(
        prefsKey,
        string.Join(Separator, CurrentEggPoints.Select(egg => EggPoints.IndexOf(egg.Key).ToString(CultureInfo.InvariantCulture) + (egg.Value ? "" : FoundMark))));

    /// <summary>Goes back to a hunt of before, as it was stored.</summary>
    public void HideAt(string places)
    {
        // Older games have not kept them.
        if (places.Length == 0) return;
        HideEggs();
        Preferences.SetText(prefsKey, places);
        Deserialize();
    }

    /// <summary>Hides new eggs where none waits from the last hunt. Without enough such places there is no hunt.</summary>
    public void Refresh()
    {
        foreach (var (point, waits) in CurrentEggPoints) if (waits) point.Active = false;
        CurrentEggPoints.Clear();
        if (Draw(isEasy: true, totalEasyEggCount) is not { } easy)
        {
            JxDebug.LogError("map egg ESAY point 数量太少");
            return;
        }
        if (Draw(isEasy: false, totalHardEggCount) is not { } hard)
        {
            JxDebug.LogError("map egg HARD point 数量太少");
            return;
        }
        foreach (var point in easy.Concat(hard)) CurrentEggPoints.Add(point, true);
        Serialize();
    }

    /// <summary>Eggs of this hunt that wait where none can hide go elsewhere, to a place of their kind if there is one.</summary>
    public void LeaveTakenPlaces()
    {
        foreach (var (i, (point, waits)) in CurrentEggPoints.Index().ToList())
        {
            if (!waits || CanHide(point)) continue;
            var free = EggPoints.FindAll(place => !CurrentEggPoints.ContainsKey(place) && CanHide(place));
            if (free.Count == 0) return;
            free.RandomShuffle();
            CurrentEggPoints.RemoveAt(i);
            CurrentEggPoints.Insert(i, free.Find(place => IsEasy(place) == IsEasy(point)) ?? free[0], true);
            Serialize();
        }
    }

    public void ShowEggs()
    {
        foreach (var (point, waits) in CurrentEggPoints) point.Active = waits;
    }

    public void HideEggs()
    {
        foreach (var point in CurrentEggPoints.Keys) point.Active = false;
    }

    /// <summary>Finds the egg at a point of the screen, if one waits there, also behind something else.</summary>
    public void HitEgg(Vector2 position)
    {
        if (Camera.Main is not { } view || Colliders.AllUnder(view, position).Select(static hit => hit.Transform.Parent?.Owner).FirstOrDefault(HasEgg) is not { } point)
            return;
        CurrentEggPoints[point] = false;
        point.Active = false;
        Serialize();
        EventManager.ExecuteEvent(FoundAnEggInMapEvent, view.WorldToScreen(point.Transform.Position), point.Name.Split(FoundMark)[2]);
    }

    public void Reset() => Preferences.Delete(prefsKey);

    protected override void OnCreate()
    {
        instance = this;
        foreach (var child in Transform.Children)
        {
            EggPoints.Add(child.Owner);
            child.Owner.Active = false;
        }
        Deserialize();
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }

    private bool HasEgg(SceneObject? point) =>
        point is not null && point.Name.StartsWith(PointName, StringComparison.Ordinal) && CurrentEggPoints.TryGetValue(point, out var waits) && waits;

    private static bool IsEasy(SceneObject point) => point.Name.Contains(EasyMark);
    private static string[] Stored() => Preferences.GetText(prefsKey).Split(Separator, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Where no egg waits from the last hunt.</summary>
    private List<SceneObject> PlacesFor(bool isEasy)
    {
        var waiting = Stored().ToHashSet();
        return EggPoints.FindAll(point =>
            IsEasy(point) == isEasy && CanHide(point) && !waiting.Contains(EggPoints.IndexOf(point).ToString(CultureInfo.InvariantCulture)));
    }

    private List<SceneObject>? Draw(bool isEasy, int count)
    {
        var left = PlacesFor(isEasy);
        if (left.Count < count) return null;
        left.RandomShuffle();
        return left[..count];
    }
}
