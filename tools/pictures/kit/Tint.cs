namespace Velvet.Tools.Pictures.Kit;

/// <summary>A colour of the interface as it appears on a plate: body above and below, lip, and light along the upper edge.</summary>
public readonly record struct Tint(Ui.Tint Kind, string Top, string Middle, string Bottom, string Light)
{
    public static readonly Tint Green = new(Ui.Tint.Green, "#a2ee6b", "#5fcb4d", "#2fae49", "#d4ffb0");
    public static readonly Tint Orange = new(Ui.Tint.Orange, "#ffd25e", "#ffa62e", "#f8821c", "#fff0b8");
    public static readonly Tint Pink = new(Ui.Tint.Pink, "#ffa3c4", "#f3639a", "#dd3c7c", "#ffd0e1");
    public static readonly Tint Red = new(Ui.Tint.Red, "#ff938c", "#f8525e", "#d6283f", "#ffc2b8");
    public static readonly Tint Blue = new(Ui.Tint.Blue, "#8fdcff", "#4fb0f2", "#2f86e0", "#cdf0ff");
    public static readonly Tint Purple = new(Ui.Tint.Purple, "#c99bff", "#9a5cf0", "#7a3bd6", "#e9d0ff");
    public static readonly Tint Cream = new(Ui.Tint.Cream, "#fffaf0", "#fff0de", "#ffdfc4", "#fff");
    public static readonly Tint Grey = new(Ui.Tint.Grey, "#e6dde6", "#c9bbcb", "#ab9cb2", "#f3edf4");

    public static readonly Tint[] All = [Green, Orange, Pink, Red, Blue, Purple, Cream, Grey];

    public string Name => $"{Kind}".ToLowerInvariant();

    /// <summary>The game puts the same shade below its letters.</summary>
    public string Lip
    {
        get
        {
            Color32 lip = Kind.Lip();
            return $"#{lip.R:x2}{lip.G:x2}{lip.B:x2}";
        }
    }
}
