namespace Velvet.Ui;

/// <summary>What a button looks like; its pressed picture lies lower by some units, and so does what stands on it.</summary>
public readonly record struct ButtonLook([Names<Sprite>] string Picture, float Sink, TextLook Text)
{
    /// <summary>Shown while it cannot be used.</summary>
    [Names<Sprite>] public string Disabled { get; init; } = Picture;

    /// <summary>How much of the button an icon takes that stands alone.</summary>
    public float IconShare { get; init; } = 0.62f;

    /// <summary>An icon beside a text stands behind it.</summary>
    public bool EndsWithIcon { get; init; }

    /// <summary>The one that a screen is about; best 180 high.</summary>
    public static ButtonLook Large(Tint tint) => Of("kit/button", tint, 10, new TextLook(true, 98, Color.White) { Lip = 5 });

    /// <summary>112 high.</summary>
    public static ButtonLook Small(Tint tint) => Of("kit/small-button", tint, 6, new TextLook(true, 58, Color.White) { Lip = 4 });

    /// <summary>Leads to an advert, as its mark says; best 136 to 150 high.</summary>
    public static ButtonLook Advert => Of("kit/button", Tint.Purple, 8, new TextLook(true, 64, Color.White) { Lip = 4 });

    /// <summary>A plum pill for what nobody is urged to do, 86 high.</summary>
    public static ButtonLook Quiet => new("kit/quiet", 5, TextLook.WhiteNumber with { Size = 42 }) { EndsWithIcon = true };

    /// <summary>110 wide and high.</summary>
    public static ButtonLook Round(Tint tint) => Of("kit/round", tint, 5, new TextLook(true, 50, Color.White) { Lip = 4 });

    /// <summary>The red cross of popups, 110 wide and high.</summary>
    public static ButtonLook Close => new("kit/close", 5, TextLook.WhiteNumber);

    /// <summary>A cream square, best 150 to 170 wide and high.</summary>
    public static ButtonLook Side => new("kit/side-button", 7, TextLook.Words) { IconShare = 0.73f };

    /// <summary>A choice in the colour "yellow", "sky" or "lilac".</summary>
    public static ButtonLook Tile([Names<Sprite>("kit/tile-")] string color) => new("kit/tile-" + color, 6, TextLook.Number) { IconShare = 0.68f };

    /// <summary>The card of a helper, which glows while it is chosen.</summary>
    public static ButtonLook Booster(bool isChosen) => new(isChosen ? "kit/booster-on" : "kit/booster", 7, TextLook.Words);

    /// <summary>The same below a board, where it lies on plum.</summary>
    public static ButtonLook BoosterOnDark(bool isChosen) => isChosen ? Booster(isChosen) : Garment(isChosen);

    /// <summary>The card of clothes to wear.</summary>
    public static ButtonLook Garment(bool isChosen) => new(isChosen ? "kit/garment-on" : "kit/garment", 7, TextLook.Words);

    /// <summary>One of several things to choose from, 138 high.</summary>
    public static ButtonLook Choice(bool isChosen) => isChosen
        ? new("kit/choice-on", 6, new TextLook(false, 48, Color.White) { Lip = 4 }.On(Tint.Green))
        : new("kit/choice", 6, new TextLook(false, 48, Palette.Plum));

    /// <summary>The same shape in a colour, for a button that leads on.</summary>
    public static ButtonLook Choice(Tint tint) =>
        new(tint.Of("kit/choice"), 6, new TextLook(true, 66, Color.White) { Lip = 4 }.On(tint)) { Disabled = Tint.Grey.Of("kit/choice") };

    /// <summary>A soft tile in the colour "yellow", "lilac", "pink", "sky", "green" or "cream".</summary>
    public static ButtonLook Door([Names<Sprite>("kit/door-")] string color) => new("kit/door-" + color, 6, TextLook.Words);

    private static ButtonLook Of(string family, Tint tint, float sink, TextLook text) =>
        new(tint.Of(family), sink, text.On(tint)) { Disabled = Tint.Grey.Of(family) };
}
