namespace Velvet.HomeMap;

/// <summary>The cards along the edges of the map, and the way to the other map.</summary>
public static class MapButtons
{
    public static void AddTo(SceneObject screen, MapType map)
    {
        var bubbles = new SceneObject("Bubbles", new RectTransform().Fill());
        screen.Add(bubbles);
        BubbleExtension.SetBubbleParent(bubbles.Transform);
    }
}
