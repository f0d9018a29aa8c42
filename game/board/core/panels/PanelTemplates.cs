/*
 * Keeps rows of data about panel types and turns each row into a template: a SceneObject that
 * carries the panel, its look and its extra parts. Register hands Templates a builder under each
 * row's path, and Of and All fetch templates by that same path, so it has to run before them.
 * Build makes the component, copies the row's flags into the fields of Panel, and adds pictures,
 * touch area and the parts that only some kinds have. PanelManager.GetPanelInfo goes through Of to
 * read those fields without making a panel.
 */
using System.Runtime.CompilerServices;
using static Velvet.BoardCore.BoardPictures;

namespace Velvet.BoardCore;

/// <summary>The templates of all panels: a row says its type, what it lets pieces do, which bursts reach it, and its looks.</summary>
public static class PanelTemplates
{
    /// <summary>What a panel allows. Nothing of it is on unless its row says so.</summary>
    [Flags]
    private enum May
    {
        Nothing = 0,
        HoldPiece = 1,
        LetFall = 2,
        LetMatch = 4,
        LetSwap = 8,
        LetBurst = 16,
        /// <summary>
        /// Becomes PanelBrust. JewelTree_A has it without BeDestroyed, so a tree takes hits while
        /// its PanelDestroy stays false.
        /// </summary>
        BeHit = 32,
        BeDestroyed = 64,
        BeHitFromBeside = 128,
        LetJamIn = 256,
        /// <summary>
        /// Leaves out LetJamIn, which rows add themselves. Default_Full has both, while Stele has
        /// LetAll alone: its piece flags are all true, but TogetherMission is false.
        /// </summary>
        LetAll = HoldPiece | LetFall | LetMatch | LetSwap | LetBurst,
        /// <summary>
        /// Holds none of the piece flags, so a row with Block alone gets ItemExist, ItemDrop,
        /// ItemMatch, ItemSwitch and ItemBrust as false. Lolly_Cage adds HoldPiece to it to keep a
        /// piece inside.
        /// </summary>
        Block = BeHit | BeDestroyed | BeHitFromBeside,
    }

    /// <summary>
    /// Make and Parts are functions so that each Build gets objects of its own. The order of
    /// Pictures matters, as panels choose by index: a belt shows 0 when straight and 1 at a corner,
    /// and Panel.SetSprite(3) shows index 2.
    /// </summary>
    private sealed record Row(PanelType Type, Func<Panel> Make, May Flags, params string[] Pictures)
    {
        /// <summary>
        /// The key for both registering and finding the template, so each type may have only one
        /// row.
        /// </summary>
        public string Path => "Board/Panels/" + Type;

        /// <summary>The size of its pictures, as a share of a cell.</summary>
        public float Size { get; init; } = 1;

        /// <summary>What moves on it by itself.</summary>
        public Func<SceneObject[]> Parts { get; init; } = static () => [];
    }

    /// <summary>
    /// Given to each panel as its DestoryScore, even where the row's flags let no burst reach it.
    /// </summary>
    private const int Score = 50;

    /// <summary>Gates stand at the edge of a cell and leave the face of its piece free.</summary>
    private const float GateSize = 0.6f;

    /// <summary>A cell and the ground around it, up to the frame.</summary>
    private const float WindowSize = MatchDefine.BoardWidth + 0.084f;

    /// <summary>
    /// A flag that a row does not name ends up false on its panel. Ice_Cage, for example, gets
    /// ItemExist, ItemMatch, PanelBrust and PanelDestroy, so its piece can be matched but neither
    /// falls nor is swapped.
    /// </summary>
    private static readonly Row[] Rows =
    [
        new(PanelType.Default_Full, static () => new DefaultPanel(), May.LetAll | May.LetJamIn, "board/floor-a", "board/floor-b"),
        new(PanelType.Default_Empty, static () => new EmptyPanel(), May.Nothing),
        new(PanelType.Creator_Empty, static () => new CreatorEmptyPanel(), May.Nothing, "board/creator-empty"),
        new(
            PanelType.Stele,
            static () => new StelePanel(),
            May.LetAll,
            "board/stele-2x1",
            "board/stele-1x2",
            "board/stele-2x2",
            "board/stele-3x2",
            "board/stele-2x3"),
        new(PanelType.Stele_Hide, static () => new SteleHidePanel(), May.LetAll | May.BeHit | May.BeDestroyed | May.LetJamIn, Worn("cover", 3)),
        new(PanelType.Wafer_floor, static () => new WaferPanel(), May.LetAll | May.BeHit | May.BeDestroyed | May.LetJamIn, Worn("wafer", 3)),
        new(PanelType.Jam, static () => new JamPanel(), May.LetAll | May.LetJamIn, "board/jam"),
        new(PanelType.JewelTree_A, NewTree, May.BeHit | May.BeHitFromBeside, "board/jewel-tree"),
        new(PanelType.Ring, static () => new RingPanel(), May.BeDestroyed, Coloured("ring")),
        new(PanelType.MagicColor, static () => new MagicColorPanel(), May.LetAll | May.LetJamIn, "board/magic-colour"),
        new(PanelType.S_Tree, static () => new S_TreePanel(), May.Block, Worn("gift-tree", 3)),
        new(PanelType.Cracker, static () => new CrackerPanel(), May.Block, Coloured("cracker")),
        new(PanelType.Cake_A, static () => new CakePanel(), May.Block, Worn("cake-a", 3)),
        new(PanelType.Cake_B, static () => new CakePanel(), May.Block, Worn("cake-b", 3)),
        new(PanelType.Cake_C, static () => new CakePanel(), May.Block, Worn("cake-c", 3)),
        new(PanelType.Cake_D, static () => new CakePanel(), May.Block, Worn("cake-d", 3)),
        new(PanelType.ConveyerBelt, NewBelt, May.LetAll | May.LetJamIn, "board/conveyor-straight", "board/conveyor-corner"),
        new(PanelType.IceCream_Block, static () => new IceCreamPanel(), May.Block, Worn("ice-cream", 3)),
        new(PanelType.IceCream_Creator, static () => new IceCreamCreatorPanel(), May.Nothing, "board/ice-cream-maker"),
        new(PanelType.Bread_Block, static () => new BreadPanel(), May.Block, Worn("bread", 5)),
        new(PanelType.Fixed_Block, static () => new FixedPanel(), May.Nothing, "board/fixed-block"),
        new(PanelType.Lolly_Cage, static () => new LollyCagePanel(), May.HoldPiece | May.Block, Worn("lolly-cage", 3)),
        new(PanelType.Ice_Cage, static () => new IceCagePanel(), May.HoldPiece | May.LetMatch | May.BeHit | May.BeDestroyed, Worn("ice-cage", 3)),
        new(PanelType.Bottle_Cage, static () => new BottleCagePanel(), May.HoldPiece | May.BeDestroyed, Worn("bottle-cage", 6)),
        Creator(PanelType.Creator_Food, "food"),
        Creator(PanelType.Creator_Sprial, "spiral"),
        Creator(PanelType.Creator_TimeBomb, "time-bomb"),
        Creator(PanelType.Creator_Food_Sprial, "food-spiral", makesTwo: true),
        Creator(PanelType.Creator_Food_TimeBomb, "food-time-bomb", makesTwo: true),
        Creator(PanelType.Creator_Sprial_TimeBomb, "spiral-time-bomb", makesTwo: true),
        Creator(PanelType.Creator_Key, "key"),
        Creator(PanelType.Creator_Key_Food, "key-food", makesTwo: true),
        Creator(PanelType.Creator_Key_TimeBomb, "key-time-bomb", makesTwo: true),
        new(PanelType.Warp_In, static () => new WarpInPanel(), May.LetAll | May.LetJamIn, Worn("warp-in", 3))
        {
            Parts = static () => [LivingParts.NewSwirl(50, 83, 1)],
        },
        new(PanelType.Warp_Out, static () => new WarpOutPanel(), May.LetAll | May.LetJamIn, Worn("warp-out", 3))
        {
            Parts = static () => [LivingParts.NewSwirl(50, 17, -1)],
        },
        new(PanelType.FoodArrive, static () => new FoodArvPanel(), May.LetAll | May.LetJamIn, "board/food-arrive") { Size = GateSize },
        new(PanelType.JellyBearStart, static () => new FixedPanel(), May.LetAll | May.LetJamIn, "board/bear-start") { Size = GateSize },
    ];

    /// <summary>For the manager that makes panels.</summary>
    public static List<PanelObj> All => [.. Rows.Select(static row => new PanelObj(row.Type, Templates.Find(row.Path)!))];

    /// <summary>All quarters of a tree are the one panel of its anchor.</summary>
    public static SceneObject? Of(PanelType type)
    {
        // The other three quarters have no row, so without this step they would find nothing.
        // JewelTree_C, for example, leads to the path Board/Panels/JewelTree_A.
        if (type is PanelType.JewelTree_B or PanelType.JewelTree_C or PanelType.JewelTree_D) type = PanelType.JewelTree_A;
        // A type without a row gives null, which GetPanelInfo passes on to its caller.
        return Array.Find(Rows, row => row.Type == type) is { } row ? Templates.Find(row.Path) : null;
    }

    /// <summary>
    /// The runtime calls this by itself before other code of the module is first used, so no caller
    /// has to set the templates up.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        // The loop variable is new in each round, so each builder keeps its own row.
        foreach (var row in Rows) Templates.Register(row.Path, () => Build(row));
    }

    /// <summary>Machines that make two kinds are wider, and their handle sits further out.</summary>
    private static Row Creator(PanelType type, string name, bool makesTwo = false) =>
        new(type, static () => new CreatorPanel(), May.Nothing, "board/creator-" + name) { Parts = () => [LivingParts.NewHandle(makesTwo ? 88 : 82)] };

    /// <summary>
    /// The touch area depends on two fields being equal. Wafer_floor holds a piece and lets it
    /// fall, and Cake_A does neither, so both get one; Ice_Cage holds a piece that cannot fall, so
    /// it gets none. A tree's area spans two by two cells, since one panel stands for all its
    /// quarters.
    /// </summary>
    private static SceneObject Build(Row row)
    {
        // The flags go into the fields before the touch area is decided, because that test reads
        // them back from the panel.
        var panel = row.Make();
        panel.DestoryScore = Score;
        (panel.ItemExist, panel.ItemDrop, panel.ItemMatch) =
            (row.Flags.HasFlag(May.HoldPiece), row.Flags.HasFlag(May.LetFall), row.Flags.HasFlag(May.LetMatch));
        (panel.ItemSwitch, panel.ItemBrust) = (row.Flags.HasFlag(May.LetSwap), row.Flags.HasFlag(May.LetBurst));
        (panel.PanelBrust, panel.PanelDestroy) = (row.Flags.HasFlag(May.BeHit), row.Flags.HasFlag(May.BeDestroyed));
        (panel.ArountBrust, panel.TogetherMission) = (row.Flags.HasFlag(May.BeHitFromBeside), row.Flags.HasFlag(May.LetJamIn));
        // The look has to hang below this object, as Panel.OnCreate searches there for its
        // BoardLook.
        var item = new SceneObject(row.Type.ToString()) { panel };
        // Without pictures there is no look, and the row's Parts are not made either.
        // Default_Empty is such a row; its Look stays null, which Panel allows for.
        if (row.Pictures.Length > 0) item.Add(NewLook(row.Pictures, row.Size, parts: row.Parts()));
        // Boosters can be aimed at whatever can be hit. A cage leaves the touch to the piece that it holds.
        if (panel.PanelBrust && panel.ItemExist == panel.ItemDrop) item.Add(NewTouchArea(panel is JewelTreePanel ? 2 : 1));
        // Chosen by the class of the component and not by the row's type; other kinds need nothing
        // more.
        switch (panel)
        {
            case DefaultPanel: item.Add(NewWindow()); break;
            case JewelTreePanel tree: item.Add(NewJewels(tree)); break;
            // Matches only if all three parts are set, as NewBelt does. The belt keeps its own
            // references to these same objects and uses them to show, hide and place the parts.
            case ConveyerBeltPanel { Arrow: { } arrow, m_Mask: { } mask, m_Particle: { } sparkles }:
                item.Add(arrow);
                item.Add(mask);
                item.Add(sparkles);
                break;
        }
        return item;
    }

    /// <summary>Where pieces are seen that come in from behind the frame.</summary>
    private static SceneObject NewWindow() => MaskWindow.Build(WindowSize, WindowSize);

    private static JewelTreePanel NewTree() => new();

    /// <summary>Covers a square of cells, of which the panel's own is the upper left one.</summary>
    private static BoxCollider NewTouchArea(int cells) => new()
    {
        Size = new(MatchDefine.BoardWidth * cells, MatchDefine.BoardHeight * cells),
        Offset = new(MatchDefine.BoardWidth * (cells - 1) / 2, -MatchDefine.BoardHeight * (cells - 1) / 2),
    };

    /// <summary>In the sockets of the drawing, which is two cells wide.</summary>
    private static SceneObject NewJewels(JewelTreePanel tree)
    {
        // Sits on the anchor cell, so the sockets of all four quarters are measured from that
        // cell's middle.
        var jewels = new SceneObject("Jewels");
        // Positions are in hundredths of a cell, from the upper left corner of the anchor cell,
        // with y pointing down. For (144, 66) that gives 1.44 - 0.5 = 0.94 cells to the right and
        // 0.5 - 0.66 = -0.16 cells, thus a little below the middle.
        foreach (var (i, (x, y)) in new[] { (56, 66), (144, 66), (72, 116), (128, 116) }.Index())
        {
            // Index counts from 0 but the pictures from 1, so the socket at (56, 66) takes
            // tree-jewel-1.
            var jewel = new SpriteRenderer { Sprite = Resources.Picture($"board/tree-jewel-{i + 1}") };
            jewels.Add(new SceneObject(
                "Jewel",
                new Transform
                {
                    LocalPosition = new(
                        x / 100f * MatchDefine.BoardWidth - MatchDefine.BoardWidth / 2,
                        MatchDefine.BoardHeight / 2 - y / 100f * MatchDefine.BoardHeight,
                        -0.01f),
                })
            {
                // The scale belongs to this inner object, so the outer one carries only the
                // position.
                new SceneObject("Picture", new Transform { LocalScale = new(Scale / 2, Scale / 2, 1) }) { jewel },
            });
            // The panel reaches its jewels through this list, in the order of the sockets above.
            tree.m_ListJewel.Add(jewel);
        }
        return jewels;
    }

    /// <summary>
    /// The parts are init-only and so must be given here; Build hangs them below the panel's object
    /// afterwards.
    /// </summary>
    private static ConveyerBeltPanel NewBelt() => new()
    {
        Arrow = new("Arrow", new Transform { LocalPosition = new(0, 0, -0.01f), LocalScale = new(Scale, Scale, 1) })
        {
            new SpriteRenderer { Sprite = Resources.Picture("board/conveyor-arrow") },
        },
        m_Mask = new("Mouth", new Transform { LocalPosition = new(0, 0, -0.01f), LocalScale = new(Scale, Scale, 1) })
        {
            // The position above is only a first value: ShowShape moves and turns the gate to the
            // open side on each Init, and hides it on middle cells.
            new SpriteRenderer { Sprite = Resources.Picture("board/conveyor-mouth") },
        },
        m_Particle = ParticleEffect.Build("belt-mouth", "Sparkles", Color.Hex("FFE9A8")),
    };
}
