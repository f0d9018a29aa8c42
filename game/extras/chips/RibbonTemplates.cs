using System.Runtime.CompilerServices;

namespace Velvet.ChipCore;

/// <summary>The pieces of a ribbon by the sides that they join, and the lantern of a road.</summary>
internal static class RibbonTemplates
{
    public const string Lantern = "Lantern";

    /// <summary>By name, how far its drawing is turned.</summary>
    private static readonly (string Name, string Picture, float Angle)[] Pieces =
    [
        ("H", "ribbon-straight", 0),
        ("V", "ribbon-straight", 90),
        ("BL", "ribbon-corner", 0),
        ("BR", "ribbon-corner", 90),
        ("TR", "ribbon-corner", 180),
        ("TL", "ribbon-corner", 270),
        ("SR", "ribbon-end", 0),
        ("ST", "ribbon-end", 90),
        ("SL", "ribbon-end", 180),
        ("SB", "ribbon-end", 270),
    ];

    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var (name, picture, angle) in Pieces) Add("Ribbon_" + name, () => NewPiece(picture, angle));
        Add(Lantern, static () => new(Lantern) { new ConnectionObj(), ChipLooks.NewLook("lantern") });
    }

    private static void Add(string name, Func<SceneObject> build) => Templates.Register(ContentAssistant.Folder + name, build);

    /// <summary>Its knot lies over it and is turned by itself.</summary>
    private static SceneObject NewPiece([Names<Sprite>("chip/")] string picture, float angle) => new("Ribbon")
    {
        new Ribbon { blockType = IBlockType.Ribbon },
        new SceneObject("Turned", new Transform { LocalAngles = new(0, 0, angle) }) { ChipLooks.NewLook(picture, order: ChipLooks.CoverOrder - 1) },
    };
}
