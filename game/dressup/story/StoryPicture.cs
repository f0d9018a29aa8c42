namespace Dressup;

/// <summary>
/// A picture that fills the screen and comes slowly nearer. Paintings lie in layers, "hall" below "hall-2" and so on; what stands in front comes faster.
/// </summary>
public sealed class StoryPicture(string name) : Part(name, new RectTransform().Fill())
{
    private const float NearerTime = 9, Nearer = 0.03f, NearerByLayer = 0.015f;

    private readonly List<SceneObject> layers = [];

    /// <summary>Those who are in the picture stand on its second layer.</summary>
    public RectTransform? People => layers.Count > 1 ? (RectTransform)layers[1].Transform : null;

    /// <param name="path">The picture.</param>
    /// <param name="groundOnly">Without what stands before it.</param>
    public void Show([Names<Sprite>] string path, bool groundOnly = false)
    {
        foreach (var layer in layers) World.Destroy(layer);
        layers.Clear();
        Tween.KillOf(Rect);
        (Rect.LocalScale, Rect.AnchoredPosition) = (Vector3.One, Vector2.Zero);
        foreach (var layer in groundOnly ? [Resources.Picture(path)] : LayersOf(path)) AddLayer(layer);
    }

    /// <summary>Asks for a picture that is shown soon.</summary>
    public static void Prepare([Names<Sprite>] string path) => _ = LayersOf(path);

    private static List<Sprite> LayersOf([Names<Sprite>] string path)
    {
        List<Sprite> found = [Resources.Picture(path)];
        while (Resources.Find<Sprite>($"{path}-{found.Count + 1}") is { } next) found.Add(next);
        return found;
    }

    private void AddLayer(Sprite sprite)
    {
        var layer = new SceneObject("Layer", new RectTransform().Fill()) { new Image { Sprite = sprite, TakesTouches = false } };
        Tween.Scale(layer.Transform, 1 + Nearer + layers.Count * NearerByLayer, NearerTime).Ease(Ease.OutSine);
        layers.Add(layer);
        Add(layer);
    }
}
