/*
 * Describes how each element type appears: its template, skins, animations, hit effects, sounds
 * and flight to a goal. Rows is written by hand, ByType is indexed from it once, and Of answers
 * from that index, with Nothing for types that have no row. Skeletons picks from the same rows the
 * templates that are bare skeletons. The delegates in a row run later, on a live piece or its
 * model; those given an Element read its model without a null check, so it must have one by then.
 * The private helpers either are such delegates or build them while the table is being made.
 */
using static Velvet.GridCore.EffectController;
using static Velvet.Ui.SoundManager_N;

namespace Velvet.GridCore;

/// <summary>The table of how pieces look, move and sound.</summary>
public static class PieceLooks
{
    /// <summary>
    /// Ends in a slash, so rows add only the name: Elements + "SkelBrick" is
    /// "Level/Elements/SkelBrick". Rows that give no path fall back to PieceLook.Shared, which
    /// repeats this folder in full, so a move of the folder has to be made in both places.
    /// </summary>
    private const string Elements = "Level/Elements/";
    /// <summary>
    /// Root of the effect paths for crumbs, thrown things and flights. Many of these end in a
    /// colour or an hp that is known only when the delegate runs, for instance
    /// "gift/gift_eliminate_" with the number of the colour. A search for the full name of an
    /// effect may therefore find nothing here; search for its folder.
    /// </summary>
    private const string Particles = "Effects/Particle/";
    /// <summary>
    /// Used as CollectEffect, the effect at the cell where a piece is collected. EndlessWell has a
    /// music effect instead, and several rows that fly, such as Button and Table, set none.
    /// </summary>
    private const string Flying = Particles + "target/target_flying";
    /// <summary>
    /// Used as FlyEffect, the effect that follows a piece on its way. It is set apart from Flying
    /// because rows may have one without the other: MarkedJelly, Umbrella and Telephone trail this
    /// but show nothing at their cell. Lamp and EndlessWell trail effects of their own.
    /// </summary>
    private const string Flying2 = Particles + "target/target_flying2";

    /// <summary>How many of the last hits have a picture each, on pieces that count them down.</summary>
    private const int FullCount = 3;

    /// <summary>
    /// Must stay above ByType, and needs one row per type, as only the first is found. Within a
    /// row, Farewell on the left of the equals sign is the property that names an animation, while
    /// Farewell(0.4f) calls the helper that builds a Hit delegate. Skins that count down subtract
    /// from FullCount: FireWork with hp 3 wears candlelabra_0, with hp 1 candlelabra_2. JamJar
    /// clamps triggerCD to 0 to 3, so 5 gives JamJar_0 and 0 gives JamJar_3; BubbleNozzle clamps
    /// from 1 and stops at BubbleNozzle_2.
    /// </summary>
    private static readonly PieceLook[] Rows =
    [
        new(ElementType.Jelly, Elements + "SkelBrick")
        {
            // Only the skin the template starts with; the Skin delegate gives the one for the
            // actual colour. It has the same form as those names, so colour number 1 gives this
            // very skin. MagicMirror has no number in its skin and is picked out first, as
            // JellyCrumbs does for the effect. The copy that flies takes the colour of the goal,
            // unlike MarkedJelly, whose copy takes that of the piece and falls back to red when
            // there is none.
            FirstSkin = "brick1_0",
            Ready = 120,
            IsColored = true,
            Skin = static piece => piece.element!.color is ElementColor.MagicMirror ? "FireworkPillows" : $"brick{Colour(piece)}_0",
            Hit = Farewell(0.334f),
            Crumbs = JellyCrumbs,
            Copy = static (goal, _) => ElementModel.CreateJelly(goal.color),
        },
        new(ElementType.MarkedJelly, Elements + "SkelMarkedJelly")
        {
            HasOwnView = true,
            IsColored = true,
            Skin = static piece => $"sign_brick{Colour(piece)}_1",
            Hit = Farewell(0.334f),
            Crumbs = JellyCrumbs,
            Copy = static (_, piece) => ElementModel.CreateMarkedJelly(piece?.color ?? ElementColor.Red),
            Flight = new(CURVE_ITEM_FLY, Loops: "flying"),
            FlyEffect = Flying2,
        },
        new(ElementType.Bomb, Elements + "SkelNewBomb")
        {
            HasParts = true,
            Variants =
            [
                (int)BombType.Horizontal, (int)BombType.Vertical, (int)BombType.Square, (int)BombType.Color, (int)BombType.Cross, (int)BombType.BigBomb2x2,
            ],
            Prefix = "Bomb_",
            FallsPlainly = true,
            RestsAfterDrop = true,
            Skin = BombSkin,
            Still = static _ => new("Bomb_still", Loops: true),
        },
        new(ElementType.Fish)
        {
            IsColored = true,
            Skin = static piece => $"clover{Colour(piece)}_0",
            Hit = Farewell(0.334f),
            Crumbs = static piece => new(Particles + $"brick_eliminate/brick{(int)piece.color}_eliminate"),
        },
        new(ElementType.CupCake)
        {
            Prefix = "Cake_",
            Skin = static _ => "Cake",
            Click = static _ => new("Cake_click"),
            Hit = Farewell(0.4f),
            Farewell = static _ => "Cake_eliminate",
            Crumbs = static _ => new(Particles + "cake/cake_break", 1.4f),
            Sound = static (sounds, _) => sounds.ElimTeaCup(),
            MatchSound = static sounds => sounds.ElimTeaCup(),
            Copy = static (_, _) => ElementModel.CreateCupCake(),
            Flight = new(CURVE_COLLECTION, Show: 2 / 3f, Once: "Cake_show"),
            CollectEffect = Flying,
            FlyEffect = Flying2,
        },
        new(ElementType.Waffle, Elements + "SkelWaffle")
        {
            FirstSkin = "Waffle1",
            Ready = 20,
            Skin = WaffleSkin,
            Hit = static piece => piece.HitWaffle(),
            Farewell = static piece => $"Waffle_broken_{piece.element!.hp + 1}",
            Crumbs = static piece => new(Particles + $"Waffle/waffle{WaffleCrumbs(piece.hp)}_break"),
            Sound = static (sounds, _) => sounds.ElimBook(),
            MatchSound = static sounds => sounds.ElimBook(),
            Copy = static (_, _) => ElementModel.CreateWaffle(1),
            Flight = new(CURVE_COLLECTION, Show: 2 / 3f, Once: "Waffle_show"),
            CollectEffect = Flying,
            FlyEffect = Flying2,
        },
        new(ElementType.Treasure, Elements + "SkelTreasure")
        {
            FirstSkin = "Waffle5",
            Skin = WaffleSkin,
            Crumbs = static _ => new(Particles + "antiquebox/antiquebox_break5"),
        },
        new(ElementType.HoneyJar)
        {
            Variants = [(int)HoneyJarType.None, (int)HoneyJarType.Horizontal, (int)HoneyJarType.Vertical],
            Skin = static piece => piece.element!.subType >= 2 ? $"HoneyJar{piece.element.subType}" : "HoneyJar",
            Crumbs = static _ => new(Particles + "honeyJar/honey_jar_break"),
            MatchSound = static _ => { },
        },
        new(ElementType.MusicNote, Elements + "SkelChandelier")
        {
            Variants = [(int)MusicNoteType.SixteenthNote, (int)MusicNoteType.EighthNote, (int)MusicNoteType.GClef],
            RestsAfterDrop = true,
            Skin = static piece => $"note_{piece.element!.subType}",
            Still = Always("still"),
            Copy = Plain,
        },
        new(ElementType.JamJar, Elements + "JamJar")
        {
            FirstSkin = "JamJar_0",
            Skin = static piece => $"JamJar_{FullCount - Math.Clamp(piece.element!.triggerCD, 0, FullCount)}",
            Still = Counting,
            Crumbs = static _ => new(Particles + "jam/jam_jar_strike"),
            Count = static jar => jar.CountStrike(),
            GiveOut = static jar => jar.LaunchJam(),
            Thrown = Particles + "jam/jam_flying",
        },
        new(ElementType.PopcornBucket, Elements + "PopcornBucket")
        {
            FirstSkin = "PopcornBucket_0",
            Skin = static piece => $"PopcornBucket_{FullCount - Math.Clamp(piece.element!.triggerCD, 0, FullCount)}",
            Still = static piece => piece.element!.triggerCD <= 0 ? new("still_3", Loops: true) : new("still"),
            Click = static _ => new("click"),
            Crumbs = static _ => new(Particles + "popcornbucket/popcorn_break"),
            TapSound = "Purple_Box_Tap_On_Ver_1_Nrm",
            Count = static bucket => bucket.CountPopcorn(),
            GiveOut = static bucket => bucket.GiveOutPopcorn(),
            Thrown = Particles + "popcorn_flying/popcorn_flying",
        },
        new(ElementType.BubbleNozzle, Elements + "SkelBubbleNozzle")
        {
            FirstSkin = "BubbleNozzle_0",
            Skin = static piece => $"BubbleNozzle_{FullCount - Math.Clamp(piece.element!.triggerCD, 1, FullCount)}",
            Still = Counting,
            Crumbs = static _ => new(Particles + "Bubble/bubble_break"),
            Count = static nozzle => nozzle.CountStrike(),
        },
        new(ElementType.CottonCandy, Elements + "SkelCottonCandy")
        {
            FirstSkin = "CottonCandy",
            Skin = static _ => "CottonCandy",
            Hit = static piece => piece.HitCottonCandy(),
            Crumbs = static _ => new(Particles + "CottonCandy/CottonCandy_eliminate", 1.6f),
            Sound = static (sounds, _) => sounds.ElimCotton(),
        },
        new(ElementType.CottonCandyCreator, Elements + "CottonCandyCreator")
        {
            FirstSkin = "CottonCandyCreator",
            Depth = -0.01f,
            Skin = static _ => "CottonCandyCreator",
            Still = Always("still"),
        },
        new(ElementType.Button, Elements + "SkelButton")
        {
            HasOwnView = true,
            Still = static piece => new($"still_{piece.element!.hp}"),
            Hit = static piece => piece.HitWith($"Button_break_{piece.element!.lastHp}_{piece.element.hp}", 0.97f),
            Crumbs = ButtonCrumbs,
            Sound = static (sounds, _) => sounds.ElimButton(),
            Copy = static (_, _) => ElementModel.CreateButtonElement(1, 0),
            Flight = new(CURVE_ITEM_FLY, 0.4f, 0.967f, "show", "flying"),
            FlyEffect = Flying2,
        },
        new(ElementType.WaterPot) { IsColored = true, Crumbs = static _ => new(Particles + "water/water_break"), Skin = static piece => $"WaterPot_{Colour(piece)}" },
        new(ElementType.Gift)
        {
            IsColored = true,
            Skin = static piece => $"Gift_{Colour(piece)}",
            Crumbs = static piece => new(Particles + $"gift/gift_eliminate_{(int)piece.color}"),
        },
        new(ElementType.Lock, Elements + "SkelLock")
        {
            FirstSkin = "ColorLock_1",
            IsColored = true,
            Skin = static piece => $"ColorLock_{Colour(piece)}",
            Click = static _ => new("click"),
            Hit = Farewell(0.6f),
            Crumbs = static _ => new(Particles + "lock/lock_break"),
        },
        new(ElementType.PowerSupply, Elements + "PowerSupply"),
        new(ElementType.Lampe, Elements + "Lampe"),
        new(ElementType.Book, Elements + "Book") { HasParts = true },
        new(ElementType.AntiqueBox, Elements + "SkelAntique")
        {
            FirstSkin = "antiquebox_5",
            Skin = static piece => piece.element!.hp == 0 ? "antique" : "antiquebox_" + piece.element.hp + piece.AntiqueSuffix(piece.element.hp),
            Click = static piece => piece.element!.hp == 1 && piece.HidesAntique ? new("antiquebox_click") : null,
            Hit = static piece => piece.HitAntiqueBox(),
            Crumbs = static piece => AntiqueCrumbs(piece) is { } end ? new(Particles + "antiquebox/antiquebox_break" + end, 1.4f) : null,
            Sound = static (sounds, _) => sounds.ElimAntiqueBox(),
        },
        new(ElementType.AddStep)
        {
            Variants = [1, 3, 5, 9],
            Skin = static piece => $"AddStep_{piece.element!.subType}",
            Hit = Farewell(0.334f),
            Crumbs = static _ => new(Particles + "Mirror/Mirror_2"),
            Sound = static (sounds, _) => sounds.ElimAddStep(),
        },
        new(ElementType.Stone, Elements + "SkelStone")
        {
            FirstSkin = "Stone_2",
            Skin = static piece => $"Stone_{piece.element!.hp}",
            Hit = static piece => piece.element!.isDead ? 0 : piece.HitWith("Stone_broken_2", 0.4f),
            Crumbs = static piece => new(Particles + $"stone/stone_eliminate_{piece.hp}"),
            Sound = static (sounds, piece) => sounds.StoneElim(piece.hp),
        },
        new(ElementType.ColorCopier)
        {
            Prefix = "Mirror_",
            RestsAfterDrop = true,
            Skin = static _ => "Mirror",
            // All mirrors gleam together.
            Still = static _ => new("Mirror_still", Loops: true, Start: LevelController.current?.TimeCount ?? 0),
            Hit = Farewell(0.334f),
            Farewell = static _ => "Mirror_eliminate",
            Crumbs = static _ => new(Particles + "Mirror/Mirror_1"),
        },
        new(ElementType.Climber)
        {
            IsColored = true,
            Prefix = "Balloon_",
            RestsAfterClick = true,
            RestsAfterDrop = true,
            Skin = static piece => $"Balloon_{Colour(piece)}",
            Still = static _ => new("Balloon_still", Loops: true),
            Click = static piece => piece.anim?.AnimationName == Element.FlyUp ? null : new("Balloon_click"),
            Hit = Farewell(0.334f),
            Farewell = static _ => "Balloon_eliminate",
            Crumbs = static piece => new(Particles + $"brick_eliminate/brick{(int)piece.color}_eliminate"),
            Copy = static (_, piece) => ElementModel.Create(ElementType.Climber, piece?.color ?? ElementColor.Red),
            Flight = new(CURVE_MUSIC_BALLOON, Show: 0.967f, Once: "Balloon_show", Loops: "Balloon_flying"),
            CollectEffect = Flying,
            FlyEffect = Flying2,
        },
        new(ElementType.EndlessWell, Elements + "EndlessWell")
        {
            RestsAfterClick = true,
            Still = Always("still"),
            Click = static _ => new("click"),
            Crumbs = static _ => new(Particles + "water/water_break"),
            TapSound = "Harp_Tap_On_Ver_1_Nrm",
            Flight = new(CURVE_MUSIC_BALLOON, Show: 0.933f, Once: "show", Loops: "flying"),
            CollectEffect = Particles + "music/Music_target_flying",
            FlyEffect = Particles + "music/Music_target_flying2",
        },
        new(ElementType.Alternater)
        {
            Variants = [0, 1],
            Prefix = "safe_",
            RestsAfterClick = true,
            RestsAfterDrop = true,
            Skin = static piece => piece.element!.subType is 0 or 1 ? $"safe_layer{piece.element.subType + 1}" : null,
            Still = static _ => new("safe_still", Loops: true),
            Click = static _ => new("safe_click"),
            Hit = Farewell(0.4f),
            Farewell = static _ => "safe_eliminate",
            Crumbs = static _ => new(Particles + "antiquebox/antiquebox_break1"),
            Copy = static (_, _) => ElementModel.CreateAlternater(1),
            Flight = new(CURVE_COLLECTION, Show: 0.833f, Once: "safe_show"),
            CollectEffect = Flying,
            FlyEffect = Flying2,
        },
        new(ElementType.Mushroom)
        {
            Variants = [0, 1, 3],
            Skin = static piece => piece.element!.subType == 0 ? "Mushroom_normal" : "Mushroom_little",
            Crumbs = static _ => new(Particles + "border/border_break"),
        },
        new(ElementType.MiceBox, Elements + "SkelMiceBox")
        {
            FirstSkin = "MiceBox_1_has",
            Skin = static piece => piece.element!.isDead || piece.MouseIsOnItsWay ? null : $"MiceBox_{piece.element.hp}_{(piece.HidesMouse ? "has" : "none")}",
            Still = static piece => piece.Cell is null || piece.MouseIsOnItsWay ? null : new("still"),
            Click = static piece => piece.HidesMouse ? new("MiceBox_click") : null,
            Hit = static piece => piece.HitWith($"MiceBox_broken_{piece.element!.hp + 1}", 0.833f),
            Crumbs = static piece => new(Particles + $"MiceBox_broken/MiceBox_broken_{piece.hp + 1}"),
            Sound = static (sounds, _) => sounds.ElimMiceBox(),
            MatchSound = static sounds => sounds.ElimMiceBox(),
        },
        new(ElementType.Clock, Elements + "SkelAlarmClock")
        {
            HasParts = true,
            Variants = [5, 12],
            IsColored = true,
            Skin = static piece => $"AlarmClock_{Colour(piece)}",
            Click = static _ => new("click"),
            Hit = static piece => piece.HitClock(),
            Crumbs = static _ => new(Particles + "lock/lock_break"),
            FliesItself = true,
            Flight = new(CURVE_COLLECTION, Show: 0.84f, Once: "show"),
            CollectEffect = Flying,
            FlyEffect = Flying2,
        },
        new(ElementType.Umbrella, Elements + "SkelUmbrella")
        {
            FirstSkin = "umbrella_0",
            Variants = [0, 1, 2, 3, 4, 5],
            RestsAfterClick = true,
            Skin = static piece => $"umbrella_{piece.element!.subType}",
            Still = static _ => new("still", FromSetup: false),
            Click = static piece => piece.anim?.AnimationName == "still" ? new("click", FromSetup: false) : null,
            Hit = static piece => piece.HitUmbrella(),
            Sways = true,
            FliesItself = true,
            Flight = new(CURVE_UMBRELLA_FLY, Loops: "fly"),
            FlyEffect = Flying2,
        },
        new(ElementType.FireWork, Elements + "SkelCandle")
        {
            FirstSkin = "candlelabra_0",
            RestsAfterDrop = true,
            Skin = static piece => $"candlelabra_{FullCount - piece.element!.hp}",
            Still = Always("still"),
            Hit = static piece => piece.HitWith($"break_{FullCount - piece.element!.lastHp}_{FullCount - piece.element.hp}", 1.2f),
            Crumbs = static _ => new(Particles + "candle_firework/candle_firework_strike"),
            Sound = static (sounds, piece) =>
                sounds.PlayCandelabraSound(piece.isDead ? CandelabraSoundType.LitThirdCandle : CandelabraSoundType.LitFirstOrSecondCandle),
            Copy = static (_, _) => ElementModel.CreateFireWork(0),
            Flight = new(CURVE_ITEM_FLY, Show: 0.967f, Once: "show", Loops: "flying"),
        },
        new(ElementType.FlyMob, Elements + "SkelFlyMob")
        {
            FirstSkin = "FlyMob1",
            IsColored = true,
            Skin = static piece => $"FlyMob{Colour(piece)}",
            Still = static piece => piece.element!.hp == 1 ? new("stun_A", Loops: true) : new(RandomSource.Range(0, 100) < 15 ? "idle" : "still"),
            Hit = static piece => piece.HitFlyMob(),
            Crumbs = static piece => piece.hp == 0 ? new(Particles + $"fly_mob/eliminate_effect_{(int)piece.color}") : null,
            Copy = static (goal, _) => ElementModel.CreateFlyMob(goal.color),
        },
        new(ElementType.Fairy, Elements + "SkelFairy") { IsUnmasked = true, Still = Always("still") },
        new(ElementType.Lollipop, Elements + "SkelLollipop") { IsUnmasked = true, Still = Always("still") },
        new(ElementType.FairyDestination, Elements + "SkelFairyDestination") { IsUnmasked = true, Still = Always("still") },

        new(ElementType.Table, Elements + "SkelTable")
        {
            HasOwnView = true,
            Sways = true,
            Crumbs = static _ => new(Particles + "Table/Table_eliminate", 3),
            Copy = static (_, _) => ElementModel.Create(ElementType.Table, hp: 0),
            Flight = new(CURVE_TABLE_FLY, 0.52f, 0.833f, "show", "flying"),
            FlyEffect = Flying2,
        },
        new(ElementType.Lamp, Elements + "SkelLamp")
        {
            HasOwnView = true,
            Hit = Farewell(0.6f),
            Crumbs = static _ => new(Particles + "Lamp/Lamp_eliminate", 1.5f),
            Copy = static (_, _) => ElementModel.Create(ElementType.Lamp, hp: 0),
            Flight = new(CURVE_LAMP_FLY, 0.15f, Loops: "flying"),
            FlyEffect = Particles + "Lamp/Lamp_flying",
        },
        new(ElementType.CuckooClock, Elements + "SkelCuckooClock")
        {
            HasOwnView = true,
            RestsAfterClick = true,
            Skin = static piece => piece.element!.hp switch { 2 => "close_2", 1 => "open_1", _ => null },
            Click = static _ => new("click"),
            Crumbs = static piece => piece.hp == 0 ? new(Particles + "CuckooClock/CuckooClock_eliminate", 1.5f, 0.18f) : null,
            Copy = Plain,
            Flight = new(CURVE_COLLECTION, 0.23f, 0.7f, "show", "flying"),
            CollectEffect = Flying,
            FlyEffect = Flying2,
        },
        new(ElementType.Door, Elements + "SkelDoor") { Copy = Plain, HasOwnView = true, FlyEffect = Flying2 },
        new(ElementType.Key, Elements + "SkelKey")
        {
            HasOwnView = true,
            IsColored = true,
            Skin = static piece => $"key_{Colour(piece)}",
            Crumbs = static piece => new(Particles + $"brick_eliminate/brick{(int)piece.color}_eliminate"),
        },
        new(ElementType.Statue, Elements + "SkelStatue")
        {
            HasOwnView = true,
            Hit = static _ => 0.1f,
            Crumbs = static piece => new(Particles + (piece.hp is 1 or 2 ? "statue/statue_1" : "statue/statue_2"), 2.1f),
            Copy = Plain,
            Flight = new(CURVE_STATUE, 0.1f, 0.8f, "show", "flying"),
            CollectEffect = Flying,
            FlyEffect = Flying2,
        },
        new(ElementType.Telephone, Elements + "SkelTelephone")
        {
            HasOwnView = true,
            RestsAfterClick = true,
            Hit = Farewell(0.533f),
            Farewell = static piece => piece.GetEliminateAnimName(),
            Crumbs = static _ => new(Particles + "Telephone/Telephone_eliminate", 2.7f),
            Copy = Plain,
            Flight = new(CURVE_TELEPHONE, 0.1f, 0.8f, "show", "flying"),
            FlyEffect = Flying2,
        },
        new(ElementType.Lawnmower, Elements + "SkelLawnmower")
        {
            HasOwnView = true,
            IsColored = true,
            RestsAfterClick = true,
            Skin = static piece => $"Cart_{Colour(piece)}",
            Click = static _ => new("click"),
            Copy = static (_, piece) =>
                new(ElementType.Lawnmower, 0, piece?.color ?? ElementColor.Red, 1, 1, 1, ElementColor.None, 0, 0, piece?.direction ?? default),
        },
        new(ElementType.RedCarpetRolls, Elements + "SkelRedCarpetRolls")
        {
            HasOwnView = true,
            Hit = Farewell(1.1f),
            Crumbs = static _ => new(Particles + "carpet/carpet_eliminate"),
        },
        new(ElementType.TrainTicket, Elements + "SkelTrainTicket")
        {
            HasOwnView = true,
            Skin = static _ => "default",
            Crumbs = static _ => new(Particles + "brick_eliminate/PillowTags_eliminate"),
        },
        new(ElementType.TrainCarriage, Elements + "SkelTrainCarriage_Head")
        {
            HasOwnView = true,
            PathEnd = static part => part is 0 or 1 ? "_Head" : "_Tail",
            Variants = [0, 2],
            Still = static _ => null,
            Copy = Plain,
            Flight = new(CURVE_COLLECTION, Show: 0.3f),
            CollectEffect = Flying,
            FlyEffect = Flying2,
        },
        new(ElementType.TrainStation, Elements + "SkelTrainStation_Down")
        {
            HasOwnView = true,
            PathEnd = static side => side switch { 1 => "_Left", 2 => "_Up", 3 => "_Right", _ => "_Down" },
            Variants = [0, 1, 2, 3],
            Depth = -0.06f,
        },

        new(ElementType.Mob, ""),
    ];

    /// <summary>A piece that is not shown.</summary>
    private static readonly PieceLook Nothing = new(ElementType.None, "");
    /// <summary>
    /// Turns the rows into an array indexed by the number of the type, so that Of need not search.
    /// It has to stand below both Rows and Nothing, since static fields are set in the order of the
    /// text. Above Rows the search would throw; above Nothing the gaps would quietly be filled with
    /// null, and the error would show only where a caller uses the look. All gaps share the one
    /// Nothing object.
    /// </summary>
    private static readonly PieceLook[] ByType =
    [
        .. Enumerable.Range(0, (int)Enum.GetValues<ElementType>().Max() + 1)
            .Select(static type => Array.Find(Rows, row => (int)row.Type == type) ?? Nothing),
    ];

    /// <summary>Those whose template is a skeleton and nothing else. Kinds may share one.</summary>
    public static IEnumerable<PieceLook> Skeletons =>
        Rows.Where(static look => look is { Path: not ("" or PieceLook.Shared), HasParts: false, HasOwnView: false }).DistinctBy(static look => look.Path);

    /// <summary>
    /// The cast to uint lets one comparison cover both ends: -1 becomes 4294967295 and fails it
    /// like any number that is too high. Callers get a look in every case, not null. For a type
    /// without a row its Type is None, not the type that was asked for, and its Path is empty; its
    /// delegates are still the defaults, so test the path to learn whether there is something to
    /// show. Mob has a row of its own with an empty path.
    /// </summary>
    public static PieceLook Of(ElementType type) => (uint)type < (uint)ByType.Length ? ByType[(int)type] : Nothing;

    /// <summary>
    /// Fits the Copy property for pieces whose flying copy needs nothing but a type. It reads the
    /// goal's subType as the number of an ElementType, so it suits only goals that store the type
    /// there. The piece is ignored and may be null. Where the copy needs a colour, a direction or a
    /// certain hp, the row has its own lambda: Lamp, for example, creates its copy with hp 0.
    /// </summary>
    private static ElementModel Plain(TargetModel goal, ElementModel? piece) => ElementModel.Create((ElementType)goal.subType);

    /// <summary>
    /// Gives the number of the colour for use in skin names: number 3 makes "Gift_3" or "brick3_0".
    /// The values of ElementColor are thus part of the names in the assets, and renumbering the
    /// enum would pick other skins. The piece must have its model; the exclamation mark only quiets
    /// the compiler, and a null would throw. Crumbs delegates get a model instead of an Element, so
    /// they cast its colour themselves.
    /// </summary>
    private static int Colour(Element piece) => (int)piece.element!.color;

    /// <summary>
    /// Builds a Still delegate that answers the same looping motion for any piece. Always("still")
    /// is not the same as leaving Still out: the default plays "still" once, this one repeats it.
    /// Start and FromSetup keep their defaults, so the motion begins at 0 and from the setup pose.
    /// Umbrella needs the present pose and therefore writes its motion out.
    /// </summary>
    private static Func<Element, PieceMotion?> Always([Names<MySkel.Animation>] string name) => _ => new(name, Loops: true);

    /// <summary>Goes, or is hit, with its farewell.</summary>
    private static Func<Element, float> Farewell(float seconds) => piece =>
    {
        // Runs at the time of the hit, not when the table is built; until then only the seconds
        // are kept, so one delegate serves all pieces of a row. The time returned is the number
        // from the row, such as 0.334 for Jelly or 1.1 for RedCarpetRolls, and is not measured
        // from the animation. If an animation gets longer or shorter, its number has to be changed
        // by hand.
        piece.ShowElimAnim();
        return seconds;
    };

    /// <summary>
    /// Answers null for a subType it does not know, which by the rule of Skin leaves the present
    /// skin on. The types named here are the same as in the Variants of the Bomb row, so a new bomb
    /// type has to be added in both places: with only the row changed, it would keep whatever skin
    /// its skeleton has.
    /// </summary>
    private static string? BombSkin(Element piece)
    {
        // A cast from int to an enum is not checked, so any number can arrive here and the last
        // arm is really needed. BigBomb2x2 is the only arm that looks at hp: with hp 2 it gives
        // "BigBomb2x2_2", with hp 1 "BigBomb2x2_1". Its skin therefore has to be asked for again
        // after a hit, while that of the others depends on their type and on how they were made.
        var skin = (BombType)piece.element!.subType switch
        {
            BombType.Horizontal => "brick0_heng",
            BombType.Vertical => "brick0_shu",
            BombType.Square => "bomb_square",
            BombType.Color => "brick_color",
            BombType.Cross => "bomb_cross",
            BombType.BigBomb2x2 => $"BigBomb2x2_{piece.element.hp}",
            _ => null,
        };
        // Bombs made by a rainbow wear a second set of skins, named by a suffix: Square becomes
        // "bomb_square_cai", a big bomb with hp 2 "BigBomb2x2_2_cai". The null test matters,
        // because C# joins null and a string without complaint: an unknown type would otherwise
        // ask for a skin called "_cai" instead of keeping its own.
        return skin is not null && piece.element.isMadeByRainbow ? skin + "_cai" : skin;
    }

    /// <summary>
    /// Shared by Waffle and Treasure, so both skeletons need skins of these names: hp 5 gives
    /// "Waffle5", with which Treasure also starts. At 0 or below it answers null, and the last skin
    /// stays on while the piece goes.
    /// </summary>
    private static string? WaffleSkin(Element piece) => piece.element!.hp > 0 ? $"Waffle{piece.element.hp}" : null;

    /// <summary>
    /// Gives the middle of the effect's name, which the Waffle row puts between "waffle" and
    /// "_break": hp 6 gives "waffle6_break", and hp 2, 3 and 4 share "waffle4_2_break". Everything
    /// else, 1 and 0 included, ends at "waffle1_break", so a waffle always has crumbs, whereas
    /// AntiqueCrumbs may answer none.
    /// </summary>
    private static string WaffleCrumbs(int hp) => hp switch { 5 => "5", 6 => "6", 2 or 3 or 4 => "4_2", _ => "1" };

    /// <summary>Makers swell the more, the nearer they are to their work.</summary>
    private static PieceMotion? Counting(Element piece) =>
        new(piece.element!.triggerCD switch { >= 2 => "still_0", 1 => "still_2", _ => "still_3" }, Loops: true);

    /// <summary>
    /// Jelly and MarkedJelly share this. Colour number 2 leads to
    /// "brick_eliminate/brick2_eliminate", while MagicMirror has an effect with a name of its own.
    /// The brackets around the choice are needed, because plus binds more tightly than the question
    /// mark. Seconds and Delay keep their defaults of 1 and 0. The result is nullable only to fit
    /// Crumbs; null is not returned here. Fish, Climber and Key build the numbered path themselves,
    /// without the case for MagicMirror.
    /// </summary>
    private static PieceCrumbs? JellyCrumbs(ElementModel jelly) => new(Particles + (jelly.color is ElementColor.MagicMirror
        ? "FireworkPillows/FireworkPillows_eliminate"
        : $"brick_eliminate/brick{(int)jelly.color}_eliminate"));

    /// <summary>
    /// Chooses by hp and lastHp together, from the top down. From 4 to 2 gives "Button_3_2_0",
    /// whatever lastHp was; from 1 to 0 gives "Button_1_2_0"; from 4 to 0 gives "Button_3_4_0"; hp
    /// 3 or 1 reaches the last arm. The arm with lastHp below 3 has to precede the general one for
    /// hp 0, which would otherwise swallow it. The switch binds more tightly than plus, so it
    /// yields just the end of the path.
    /// </summary>
    private static PieceCrumbs? ButtonCrumbs(ElementModel button) => new(Particles + "Button/Button_" + (button.hp, button.lastHp) switch
    {
        (2, _) => "3_2_0",
        (0, < 3) => "1_2_0",
        (0, _) => "3_4_0",
        _ => "4_32_1_0",
    });

    /// <summary>
    /// Answers the end of an effect's name, or null for a hit without crumbs, which the AntiqueBox
    /// row passes on as null. With hp 4 the effect is "antiquebox_break5", with hp 0
    /// "antiquebox_break1". At hp 1 it depends on the board: only if the box's cell is found and
    /// its collection model is an Antique does "2_has" apply. A missing cell, no collection or one
    /// of another type falls through to null, as does hp 5.
    /// </summary>
    private static string? AntiqueCrumbs(ElementModel box) => box.hp switch
    {
        0 => "1",
        1 when Element.CellOf(box)?.collectionModel is { type: CollectionType.Antique } => "2_has",
        2 or 3 => "4_3",
        4 => "5",
        _ => null,
    };
}
