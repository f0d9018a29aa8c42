/*
 * Registers, as the module loads, how to build pieces whose template already carries its view, and
 * things made of several skeletons. Simple ones hand a view and a body to NewPiece; doors, tables,
 * clocks, curtains and chains first build their parts and give the view references to the
 * animations it will play. AssetUtility later takes these objects from the pool and gives them
 * their models. For bombs and books it finds the parts by their position among the children, so
 * the order in which those are added here must be kept.
 */
using System.Runtime.CompilerServices;
using Velvet.Assets;
using Velvet.Skeletons;
using static Velvet.GridCore.LookParts;

namespace Velvet.GridCore;

/// <summary>Pieces that bring a view of their own, or parts that move apart from them.</summary>
internal static class LivingTemplates
{
    /// <summary>From the one that springs off last.</summary>
    private static readonly (float X, float Y, float Size)[] Locks = [(100, 60, 1), (62, 96, 0.78f), (138, 96, 0.78f), (68, 146, 0.78f), (132, 146, 0.78f)];

    /// <summary>Clockwise round the table.</summary>
    private static readonly (float X, float Y)[] Plates = [(56, 58), (100, 46), (144, 58), (164, 98), (144, 138), (100, 150), (56, 138), (36, 98)];

    [ModuleInitializer]
    internal static void Register() => PooledTemplate.Register(
    [
        new PooledView(
            "Level/Elements/SkelMarkedJelly",
            static () => NewPiece(new ElementMarkedJelly(), NewSkeleton("Body", "Level/Elements/SkelMarkedJelly", "sign_brick1_1"))),
        new PooledView(
            "Level/Elements/SkelButton", static () => NewPiece(new ElementButton(), NewSkeleton("Body", "Level/Elements/SkelButton", rest: "still_4"))),
        new PooledView("Level/Elements/SkelKey", static () => NewPiece(new ElementKey(), NewSkeleton("Body", "Level/Elements/SkelKey", "key_1"))) { Ready = 6 },
        new PooledView("Level/Elements/SkelLamp", static () => NewPiece(new ElementLamp(), NewSkeleton("Body", "Level/Elements/SkelLamp", "lamp_1"))),
        new PooledView(
            "Level/Elements/SkelStatue", static () => NewPiece(new ElementStatue(), NewSkeleton("Body", "Level/Elements/SkelStatue", rest: "still_3"))),
        new PooledView(
            "Level/Elements/SkelTelephone",
            static () => NewPiece(new ElementTelephone(), NewSkeleton("Body", "Level/Elements/SkelTelephone", rest: "still_1"))),
        new PooledView(
            "Level/Elements/SkelCuckooClock",
            static () => NewPiece(new ElementCuckooClock(), NewSkeleton("Body", "Level/Elements/SkelCuckooClock", "close_2"))),
        new PooledView(
            "Level/Elements/SkelRedCarpetRolls",
            static () => NewPiece(new ElementRedCarpetRolls(), NewSkeleton("Body", "Level/Elements/SkelRedCarpetRolls"))),
        new PooledView("Level/Elements/SkelDoor", NewDoor),
        new PooledView("Level/Elements/SkelTable", NewTable),
        new PooledView("Level/Elements/SkelNewBomb", NewBomb) { Ready = 12 },
        new PooledView("Level/Elements/SkelAlarmClock", NewClock),
        new PooledView("Level/Elements/Book", NewBook),
        new PooledView("Level/Elements/SkelCurtain", NewCurtain),
        new PooledView("Level/Obstacles/Chain", NewChain),
        new PooledPiece("Level/Elements/BigBomb2x2") { Skin = "BigBomb2x2_8" },
    ]);

    /// <summary>Light falls from above, so that a shadow lies a little below what throws it.</summary>
    private static SceneObject NewCurtain()
    {
        // Made ahead because two places need the same animation: the view, which gets it as
        // shadowAnim, and the Shadow object that carries it.
        var shadow = new MySkeletonAnimation { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Level/Elements/SkelCurtainShadow"), AnimationName = "still_1" };
        // The view sits on the outermost object, where CreateCurtain looks for it. The shadow's z
        // of 0.001 puts it just behind the body.
        return new("Curtain")
        {
            new CurtainView { shadowAnim = shadow },
            Sized(NewSkeleton("Body", "Level/Elements/SkelCurtain", rest: "still_1")),
            new SceneObject("Shadow", new Transform { LocalPosition = new(0.02f, -0.08f, 0.001f), LocalScale = new(InCell, InCell, 1) }) { shadow, new MeshRenderer() },
        };
    }

    private static SceneObject NewDoor()
    {
        var body = NewSkeleton("Body", "Level/Elements/SkelDoor");
        var locks = new List<ElementDoor.Lock>();
        // The order of Locks becomes the order of doorLock, so swapping two rows also swaps the
        // places of those locks in the array that the view gets.
        foreach (var (x, y, size) in Locks)
        {
            // The count is read before this lock is added, so the names run from Lock1.
            var padlock = NewSkeleton($"Lock{locks.Count + 1}", "Level/Elements/SkelDoorLock");
            body.Add(At(x, y, 2, padlock, size));
            locks.Add(new() { anim = padlock.Get<MySkeletonAnimation>() });
        }
        return NewPiece(new ElementDoor { doorLock = [.. locks] }, body);
    }

    private static SceneObject NewTable()
    {
        var body = NewSkeleton("Body", "Level/Elements/SkelTable");
        var plates = new List<ElementTable.Plate>();
        foreach (var (x, y) in Plates)
        {
            // The number counts from 1 while the array counts from 0: plates[0] has index 1, the
            // skin plate_1 and the name Plate1. Each row of Plates therefore needs a skin with its
            // number.
            var number = plates.Count + 1;
            var plate = NewSkeleton($"Plate{number}", "Level/Elements/SkelTablePlate", $"plate_{number}");
            body.Add(At(x, y, 2, plate));
            plates.Add(new() { anim = plate.Get<MySkeletonAnimation>(), index = number });
        }
        // The ring of plates is centred on (100, 98). The flower stands at 92, a little higher, as
        // y counts downwards in these drawings.
        var flower = NewSkeleton("Flower", "Level/Elements/SkelTableFlower");
        body.Add(At(100, 92, 2, flower));
        return NewPiece(new ElementTable { plates = [.. plates], flowerSkel = flower.Get<MySkeletonAnimation>() }, body);
    }

    /// <summary>With a place for sparkles on each side, and two for what bursts all around.</summary>
    private static SceneObject NewBomb()
    {
        var bomb = NewSkeleton("Bomb", "Level/Elements/SkelNewBomb", "brick0_heng", "Bomb_still");
        // InitBombSparkle switches these children by position: 0 and 1, at 180 and 0 degrees,
        // serve a horizontal bomb, 2 and 3, at 90 and 270, a vertical one, 4 the square and 5 the
        // cross. A child put in before or between them would light the wrong places.
        foreach (var angle in new[] { 180, 0, 90, 270 }) bomb.Add(Sparkle("sparkle-side", angle));
        bomb.Add(Sparkle("glimmer", 0, 0.55f));
        bomb.Add(Sparkle("glimmer", 0, 0.8f));
        return bomb;
    }

    private static SceneObject Sparkle([Names<ParticleEffect>] string effect, float angle, float size = 1)
    {
        // Built switched off, so that a bomb shows no sparkle until InitBombSparkle picks those of
        // its kind. The negative z keeps it in front of the bomb.
        var sparkle = ParticleEffect.Build(effect, "Sparkle", Color.Hex("FFF1B0"), "effects/star", size);
        (sparkle.Transform.LocalPosition, sparkle.Transform.LocalAngles, sparkle.Active) = (new(0, 0, -0.01f), new(0, 0, angle), false);
        return sparkle;
    }

    private static SceneObject NewClock()
    {
        var clock = NewSkeleton("Clock", "Level/Elements/SkelAlarmClock", "AlarmClock_1");
        // Besides making a digit, this hangs it on the clock, so each call adds a child.
        MySkeletonAnimation Digit(string name, float x, float scale, bool isShown = false)
        {
            var digit = NewSkeleton(name, "Level/Elements/SkelClockDigit", "0");
            digit.Active = isShown;
            clock.Add(At(x, 54.5f, 1, digit, scale));
            return digit.Get<MySkeletonAnimation>()!;
        }
        // A single digit stands in the middle, at 50; a pair stands 8.5 to either side of it, at
        // 41.5 and 58.5, and is drawn smaller. Only the single one is shown at first, so going
        // over to two digits means hiding it and showing both others.
        clock.Add(new AlarmClockNumber { dan = Digit("One", 50, 1, isShown: true), fu1 = Digit("Tens", 41.5f, 0.86f), fu2 = Digit("Ones", 58.5f, 0.86f) });
        return clock;
    }

    /// <summary>Some want jellies of a colour, and say how many. It is drawn for three by three cells.</summary>
    private static SceneObject NewBook()
    {
        var wanted = At(50, 42, 1, NewSkeleton("Wanted", "Level/Elements/SkelBrick"), 1.2f);
        var number = At(50, 72, 1, new("Number") { new WorldLabel { Size = 0.9f, Font = Fonts.Title } });
        // DressBook reaches for the parts by position: child 0 is the brick whose skin shows the
        // colour, child 1 holds the label with the number. The body comes after them, and so must
        // any new part.
        return new("Book") { wanted, number, Sized(NewSkeleton("Body", "Level/Elements/Book"), 3) };
    }

    private static SceneObject NewChain()
    {
        // Both skeletons start in the same skin and lie in one scaled holder, so that the breaking
        // chain matches the whole one in size. ChainView holds both animations from the outer
        // object.
        var chain = NewSkeleton("Chain", "Level/Obstacles/SkelChain", "ColorChain_1", "still_1");
        var broken = NewSkeleton("Broken", "Level/Obstacles/SkelChainBreak", "ColorChain_1", "broken_1");
        return new("Chain")
        {
            new ChainView { _anim = chain.Get<MySkeletonAnimation>()!, _breakAnim = broken.Get<MySkeletonAnimation>()! },
            new SceneObject("Parts", new Transform { LocalScale = new(InCell, InCell, 1) }) { chain, broken },
        };
    }
}
