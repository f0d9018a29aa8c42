/*
 * Registers a builder for each particle effect under its full resource path, once, when the module
 * is loaded. The builders come from the table of effects, from the list of jelly colours and from
 * one cross made of two table entries. All go through the private Register, which prefixes the
 * folder and makes the result poolable. Code that shows an effect must ask for exactly the same
 * path.
 */
using System;
using System.Runtime.CompilerServices;
using Velvet.Assets;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>The particle effects of boards and flights by resource path: for each a family, in a colour, a shape and a size.</summary>
internal static class EffectTemplates
{
    /// <summary>
    /// Paths in the table are relative to this folder; Register puts it in front, so "bomb/bomb" is
    /// known as "Effects/Particle/bomb/bomb".
    /// </summary>
    private const string Folder = "Effects/Particle/";
    private const string Gold = "FFD24A";
    private const string White = "FFFFFF";

    /// <summary>The jellies by the number of their colour, from 1 on.</summary>
    private static readonly string[] JellyColours =
        ["FF4D66", "35B0FF", "63D64C", "FFD23A", "B06BFF", "C98350", "FF94D2", "BFF3FF", "FF9A3D", "F2D9B8", "FFF3C4"];

    /// <summary>
    /// Row and Column have names because the table and the cross both use them. They must stand
    /// above Effects: static fields are filled in the order of the text, and the table would
    /// otherwise copy empty values.
    /// </summary>
    private static readonly Effect Row = new("explode_striped_zel/zha_heng", "sweep", "FFE08A");
    private static readonly Effect Column = new("explode_striped_zel/zha_shu", "sweep", "FFE08A", Turn: 90);

    /// <summary>
    /// The last part of each path also becomes the name of the built object. Size, Turn and Tail
    /// are given only where they differ from 1, 0 and 0.
    /// </summary>
    private static readonly Effect[] Effects =
    [
        Row,
        Column,
        new("explode_striped_zel/zha_5x5_z", "shockwave", "FFB45A", Size: 1.6f),
        new("Color_ColorBomb_zel/ColorBomb_yuansu_1_a", "sparkle", "E9C8FF"),
        new("Color_ColorBomb_zel/ColorBomb_yuansu_1_b", "comet", "E9C8FF", Tail: 0.4f),
        new("Color_ColorBomb_zel/ColorBomb_yuansu_2", "glimmer", "E9C8FF"),
        new("Color_ColorBomb_zel/ColorBomb_yuansu_3", "arrive", "E9C8FF"),
        new("Color_ColorBomb_zel/ColorBomb_yuansu_4", "arrive", "E9C8FF"),
        new("Color_ColorBomb_zel/ColorBomb_zhadan_1_a", "sparkle", "FFE08A"),
        new("Color_ColorBomb_zel/ColorBomb_zhadan_1_b", "comet", "FFE08A", Tail: 0.4f),
        new("Color_ColorBomb_zel/ColorBomb_zhadan_4", "arrive", "FFE08A"),
        new("Color_ColorBomb_zel/ColorBomb_ColorBomb_1_a", "shockwave", "E9C8FF", Size: 2),
        new("Color_ColorBomb_zel/ColorBomb_ColorBomb_1_b", "prism", White),
        new("Color_ColorBomb_zel/ColorBomb_ColorBomb_2", "prism", White, Size: 1.7f),
        new("move_combination/move_combination_1", "shockwave", "FFF1B0"),
        new("bomb/bomb", "arrive", "FFF1B0"),
        new("brick_change/brick_move", "dust", "F3E3FF"),
        new("item_highlight/item_highlight", "glimmer", "FFF1B0"),
        new("item0/item0", "sparkle", "FFF1B0"),

        new("target/target_flying", "comet", "FFF1B0", Tail: 0.55f),
        new("target/target_flying2", "comet", "FFC1DE", Tail: 0.55f),
        new("target/arrived_target", "arrive", "FFF1B0", Size: 0.8f),
        new("number/arrived_number", "arrive", "FFF1B0"),
        new("progressUI/progress_flying_hua", "comet", "FFC1DE", "effects/petal", Tail: 0.4f),
        new("progressUI/progress_hua", "arrive", "FFC1DE"),
        new("Gold/Gold_flying", "comet", Gold, Tail: 0.4f),
        new("Gold/Gold_flying_y", "comet", Gold, Tail: 0.4f),
        new("Gold/Star_flying_y", "comet", "FFF1B0", Tail: 0.45f),
        new("Gold/Heart_flying_Particle", "comet", "FF8FB1", Tail: 0.45f),
        new("Gold/Gold_arrived", "arrive", Gold, Size: 0.7f),
        new("Gold/arrived_reward", "arrive", "FFF1B0"),
    ];

    /// <summary>
    /// The runtime calls this by itself before other code of the module is used, so nothing needs
    /// to call it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var effect in Effects) Register(effect.Path, effect.Build);
        for (var i = 0; i < JellyColours.Length; i++)
        {
            // Numbers in the paths begin at 1 and the array at 0: i = 0 gives "brick1_eliminate"
            // in FF4D66, and the eleventh colour gives "brick11_eliminate". A new colour belongs
            // at the end, or the later jellies change theirs.
            var effect = new Effect($"brick_eliminate/brick{i + 1}_eliminate", "crumble", JellyColours[i], "effects/jelly");
            Register(effect.Path, effect.Build);
        }
        // The cross holds a row and a column as children. They come straight from Build and not
        // from their registered builders, so only the outer object gets a PooledObj and the three
        // are pooled as one.
        Register("explode_striped_zel/zha_shizi", static () => new SceneObject("zha_shizi") { Row.Build(), Column.Build() });
    }

    /// <summary>
    /// Each call of the registered function builds a new object. PooledObj is added here, so that
    /// Build stays usable for parts of a larger effect.
    /// </summary>
    private static void Register(string path, Func<SceneObject> build) => Templates.Register(Folder + path, () =>
    {
        var effect = build();
        effect.Add(new PooledObj());
        return effect;
    });

    /// <summary>A turn is in degrees; a tail is as wide as told at its start.</summary>
    private readonly record struct Effect(string Path, string Family, string Tint, string Picture = "effects/circle", float Size = 1, float Turn = 0, float Tail = 0)
    {
        public SceneObject Build()
        {
            var tint = Color.Hex(Tint);
            // The name is what follows the last slash: "target/target_flying" gives
            // "target_flying". Without a slash LastIndexOf gives -1, the range starts at 0 and the
            // whole path is the name.
            var item = ParticleEffect.Build(Family, Path[(Path.LastIndexOf('/') + 1)..], tint, Picture, Size);
            item.Transform.LocalAngles = new(0, 0, Turn);
            // The trail fades from the tint to the same colour with no opacity, which avoids a
            // shift of hue. Its width is Tail itself, not multiplied by Size here, and the
            // negative order draws it behind particles of order 0.
            if (Tail > 0) item.Add(new TrailRenderer { StartWidth = Tail, Time = 0.35f, StartColor = tint, EndColor = tint.WithA(0), SortingOrder = -3 });
            return item;
        }
    }
}
