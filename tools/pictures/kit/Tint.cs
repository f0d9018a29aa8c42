namespace Velvet.Tools.Pictures.Kit;

/// <summary>A colour of the interface as it appears on a plate: body above and below, lip, and light along the upper edge.</summary>
public readonly record struct Tint(string Name, string Top, string Bottom, string Lip, string Light)
{
    public static readonly Tint Green = new("green", "#8be05c", "#35b34a", "#1f7a35", "#d4ffb0");
    public static readonly Tint Orange = new("orange", "#ffcb5c", "#ff941f", "#b8560e", "#fff0b8");
    public static readonly Tint Pink = new("pink", "#ff8fb6", "#e2417f", "#a8265c", "#ffc1d8");
    public static readonly Tint Red = new("red", "#ff7b74", "#d92f45", "#95182f", "#ffc2b8");
    public static readonly Tint Blue = new("blue", "#7fd0ff", "#2f86e0", "#1b549e", "#cdf0ff");
    public static readonly Tint Purple = new("purple", "#c193ee", "#8349bd", "#532a80", "#e9d0ff");
    public static readonly Tint Cream = new("cream", "#fff7ea", "#ffe3c9", "#d98a6a", "#fff");
    public static readonly Tint Grey = new("grey", "#ddd2dd", "#ab9cb2", "#77687f", "#f3edf4");

    public static readonly Tint[] All = [Green, Orange, Pink, Red, Blue, Purple, Cream, Grey];
}
