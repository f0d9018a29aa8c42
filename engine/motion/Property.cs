/*
 * Couples a getter and a setter, both in terms of MotionValue, so that moving code can handle a
 * property without knowing its type. Of wraps the two delegates in a Property<T>, whose casts
 * bring the untyped target back to T. The shared instances hold no target: the caller hands it to
 * Read and Write, and it must be of the type that the instance was made for. Look and Opacity take
 * a SceneObject and search its components anew at each call.
 */
namespace VelvetEngine;

/// <summary>Something of an object that tweens and clips read and write.</summary>
internal abstract class Property
{
    /// <summary>Degrees that start again after 360.</summary>
    public bool IsAngle { get; init; }

    public abstract MotionValue Read(object target);
    public abstract void Write(object target, in MotionValue value);

    public static Property Position { get; } = Of<Transform>(static t => t.Position, static (t, v) => t.Position = v);
    public static Property LocalPosition { get; } = Of<Transform>(static t => t.LocalPosition, static (t, v) => t.LocalPosition = v);
    public static Property Scale { get; } = Of<Transform>(static t => t.LocalScale, static (t, v) => t.LocalScale = v);
    public static Property Angles { get; } = Of<Transform>(static t => t.Angles, static (t, v) => t.Angles = v, isAngle: true);
    public static Property LocalAngles { get; } = Of<Transform>(static t => t.LocalAngles, static (t, v) => t.LocalAngles = v, isAngle: true);
    public static Property Anchored { get; } = Of<RectTransform>(static t => t.AnchoredPosition, static (t, v) => t.AnchoredPosition = v);

    public static Property SpriteColor { get; } = Of<SpriteRenderer>(static s => s.Color, static (s, v) => s.Color = v);
    public static Property GraphicColor { get; } = Of<Graphic>(static g => g.Color, static (g, v) => g.Color = v);
    public static Property GroupAlpha { get; } = Of<FadeGroup>(static g => g.Alpha, static (g, v) => g.Alpha = v);
    public static Property Fill { get; } = Of<Image>(static i => i.Fill, static (i, v) => i.Fill = v);
    public static Property SliderValue { get; } = Of<Slider>(static s => s.Value, static (s, v) => s.Value = v);
    public static Property Scrolled { get; } = Of<ScrollView>(static s => s.Position, static (s, v) => s.Position = v);
    public static Property LabelColor { get; } = Of<WorldLabel>(static l => l.Color, static (l, v) => l.Color = v);
    public static Property CameraSize { get; } = Of<Camera>(static c => c.Size, static (c, v) => c.Size = v);
    public static Property Volume { get; } = Of<AudioSource>(static a => a.Volume, static (a, v) => a.Volume = v);

    /// <summary>
    /// A blended value switches only past the half: 0.5 gives an inactive object, 0.6 an active
    /// one.
    /// </summary>
    public static Property Activity { get; } = Of<SceneObject>(static o => o.Active ? 1f : 0f, static (o, v) => o.Active = v.X > 0.5);

    /// <summary>The colour of whatever an object shows.</summary>
    public static Property Look { get; } = Of<SceneObject>(static o => ColorOf(o), static (o, v) => SetColor(o, v));

    /// <summary>The opacity of an object's fade group, or of what it shows.</summary>
    public static Property Opacity { get; } = Of<SceneObject>(
        static o => o.Get<FadeGroup>()?.Alpha ?? ColorOf(o).A,
        static (o, v) =>
        {
            // The group comes first here as in the getter, so what is read is also what is
            // written. Without a group the present colour is read again and only its alpha
            // replaced, which keeps changes that others made to the rest.
            if (o.Get<FadeGroup>() is { } group) group.Alpha = v;
            else SetColor(o, ColorOf(o).WithA(v));
        });

    /// <summary>Whatever a getter and a setter reach.</summary>
    public static Property Accessed { get; } = Of<Access>(static a => a.Read(), static (a, v) => a.Write(v));

    public static Property Of<T>(Func<T, MotionValue> read, Action<T, MotionValue> write, bool isAngle = false) where T : class =>
        new Property<T>(read, write) { IsAngle = isAngle };

    /// <summary>
    /// SetColor asks in the same order; if the two differed, a tween could read one component and
    /// write another. White stands in when none of the three is there, and SetColor then writes
    /// nothing.
    /// </summary>
    private static Color ColorOf(SceneObject item) =>
        item.Get<SpriteRenderer>()?.Color ?? item.Get<Graphic>()?.Color ?? item.Get<WorldLabel>()?.Color ?? Color.White;

    private static void SetColor(SceneObject item, Color color)
    {
        if (item.Get<SpriteRenderer>() is { } sprite) sprite.Color = color;
        else if (item.Get<Graphic>() is { } graphic) graphic.Color = color;
        else if (item.Get<WorldLabel>() is { } label) label.Color = color;
    }
}

internal sealed class Property<T>(Func<T, MotionValue> read, Action<T, MotionValue> write) : Property where T : class
{
    /// <summary>
    /// A target of another type throws an InvalidCastException here.
    /// </summary>
    public override MotionValue Read(object target) => read((T)target);
    public override void Write(object target, in MotionValue value) => write((T)target, value);
}

/// <summary>
/// Serves as the target of Accessed: the delegates travel in it, so one shared Property does for
/// different pairs.
/// </summary>
internal sealed record Access(Func<MotionValue> Read, Action<MotionValue> Write);
