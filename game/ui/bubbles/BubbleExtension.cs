namespace Velvet.Ui;

/// <summary>What bubbles of all kinds have in common.</summary>
internal interface IBubble
{
    SceneObject? target { get; set; }
}

/// <summary>Finds or makes the bubble of a kind for something in the world.</summary>
public static class BubbleExtension
{
    private static readonly Dictionary<Type, string> Paths = [];
    private static readonly List<Component> Bubbles = [];
    private static Transform? bubbleParent;
    private static RectTransform? canvasRectTransform;

    static BubbleExtension()
    {
        World.OnReset(static () =>
        {
            Bubbles.Clear();
            SetBubbleParent(null);
        });
        // A destroyed bubble still refers to what it belonged to, and so would hold the pictures of all who live on the map.
        Resources.OnFree(static () =>
        {
            Bubbles.RemoveAll(static bubble => bubble == null);
            if (bubbleParent == null) SetBubbleParent(null);
        });
    }

    /// <summary>How far bubbles stay away from the edges of the screen.</summary>
    public static (float Left, float Right, float Top, float Bottom) padding => (280, 280, 150, 100);

    /// <summary>What padded bubbles never cover.</summary>
    public static KeptClear? KeptClear { get; set; }

    /// <summary>Names the template of a kind; it stands beside the kind's class.</summary>
    public static void RegisterBubbleResoucePath<T>([Names<SceneObject>] string path) where T : Bubble<T> => Paths[typeof(T)] = path;

    /// <summary>Empty for a kind without a template.</summary>
    public static string GetBubbleResoucePath<T>() where T : Bubble<T> => Paths.GetValueOrDefault(typeof(T), "");

    /// <summary>The size of the canvas that they stand on.</summary>
    internal static Vector2 ScreenSize => canvasRectTransform is { } canvas && canvas != null ? canvas.Size : new(Screen.Width, Screen.Height);

    /// <summary>Where bubbles hang from now on: something that fills the screen, or the canvas that is named.</summary>
    public static void SetBubbleParent(Transform? parent, Canvas? canvas = null) =>
        (bubbleParent, canvasRectTransform, KeptClear) = (parent, canvas?.Transform as RectTransform, null);

    /// <summary>The bubble that the target has, one whose target has gone, or a new one; none while bubbles have nowhere to hang.</summary>
    public static T? Bubble<T>(SceneObject target) where T : Bubble<T>
    {
        if (bubbleParent == null) return null;
        Bubbles.RemoveAll(static bubble => bubble == null);
        var bubble = (T?)Bubbles.Find(known => known is T { target: var its } && its == target)
            ?? (T?)Bubbles.Find(static known => known is T { target: var its } && its == null);
        if (bubble is null)
        {
            if (Templates.Find(GetBubbleResoucePath<T>())?.Get<T>() is not { } template) return null;
            Bubbles.Add(bubble = Templates.Copy(template, bubbleParent));
            bubble.Owner.Name = typeof(T).Name;
        }
        bubble.target = target;
        bubble.Transform.SiblingIndex = 0;
        return bubble;
    }
}
