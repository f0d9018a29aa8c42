namespace Velvet.ChipCore;

/// <summary>How pictures stand on the chip board.</summary>
public static class ChipLooks
{
    /// <summary>Brings a stored picture to the size of its cells.</summary>
    public const float Scale = BoardManager.slotoffset * 100 / 128;

    /// <summary>Chips rest a little larger than their templates.</summary>
    public const float ChipShare = 98 / 110f / 1.1f;
    public const float PowerShare = 104 / 110f / 1.1f;

    /// <summary>Back to front, among what lies on the board.</summary>
    public const int Floor = -60;
    public const int RockCandyOrder = -50;
    public const int MilkOrder = -45;
    public const int RailOrder = -40;
    public const int FrameOrder = -35;
    public const int ChipOrder = 0;
    public const int CoverOrder = 10;
    public const int WallOrder = 15;

    private static readonly Color[] Colours = [.. new[] { "F0344C", "FF8A1F", "F5A800", "35A83A", "2A8FF0", "8A4BE0" }.Select(Color.Hex)];

    public static int EffectLayer { get; } = SortingLayers.Find("GameEffect");

    /// <summary>The colour of a chip; red for what has none.</summary>
    public static Color ColorOf(int id) => Colours[BoardManager.IsInvalidChipID(id) ? id : 0];

    /// <summary>A picture that moves as a whole, by an animator's orders; what belongs to it comes along.</summary>
    public static SceneObject NewLook([Names<Sprite>("chip/")] string picture, float share = 1, int order = ChipOrder, params SceneObject[] parts)
    {
        var body = new SceneObject("Body", new Transform { LocalScale = new(share * Scale, share * Scale, 1) })
        {
            new SpriteRenderer { Sprite = Resources.Picture("chip/" + picture), SortingOrder = order },
        };
        foreach (var part in parts) body.Add(part);
        return new("Look") { new LookAnimator(), body };
    }

    /// <summary>Lets a look move by itself.</summary>
    public static SceneObject Living(this SceneObject look, Temper temper)
    {
        look.GetBelow<SpriteRenderer>()!.Owner.Add(new QuietLife { Temper = temper });
        return look;
    }

    /// <summary>Light on something that adorns the board. It looks alike each time, and so draws nothing from the numbers of the level.</summary>
    public static SceneObject NewGleam([Names<ParticleEffect>] string family, int order, Color? tint = null)
    {
        var gleam = ParticleEffect.Build(family, "Gleam", tint ?? Color.White, "effects/star", BoardManager.slotoffset);
        foreach (var particles in gleam.GetAllBelow<ParticleSystem>())
            (particles.Seed, particles.SortingOrder, particles.StartsByItself) = (1, order, particles.Loops);
        return gleam;
    }

    /// <summary>A picture that lies still.</summary>
    public static SceneObject NewPicture(string name, [Names<Sprite>("chip/")] string picture, int order, params Component[] components)
    {
        var item = new SceneObject(name)
        {
            new SpriteRenderer { Sprite = Resources.Picture("chip/" + picture), Height = BoardManager.slotoffset, SortingOrder = order },
        };
        foreach (var component in components) item.Add(component);
        return item;
    }
}
