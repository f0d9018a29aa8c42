using static Velvet.GridCore.EffectController;
using static Velvet.Ui.SoundManager_N;

namespace Velvet.GridCore;

/// <summary>How all pieces look, a row each.</summary>
public static class PieceLooks
{
    private const string Elements = "Level/Elements/";
    private const string Particles = "Effects/Particle/";
    private const string Flying = Particles + "target/target_flying";
    private const string Flying2 = Particles + "target/target_flying2";

    /// <summary>The last number of hits that a trigger counts in pictures.</summary>
    private const int FullCount = 3;

    private static readonly PieceLook[] Rows =
    [
        new(ElementType.Jelly, Elements + "SkelBrick")
        {
            Skin = static piece => piece.element!.color is ElementColor.MagicMirror ? "FireworkPillows" : $"brick{Colour(piece)}_0",
            Hit = Farewell(0.334f),
            Crumbs = JellyCrumbs,
        },
        new(ElementType.MarkedJelly, Elements + "SkelMarkedJelly")
        {
            HasOwnView = true,
            Skin = static piece => $"sign_brick{Colour(piece)}_1",
            Hit = Farewell(0.334f),
            Crumbs = JellyCrumbs,
            Flight = new(CURVE_ITEM_FLY, Loops: "flying"),
            FlyEffect = Flying2,
        },
        new(ElementType.Bomb, Elements + "SkelNewBomb")
        {
            Prefix = "Bomb_",
            FallsPlainly = true,
            RestsAfterDrop = true,
            Skin = BombSkin,
            Still = static _ => new("Bomb_still", Loops: true),
        },
        new(ElementType.Fish)
        {
            Crumbs = static piece => new(Particles + $"brick_eliminate/brick{(int)piece.color}_eliminate"),
            Skin = static piece => $"clover{Colour(piece)}_0",
            Hit = Farewell(0.334f),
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
            Flight = new(CURVE_COLLECTION, Show: 2 / 3f, Once: "Cake_show"),
            CollectEffect = Flying,
            FlyEffect = Flying2,
        },
        new(ElementType.Waffle, Elements + "SkelWaffle")
        {
            Skin = WaffleSkin,
            Hit = static piece => piece.HitWaffle(),
            Farewell = static piece => $"Waffle_broken_{piece.element!.hp + 1}",
            Crumbs = static piece => new(Particles + $"Waffle/waffle{WaffleCrumbs(piece.hp)}_break"),
            Sound = static (sounds, _) => sounds.ElimBook(),
            Flight = new(CURVE_COLLECTION, Show: 2 / 3f, Once: "Waffle_show"),
            CollectEffect = Flying,
            FlyEffect = Flying2,
        },
        new(ElementType.Treasure, Elements + "SkelTreasure") { Crumbs = static _ => new(Particles + "antiquebox/antiquebox_break5"), Skin = WaffleSkin },
        new(ElementType.HoneyJar)
        {
            Skin = static piece => piece.element!.subType >= 2 ? $"HoneyJar{piece.element.subType}" : "HoneyJar",
            Crumbs = static _ => new(Particles + "honeyJar/honey_jar_break"),
        },
        new(ElementType.MusicNote, Elements + "SkelChandelier")
        {
            RestsAfterDrop = true,
            Skin = static piece => $"note_{piece.element!.subType}",
            Still = Always("still"),
        },
        new(ElementType.JamJar, Elements + "JamJar")
        {
            Skin = static piece => $"JamJar_{FullCount - Math.Clamp(piece.element!.triggerCD, 0, FullCount)}",
            Still = Counting,
            Crumbs = static _ => new(Particles + "jam/jam_jar_strike"),
        },
        new(ElementType.PopcornBucket, Elements + "PopcornBucket")
        {
            Crumbs = static _ => new(Particles + "popcornbucket/popcorn_break"),
            Skin = static piece => $"PopcornBucket_{FullCount - Math.Clamp(piece.element!.triggerCD, 0, FullCount)}",
            Still = static piece => piece.element!.triggerCD <= 0 ? new("still_3", Loops: true) : new("still"),
            Click = static _ => new("click"),
        },
        new(ElementType.BubbleNozzle, Elements + "SkelBubbleNozzle")
        {
            Crumbs = static _ => new(Particles + "Bubble/bubble_break"),
            Skin = static piece => $"BubbleNozzle_{FullCount - Math.Clamp(piece.element!.triggerCD, 1, FullCount)}",
            Still = Counting,
        },
        new(ElementType.CottonCandy, Elements + "SkelCottonCandy")
        {
            Skin = static _ => "CottonCandy",
            Hit = static piece => piece.HitCottonCandy(),
            Crumbs = static _ => new(Particles + "CottonCandy/CottonCandy_eliminate", 1.6f),
            Sound = static (sounds, _) => sounds.ElimCotton(),
        },
        new(ElementType.CottonCandyCreator, Elements + "CottonCandyCreator")
        {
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
            Flight = new(CURVE_ITEM_FLY, 0.4f, 0.967f, "show", "flying"),
            FlyEffect = Flying2,
        },
        new(ElementType.WaterPot) { Crumbs = static _ => new(Particles + "water/water_break"), Skin = static piece => $"WaterPot_{Colour(piece)}" },
        new(ElementType.Gift)
        {
            Skin = static piece => $"Gift_{Colour(piece)}",
            Crumbs = static piece => new(Particles + $"gift/gift_eliminate_{(int)piece.color}"),
        },
        new(ElementType.Lock, Elements + "SkelLock")
        {
            Skin = static piece => $"ColorLock_{Colour(piece)}",
            Click = static _ => new("click"),
            Hit = Farewell(0.6f),
            Crumbs = static _ => new(Particles + "lock/lock_break"),
        },
        new(ElementType.PowerSupply, Elements + "PowerSupply"),
        new(ElementType.Lampe, Elements + "Lampe"),
        new(ElementType.Book, Elements + "Book"),
        new(ElementType.AntiqueBox, Elements + "SkelAntique")
        {
            Skin = static piece => piece.element!.hp == 0 ? "antique" : "antiquebox_" + piece.element.hp + piece.AntiqueSuffix(piece.element.hp),
            Click = static piece => piece.element!.hp == 1 && piece.HidesAntique ? new("antiquebox_click") : null,
            Hit = static piece => piece.HitAntiqueBox(),
            Crumbs = static piece => AntiqueCrumbs(piece) is { } end ? new(Particles + "antiquebox/antiquebox_break" + end, 1.4f) : null,
            Sound = static (sounds, _) => sounds.ElimAntiqueBox(),
        },
        new(ElementType.AddStep)
        {
            Crumbs = static _ => new(Particles + "Mirror/Mirror_2"),
            Skin = static piece => $"AddStep_{piece.element!.subType}",
            Hit = Farewell(0.334f),
            Sound = static (sounds, _) => sounds.ElimAddStep(),
        },
        new(ElementType.Stone, Elements + "SkelStone")
        {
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
            Crumbs = static piece => new(Particles + $"brick_eliminate/brick{(int)piece.color}_eliminate"),
            Prefix = "Balloon_",
            RestsAfterClick = true,
            RestsAfterDrop = true,
            Skin = static piece => $"Balloon_{Colour(piece)}",
            Still = static _ => new("Balloon_still", Loops: true),
            Click = static piece => piece.anim?.AnimationName == Element.FlyUp ? null : new("Balloon_click"),
            Hit = Farewell(0.334f),
            Farewell = static _ => "Balloon_eliminate",
            Flight = new(CURVE_MUSIC_BALLOON, Show: 0.967f, Once: "Balloon_show", Loops: "Balloon_flying"),
            CollectEffect = Flying,
            FlyEffect = Flying2,
        },
        new(ElementType.EndlessWell, Elements + "EndlessWell")
        {
            Crumbs = static _ => new(Particles + "water/water_break"),
            RestsAfterClick = true,
            Still = Always("still"),
            Click = static _ => new("click"),
            Flight = new(CURVE_MUSIC_BALLOON, Show: 0.933f, Once: "show", Loops: "flying"),
            CollectEffect = Particles + "music/Music_target_flying",
            FlyEffect = Particles + "music/Music_target_flying2",
        },
        new(ElementType.Alternater)
        {
            Crumbs = static _ => new(Particles + "antiquebox/antiquebox_break1"),
            Prefix = "safe_",
            RestsAfterClick = true,
            RestsAfterDrop = true,
            Skin = static piece => piece.element!.subType is 0 or 1 ? $"safe_layer{piece.element.subType + 1}" : null,
            Still = static _ => new("safe_still", Loops: true),
            Click = static _ => new("safe_click"),
            Hit = Farewell(0.4f),
            Farewell = static _ => "safe_eliminate",
            Flight = new(CURVE_COLLECTION, Show: 0.833f, Once: "safe_show"),
            CollectEffect = Flying,
            FlyEffect = Flying2,
        },
        new(ElementType.Mushroom)
        {
            Crumbs = static _ => new(Particles + "border/border_break"),
            Skin = static piece => piece.element!.subType == 0 ? "Mushroom_normal" : "Mushroom_little",
        },
        new(ElementType.MiceBox, Elements + "SkelMiceBox")
        {
            Skin = static piece => piece.element!.isDead || piece.MouseIsOnItsWay ? null : $"MiceBox_{piece.element.hp}_{(piece.HidesMouse ? "has" : "none")}",
            Still = static piece => piece.Cell is null || piece.MouseIsOnItsWay ? null : new("still"),
            Click = static piece => piece.HidesMouse ? new("MiceBox_click") : null,
            Hit = static piece => piece.HitWith($"MiceBox_broken_{piece.element!.hp + 1}", 0.833f),
            Crumbs = static piece => new(Particles + $"MiceBox_broken/MiceBox_broken_{piece.hp + 1}"),
            Sound = static (sounds, _) => sounds.ElimMiceBox(),
        },
        new(ElementType.Clock, Elements + "SkelAlarmClock")
        {
            Crumbs = static _ => new(Particles + "lock/lock_break"),
            Skin = static piece => $"AlarmClock_{Colour(piece)}",
            Click = static _ => new("click"),
            Hit = static piece => piece.HitClock(),
            Flight = new(CURVE_COLLECTION, Show: 0.84f, Once: "show"),
            CollectEffect = Flying,
            FlyEffect = Flying2,
        },
        new(ElementType.Umbrella, Elements + "SkelUmbrella")
        {
            RestsAfterClick = true,
            Skin = static piece => $"umbrella_{piece.element!.subType}",
            Still = static _ => new("still", FromSetup: false),
            Click = static piece => piece.anim?.AnimationName == "still" ? new("click", FromSetup: false) : null,
            Hit = static piece => piece.HitUmbrella(),
            Flight = new(CURVE_UMBRELLA_FLY, Loops: "fly"),
            FlyEffect = Flying2,
        },
        new(ElementType.FireWork, Elements + "SkelCandle")
        {
            Crumbs = static _ => new(Particles + "candle_firework/candle_firework_strike"),
            RestsAfterDrop = true,
            Skin = static piece => $"candlelabra_{FullCount - piece.element!.hp}",
            Still = Always("still"),
            Hit = static piece => piece.HitWith($"break_{FullCount - piece.element!.lastHp}_{FullCount - piece.element.hp}", 1.2f),
            Sound = static (sounds, piece) =>
                sounds.PlayCandelabraSound(piece.isDead ? CandelabraSoundType.LitThirdCandle : CandelabraSoundType.LitFirstOrSecondCandle),
            Flight = new(CURVE_ITEM_FLY, Show: 0.967f, Once: "show", Loops: "flying"),
        },
        new(ElementType.FlyMob, Elements + "SkelFlyMob")
        {
            Skin = static piece => $"FlyMob{Colour(piece)}",
            Still = static piece => piece.element!.hp == 1 ? new("stun_A", Loops: true) : new(RandomSource.Range(0, 100) < 15 ? "idle" : "still"),
            Hit = static piece => piece.HitFlyMob(),
            Crumbs = static piece => piece.hp == 0 ? new(Particles + $"fly_mob/eliminate_effect_{(int)piece.color}") : null,
        },
        new(ElementType.Fairy, Elements + "SkelFairy") { Still = Always("still") },
        new(ElementType.Lollipop, Elements + "SkelLollipop") { Still = Always("still") },
        new(ElementType.FairyDestination, Elements + "SkelFairyDestination") { Still = Always("still") },

        new(ElementType.Table, Elements + "SkelTable")
        {
            HasOwnView = true,
            Crumbs = static _ => new(Particles + "Table/Table_eliminate", 3),
            Flight = new(CURVE_TABLE_FLY, 0.52f, 0.833f, "show", "flying"),
            FlyEffect = Flying2,
        },
        new(ElementType.Lamp, Elements + "SkelLamp")
        {
            HasOwnView = true,
            Hit = Farewell(0.6f),
            Crumbs = static _ => new(Particles + "Lamp/Lamp_eliminate", 1.5f),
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
            Flight = new(CURVE_COLLECTION, 0.23f, 0.7f, "show", "flying"),
            CollectEffect = Flying,
            FlyEffect = Flying2,
        },
        new(ElementType.Door, Elements + "SkelDoor") { HasOwnView = true, FlyEffect = Flying2 },
        new(ElementType.Key, Elements + "SkelKey")
        {
            Crumbs = static piece => new(Particles + $"brick_eliminate/brick{(int)piece.color}_eliminate"),
            HasOwnView = true,
            Skin = static piece => $"key_{Colour(piece)}",
        },
        new(ElementType.Statue, Elements + "SkelStatue")
        {
            HasOwnView = true,
            Hit = static _ => 0.1f,
            Crumbs = static piece => new(Particles + (piece.hp is 1 or 2 ? "statue/statue_1" : "statue/statue_2"), 2.1f),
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
            Flight = new(CURVE_TELEPHONE, 0.1f, 0.8f, "show", "flying"),
            FlyEffect = Flying2,
        },
        new(ElementType.Lawnmower, Elements + "SkelLawnmower")
        {
            HasOwnView = true,
            RestsAfterClick = true,
            Skin = static piece => $"Cart_{Colour(piece)}",
            Click = static _ => new("click"),
        },
        new(ElementType.RedCarpetRolls, Elements + "SkelRedCarpetRolls")
        {
            Crumbs = static _ => new(Particles + "carpet/carpet_eliminate"),
            HasOwnView = true,
            Hit = Farewell(1.1f),
        },
        new(ElementType.TrainTicket, Elements + "SkelTrainTicket")
        {
            Crumbs = static _ => new(Particles + "brick_eliminate/PillowTags_eliminate"),
            HasOwnView = true,
            Skin = static _ => "default",
        },
        new(ElementType.TrainCarriage, Elements + "SkelTrainCarriage_Head")
        {
            HasOwnView = true,
            Still = static _ => null,
            Flight = new(CURVE_COLLECTION, Show: 0.3f),
            CollectEffect = Flying,
            FlyEffect = Flying2,
        },
        new(ElementType.TrainStation, Elements + "SkelTrainStation_Down") { HasOwnView = true, Depth = -0.06f },
    ];

    private static readonly PieceLook Nothing = new(ElementType.None, "");
    private static readonly PieceLook[] ByType =
    [
        .. Enumerable.Range(0, (int)Enum.GetValues<ElementType>().Max() + 1)
            .Select(static type => Array.Find(Rows, row => (int)row.Type == type) ?? Nothing),
    ];

    public static PieceLook Of(ElementType type) => ByType[(int)type];

    private static int Colour(Element piece) => (int)piece.element!.color;

    private static Func<Element, PieceMotion?> Always([Names<MySkel.Animation>] string name) => _ => new(name, Loops: true);

    /// <summary>Goes, or is hit, with its farewell.</summary>
    private static Func<Element, float> Farewell(float seconds) => piece =>
    {
        piece.ShowElimAnim();
        return seconds;
    };

    private static string? BombSkin(Element piece)
    {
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
        return skin is not null && piece.element.isMadeByRainbow ? skin + "_cai" : skin;
    }

    private static string? WaffleSkin(Element piece) => piece.element!.hp > 0 ? $"Waffle{piece.element.hp}" : null;

    private static string WaffleCrumbs(int hp) => hp switch { 5 => "5", 6 => "6", 2 or 3 or 4 => "4_2", _ => "1" };

    /// <summary>Makers swell the more, the nearer they are to their work.</summary>
    private static PieceMotion? Counting(Element piece) =>
        new(piece.element!.triggerCD switch { >= 2 => "still_0", 1 => "still_2", _ => "still_3" }, Loops: true);

    private static PieceCrumbs? JellyCrumbs(ElementModel jelly) => new(Particles + (jelly.color is ElementColor.MagicMirror
        ? "FireworkPillows/FireworkPillows_eliminate"
        : $"brick_eliminate/brick{(int)jelly.color}_eliminate"));

    private static PieceCrumbs? ButtonCrumbs(ElementModel button) => new(Particles + "Button/Button_" + (button.hp, button.lastHp) switch
    {
        (2, _) => "3_2_0",
        (0, < 3) => "1_2_0",
        (0, _) => "3_4_0",
        _ => "4_32_1_0",
    });

    private static string? AntiqueCrumbs(ElementModel box) => box.hp switch
    {
        0 => "1",
        1 when Element.CellOf(box)?.collectionModel is { type: CollectionType.Antique } => "2_has",
        2 or 3 => "4_3",
        4 => "5",
        _ => null,
    };
}
