/*
 * Builds the block objects of a board, each a block component together with its look, and
 * registers the builders under ContentAssistant.Folder. Blocks with one form are listed in a
 * table, while those that vary by hits or colour are added in loops by Register. Most builders go
 * through NewBlock, and NewWorn, NewJar and NewNumber then give the block its renderer and the
 * pictures it can switch between. Crush effects are fetched by name from the templates that
 * BlockEffects registers, and only while a block is being built, so it does not matter which of
 * the two registers first.
 */
using System.Runtime.CompilerServices;
using static Velvet.ChipCore.ChipLooks;

namespace Velvet.ChipCore;

/// <summary>The blocks as a board asks for them, by the names of their templates.</summary>
internal static class BlockTemplates
{
    /// <summary>
    /// Raising this needs more than the number: a picture ending in the new count for every family,
    /// and block types that follow on directly, since types are found by adding to the one-hit
    /// kind.
    /// </summary>
    private const int MostHits = 3;

    /// <summary>Digging blocks: how their names begin, the kind of each that takes one hit, and their pictures.</summary>
    private static readonly (string Name, IBlockType First, string Picture)[] Cakes =
    [
        ("Obstacle_D_normal_lv", IBlockType.Digging_HP1, "dig"),
        ("Obstacle_D_normal_Candy_lv", IBlockType.Digging_HP1_Collect, "dig-candy"),
        ("Obstacle_D_Question_b1_lv", IBlockType.Digging_HP1_Bomb1, "dig-surprise"),
        ("Obstacle_D_Question_b2_lv", IBlockType.Digging_HP1_Bomb2, "dig-surprise"),
        ("Obstacle_D_Question_b3_lv", IBlockType.Digging_HP1_Bomb3, "dig-surprise"),
        ("Obstacle_D_normal_Treasure_G1_lv", IBlockType.Digging_HP1_Treasure_G1, "dig-treasure-1"),
        ("Obstacle_D_normal_Treasure_G2_lv", IBlockType.Digging_HP1_Treasure_G2, "dig-treasure-2"),
        ("Obstacle_D_normal_Treasure_G3_lv", IBlockType.Digging_HP1_Treasure_G3, "dig-treasure-3"),
    ];

    /// <summary>
    /// Not every entry is a block with a picture. Yarn holds only its component, YarnImg only a
    /// strand to be drawn, and BlockCrush is just a burst of particles. FruitsBox is put together
    /// by hand because it carries two components.
    /// </summary>
    private static readonly Dictionary<string, Func<SceneObject>> Single = new()
    {
        ["ChocolateJail"] = static () =>
            NewBlock(new ChocolateJail { blockType = IBlockType.ChocolateJail, PrefabCrushPoolObject = Crumbs("JailCrush") }, "jail", CoverOrder),
        ["FruitsBox"] = static () => new("Block") { new FruitsBox { blockType = IBlockType.FruitsBox }, new FruitsBoxDragEnable(), NewLook("fruits-box") },
        ["Obstacle_gingerman_idle"] = static () => NewBlock(new RescueFriend { blockType = IBlockType.RescueFriend }, "gingerman"),
        ["Eff_Crow_idle"] = static () => NewCrow(new Crow { blockType = IBlockType.Crow }, "crow", NewLids(29, 52, 40, 28.5f, "5F63CF")),
        ["Eff_MC_idle"] = static () => NewCrow(
            new MagicalCrow { blockType = IBlockType.MagicalCrow }, "crow-magic", NewLids(29, 48.7f, 48.4f, 24.5f, "A13FD6")),
        ["Obstacle_pastrybag_idle"] = static () => NewBlock(new PastryBag { blockType = IBlockType.PastryBag }, "pastry-bag", temper: Temper.Bag),
        ["Obstacle_Slime_body_idle"] = static () => NewBlock(new GreenSlimeParent { blockType = IBlockType.GreenSlime }, "slime", temper: Temper.Slime),
        ["Obstacle_Slime_idle"] = static () => NewBlock(
            new GreenSlimeChild { blockType = IBlockType.GreenSlimeChild }, "slime-child", CoverOrder, Temper.Slime),
        ["Obstacle_D_Blank"] = static () => NewBlock(new DigBlank { blockType = IBlockType.DiggingBlank }, "dig-blank"),
        ["Obstacle_MilkCarton"] = static () => NewBlock(new MilkCarton { blockType = IBlockType.MilkCarton }, "milk-carton"),
        ["Obstacle_Pocket"] = static () => NewBlock(new Pocket(), "pocket"),
        ["Obstacle_Number_Chocolate"] = static () => NewNumber(),
        ["Yarn"] = static () => new("Yarn") { new Yarn { blockType = IBlockType.Yarn } },
        ["YarnImg"] = static () => NewStrand(),
        ["RockCandy"] = static () => NewRockCandy(),
        ["BlockCrush"] = static () => EffectPictures.Burst("crumbs", "FFD9A8", "board/crumb-wafer"),
    };

    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var (name, build) in Single) Add(name, build);
        for (var i = 1; i <= MostHits; i++)
        {
            // A for loop has one variable for all its rounds, and the lambdas run long after it
            // ends. Without this copy they would all see 4 and ask for pictures such as cracker-4.
            var hits = i;
            // The type is counted up from the one-hit kind, so three hits give Crunky_HP1 + 2.
            // This relies on the enum listing the kinds in order without gaps.
            Add(
                $"Obstacle_Crunky_lv{hits}",
                () => NewWorn(new Crunky { blockType = IBlockType.Crunky_HP1 + hits - 1, level = hits }, "cracker", hits, "WaferCrush"));
            // Eight kinds at three levels make 24 templates. The three Question kinds share one
            // picture, so the look does not tell which of them a block is.
            foreach (var cake in Cakes)
                Add(cake.Name + hits, () => NewWorn(new Dig { blockType = cake.First + hits - 1, level = hits }, cake.Picture, hits, "CakeCrush"));
            // These two are looks without a block component, drawn at the order of covers.
            Add($"ribbon_0{hits}_before", () => NewLook($"yarn-button-{hits}", order: CoverOrder));
            Add($"Obstacle_Knot_{hits}", () => NewLook($"ribbon-knot-{hits}", order: CoverOrder));
        }
        for (var i = 0; i < ChipColours.Letters.Length; i++)
        {
            // Letters and Names are read with the same index, which also serves as the colour's
            // id, so both must keep the same order. Lower case is made without regard to the
            // system's language because the result becomes part of a picture's name.
            var (id, colour) = (i, ChipColours.Names[i].ToLowerInvariant());
            Add("Eff_jam_" + ChipColours.Letters[i], () => NewJar(id, colour));
            // A drink starts with all its hits, so it first shows the picture ending in 3.
            Add("Obstacle_Sprite_Drink_" + ChipColours.Letters[i], () => NewWorn(new SpriteDrink { DrinkID = id }, "drink-" + colour, MostHits, "GlassCrush"));
        }
    }

    private static void Add(string name, Func<SceneObject> build) => Templates.Register(ContentAssistant.Folder + name, build);

    /// <summary>
    /// Without a temper the look is added as it is; with one, it is passed through Living first.
    /// </summary>
    private static SceneObject NewBlock(BlockInterface block, [Names<Sprite>("chip/")] string picture, int order = ChipOrder, Temper? temper = null)
    {
        var look = NewLook(picture, order: order);
        return new("Block") { block, temper is { } life ? look.Living(life) : look };
    }

    /// <summary>A block with a picture for each number of hits that are left.</summary>
    private static SceneObject NewWorn(OnceHitBlock block, string family, int hits, [Names<SceneObject>("Chip/GamePlaying/")] string crumbs)
    {
        var item = NewBlock(block, $"{family}-{hits}");
        // The renderer exists only once NewBlock has made the look, so the block gets it
        // afterwards.
        block.spriteRenderer = item.GetBelow<SpriteRenderer>();
        // All three pictures are loaded whatever the starting level. The one for a number of hits
        // left is at that number minus one: cracker-1 at index 0, cracker-3 at index 2.
        block.levelSprites = [.. Enumerable.Range(1, MostHits).Select(left => Resources.Picture($"chip/{family}-{left}"))];
        block.PrefabCrushPoolObject = Crumbs(crumbs);
        return item;
    }

    private static SceneObject NewCrow(Crow crow, [Names<Sprite>("chip/")] string picture, SceneObject lids)
    {
        // The same object is both the crow's ObjHide and a child of the block. The crow component
        // sits on the root outside it, so switching or turning ObjHide leaves the component's own
        // object alone.
        crow.ObjHide = new("Turned") { NewLook(picture, parts: lids).Living(Temper.Crow) };
        return new("Block") { crow, crow.ObjHide };
    }

    /// <summary>Over two eyes at the same height; in the units of the drawings, which are a hundred wide.</summary>
    private static SceneObject NewLids(float left, float right, float y, float size, string feathers)
    {
        // Size of one drawing unit in the scene, so a drawing of a hundred units is 1.28 wide.
        const float Unit = 0.0128f;
        var eyes = new ShutEyes { Lids = [] };
        var lids = new SceneObject("Lids") { eyes };
        foreach (var x in new[] { left, right })
        {
            var lid = new SpriteRenderer
            {
                Sprite = Resources.Picture("effects/circle"),
                Height = size * Unit,
                Color = Color.Hex(feathers),
                SortingOrder = ChipOrder + 1,
            };
            eyes.Lids.Add(lid);
            // The drawing counts from its upper left corner and downwards, the scene from the
            // middle and upwards, hence 50 - y. The crow's left eye at (29, 40) lands at (-0.2688,
            // 0.128).
            lids.Add(new SceneObject("Lid", new Transform { LocalPosition = new((x - 50) * Unit, (50 - y) * Unit, 0) }) { lid });
        }
        return lids;
    }

    private static SceneObject NewJar(int id, string colour)
    {
        // Colour 0 becomes CandyFactory_1, so these kinds must follow the order of the colours.
        var jar = new CandyFactory { blockType = IBlockType.CandyFactory_1 + id, SpewCandyID = id };
        var item = NewBlock(jar, $"jam-jar-{colour}-0", temper: Temper.Jar);
        jar.spriteRenderer = item.GetBelow<SpriteRenderer>();
        // Four pictures, from 0 to 3, so here the index equals the number in the name, unlike in
        // NewWorn.
        jar.levelSprites = [.. Enumerable.Range(0, MostHits + 1).Select(filled => Resources.Picture($"chip/jam-jar-{colour}-{filled}"))];
        return item;
    }

    private static SceneObject NewNumber()
    {
        var block = new NumberChocolateBlock();
        var item = NewBlock(block, "number-closed-1");
        block.spriteRenderer = item.GetBelow<SpriteRenderer>()!;
        // Number n is at index n - 1, since the pictures begin at 1.
        block.deactiveBlockSprites =
        [
            .. Enumerable.Range(1, NumberChocolateBlock.Highest).Select(static number => Resources.Picture($"chip/number-closed-{number}")),
        ];
        return item;
    }

    /// <summary>Half a cell of yarn; its drawing shows the right half of one.</summary>
    private static SceneObject NewStrand() => new("Strand")
    {
        new SceneObject("Half", new Transform { LocalPosition = new(-Yarn.StrandOffset, 0) })
        {
            // One step below the covers, so knots and buttons are drawn over the yarn. The shift
            // is on the inner object, which leaves the place and turn of "Strand" free for the
            // caller.
            new SpriteRenderer { Sprite = Resources.Picture("chip/yarn-strand"), Height = BoardManager.slotoffset, SortingOrder = CoverOrder - 1 },
        },
    };

    private static SceneObject NewRockCandy()
    {
        // The order matters because the parts refer to each other: the candy needs the renderer of
        // this upper picture, the layer needs the candy, and the candy's sr can be set only when
        // the layer exists.
        var change = NewPicture("Change", "rock-candy-1", RockCandyOrder + 1);
        var candy = new RockCandy
        {
            effSr = change.Get<SpriteRenderer>()!,
            sprites = [Resources.Picture("chip/rock-candy-1"), Resources.Picture("chip/rock-candy-2")],
        };
        var layer = NewPicture("Rock candy", "rock-candy-1", RockCandyOrder, candy);
        candy.sr = layer.Get<SpriteRenderer>()!;
        layer.Add(change);
        return layer;
    }

    /// <summary>
    /// The exclamation mark only quiets the compiler. A name that is not found would pass null on
    /// to the block's PrefabCrushPoolObject.
    /// </summary>
    private static SceneObject Crumbs([Names<SceneObject>("Chip/GamePlaying/")] string name) => Templates.Find($"Chip/{ChipPools.Playing}/{name}")!;
}
