/*
 * Registers builders for the cells, walls, rails, portals, marks and tools of the chip board under
 * the names they are asked for by. Register only stores functions in Templates; the scene objects
 * come into being when one of them is called. The New methods put the parts together, often around
 * a ChipLooks.NewPicture, and take their sorting orders from ChipLooks, where a higher number lies
 * in front.
 */
using System.Runtime.CompilerServices;
using static Velvet.ChipCore.ChipLooks;

namespace Velvet.ChipCore;

/// <summary>What boards are built of besides chips and blocks.</summary>
internal static class CellTemplates
{
    /// <summary>Beyond its cell, so that no gap is seen between two.</summary>
    private const float Overlap = 1;

    /// <summary>
    /// Moves the child called Sign, which is the name NewMark gives its picture, so both must be
    /// renamed together. It dips by 12, then by 8, and ends at zero where it began, so a repeat
    /// shows no jump.
    /// </summary>
    private static readonly Clip Nod =
        new Clip("Nod", 1).Move("Sign", (0, Vector3.Zero), (0.2f, new(0, -12, 0)), (0.45f, Vector3.Zero), (0.65f, new(0, -8, 0)), (1, Vector3.Zero));

    /// <summary>
    /// The runtime calls this by itself, so it has to stay static, without parameters and reachable
    /// from the whole module.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        Add(
            "SlotEmpty",
            static () =>
                NewCell(new SpriteRenderer { Sprite = Resources.Picture("chip/tray-a"), Height = BoardManager.slotoffset, SortingOrder = Floor }));
        // Gets no picture of its own, so only the dark ground of the cell is seen beneath a rail.
        Add("SlotEmptyRail", static () => NewCell());
        Add("JellyLayer", static () => NewPicture("Jelly", "jelly-floor", MilkOrder));
        // A little larger than its cell, so that a rim is seen round what stands on it.
        Add(
            "Obstacle_pastrybag_tray",
            static () => new("Tray") { new SpriteRenderer { Sprite = Resources.Picture("chip/tray-b"), Height = 1.1f * BoardManager.slotoffset, SortingOrder = MilkOrder } });
        Add("MilkLayer", static () => NewMilk());
        Add("Wall", static () => NewPicture("Wall", "wall", WallOrder, new Wall()));
        Add("BringDownStartInfo", static () => NewMark("bring-start", new AnimationBringdownEntry()));
        Add("BringDownEndInfo", static () => NewMark("bring-end", new AnimationBringdownExit()));
        // Small enough to hang between two rows of chips.
        Add(
            "CowBell",
            static () =>
                new("Bell")
                {
                    new SpriteRenderer { Sprite = Resources.Picture("chip/cow-bell"), Height = 0.56f * BoardManager.slotoffset, SortingOrder = WallOrder },
                });
        // The drawing has its cord a little above the middle.
        Add(
            "FruitsBoxLine",
            static () =>
                new("Line")
                {
                    new SceneObject("Cord", new Transform { LocalPosition = new(0, -0.12f * BoardManager.slotoffset, 0) })
                    {
                        new SpriteRenderer { Sprite = Resources.Picture("chip/yarn-line"), Height = BoardManager.slotoffset, SortingOrder = WallOrder },
                    },
                });
        Add("Niche", NewGround);
        Add("LanternwayGate", static () => NewPicture("Gate", "gate-in", WallOrder));
        Add(
            "LanternwayExit",
            static () =>
                new("Glass") { new AnimationLanternwayExit(), new SceneObject("Look") { new LookAnimator(), NewPicture("Body", "gate-out", WallOrder) } });
        Add("RailStraight", static () => NewRail("rail-straight"));
        Add("RailCorner", static () => NewPicture("Rail", "rail-corner", RailOrder));
        Add("TunnelStraight", static () => NewPicture("Tunnel", "tunnel-straight", CoverOrder));
        Add("TunnelCorner", static () => NewPicture("Tunnel", "tunnel-corner", CoverOrder));
        Add("Eff_straw_arrow2", static () => NewPicture("Arrow", "rail-arrow", WallOrder));
        // FrameOrder + 1 is -34, which is just in front of the frame and still behind the chips at
        // 0.
        Add("Eff_LWmode_fillmilk", static () => new("Milk")
        {
            new SpriteRenderer { Sprite = Resources.Picture("chip/milk-front"), Height = 0.4f * BoardManager.slotoffset, SortingOrder = FrameOrder + 1 },
        });
        Add("Eff_item_hammer", static () => NewTool("icons/hammer", 110));
        Add("Eff_item_candypack_bomb", static () => NewTool("chip/candy-pack", 150));
        Add("TutorialOutline", static () => NewEdge(WallOrder));
        Add("TutorialCursor", static () => new("Hand", new Transform { LocalScale = new(1.3f, 1.3f, 1) })
        {
            new SpriteRenderer { Sprite = Resources.Picture("icons/hand-up"), Height = 64, SortingLayer = EffectLayer, SortingOrder = 30 },
        });
        // Letters and Names run side by side: the index of a letter finds its colour, whose name
        // in lower case completes the picture's. As colour is declared inside the loop, each
        // builder keeps its own.
        foreach (var letter in ChipColours.Letters.AsSpan())
        {
            var colour = ChipColours.Names[Array.IndexOf(ChipColours.Letters, letter)].ToLowerInvariant();
            Add("EffPotal" + letter, () => NewPortal("portal-" + colour));
        }
    }

    /// <summary>
    /// Callers of Add give the bare name; the folder is put before it here, and has to be part of
    /// the name when a template is looked up.
    /// </summary>
    private static void Add(string name, Func<SceneObject> build) => Templates.Register(ContentAssistant.Folder + name, build);

    /// <summary>An arrow tells which way it runs.</summary>
    private static SceneObject NewRail([Names<Sprite>("chip/")] string picture)
    {
        // The arrow hangs in the rail and so turns along with it; one order higher, it is not
        // hidden by it.
        var rail = NewPicture("Rail", picture, RailOrder);
        rail.Add(NewPicture("Arrow", "rail-arrow", RailOrder + 1));
        return rail;
    }

    /// <summary>Drawn with its mouth to the left, and used with its mouth above. The whirl in it is round, and seen from the side.</summary>
    private static SceneObject NewPortal([Names<Sprite>("chip/")] string picture)
    {
        var mouth = NewPicture("Mouth", picture, RailOrder + 2);
        // A turn by -90 degrees takes the left side, (-1, 0), to (0, 1), so the mouth opens
        // upwards.
        mouth.Transform.LocalAngles = new(0, 0, -90);
        // Depth is squeezed to 0.526 of its width while the Whirl inside it turns. Were both done
        // on one object, the flat oval itself would go round instead of the whirl within it. The
        // offset to the left becomes one upwards through the turn of the mouth.
        mouth.Add(new SceneObject("Depth", new Transform { LocalPosition = new(-0.2f * BoardManager.slotoffset, 0, 0), LocalScale = new(0.526f, 1, 1) })
        {
            NewPicture("Whirl", "portal-whirl", RailOrder + 3, new Turning { Speed = -70 }),
        });
        return new("Portal") { new AnimationRailPortal(), mouth, NewGleam("twinkle", WallOrder) };
    }

    /// <summary>Part of a golden frame.</summary>
    internal static SceneObject NewEdge(int order)
    {
        // Each half is Half high and has its centre Half / 2 from the middle, so the upper one
        // reaches from 0 to Half, the lower one from -Half to 0, and they meet without a gap.
        const float Half = BoardManager.slotoffset / 2;
        var upper = new SpriteRenderer { Sprite = Resources.Picture("chip/area-straight"), Height = Half, SortingOrder = order };
        var lower = new SpriteRenderer { Sprite = Resources.Picture("chip/area-straight"), Height = Half, SortingOrder = order, FlipY = true };
        var sign = new SpriteRenderer
        {
            Sprite = Resources.Picture("chip/badge-turn"),
            Height = 0.42f * BoardManager.slotoffset,
            SortingOrder = WallOrder,
            Enabled = false,
        };
        // AreaEdge holds the same renderers that hang in the objects below, as LieAt and ShowSign
        // change them directly. Straight halves and a hidden sign are only the state before LieAt
        // is called. The order passed in is for the halves; the sign keeps WallOrder.
        return new("Edge")
        {
            new AreaEdge { Upper = upper, Lower = lower, Sign = sign },
            new SceneObject("Upper", new Transform { LocalPosition = new(0, Half / 2, 0) }) { upper },
            new SceneObject("Lower", new Transform { LocalPosition = new(0, -Half / 2, 0) }) { lower },
            new SceneObject("Sign") { sign },
        };
    }

    /// <summary>A booster at work.</summary>
    private static SceneObject NewTool([Names<Sprite>] string picture, float height) => new("Tool")
    {
        new SpriteRenderer { Sprite = Resources.Picture(picture), Height = height, SortingLayer = EffectLayer, SortingOrder = 30 },
    };

    /// <summary>
    /// The collider is exactly one cell wide, so those of neighbours touch but do not overlap,
    /// unlike their grounds. Pictures are added to the cell itself, not to a child.
    /// </summary>
    private static SceneObject NewCell(params Component[] pictures)
    {
        var cell = new SceneObject("Cell")
        {
            new Slot(),
            new SlotForChip(),
            new SlotGravity(),
            new BoxCollider { Size = new(BoardManager.slotoffset, BoardManager.slotoffset) },
            NewGround(),
        };
        foreach (var picture in pictures) cell.Add(picture);
        return cell;
    }

    /// <summary>
    /// Lies at Floor - 1, which is -61, because it reaches beyond its cell: at the order of the
    /// trays, -60, its rim could cover the picture of a neighbour.
    /// </summary>
    private static SceneObject NewGround() => new("Ground")
    {
        new SpriteRenderer
        {
            Sprite = Resources.Picture("kit/pixel"),
            Height = BoardManager.slotoffset + Overlap,
            Color = Color.Hex("4E1F45"),
            SortingOrder = Floor - 1,
        },
    };

    /// <summary>Where chips are seen that come in from behind the frame.</summary>
    internal static SceneObject NewWindow() => MaskWindow.Build(BoardManager.slotoffset + Overlap, BoardManager.slotoffset + Overlap);

    /// <summary>Nods the way it points.</summary>
    private static SceneObject NewMark([Names<Sprite>("chip/")] string picture, AnimationBringdownMark mark) => new("Way")
    {
        mark,
        new ClipPlayer { Clips = { Nod } },
        NewPicture("Sign", picture, WallOrder),
    };

    /// <summary>
    /// From back to front: the crest at -46, the milk at -45, then waves and gleam at -44. All of
    /// it stays behind rails and chips.
    /// </summary>
    private static SceneObject NewMilk()
    {
        var milk = NewPicture("Milk", "milk", MilkOrder);
        var light = new SceneObject("Light")
        {
            new SceneObject("Crest")
            {
                new SpriteRenderer { Sprite = Resources.Picture("chip/milk-crest"), Height = 0.28f * BoardManager.slotoffset, SortingOrder = MilkOrder - 1 },
                new MilkCrest(),
            },
            NewPicture("Waves", "milk-waves", MilkOrder + 1, new QuietLife { Temper = Temper.Milk }),
            NewGleam("twinkle", MilkOrder + 1, Color.Hex("8FCBFF")),
        };
        milk.Add(light);
        // Light holds crest, waves and gleam, so AnimationMilk has them in one object, apart from
        // the picture of the milk itself.
        milk.Add(new AnimationMilk { milk = light });
        return milk;
    }
}
