/*
 * Holds one table row for each kind of piece and turns it into a template. At module load Register
 * gives Templates a factory for each row under its path; Build then joins the item component, a
 * collider and a breathing look with its living parts. All finds the templates again by the same
 * path for the manager. Whether a kind has colours is read from the number of its pictures, so the
 * length and order of a row's picture list carry meaning.
 */
using System.Runtime.CompilerServices;
using static Velvet.BoardCore.BoardPictures;
using static Velvet.BoardCore.LivingParts;

namespace Velvet.BoardCore;

/// <summary>The templates of all pieces: a row says its kind, what it allows and scores, and its looks.</summary>
public static class PieceTemplates
{
    /// <summary>
    /// Make and Parts are factories and not objects, because each call of Build needs components
    /// and scene objects of its own. The index of a picture is also the look that PictureLook.Show
    /// passes to the parts.
    /// </summary>
    private sealed record Row(ItemType Kind, Func<Item> Make, params string[] Pictures)
    {
        /// <summary>
        /// Register and All both use this key, so a kind may have only one row.
        /// </summary>
        public string Path => "Board/Items/" + Kind;

        /// <summary>What moves on it by itself.</summary>
        public Func<SceneObject[]> Parts { get; init; } = static () => [];
    }

    /// <summary>
    /// What every kind but the normal piece scores when it goes; the score for making one is set
    /// row by row.
    /// </summary>
    private const int SpecialScore = 100;

    /// <summary>The size of a piece, as a share of its cell: a rim of the floor stays free.</summary>
    private const float Size = 0.92f;

    /// <summary>
    /// Must stay above Colourful, which reads it: static fields are initialised in the order of the
    /// text. Coloured pictures follow the order of Colours, so index 0 is red, the colour with
    /// number 1.
    /// </summary>
    private static readonly Row[] Rows =
    [
        new(ItemType.Normal, static () => new NormalItem { DestoryScore = 20 }, Coloured("jelly")) { Parts = static () => [NewLids(50, 50, 1, onJelly: true)] },
        new(ItemType.Butterfly, static () => new ButterFlyItem { DestoryScore = SpecialScore, CreateScore = 40 }, Coloured("butterfly-body"))
        {
            // These lids are not on a jelly face, so they stay at height 43 in all colours.
            Parts = static () => [NewWings(), NewLids(50, 43, 0.68f)],
        },
        new(ItemType.Line_X, static () => new LineXItem { DestoryScore = SpecialScore, CreateScore = 60 }, Coloured("line-x"))
        {
            Parts = static () => [NewLids(50, 49.5f, 0.66f, onJelly: true)],
        },
        new(ItemType.Line_Y, static () => new LineYItem { DestoryScore = SpecialScore, CreateScore = 60 }, Coloured("line-y"))
        {
            Parts = static () => [NewLids(50, 48, 0.66f, onJelly: true)],
        },
        new(ItemType.Line_C, static () => new LineCItem { DestoryScore = SpecialScore, CreateScore = 100 }, Coloured("line-cross"))
        {
            Parts = static () => [NewLids(50, 49, 0.64f, onJelly: true)],
        },
        new(ItemType.Bomb, static () => new BombItem { DestoryScore = SpecialScore, CreateScore = 100 }, Coloured("bomb"))
        {
            // With onJelly the height shifts with the shape of each colour. Red has its eyes at
            // 45, so its lids lie at 57 + (45 - 50) * 0.52 = 54.4.
            Parts = static () => [NewLids(46, 57, 0.52f, onJelly: true), NewFuse(86, 15, 12.5f)],
        },
        new(ItemType.Rainbow, static () => new RainbowItem { DestoryScore = SpecialScore, CreateScore = 200, Match = false }, "board/rainbow-star")
        {
            Parts = static () => [NewWheel()],
        },
        new(ItemType.Donut, static () => new DonutItem { DestoryScore = SpecialScore, Match = false, ArountBrust = true }, "board/donut"),
        new(ItemType.Spiral, static () => new SpiralItem { DestoryScore = SpecialScore, Match = false, ArountBrust = true }, "board/spiral"),
        new(ItemType.JellyBear, static () => new JellyBearItem { DestoryScore = SpecialScore }, Coloured("jelly-bear"))
        {
            Parts = static () => [NewLids(50, 35, 0.95f)],
        },
        new(ItemType.TimeBomb, static () => new TimeBombItem { DestoryScore = SpecialScore }, [.. Coloured("time-bomb"), .. Coloured("time-bomb-hot")])
        {
            // Twelve pictures: 0 to 5 are the plain colours, 6 to 11 the hot ones in the same
            // order. Lids would not fit here, since Eyelids knows six looks only.
            Parts = static () => [NewFuse(68, 10, 9.5f), NewCounter(50, 57.5f)],
        },
        new(ItemType.Mystery, static () => new MysteryItem { DestoryScore = SpecialScore, HaveNextItem = true }, Coloured("mystery")),
        new(ItemType.Chameleon, static () => new ChameleonItem { DestoryScore = SpecialScore }, Coloured("chameleon")),
        new(
            ItemType.JellyMon,
            static () => new JellyMon { DestoryScore = SpecialScore, m_Brust = false },
            [.. Coloured("jelly-monster"), .. Coloured("jelly-monster-full")]),
        new(ItemType.Ghost, static () => new GhostItem { DestoryScore = SpecialScore, Match = false }, "board/ghost", "board/ghost-awake")
        {
            // Snore shows its letter for look 0 alone, so the sleeping picture has to come first.
            Parts = static () => [NewSnore()],
        },
        new(ItemType.Key, static () => new KeyItem { DestoryScore = SpecialScore }, Coloured("key"))
        {
            Parts = static () => [NewLids(50, 31.5f, 0.6f, onJelly: true)],
        },
        new(ItemType.BonusCross, static () => new BonusCrossItem { DestoryScore = SpecialScore, Match = false, Switch = false }, "board/bonus-cross"),
        new(ItemType.BonusBomb, static () => new BonusBombItem { DestoryScore = SpecialScore, Match = false, Switch = false }, "board/bonus-bomb")
        {
            Parts = static () => [NewFuse(86, 15, 12.5f)],
        },
        Food(ItemType.Misson_Food1, "strawberry-cake"),
        Food(ItemType.Misson_Food2, "chocolate"),
        Food(ItemType.Misson_Food3, "mint-cake"),
        Food(ItemType.Misson_Food4, "parfait"),
        Food(ItemType.Misson_Food5, "white-cake"),
        Food(ItemType.Misson_Food6, "hamburger"),
    ];

    /// <summary>Kinds that have a picture for each colour.</summary>
    private static readonly HashSet<ItemType> Colourful = [.. Rows.Where(static row => row.Pictures.Length >= Colours.Length).Select(static row => row.Kind)];

    /// <summary>For the manager that makes pieces.</summary>
    public static List<ItemObj> All => [.. Rows.Select(static row => new ItemObj(row.Kind, Templates.Find(row.Path)!))];

    /// <summary>What to make a piece with when its colour does not matter: some have none.</summary>
    public static ColorType AnyColorOf(ItemType kind) => Colourful.Contains(kind) ? ColorType.Rnd : ColorType.None;

    /// <summary>A picture for each colour, or the one of a piece without any.</summary>
    public static string[] PicturesOf(ItemType kind)
    {
        // The kind must have a row; for one without, Find gives null and this line throws.
        // AnyColorOf takes such a kind and answers None.
        var pictures = Array.Find(Rows, row => row.Kind == kind)!.Pictures;
        // Cuts off second sets: a time bomb has twelve pictures and gives its first six, while a
        // ghost has two, counts as colourless and gives one.
        return pictures[..(Colourful.Contains(kind) ? Colours.Length : 1)];
    }

    /// <summary>
    /// Runs at module load, so the paths are registered before All looks them up. Only factories
    /// are handed over here.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var row in Rows) Templates.Register(row.Path, () => Build(row));
    }

    /// <summary>
    /// One picture makes food colourless, so AnyColorOf answers None for it.
    /// </summary>
    private static Row Food(ItemType kind, string name) =>
        new(kind, static () => new FoodItem { DestoryScore = SpecialScore, Match = false, m_Brust = false }, "board/food-" + name);

    /// <summary>Behind a monster that is full.</summary>
    private static SceneObject NewShine()
    {
        var shine = ParticleEffect.Build("glimmer", "Shine", Color.Hex("FFE27A"), size: MatchDefine.BoardWidth);
        shine.Transform.LocalPosition = new(0, 0, 0.1f);
        // Stays dark until it is switched on from elsewhere, as a new monster is not full yet.
        shine.Active = false;
        return shine;
    }

    /// <summary>
    /// Shadow and parts go below the body of the look and so breathe and swing with it. The shine
    /// is added to the item itself and keeps still.
    /// </summary>
    private static SceneObject Build(Row row)
    {
        // Butterflies fly off, and a shadow would fly with them.
        SceneObject[] shadow = row.Kind == ItemType.Butterfly ? [] : [NewShadow()];
        var look = NewLook(row.Pictures, Size, breathes: true, [.. shadow, .. row.Parts()]);
        // The collider covers the whole cell although the picture fills only 0.92 of it, so the
        // free rim belongs to the piece too.
        var item = new SceneObject(row.Kind.ToString()) { row.Make(), new BoxCollider { Size = new(MatchDefine.BoardWidth, MatchDefine.BoardHeight) }, look };
        if (row.Kind == ItemType.JellyMon) item.Add(NewShine());
        return item;
    }
}
