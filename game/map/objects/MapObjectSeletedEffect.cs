/*
 * Darkens and brightens a thing in a steady wave from Selected until Cancel. Begin gathers the
 * tinted parts, OnFrame paints them all in one shade of grey, and End paints each in its own
 * colour again and empties the list.
 */
namespace Velvet.HomeMap;

/// <summary>Lets a thing pulse while it is chosen.</summary>
public sealed class MapObjectSeletedEffect : Component
{
    private readonly List<TintedPart> parts = [];
    private float time;

    /// <summary>How much darker it gets at most.</summary>
    public float Range = 0.1f;
    public float Speed = 4;

    public bool beSelected { get; private set; }

    public static void Selected(SceneObject? item)
    {
        if (item == null) return;
        // Ends a running pulse first, so the list is empty before Begin fills it again.
        Cancel(item);
        item!.GetOrAdd<MapObjectSeletedEffect>().Begin();
    }

    public static void Cancel(SceneObject? item)
    {
        if (item != null && item!.Get<MapObjectSeletedEffect>() is { beSelected: true } effect) effect.End();
    }

    protected override void OnFrame()
    {
        if (!beSelected) return;
        // With a Range of 0.1 the shade starts at 0.95 and swings between 0.9 and 1.
        var shade = 1 - Range * (MathF.Sin(time) + 1) / 2;
        var color = new Color(shade, shade, shade);
        foreach (var part in parts) part.Paint(color);
        time = (time + Clock.Delta * Speed) % MathF.Tau;
    }

    private void Begin()
    {
        TintedPart.AddAll(Owner, parts);
        (Enabled, beSelected, time) = (true, true, 0);
    }

    private void End()
    {
        foreach (var part in parts) part.Paint(part.Color);
        parts.Clear();
        (Enabled, beSelected) = (false, false);
    }
}
