namespace VelvetEngine;

/// <summary>
/// An object's place in space and in the tree. Local values are below the parent; world values are worked out when asked for.
/// A scale of 0 is ordinary: what cannot be divided stays finite.
/// </summary>
public partial class Transform : Component
{
    /// <summary>Most objects have no children and share this list.</summary>
    private static readonly List<Transform> None = [];

    private List<Transform> children = None;
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix toWorld;
    private bool isStale = true;

    /// <summary>Differs whenever <see cref="ToWorld"/> has changed since it was last read.</summary>
    internal int Moves { get; private set; }

    /// <summary>Children in order, destroyed ones included until the end of the step.</summary>
    public Listing<Transform> Children => new(children);

    public int ChildCount => children.Count;
    public Transform? Parent { get; private set; }
    public Transform Root => Parent is null ? this : Parent.Root;

    [RestoredByPools]
    public Vector3 LocalPosition
    {
        get
        {
            Settle();
            return localPosition;
        }
        set
        {
            if (!value.IsNumber) return;
            localPosition = value;
            LocalPositionSet(value);
            MarkStale();
        }
    }

    [RestoredByPools]
    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (float.IsNaN(value.X + value.Y + value.Z + value.W)) return;
            localRotation = value;
            MarkStale();
        }
    }

    /// <summary>Local angles in degrees, read back from 0 to below 360.</summary>
    public Vector3 LocalAngles
    {
        get => localRotation.EulerAngles;
        set
        {
            if (value.IsNumber) LocalRotation = Quaternion.Euler(value);
        }
    }

    [RestoredByPools]
    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (!value.IsNumber) return;
            localScale = value;
            MarkStale();
        }
    }

    public Vector3 Position
    {
        get => ToWorld.Origin;
        set
        {
            if (value.IsNumber) LocalPosition = Parent is null ? value : Parent.PointToLocal(value);
        }
    }

    public Quaternion Rotation
    {
        get => Parent is null ? localRotation : Parent.Rotation * localRotation;
        set => LocalRotation = Parent is null ? value : Parent.Rotation.Inverse * value;
    }

    public Vector3 Angles
    {
        get => Rotation.EulerAngles;
        set
        {
            if (value.IsNumber) Rotation = Quaternion.Euler(value);
        }
    }

    public Vector3 Forward => Rotation * Vector3.Forward;
    public Vector3 Up => Rotation * Vector3.Up;

    /// <summary>The scale in the world: the product of all scales above.</summary>
    public Vector3 Scale
    {
        get => Parent is null ? localScale : Parent.Scale * localScale;
        set
        {
            if (value.IsNumber) LocalScale = Parent is null ? value : Divide(value, Parent.Scale);
        }
    }

    /// <summary>Maps local points into the world.</summary>
    public Matrix ToWorld
    {
        get
        {
            if (!isStale) return toWorld;
            Settle();
            var local = Matrix.Place(localPosition, localRotation, localScale);
            toWorld = Parent is null ? local : Parent.ToWorld * local;
            isStale = false;
            return toWorld;
        }
    }

    public Vector3 PointToWorld(Vector3 point) => ToWorld.Point(point);
    public Vector3 DirectionToWorld(Vector3 direction) => Rotation * direction;
    public Vector3 DirectionToLocal(Vector3 direction) => Rotation.Inverse * direction;

    public Vector3 PointToLocal(Vector3 point)
    {
        Settle();
        var inParent = Parent is null ? point : Parent.PointToLocal(point);
        return Divide(localRotation.Inverse * (inParent - localPosition), localScale);
    }

    /// <summary>Hangs the object below another, or at the root of the scene, keeping its world placement or its local values.</summary>
    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        if (ReferenceEquals(parent, Parent) || Gone || parent is { Gone: true }) return;
        if (parent is not null && parent.IsWithin(this)) throw new InvalidOperationException($"\"{Owner}\" cannot hang below itself");
        var (position, rotation, scale) = keepWorld ? (Position, Rotation, Scale) : default;
        Detach();
        if (parent is null) (Owner.Scene ?? Scenes.Active).Enter(Owner);
        else Link(parent);
        Owner.EnterTree(parent);
        if (keepWorld) (Position, Rotation, Scale) = (position, rotation, scale);
        MarkStale();
        Owner.RefreshActivity();
        Owner.TellParentChanged();
    }

    /// <summary>Place among the siblings: the drawing order inside a canvas. Past the end means last.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (Gone) return;
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            World.TreeChanged();
        }
    }

    public void MoveFirst() => SiblingIndex = 0;
    public void MoveLast() => SiblingIndex = int.MaxValue;

    public Transform GetChild(int index) => children[index];

    public bool IsWithin(Transform ancestor)
    {
        for (var at = this; at is not null; at = at.Parent)
            if (ReferenceEquals(at, ancestor)) return true;
        return false;
    }

    /// <summary>Turns so that the forward direction points at a place.</summary>
    public void LookAt(Vector3 target)
    {
        var direction = (target - Position).Normalized;
        if (direction == Vector3.Zero) return;
        var up = MathF.Asin(Math.Clamp(-direction.Y, -1, 1)) * Numbers.Degrees;
        Angles = new(up, MathF.Atan2(direction.X, direction.Z) * Numbers.Degrees);
    }

    /// <summary>The local rectangle that it fills; none for a plain place.</summary>
    internal virtual Rect? Area => null;

    /// <summary>Lets a rectangle work its local position out of its anchors before it is read.</summary>
    private protected virtual void Settle() { }

    private protected virtual void LocalPositionSet(Vector3 value) { }

    private protected void PlaceSilently(Vector3 position) => localPosition = position;

    internal void MarkStale()
    {
        if (isStale) return;
        isStale = true;
        Moves++;
        foreach (var child in children) child.MarkStale();
    }

    /// <summary>Enters a parent's list; the rest of a change of parents is up to the caller.</summary>
    internal void Link(Transform parent)
    {
        Parent = parent;
        if (ReferenceEquals(parent.children, None)) parent.children = [];
        parent.children.Add(this);
    }

    /// <summary>Takes the object out of its parent's or its scene's list.</summary>
    internal void Detach()
    {
        if (Parent is not null) Parent.children.Remove(this);
        else Owner.Scene?.Leave(Owner);
        Parent = null;
        World.TreeChanged();
    }

    /// <summary>Whoever still holds a piece of a destroyed tree, as the static instance of a screen does, keeps only that piece.</summary>
    internal void TakeApart()
    {
        children = None;
        Owner.ForgetComponents();
    }

    private List<Transform> Siblings => Parent?.children ?? Owner.Scene?.RootList ?? [this];

    private static Vector3 Divide(Vector3 a, Vector3 b) => new(Divide(a.X, b.X), Divide(a.Y, b.Y), Divide(a.Z, b.Z));

    private static float Divide(float a, float b)
    {
        var quotient = a / b;
        return float.IsFinite(quotient) ? quotient : 0;
    }
}
