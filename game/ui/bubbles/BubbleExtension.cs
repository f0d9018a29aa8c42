using Velvet.Popups;

namespace Velvet.Ui;

/// <summary>What bubbles of all kinds have in common.</summary>
internal interface IBubble
{
    SceneObject? target { get; set; }
}

/// <summary>Finds or makes the bubble of a kind for something in the world.</summary>
public static class BubbleExtension
{
    private static readonly Dictionary<Type, string> paths = [];
    private static readonly List<Component> bubbles = [];
    private static Transform? bubbleParent;

    static BubbleExtension() => World.OnReset(static () =>
    {
        bubbles.Clear();
        bubbleParent = null;
    });

    /// <summary>How far bubbles stay away from the edges of the screen.</summary>
    public static (float Left, float Right, float Top, float Bottom) padding => (280, 280, 150, 100);

    /// <summary>Names the template of a kind; it stands beside the kind's class.</summary>
    public static void RegisterBubbleResoucePath<T>([Names<SceneObject>] string path) where T : Bubble<T> => paths[typeof(T)] = path;

    /// <summary>Where bubbles hang from now on: something that fills the screen.</summary>
    public static void SetBubbleParent(Transform? parent) => bubbleParent = parent;

    /// <summary>The bubble that the target has, one whose target has gone, or a new one; none while bubbles have nowhere to hang.</summary>
    public static T? Bubble<T>(SceneObject target) where T : Bubble<T>
    {
        if (bubbleParent == null) return null;
        bubbles.RemoveAll(static bubble => bubble == null);
        var bubble = (T?)bubbles.Find(known => known is T { target: var its } && its == target) ?? (T?)bubbles.Find(static known => known is T { target: var its } && its == null);
        if (bubble is null)
        {
            if (Templates.Find(paths.GetValueOrDefault(typeof(T), ""))?.Get<T>() is not { } template) return null;
            bubbles.Add(bubble = Templates.Copy(template, bubbleParent));
            bubble.Owner.Name = typeof(T).Name;
        }
        bubble.target = target;
        bubble.Transform.SiblingIndex = 0;
        return bubble;
    }
}
