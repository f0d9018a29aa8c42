namespace VelvetEngine;

/// <summary>What can be moved.</summary>
public readonly partial struct Tween
{
    /// <summary>Moves in the world.</summary>
    public static Tween Move(Transform target, Vector3 to, float seconds) => New(target, Property.Position, to, seconds);
    public static Tween MoveX(Transform target, float to, float seconds) => New(target, Property.Position, to, seconds, Axes.X);
    public static Tween MoveY(Transform target, float to, float seconds) => New(target, Property.Position, new(0, to), seconds, Axes.Y);
    public static Tween MoveZ(Transform target, float to, float seconds) => New(target, Property.Position, new(0, 0, to), seconds, Axes.Z);

    /// <summary>Moves below the parent.</summary>
    public static Tween MoveLocal(Transform target, Vector3 to, float seconds) => New(target, Property.LocalPosition, to, seconds);
    public static Tween MoveLocalX(Transform target, float to, float seconds) => New(target, Property.LocalPosition, to, seconds, Axes.X);
    public static Tween MoveLocalY(Transform target, float to, float seconds) => New(target, Property.LocalPosition, new(0, to), seconds, Axes.Y);
    public static Tween MoveLocalZ(Transform target, float to, float seconds) => New(target, Property.LocalPosition, new(0, 0, to), seconds, Axes.Z);

    /// <summary>Moves a rectangle's pivot from its anchors.</summary>
    public static Tween MoveAnchored(RectTransform target, Vector2 to, float seconds) => New(target, Property.Anchored, to, seconds);
    public static Tween MoveAnchoredX(RectTransform target, float to, float seconds) => New(target, Property.Anchored, to, seconds, Axes.X);
    public static Tween MoveAnchoredY(RectTransform target, float to, float seconds) => New(target, Property.Anchored, new(0, to), seconds, Axes.Y);

    /// <summary>Scales all axes alike.</summary>
    public static Tween Scale(Transform target, float to, float seconds) => Scale(target, new Vector3(to, to, to), seconds);
    public static Tween Scale(Transform target, Vector3 to, float seconds) => New(target, Property.Scale, to, seconds);
    public static Tween ScaleX(Transform target, float to, float seconds) => New(target, Property.Scale, to, seconds, Axes.X);
    public static Tween ScaleY(Transform target, float to, float seconds) => New(target, Property.Scale, new(0, to), seconds, Axes.Y);

    /// <summary>Turns to angles in the world, the short way.</summary>
    public static Tween Rotate(Transform target, Vector3 angles, float seconds) => New(target, Property.Angles, angles, seconds);

    /// <summary>Turns to angles below the parent, the short way.</summary>
    public static Tween RotateLocal(Transform target, Vector3 angles, float seconds) => New(target, Property.LocalAngles, angles, seconds);

    /// <summary>Turns about z below the parent, the short way.</summary>
    public static Tween RotateLocal(Transform target, float angle, float seconds) => New(target, Property.LocalAngles, new(0, 0, angle), seconds, Axes.Z);

    public static Tween Tint(SpriteRenderer target, Color to, float seconds) => New(target, Property.SpriteColor, to, seconds);
    public static Tween Tint(Graphic target, Color to, float seconds) => New(target, Property.GraphicColor, to, seconds);
    public static Tween Tint(WorldLabel target, Color to, float seconds) => New(target, Property.LabelColor, to, seconds);
    public static Tween Fade(WorldLabel target, float alpha, float seconds) => New(target, Property.LabelColor, new(0, 0, 0, alpha), seconds, Axes.W);
    public static Tween Fade(SpriteRenderer target, float alpha, float seconds) => New(target, Property.SpriteColor, new(0, 0, 0, alpha), seconds, Axes.W);
    public static Tween Fade(Graphic target, float alpha, float seconds) => New(target, Property.GraphicColor, new(0, 0, 0, alpha), seconds, Axes.W);
    public static Tween Fade(FadeGroup target, float alpha, float seconds) => New(target, Property.GroupAlpha, alpha, seconds);

    /// <summary>Changes how much of an image is shown.</summary>
    public static Tween Fill(Image target, float to, float seconds) => New(target, Property.Fill, to, seconds);

    public static Tween Slide(Slider target, float to, float seconds) => New(target, Property.SliderValue, to, seconds);

    /// <summary>Moves a scroll view to a position across, or down: 1 is the top.</summary>
    public static Tween ScrollAcross(ScrollView target, float to, float seconds) => New(target, Property.Scrolled, to, seconds, Axes.X);
    public static Tween ScrollDown(ScrollView target, float to, float seconds) => New(target, Property.Scrolled, new(0, to), seconds, Axes.Y);

    /// <summary>Changes what a camera sees.</summary>
    public static Tween Zoom(Camera target, float size, float seconds) => New(target, Property.CameraSize, size, seconds);

    public static Tween Volume(AudioSource target, float to, float seconds) => New(target, Property.Volume, to, seconds);

    /// <summary>Changes a colour of a material by name.</summary>
    public static Tween Tint(Material target, Color to, float seconds, string value = "_Color") => Change(target, value, to, seconds);

    /// <summary>Changes a number of a material by name.</summary>
    public static Tween Change(Material target, string value, float to, float seconds) => Change(target, value, (MotionValue)to, seconds);

    /// <summary>Moves any number, place or colour through a getter and a setter.</summary>
    public static Tween To(Func<float> get, Action<float> set, float to, float seconds) => Reach(() => get(), v => set(v), to, seconds);
    public static Tween To(Func<int> get, Action<int> set, int to, float seconds) => Reach(() => new(get()), v => set((int)Math.Round(v.X)), new(to), seconds);
    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds) => Reach(() => get(), v => set(v), to, seconds);
    public static Tween To(Func<Color> get, Action<Color> set, Color to, float seconds) => Reach(() => get(), v => set(v), to, seconds);

    /// <summary>Tells the share of the way, from 0 to 1, in every step, and 0 at once: what it moves waits at its start, also during a delay.</summary>
    public static Tween Run(float seconds, Action<float> step)
    {
        step(0);
        return Reach(static () => default, v => step(v), 1f, seconds);
    }

    private static Tween Change(Material target, string value, in MotionValue to, float seconds) =>
        Reach(() => target.Get(value), v => target.Set(value, (Vector4)v), to, seconds);

    private static Tween Reach(Func<MotionValue> read, Action<MotionValue> write, in MotionValue to, float seconds) =>
        New(new Access(read, write), Property.Accessed, to, seconds);

    private static Tween New(object? target, Property? property, in MotionValue to, float seconds, Axes axes = Axes.All)
    {
        var run = Tweens.NewValue();
        run.Aim(target, property, to, seconds);
        run.Axes = axes;
        return new(run);
    }
}
