/*
 * Registers the pooled bursts that are played where a piece is hit or removed. Each is given by a
 * path, the name of a look and the tint of its crumbs, with sound, crumb picture, size and Ready
 * set only where an entry differs from the defaults of PooledBurst. Register adds one fixed list
 * first and then, for each entry of Colours, four bursts whose paths end in or contain the number
 * of the colour.
 */
using System.Runtime.CompilerServices;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>What is seen where pieces are hit and go: each throws crumbs of its own stuff.</summary>
internal static class Bursts
{
    /// <summary>
    /// Common start of all paths here. Callers may write the whole path out, as RedCarpetAddition
    /// does for "carpet/carpet_eliminate", so changing this constant or a name behind it breaks
    /// them without an error from the compiler.
    /// </summary>
    private const string At = "Effects/Particle/";

    /// <summary>
    /// Tints are named by material, not by piece, and several entries share one: Cheese colours
    /// three of the mice box's bursts, and Stone both of the stone's. Changing a value therefore
    /// recolours all its users. An entry that should look different gets its own hex value in the
    /// list, as "waffle5_break" does.
    /// </summary>
    private const string Waffle = "F2B257", Wood = "B0743C", Cheese = "FFC93A", Stone = "A79CCB", Plaster = "E9E2F8", Ice = "CDEFFF", Glass = "E6F6FF";
    /// <summary>
    /// Jam serves the jam jar and the last burst of the mice box, and Metal the antique box, the
    /// lock and the chain. Tint and look are independent: "Telephone_eliminate" has the look
    /// "metal" with a pink tint of its own.
    /// </summary>
    private const string Honey = "FFB52E", Jam = "C2185B", Cotton = "FFB3DA", Dust = "C9BFE6", Metal = "FFD46A", Candy = "FF5C7A", Gold = "FFD24A";
    /// <summary>
    /// Paper is used for the pillow tags and the container, while the gifts use the look "paper"
    /// with the tint of their colour. Cream serves both the cake and "waffle6_break", which also
    /// share the look "cupcake".
    /// </summary>
    private const string Leaf = "7BD84A", Paper = "FFD9EC", Pretzel = "C9803A", Popcorn = "FFF1C4", Button = "6CCFC0", Cream = "FFE9D6", Tiles = "6FB3B8";

    /// <summary>By the number of their colour, from 1 on, with the tint of their crumbs.</summary>
    private static readonly (string Name, string Tint)[] Colours =
        [("red", "FF4D66"), ("blue", "35B0FF"), ("green", "63D64C"), ("yellow", "FFD23A"), ("purple", "B06BFF"), ("brown", "C98350"), ("pink", "FF94D2")];

    /// <summary>
    /// The runtime calls this when the module is loaded, before a level can ask for a burst.
    /// Registration only hands over descriptions, so the order of the entries in the list carries
    /// no meaning, unlike the order of Colours.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        // Numbers at the end of these paths belong to the single piece, for instance its stages,
        // and are written out because looks and tints differ between them. Wet things take
        // "effects/drop" as their crumb, and the cotton candy and the cloud take "effects/puff".
        PooledTemplate.Register(
        [
            new PooledBurst(At + "brick_eliminate/PillowTags_eliminate", "paper", Paper) { Sound = "page_turn" },
            new PooledBurst(At + "cake/cake_break", "cupcake", Cream) { Ready = 6 },
            new PooledBurst(At + "Waffle/waffle1_break", "waffle", Waffle) { Ready = 6 },
            new PooledBurst(At + "Waffle/waffle4_2_break", "waffle", Waffle) { Ready = 6 },
            new PooledBurst(At + "Waffle/waffle5_break", "waffle", "FFE08A"),
            new PooledBurst(At + "Waffle/waffle6_break", "cupcake", Cream),
            new PooledBurst(At + "honeyJar/honey_jar_break", "honey", Honey) { Sound = "ice_break", Crumb = "effects/drop" },
            new PooledBurst(At + "honey/honey_break", "honey", Honey) { Sound = "slime_hit", Crumb = "effects/drop" },
            new PooledBurst(At + "jam/jam_jar_strike", "jam", Jam) { Sound = "jam_fill", Crumb = "effects/drop" },
            new PooledBurst(At + "CottonCandy/CottonCandy_eliminate", "cotton", Cotton) { Crumb = "effects/puff", Ready = 4 },
            new PooledBurst(At + "Button/Button_1_2_0", "button", Button),
            new PooledBurst(At + "Button/Button_3_2_0", "button", Button),
            new PooledBurst(At + "Button/Button_3_4_0", "button", Button) { Size = 1.2f },
            new PooledBurst(At + "Button/Button_4_32_1_0", "button", Button),
            new PooledBurst(At + "antiquebox/antiquebox_break1", "gold", Gold),
            new PooledBurst(At + "antiquebox/antiquebox_break2_has", "wood", Wood),
            new PooledBurst(At + "antiquebox/antiquebox_break4_3", "wood", Wood),
            new PooledBurst(At + "antiquebox/antiquebox_break5", "metal", Metal),
            new PooledBurst(At + "stone/stone_eliminate_0", "stone", Stone) { Size = 1.15f },
            new PooledBurst(At + "stone/stone_eliminate_1", "stone", Stone),
            new PooledBurst(At + "Mirror/Mirror_1", "ice", Glass),
            new PooledBurst(At + "Mirror/Mirror_2", "gold", "FFF1B0"),
            new PooledBurst(At + "MiceBox_broken/MiceBox_broken_1", "cheese", Cheese) { Size = 1.15f },
            new PooledBurst(At + "MiceBox_broken/MiceBox_broken_2", "cheese", Cheese),
            new PooledBurst(At + "MiceBox_broken/MiceBox_broken_3", "cheese", Cheese),
            new PooledBurst(At + "MiceBox_broken/MiceBox_broken_4", "jam", Jam) { Crumb = "effects/drop" },
            new PooledBurst(At + "Table/Table_eliminate", "plaster", Plaster) { Size = 1.9f },
            new PooledBurst(At + "Lamp/Lamp_eliminate", "gold", "FFE9A8"),
            new PooledBurst(At + "statue/statue_1", "plaster", Plaster),
            new PooledBurst(At + "statue/statue_2", "gold", Gold) { Size = 1.2f },
            new PooledBurst(At + "Telephone/Telephone_eliminate", "metal", "FF86BA") { Size = 1.15f },
            new PooledBurst(At + "Bubble/bubble_break", "bubble", "D9F1FF") { Sound = "bubble", Crumb = "effects/bubble" },
            new PooledBurst(At + "Pretzel/pretzel_break", "pretzel", Pretzel) { Ready = 6 },
            new PooledBurst(At + "ice_layer/ice_layer_break", "ice", Ice) { Ready = 10 },
            new PooledBurst(At + "Floor/Floor_eliminate", "tiles", Tiles) { Ready = 6 },
            new PooledBurst(At + "carpet/carpet_eliminate", "candy", "E8284F"),
            new PooledBurst(At + "cloverB/cloverB_split", "leaf", Leaf) { Sound = "", Crumb = "effects/leaf", Size = 0.8f },
            new PooledBurst(At + "cloverB/cloverB_break", "leaf", Leaf) { Sound = "petals", Crumb = "effects/leaf" },
            new PooledBurst(At + "Door/door_eliminate", "gold", Gold) { Size = 2 },
            new PooledBurst(At + "popcornbucket/popcorn_break", "popcorn", Popcorn) { Sound = "popcorn_tap" },
            new PooledBurst(At + "border/border_break", "candy", Candy) { Sound = "chocolate" },
            new PooledBurst(At + "container/container_break", "paper", Paper) { Sound = "crate" },
            new PooledBurst(At + "lock/lock_break", "metal", Metal) { Sound = "lock_off" },
            new PooledBurst(At + "chain/chain_break", "metal", Metal) { Sound = "chain" },
            new PooledBurst(At + "ice_block/ice_block_break", "ice", Ice) { Sound = "glass_tick" },
            new PooledBurst(At + "cloud/cloud_break", "dust", Dust) { Sound = "dust", Crumb = "effects/puff" },
            new PooledBurst(At + "water/water_break", "water", "8FD8FF") { Sound = "water", Crumb = "effects/drop" },
        ]);
        // Index() counts from 0 while the paths count from 1, hence i + 1. Red has i = 0 and gives
        // "brick1_eliminate" with the look "jelly-red"; pink has i = 6 and gives
        // "brick7_eliminate". Seven colours with four bursts each make 28 entries. The place in
        // Colours is thus the number of the colour: a new one must go at the end, since inserting
        // it earlier would shift the paths of all that follow.
        foreach (var (i, (name, tint)) in Colours.Index())
            PooledTemplate.Register(
                new PooledBurst($"{At}brick_eliminate/brick{i + 1}_eliminate", $"jelly-{name}", tint) { Crumb = "effects/jelly", Ready = 14 },
                new PooledBurst($"{At}fly_mob/eliminate_effect_{i + 1}", $"jelly-{name}", tint) { Crumb = "effects/jelly" },
                new PooledBurst($"{At}gift/gift_eliminate_{i + 1}", "paper", tint) { Crumb = "effects/confetti" },
                new PooledBurst($"{At}dye_rug/dye_rug_{i + 1}", $"jelly-{name}", tint) { Crumb = "effects/drop" });
    }
}
