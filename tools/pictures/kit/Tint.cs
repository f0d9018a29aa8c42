using Velvet.Ui;
using VelvetEngine;

namespace Velvet.Tools.Pictures.Kit;

/// <summary>A colour of the interface as it appears on a plate: body above and below, lip, and light along the upper edge.</summary>
public readonly record struct Tint(Ui.Tint Kind, string Top, string Bottom, string Light)
{
    public static readonly Tint Green = new(Ui.Tint.Green, "#8be05c", "#35b34a", "#d4ffb0");
    public static readonly Tint Orange = new(Ui.Tint.Orange, "#ffcb5c", "#ff941f", "#fff0b8");
    public static readonly Tint Pink = new(Ui.Tint.Pink, "#ff8fb6", "#e2417f", "#ffc1d8");
    public static readonly Tint Red = new(Ui.Tint.Red, "#ff7b74", "#d92f45", "#ffc2b8");
    public static readonly Tint Blue = new(Ui.Tint.Blue, "#7fd0ff", "#2f86e0", "#cdf0ff");
    public static readonly Tint Purple = new(Ui.Tint.Purple, "#c193ee", "#8349bd", "#e9d0ff");
    public static readonly Tint Cream = new(Ui.Tint.Cream, "#fff7ea", "#ffe3c9", "#fff");
    public static readonly Tint Grey = new(Ui.Tint.Grey, "#ddd2dd", "#ab9cb2", "#f3edf4");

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
