using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>The carpet that leads past all presents; gold runs down on it as far as the player has come.</summary>
public sealed class CollectorTrack : Part
{
    /// <summary>From one checkpoint to the next, and from the upper end to the first.</summary>
    public const float Step = 158, First = 154;

    private const float TileHeight = 54;

    private readonly RectTransform gold = new() { Anchor = new(0.5f, 1), Pivot = new(0.5f, 1), SizeDelta = new(96, 0) };
    private readonly RectTransform end = new() { Anchor = new(0.5f, 1), Pivot = new(0.5f, 1), SizeDelta = new(96, TileHeight) };
    private float value;

    public CollectorTrack(string name, RectTransform place) : base(name, place)
    {
        Add(new Image { Sprite = Resources.Picture("daily/track"), TakesTouches = false });
        var tiles = new SceneObject("Gold", gold) { new ClipArea() };
        for (var i = 0; i * TileHeight < place.Size.Y; i++)
            tiles.Add(new Icon("Tile", "daily/track-fill", Pinned(Alignment.UpperCenter, 0, -i * TileHeight, 96, TileHeight)));
        Add(tiles);
        Add(new SceneObject("End", end) { new Image { Sprite = Resources.Picture("daily/track-fill-end"), TakesTouches = false } });
    }

    /// <summary>From 0 to 1; each checkpoint takes as much of it as any other.</summary>
    public float Value
    {
        get => value;
        set
        {
            this.value = Numbers.Clamp01(value);
            var length = PlaceOf(this.value * CollectorUtility.CollectorCheckpoint.Count - 1);
            gold.SizeDelta = new(96, length);
            end.AnchoredPosition = new(0, -length);
        }
    }

    /// <summary>How far below the upper end a checkpoint lies, counted from 0; the way to the first one is a little shorter.</summary>
    public static float PlaceOf(float checkpoint) => checkpoint < 0 ? First * (checkpoint + 1) : First + checkpoint * Step;
}
