namespace Velvet.HomeMap;

/// <summary>The ring that fills while a thing on the map is held.</summary>
public sealed class EditorPressProgress : Component
{
    private static EditorPressProgress? current;

    static EditorPressProgress() => World.OnReset(static () => current = null);

    /// <summary>None where nothing can be changed.</summary>
    public static EditorPressProgress? Current => current == null ? null : current;

    public required Image bar { get; init; }

    private RectTransform Rt => (RectTransform)Transform;

    /// <summary>Comes at a point of the screen, in its pixels.</summary>
    public void Show(float x, float y)
    {
        Rt.AnchoredPosition = new Vector2(x, y) / (Owner.GetAbove<Canvas>()?.Root.ScaleFactor ?? 1);
        UpdatePrograss(0);
        Owner.Active = true;
    }

    public void Hide() => Owner.Active = false;

    public void UpdatePrograss(float progress) => bar.Fill = progress;

    protected override void OnCreate()
    {
        current = this;
        Hide();
    }
}
