namespace Dressup;

/// <summary>
/// A picture that fills the screen and comes slowly nearer. Paintings lie in layers, "hall" below "hall-2" and so on; what stands in front comes faster.
/// </summary>
public sealed class StoryPicture(string name) : Part(name, new RectTransform().Fill())
{
    private const float NearerTime = 9, Nearer = 0.03f, NearerByLayer = 0.015f;

    private readonly List<Image> layers = [];

    /// <param name="picture">The lowest layer; none shows nothing.</param>
    /// <param name="groundOnly">Without what stands in front of it.</param>
    public void Show(Sprite? picture, bool groundOnly = false)
    {
        foreach (var layer in layers) World.Destroy(layer.Owner);
        layers.Clear();
        if (picture is null) return;
        foreach (var layer in groundOnly ? [picture] : LayersOf(picture)) AddLayer(layer);
    }

    /// <summary>Asks for a picture that is shown soon.</summary>
    public static void Prepare(Sprite? picture)
    {
        if (picture is not null) _ = LayersOf(picture);
    }

    /// <summary>The layer that shows a picture. One that is no part of the painting is put in front of it.</summary>
    public RectTransform LayerOf(Sprite picture) => (layers.Find(layer => layer.Sprite == picture) ?? AddLayer(picture)).Rect;

    private static List<Sprite> LayersOf(Sprite picture)
    {
        List<Sprite> found = [picture];
        while (Resources.Find<Sprite>($"{picture.Path}-{found.Count + 1}") is { } next) found.Add(next);
        return found;
    }

    private Image AddLayer(Sprite sprite)
    {
        var image = new Image { Sprite = sprite, TakesTouches = false };
        var layer = new SceneObject("Layer", new RectTransform().Fill()) { image };
        Tween.Scale(layer.Transform, 1 + Nearer + layers.Count * NearerByLayer, NearerTime).Ease(Ease.OutSine);
        layers.Add(image);
        Add(layer);
        return image;
    }
}
