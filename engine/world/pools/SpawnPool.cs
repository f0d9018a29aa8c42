namespace VelvetEngine;

/// <summary>
/// Copies of templates that are used again and again. What was given back lies inactive below the pool's object, so a pool lives
/// as long as that object: with its scene, or for good when it was kept. A pool grows by one copy when none is free and never shrinks.
/// </summary>
public sealed class SpawnPool : Component
{
    private static readonly Dictionary<string, SpawnPool> Pools = [];
    private static readonly PriorityQueue<(PooledObject Item, int Taking), double> Returns = new();

    /// <summary>Whether any object was ever pooled: until then nobody looks for pooled ones in a dying tree.</summary>
    private static bool isUsed;

    private readonly Dictionary<SceneObject, Stack<PooledObject>> free = [];
    private readonly Dictionary<string, SceneObject> templates = [];
    private readonly List<PooledObject> all = [];

    static SpawnPool() => World.OnReset(() =>
    {
        Pools.Clear();
        Returns.Clear();
        isUsed = false;
    });

    /// <summary>The name that the pool is asked for by; none for a pool that only its owner uses.</summary>
    public string PoolName { get; set; } = "";

    /// <summary>Templates that it knows from the start, by their own names.</summary>
    public List<SceneObject> Stock { get; } = [];

    /// <summary>Copies made so far.</summary>
    public int Made { get; private set; }

    /// <summary>Copies in use.</summary>
    public int Taken
    {
        get
        {
            var taken = 0;
            foreach (var copy in all)
                if (copy.IsSpawned && !copy.Item.Gone) taken++;
            return taken;
        }
    }

    /// <summary>Set by the tweens: ends those of an object that goes back, and of its components.</summary>
    internal static Action<SceneObject>? KillTweens { get; set; }

    /// <summary>The pool of a name. One that no scene brought along is made and survives scene loads.</summary>
    public static SpawnPool Named(string name)
    {
        if (Pools.TryGetValue(name, out var pool) && pool != null) return pool;
        return Templates.InWorld(() =>
        {
            var home = new SceneObject(name);
            Scenes.Keep(home);
            var made = Pools[name] = new SpawnPool { PoolName = name };
            home.Add(made);
            return made;
        });
    }

    /// <summary>The pool that an object came from; none for any other object.</summary>
    public static SpawnPool? Of(SceneObject? item) => item?.Pooled?.Pool;

    /// <summary>In use: taken from a pool and not given back yet.</summary>
    public static bool IsSpawned(SceneObject? item) => item != null && item.Pooled is { IsSpawned: true };

    /// <summary>Gives an object back to its pool, at once or after scaled seconds. It stays when it went back earlier, or was taken again meanwhile.</summary>
    public static void Despawn(SceneObject? item, float seconds = 0)
    {
        if (item == null || item.Pooled is not { IsSpawned: true } pooled) return;
        if (seconds > 0) Returns.Enqueue((pooled, pooled.Taking), Clock.After(seconds));
        else pooled.Despawn();
    }

    /// <summary>Makes a template known by its own name, with some copies ready.</summary>
    public void Register(SceneObject template, int ready = 0)
    {
        templates[template.Name] = template;
        while (FreeOf(template).Count < ready) NewCopy(template);
    }

    /// <summary>Copies of a template that lie ready.</summary>
    public int Ready(SceneObject template) => free.TryGetValue(template, out var copies) ? copies.Count : 0;

    /// <summary>Destroys copies that lie ready until only so many are left.</summary>
    public void Trim(SceneObject template, int ready)
    {
        while (Ready(template) > Math.Max(0, ready))
        {
            var copy = free[template].Pop();
            all.Remove(copy);
            World.Destroy(copy.Item);
        }
    }

    /// <summary>Fails when one of these names has no template: better at the start than in play.</summary>
    public void Require(params IEnumerable<string> names)
    {
        foreach (var name in names)
            if (!templates.ContainsKey(name)) throw new InvalidOperationException($"The pool \"{PoolName}\" has no template \"{name}\"");
    }

    /// <summary>Takes a copy of the template with this name; none for an empty or unknown name.</summary>
    public SceneObject? Spawn(string templateName, Transform? parent = null) =>
        templates.TryGetValue(templateName, out var template) ? Spawn(template, parent) : null;

    /// <summary>Takes a copy of a template. It stands as authored, below the pool's object unless told.</summary>
    public SceneObject Spawn(SceneObject template, Transform? parent = null)
    {
        PooledObject? copy;
        while (!FreeOf(template).TryPop(out copy)) NewCopy(template);
        if (copy.Item.Gone) return Spawn(template, parent);
        if (parent is not null) copy.Item.Transform.SetParent(parent, keepWorld: false);
        copy.Spawn();
        return copy.Item;
    }

    /// <summary>Takes over an object made elsewhere, which counts as taken, under the name of a template.</summary>
    public void Add(SceneObject item, string templateName)
    {
        if (!templates.TryGetValue(templateName, out var template)) templates[templateName] = template = Templates.Build(() => Templates.Copy(item));
        isUsed = true;
        all.Add(new(this, template, item, FreeOf(template)));
    }

    public void DespawnAll()
    {
        for (var i = 0; i < all.Count; i++) Despawn(all[i].Item);
    }

    /// <summary>
    /// Objects of pools go back when a tree that they hang in is about to be destroyed, and so do those that they take as they go,
    /// unless each takes another one.
    /// </summary>
    internal static void RescueBelow(SceneObject doomed)
    {
        if (!isUsed) return;
        using var found = Rented<SceneObject>.List();
        for (var pass = 0; pass < 10; pass++)
        {
            found.Items.Clear();
            CollectSpawned(doomed, found.Items);
            if (found.Items.Count == 0) return;
            foreach (var item in found.Items) Despawn(item);
        }
    }

    /// <summary>The deepest first.</summary>
    private static void CollectSpawned(SceneObject above, List<SceneObject> found)
    {
        foreach (var child in above.Transform.Children)
        {
            CollectSpawned(child.Owner, found);
            if (IsSpawned(child.Owner)) found.Add(child.Owner);
        }
    }

    internal static void RunReturns()
    {
        while (Returns.TryPeek(out var due, out var at) && at <= Clock.ExactNow)
        {
            Returns.Dequeue();
            if (due.Item.Taking == due.Taking) Despawn(due.Item.Item);
        }
    }

    protected internal override void OnCreate()
    {
        if (PoolName != "") Pools[PoolName] = this;
        foreach (var template in Stock) Register(template);
    }

    protected internal override void OnDestroyed()
    {
        if (Pools.TryGetValue(PoolName, out var pool) && ReferenceEquals(pool, this)) Pools.Remove(PoolName);
    }

    private Stack<PooledObject> FreeOf(SceneObject template)
    {
        if (!free.TryGetValue(template, out var copies)) free[template] = copies = new();
        return copies;
    }

    private void NewCopy(SceneObject template)
    {
        isUsed = true;
        var copy = new PooledObject(this, template, Templates.CopyInactive(template, Transform), FreeOf(template));
        copy.Shelve();
        all.Add(copy);
        Made++;
    }
}
