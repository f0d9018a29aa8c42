/*
 * Registers builders for the pieces that fly to goals and counters, the purchases, the bursts on
 * landing and the front of running milk. Each name is paired with a function that puts a scene
 * object together through one of the makers below. A flight carries a ThrowCollectItem that
 * decides its way, but it stays where it is until SetupAnimation gives it a start, a target and a
 * duration. All of it is sorted in the effect layer, except for the milk and the board's edge,
 * which get orders relative to the board's own pieces.
 */
using System.Runtime.CompilerServices;
using static Velvet.ChipCore.ChipLooks;

namespace Velvet.ChipCore;

/// <summary>What flies to the goals and the counters, and what is seen there when it lands.</summary>
internal static class FlightTemplates
{
    /// <summary>
    /// The common height of what flies. Trails lie one below it and numbers five above it, so a
    /// number stays readable on its picture.
    /// </summary>
    private const int Order = 25;

    [ModuleInitializer]
    internal static void Register()
    {
        for (var i = 0; i < MapData.MaxBlockColor; i++)
        {
            // Copies for the builders, which run later. A for loop has a single i, so a builder
            // that used i itself would see MaxBlockColor, the value after the last round, for
            // every colour.
            var (id, colour) = (i, ChipColours.Names[i]);
            Add("Eff_Collect_block_" + colour, () => NewFlight("chip/chip-" + colour.ToLowerInvariant(), 56, ColorOf(id), new ThrownCollectCandy()));
            // The star is tinted in the chip's colour, because its picture lies under "effects/".
            // The chip above keeps its own colours and passes the colour on to its trail only.
            Add("Eff_Collect_" + colour, () => NewFlight("effects/star", 44, ColorOf(id), new ThrownCollectLiteChip()));
        }
        Add("CollectMakeSpecialRainbowBlock", static () => NewFlight("chip/chip-rainbow", 60, Color.White, new ThrownCollectLiteChip()));
        Add("Eff_Collect_candy", static () => NewFlight("chip/candy-small", 60, Color.White, new ThrownCollectLiteChip()));
        Add("Eff_Success_Buy_Move", static () =>
        {
            var gift = NewGift("chip/moves-bubble", 150);
            // The label sits on a child and has no text yet. BuyEffect looks for a label below the
            // item and writes "+" and the count into it; the other gifts have none and show their
            // picture alone.
            gift.Add(new SceneObject("Count") { NewCount(72, Color.White, Color.Hex("B52A70")) });
            return gift;
        });
        Add("Eff_Success_Buy_magic_hammer", static () => NewGift("icons/hammer", 150));
        Add("Eff_Success_Buy_candy_pack", static () => NewGift("chip/candy-pack", 150));
        Add("Eff_Success_Buy_H_Bomb", static () => NewGift("icons/rocket", 150));
        Add("Eff_Collect_Obastacle", static () => NewBurst("collect", 60));
        Add("Eff_move_booster", static () => NewBurst("arrive", 90));
        // Here the label sits on the object itself, since BuyEffect reads it from there with Get
        // and relies on finding it.
        Add("Eff_text_add_stuffs", static () => new("Words") { NewCount(56, Color.Hex("FFE27A"), Color.Hex("7A1F5C")) });
        Add("Eff_fill_milk", static () => NewMilk(90));
        Add("Eff_fill_milk_diagonal", static () => NewMilk(135));
        // Registered directly, because Add would put it under "Chip/GameEffect/". One order above
        // the frame keeps the light from being hidden by it.
        Templates.Register("Chip/GamePlaying/Eff_board_light_04", static () => CellTemplates.NewEdge(FrameOrder + 1));
    }

    private static void Add(string name, System.Func<SceneObject> build) => Templates.Register("Chip/GameEffect/" + name, build);

    /// <summary>A picture with a trail in its colour.</summary>
    private static SceneObject NewFlight([Names<Sprite>] string picture, float height, Color color, ThrowCollectItem way) => new("Flight")
    {
        way,
        new SpriteRenderer
        {
            Sprite = Resources.Picture(picture),
            Height = height,
            Color = picture.StartsWith("effects/", System.StringComparison.Ordinal) ? color : Color.White,
            SortingLayer = EffectLayer,
            SortingOrder = Order,
        },
        new SceneObject("Trail")
        {
            new TrailRenderer
            {
                // The trail is as wide as 0.6 of the picture's height, so a height of 56 gives
                // 33.6, and it fades out within a quarter of a second.
                SortingLayer = EffectLayer,
                SortingOrder = Order - 1,
                Time = 0.25f,
                StartWidth = height * 0.6f,
                StartColor = color.WithA(0.8f),
                EndColor = color.WithA(0),
            },
        },
    };

    private static SceneObject NewGift([Names<Sprite>] string picture, float height) => new("Gift")
    {
        new SpriteRenderer { Sprite = Resources.Picture(picture), Height = height, SortingLayer = EffectLayer, SortingOrder = Order },
    };

    /// <summary>How many come; the text is given when they do.</summary>
    private static WorldLabel NewCount(float size, Color color, Color outline) => new()
    {
        SortingLayer = EffectLayer,
        SortingOrder = Order + 5,
        Font = Fonts.Title,
        Size = size,
        Color = color,
        OutlineColor = outline,
        OutlineWidth = size / 9,
    };

    private static SceneObject NewBurst([Names<ParticleEffect>] string family, float size)
    {
        var burst = ParticleEffect.Build(family, tint: Color.Hex("FFE27A"), size: size);
        // Layers that are still switched off are included, otherwise they would appear later in
        // another sorting layer than the rest of the burst.
        foreach (var layer in burst.GetAllBelow<ParticleSystem>(inactiveToo: true)) layer.SortingLayer = EffectLayer;
        return burst;
    }

    /// <summary>The front of milk that runs into a cell: up, or round a corner to the upper left. It is drawn running to the right.</summary>
    private static SceneObject NewMilk(float angle) => new("Milk")
    {
        new SceneObject("Front", new Transform { LocalAngles = new(0, 0, angle) })
        {
            // As high as one cell, and one order above the milk that it runs ahead of.
            new SpriteRenderer { Sprite = Resources.Picture("chip/milk-front"), Height = BoardManager.slotoffset, SortingOrder = MilkOrder + 1 },
        },
    };
}
