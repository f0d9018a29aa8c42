namespace VelvetEngine;

/// <summary>Lists the components of some classes in the order in which they entered the world.</summary>
internal abstract class Roll
{
    /// <summary>When so many components have left, a whole popup may be among them, and the roll would keep all of its pictures.</summary>
    private const int Screenful = 100;

    private static readonly List<Roll> Rolls = [];
    private readonly Func<ComponentKind, bool> lists;
    private int left;

    protected Roll(Func<ComponentKind, bool> lists)
    {
        this.lists = lists;
        Rolls.Add(this);
        foreach (var kind in ComponentKind.All) JoinIfListed(kind);
    }

    public abstract int Count { get; }

    public static void Join(ComponentKind kind)
    {
        foreach (var roll in Rolls) roll.JoinIfListed(kind);
    }

    public static void Enter(Component component)
    {
        foreach (var roll in component.Kind.Rolls) roll.Add(component);
    }

    /// <summary>A component that has left stays listed until it is worth closing the holes.</summary>
    public static void Leave(Component component)
    {
        foreach (var roll in component.Kind.Rolls) roll.left++;
    }

    /// <summary>Between two steps only: the order of the others stays. Single holes stay too, unless all are to go or a whole screen has left.</summary>
    public static void CloseHoles(bool all = false)
    {
        all = all || World.Everything.left >= Screenful;
        foreach (var roll in Rolls)
        {
            if (roll.left * 4 <= (all ? 0 : roll.Count)) continue;
            roll.left = 0;
            roll.DropLeft();
        }
    }

    public static void ClearAll()
    {
        foreach (var roll in Rolls)
        {
            roll.left = 0;
            roll.Clear();
        }
    }

    protected abstract void Add(Component component);
    protected abstract void DropLeft();
    protected abstract void Clear();

    private void JoinIfListed(ComponentKind kind)
    {
        if (lists(kind)) kind.Rolls.Add(this);
    }
}

internal sealed class Roll<T> : Roll where T : class
{
    private readonly List<T> items = [];

    public Roll(Func<ComponentKind, bool> lists) : base(lists) { }

    private Roll(Type wanted) : base(kind => kind.Is(wanted))
    {
        foreach (var component in World.Everything.Items)
            if (component is T item && !component.HasLeft) items.Add(item);
    }

    /// <summary>Everything of one class, base class or interface; made when it is asked for first.</summary>
    public static Roll<T> Typed => TypedRoll.Roll;

    /// <summary>Everything on this roll. Some may be destroyed, switched off, or have left.</summary>
    public Listing<T> Items => new(items);

    public override int Count => items.Count;

    protected override void Add(Component component) => items.Add((T)(object)component);
    protected override void DropLeft() => items.RemoveAll(static item => ((Component)(object)item).HasLeft);
    protected override void Clear() => items.Clear();

    private static class TypedRoll
    {
        public static readonly Roll<T> Roll = new(typeof(T));
    }
}
