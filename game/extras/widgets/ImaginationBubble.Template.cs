/*
 * Registers the bubble's template and its pictures when the module loads, and builds the tree that
 * the template stands for. Build gives the component the same image and content that it hangs in
 * the tree, so what the component changes is what is seen.
 */
using System.Runtime.CompilerServices;

namespace Velvet.Extras;

public sealed partial class ImaginationBubble
{
    private const string Path = "Bubbles/ImaginationBubble";
    private const float Size = 230;

    /// <summary>The pictures that somebody can think of.</summary>
    private static readonly string[] Thoughts = ["heart", "dress", "crown", "sun"];

    [ModuleInitializer]
    internal static void Register()
    {
        // Both registrations need the same path, since the bubble type is tied to its template by
        // it.
        Templates.Register(Path, Build);
        BubbleExtension.RegisterBubbleResoucePath<ImaginationBubble>(Path);
        // The prefix has to match the one that the Image method loads with. Each picture is
        // fetched only when asked for.
        foreach (var thought in Thoughts) Resources.Add("ImaginationBubble/" + thought, () => Resources.Picture("icons/" + thought));
    }

    /// <summary>It hangs from its lower left corner, a little aside of the head that it rises from.</summary>
    private static SceneObject Build()
    {
        var image = new Image { TakesTouches = false };
        var content = new SceneObject("Content", new RectTransform())
        {
            new Ui.Jump(),
            Cloud("Near", 14, 20, 26),
            Cloud("Far", 36, 44, 42),
            Cloud("BackgroundImage", 50, 84, Size),
        };
        content.Find("BackgroundImage")!.Add(new SceneObject("ImaginationImage", new RectTransform()) { image });
        return new("ImaginationBubble", new RectTransform { Anchor = Vector2.Zero }) { new ImaginationBubble { content = content, _image = image }, content };
    }

    /// <summary>
    /// Placed by its lower left corner, so the three clouds climb to the right as they grow: 26,
    /// 42, then 230.
    /// </summary>
    private static SceneObject Cloud(string name, float x, float y, float size) =>
        new(name, new RectTransform { Pivot = Vector2.Zero, AnchoredPosition = new(x, y), SizeDelta = new(size, size) })
        {
            new Image { Sprite = Resources.Picture("kit/tooltip") },
        };
}
