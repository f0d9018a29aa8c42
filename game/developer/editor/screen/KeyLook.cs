namespace Velvet.Developer;

/// <summary>What a key of the editor looks like. Those with a picture of their own shine; any colour makes a plain one.</summary>
internal readonly record struct KeyLook([Names<Sprite>] string Picture, Color Tint)
{
    public static readonly KeyLook Green = new("workshop/key-green", Color.White);
    public static readonly KeyLook Cream = new("workshop/key-cream", Color.White);
    public static readonly KeyLook Violet = new("workshop/key-violet", Color.White);
    public static readonly KeyLook Pink = new("workshop/key-pink", Color.White);

    /// <summary>Pieces and panels stand on it.</summary>
    public static readonly KeyLook Tile = new("workshop/key-tile", Color.White);

    /// <summary>A box of a table, ticked and free.</summary>
    public static readonly KeyLook Ticked = new("workshop/key-ticked", Color.White), Free = new("workshop/key-free", Color.White);

    /// <summary>A calm surface for what can be chosen, and the one for what is chosen.</summary>
    public static readonly KeyLook Flat = new("workshop/plate", EditorLook.Shade), Held = new("workshop/key-held", Color.White);

    public static implicit operator KeyLook(Color tint) => new("workshop/key", tint);

    public void Dress(Image plate) => (plate.Sprite, plate.Color) = (Resources.Picture(Picture), Tint);
}
