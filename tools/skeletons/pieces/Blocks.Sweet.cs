/*
 * Builds the skeletons of sweets, buttons, makers of things, locks and imps for the board. Each
 * builder names a PieceRig, adds the joints that move by themselves, gives it pictures as skins or
 * shown directly, and then adds named moves, whose keys are written by the functions passed along.
 * Makes gives jars, buckets and nozzles their common resting and struck moves, and Blow and Flap
 * hold motions used by more than one move. Joints come first in each builder, and moves refer to
 * them by name, so a renamed joint has to be renamed in its moves and in the calls of Makes as
 * well.
 */
namespace Velvet.Tools.Skeletons;

public sealed partial class Blocks
{
    private static PieceRig Waffles()
    {
        var rig = new PieceRig("Level/Elements/SkelWaffle");
        foreach (var hits in Enumerable.Range(1, 6)) rig.Skin($"Waffle{hits}", $"waffle-{hits}");
        PieceMoves.Stands(rig, Settle);
        // Each break is given the picture it starts from and the one a hit lower: Waffle_broken_3
        // gets waffle-3 and waffle-2. After waffle-1 there is no picture left, so the last one
        // gets null.
        foreach (var hits in Enumerable.Range(1, 6)) Breaks(rig, $"Waffle_broken_{hits}", $"waffle-{hits}", hits == 1 ? null : $"waffle-{hits - 1}", 0.7f);
        return rig.Moves("Waffle_show", a => PieceMoves.Show(a, 0.667f));
    }

    /// <summary>Heavy things hardly breathe.</summary>
    private static void Settle(Movement a) => a.Scale("base", (0, 1, 1), (1.2f, 1.006f, 0.99f), (2.4f, 1, 1));

    /// <summary>All its moves show the picture themselves: it has no skins.</summary>
    private static PieceRig Buttons()
    {
        // The stitches hang on the button and turn with it. The rig starts out with button-4,
        // which is why only 0 to 3 are added next.
        var rig = new PieceRig("Level/Elements/SkelButton").Joint("button", 50, 50).Joint("stitches", 50, 50, on: "button").Shown("button-4");
        foreach (var hits in Enumerable.Range(0, 4)) rig.Also($"button-{hits}");
        foreach (var hits in Enumerable.Range(0, 5))
            rig.Moves($"still_{hits}", a =>
            {
                // The picture is set at the very start, so the move shows the right count whatever
                // was played before it.
                rig.Change(a, (0, $"button-{hits}"));
                a.Rotate("button", (0, 0), (0.5f, 5), (1.3f, -4), (1.9f, 2), (2.4f, 0));
            });
        // One hit may take several steps at once, so there is a move for each pair with after
        // below before: 4 leads to 3, 2, 1 or 0, and all pairs make 4 + 3 + 2 + 1 = 10 moves.
        foreach (var before in Enumerable.Range(1, 4))
            foreach (var after in Enumerable.Range(0, before)) rig.Moves($"Button_break_{before}_{after}", a => Snap(a, rig, before, after));
        rig.Moves("affected", a => a.Squash("base", 0, 0.07f)).Moves("shake", a => a.Sway("body", 6, 0.4f, 4)).Moves("eliminate", a => PieceMoves.Burst(a, 0.334f));
        Shows(rig, 0.967f);
        return rig;
    }

    /// <summary>The thread snaps, and the button spins on what is left of it.</summary>
    private static void Snap(Movement a, PieceRig rig, int before, int after)
    {
        PieceMoves.Shudder(a, 0.5f);
        a.Flash(0.28f);
        // The new picture comes at 0.14, close to the peak of the motion below: the button has
        // just swung to -20, or the root has just grown to 1.25.
        rig.Change(a, (0, $"button-{before}"), (0.14f, $"button-{after}"));
        // With something left the button swings out and comes to rest. At 0 the whole piece
        // shrinks away instead and stays tiny, so this move doesn't lead back to rest. Both
        // branches end at 0.97.
        if (after > 0) a.Rotate("button", (0, 0), (0.12f, -20), (0.45f, 28), (0.7f, -12), (0.97f, 0));
        else a.Scale("root", (0, 1, 1), (0.14f, 1.25f, 1.25f), (0.5f, 1.1f, 1.1f), (0.8f, 0.02f, 0.02f), (0.97f, 0.02f, 0.02f));
    }

    private static PieceRig ButtonLines()
    {
        var rig = new PieceRig("Level/Elements/SkelButtonLine") { IsFlat = true }.Shown("button-line")
            .Moves("still", a => a.Scale("body", (0, 1, 1), (1.4f, 1, 1.12f), (2.8f, 1, 1)));
        // The turn mirrors one set of keys for both sides: break_l slides the line to -70 and
        // break_r to 70.
        foreach (var (side, turn) in new[] { ("l", 1), ("r", -1) })
        {
            rig.Moves("move_" + side, a =>
            {
                a.Shear("body", (0, 0, 0), (0.1f, 0, 9 * turn), (0.24f, 0, -7 * turn), (0.4f, 0, 3 * turn), (0.55f, 0, 0));
                a.Scale("body", (0, 1, 1), (0.1f, 1.05f, 1.2f), (0.3f, 0.98f, 0.9f), (0.55f, 1, 1));
            });
            rig.Moves("break_" + side, a =>
            {
                a.Scale("body", (0, 1, 1), (0.08f, 1.16f, 0.7f), (0.4f, 0.05f, 1.8f));
                a.Move("body", (0, 0, 0), (0.08f, 0, 0), (0.4f, -70 * turn, 0));
                // The second key holds the line opaque until 0.25; without it the fading would
                // start at once. Only the last two digits, the opacity, change.
                a.Tint("body", (0, "FFFFFFFF"), (0.25f, "FFFFFFFF"), (0.4f, "FFFFFF00"));
            });
        }
        return rig;
    }

    /// <summary>Cotton that lies on the board is drawn by its corners. This skeleton is only seen while cotton comes and goes.</summary>
    private static PieceRig CottonCandy() => new PieceRig("Level/Elements/SkelCottonCandy").Skin("CottonCandy", "cotton-candy")
        .Moves(PieceMoves.Stands)
        .Moves("cottin_break", a => PieceMoves.Burst(a, 0.3f))
        .Moves("cotton_generate", a =>
        {
            // Unlike most moves here this one starts away from rest, at a tenth of the size and
            // turned by -120. The turn is done by 0.6, before the size overshoots to 1.12 and
            // settles.
            a.Scale("root", (0, 0.1f, 0.1f), (0.45f, 0.5f, 0.5f), (0.7f, 1.12f, 1.12f), (0.86f, 0.96f, 0.96f), (1, 1, 1));
            a.Rotate("body", (0, -120), (0.6f, 0), (1, 0));
        });

    private static PieceRig CottonMakers()
    {
        var rig = new PieceRig("Level/Elements/CottonCandyCreator").Joint("fluff", 50, 46).Skin("CottonCandyCreator", "cotton-candy-maker");
        PieceMoves.Stands(rig, a =>
        {
            a.Sway("fluff", 5, 3, 2);
            a.Breathe("fluff", 3, 2, 0.05f);
        });
        // Up is positive y, so "u" is (0, 1). The four launches share their keys and differ only
        // in this direction.
        foreach (var (side, x, y) in new[] { ("u", 0, 1), ("d", 0, -1), ("l", -1, 0), ("r", 1, 0) })
            rig.Moves("launch_" + side, a =>
            {
                a.Sway("body", 3, 0.5f, 5);
                a.Scale("fluff", (0, 1, 1), (0.4f, 1.25f, 1.25f), (0.6f, 0.55f, 0.55f), (1, 1, 1));
                // The fluff first draws back by 8, swelling, then shoots out by 44, shrinking. For
                // "l", x is -1, which gives 8 and then -44. It is back by 0.8 and regains its size
                // by 1.
                a.Move("fluff", (0, 0, 0), (0.4f, x * -8, y * -8), (0.6f, x * 44, y * 44), (0.8f, 0, 0), (1, 0, 0));
            });
        return rig;
    }

    private static PieceRig JamJars()
    {
        var rig = new PieceRig("Level/Elements/JamJar").Joint("jam", 50, 90).Joint("lid", 50, 22);
        foreach (var full in Enumerable.Range(0, 4)) rig.Skin($"JamJar_{full}", $"jam-jar-{full}");
        Makes(rig, "jam", "lid");
        return rig.Moves("launch", a =>
        {
            a.Scale("base", (0, 1, 1), (0.2f, 1.12f, 0.84f), (0.34f, 0.9f, 1.16f), (0.55f, 1.03f, 0.97f), (0.74f, 1, 1));
            // The lid dips with the squashed jar until 0.2, flies off at 0.36 as the jar
            // stretches, and is back on at 0.6. Its turn below uses the same times, so move both
            // together.
            a.Move("lid", (0, 0, 0), (0.2f, 0, -3), (0.36f, 14, 52), (0.6f, 0, 0), (0.74f, 0, 0));
            a.Rotate("lid", (0, 0), (0.2f, 0), (0.36f, -50), (0.6f, 0), (0.74f, 0));
            // The jam sinks once the lid is off, and stays at half its height to the end of the
            // move, while jar and lid return to rest.
            a.Scale("jam", (0, 1, 1), (0.3f, 1, 1.05f), (0.45f, 1, 0.5f), (0.74f, 1, 0.5f));
        });
    }

    /// <summary>What counts hits until it makes something: quiet, half full, and ready.</summary>
    private static void Makes(PieceRig rig, string filling, string top)
    {
        // The rig must already have the joints that filling and top name, as the moves below key
        // them. Buckets and nozzles have no lid and pass "body" as the top.
        PieceMoves.Stands(rig, a => a.Breathe("base", 4, 2, 0.012f));
        // One number drives all the unrest. The top sways by 1, 2.2 and 4, and the breathing grows
        // from 0.01 through 0.018 to 0.03. Only at exactly 1 does the top sway faster and the
        // piece glow, so a value of 0.9 would have neither.
        foreach (var (name, unrest) in new[] { ("still_0", 0f), ("still_2", 0.4f), ("still_3", 1f) })
            rig.Moves(name, a =>
            {
                a.Breathe("base", 3, 3, 0.01f + 0.02f * unrest);
                a.Sway(filling, 1 + unrest, 3, 2);
                a.Sway(top, 1 + 3 * unrest, 3, unrest == 1 ? 6 : 2);
                if (unrest == 1) a.Glow(3);
            });
        rig.Moves("strike", a =>
        {
            PieceMoves.Hit(a);
            a.Scale(filling, (0, 1, 0.7f), (0.2f, 1, 1.08f), (0.4f, 1, 1));
        });
    }

    private static PieceRig PopcornBuckets()
    {
        var rig = new PieceRig("Level/Elements/PopcornBucket").Joint("popcorn", 50, 44);
        foreach (var full in Enumerable.Range(0, 4)) rig.Skin($"PopcornBucket_{full}", $"popcorn-bucket-{full}");
        Makes(rig, "popcorn", "body");
        // Three moves, 0_1 to 2_3, fill the bucket by one picture each. Going from full to empty
        // is a move of its own, below.
        foreach (var full in Enumerable.Range(0, 3))
            rig.Moves($"broken_{full}_{full + 1}", a =>
            {
                PieceMoves.Hit(a);
                rig.Change(a, (0, $"popcorn-bucket-{full}"), (0.1f, $"popcorn-bucket-{full + 1}"));
                a.Move("popcorn", (0, 0, 0), (0.2f, 0, 16), (0.38f, 0, -3), (0.55f, 0, 5), (0.9f, 0, 0));
            });
        return rig.Moves("broken_3_0", a =>
        {
            a.Scale("base", (0, 1, 1), (0.22f, 1.14f, 0.8f), (0.36f, 0.88f, 1.2f), (0.6f, 1.03f, 0.97f), (0.87f, 1, 1));
            a.Move("popcorn", (0, 0, 0), (0.22f, 0, -6), (0.4f, 0, 50), (0.5f, 0, 0), (0.87f, 0, 0));
            // The full picture gives way to the empty one at 0.42, just after the popcorn is
            // highest at 0.4, so the bucket is seen to empty as its load flies out.
            rig.Change(a, (0, "popcorn-bucket-3"), (0.42f, "popcorn-bucket-0"));
            a.Flash(0.5f, 0.6f);
        });
    }

    /// <summary>
    /// Makes names its moves without regard to the number of skins: there are three skins here, 0
    /// to 2, and still the same still_0, still_2 and still_3 as for jars with four.
    /// </summary>
    private static PieceRig BubbleNozzles()
    {
        var rig = new PieceRig("Level/Elements/SkelBubbleNozzle").Joint("bubble", 50, 34);
        foreach (var full in Enumerable.Range(0, 3)) rig.Skin($"BubbleNozzle_{full}", $"bubble-nozzle-{full}");
        Makes(rig, "bubble", "body");
        return rig.Moves("launch", Blow);
    }

    /// <summary>
    /// Has a single picture and no skins, and doesn't count hits, so it goes without Makes. Its
    /// joint must be called "bubble", because Blow keys that name.
    /// </summary>
    private static PieceRig BubblePipes() => new PieceRig("Level/OutElements/SkelOutBubbleNozzle").Joint("bubble", 50, 34).Shown("bubble-pipe")
        .Moves("still", a =>
        {
            a.Breathe("bubble", 3, 2, 0.08f);
            a.Sway("bubble", 4, 3);
        })
        .Moves("launch", Blow);

    private static void Blow(Movement a)
    {
        a.Scale("base", (0, 1, 1), (0.1f, 1.1f, 0.85f), (0.22f, 0.92f, 1.12f), (0.4f, 1, 1));
        // The bubble swells to 1.4 and drops to 0.1 within 0.02 seconds, which looks as if it had
        // come off; from there the next one grows until 0.5.
        a.Scale("bubble", (0, 1, 1), (0.1f, 1.4f, 1.4f), (0.12f, 0.1f, 0.1f), (0.5f, 1, 1));
    }

    private static PieceRig Wells() => new PieceRig("Level/Elements/EndlessWell").Joint("bucket", 50, 40).Shown("well")
        .Moves(rig => PieceMoves.Stands(rig, a =>
        {
            a.Sway("bucket", 8, 3, 2);
            // The bucket rises twice in the 3 seconds that its sway lasts too, and ends where it
            // began, so the move can be repeated without a jump.
            a.Move("bucket", (0, 0, 0), (0.75f, 0, 3), (1.5f, 0, 0), (2.25f, 0, 3), (3, 0, 0));
        }))
        .Moves("strike", a =>
        {
            PieceMoves.Hit(a);
            a.Move("bucket", (0, 0, 0), (0.16f, 0, -16), (0.4f, 0, 14), (0.6f, 0, 0));
        });

    /// <summary>The wish that comes out of a well, and flies to its goal.</summary>
    private static PieceRig Wishes() => Pieces.Collected("Level/Elements/MusicNote", "wish");

    private static PieceRig Locks()
    {
        var rig = Pieces.Coloured(new PieceRig("Level/Elements/SkelLock").Joint("shackle", 50, 44), "ColorLock_", "lock");
        PieceMoves.Stands(rig, a => a.Rotate("body", (0, 0), (0.3f, 4), (0.7f, -3), (1, 0)), a =>
        {
            a.Move("shackle", (0, 0, 0), (0.1f, 0, -3), (0.2f, 0, 22), (0.6f, 0, 22));
            // The shackle turns only from 0.2 on, when it has sprung up by 22 and is out of the
            // lock. Both then hold until 0.6, while the root shrinks the whole piece away.
            a.Rotate("shackle", (0, 0), (0.2f, 0), (0.32f, 24), (0.6f, 24));
            a.Scale("root", (0, 1, 1), (0.3f, 1.12f, 1.12f), (0.42f, 1.05f, 1.05f), (0.6f, 0.02f, 0.02f));
            a.Flash(0.4f, 0.5f);
        });
        return rig;
    }

    /// <summary>Sees stars after the first hit.</summary>
    private static PieceRig Imps()
    {
        var rig = new PieceRig("Level/Elements/SkelFlyMob").Joint("wing-left", 30, 50).Joint("wing-right", 70, 50).Joint("stars", 50, 16);
        // The index starts at 0 and the names at FlyMob1. Each skin has its own picture under the
        // name "dizzy", so one move that changes to "dizzy" suits all colours.
        foreach (var (i, colour) in Pieces.Colours.Index()) rig.Skin($"FlyMob{i + 1}", $"fly-mob-{colour}").Stage($"FlyMob{i + 1}", "dizzy", $"fly-mob-dizzy-{colour}");
        PieceMoves.Stands(rig, a => Flap(a, 2.4f), a => PieceMoves.Burst(a, 0.767f));
        PieceMoves.Hints(rig);
        foreach (var (suffix, x, y) in new[] { ("_u", 0, 1), ("_d", 0, -1), ("_l", -1, 0), ("_r", 1, 0) })
        {
            rig.Moves("move3" + suffix, a => a.Move("root", (0, 0, 0), (0.1f, x * 22, y * 22), (0.22f, x * -6, y * -6), (0.32f, 0, 0)));
            // State and size give four swaps for each direction, such as move0A_u. Those with B
            // put on the dizzy picture from the first moment, so that a stunned imp stays dizzy
            // while it moves.
            foreach (var state in new[] { "A", "B" })
                foreach (var (move, size) in new[] { ("move0", 1.16f), ("move1", 0.88f) })
                    rig.Moves(move + state + suffix, a =>
                    {
                        PieceMoves.Swap(a, x, y, size);
                        // It tilts only when it moves sideways: -10 for right, 10 for left, and 0
                        // for up and down, where x is 0.
                        a.Rotate("body", (0, 0), (0.08f, -10 * x), (0.167f, 0));
                        if (state == "B") rig.Change(a, (0, "dizzy"));
                    });
        }
        return rig
            .Moves("idle", a =>
            {
                Flap(a, 2.4f);
                // Turns the body while Flap moves the base and the wings, so the two don't key the
                // same bone. Both last 2.4 seconds.
                a.Rotate("body", (0, 0), (0.4f, 12), (0.9f, -12), (1.3f, 6), (1.7f, 0), (2.4f, 0));
            })
            .Moves("stun_A", a =>
            {
                rig.Change(a, (0, "dizzy"));
                a.Sway("base", 7, 2.4f);
                // Starts and ends at -8 rather than 0, so that the stars swing on evenly when the
                // move is repeated.
                a.Rotate("stars", (0, -8), (0.6f, 8), (1.2f, -8), (1.8f, 8), (2.4f, -8));
                a.Scale("stars", (0, 1, 1), (0.6f, 1.08f, 0.9f), (1.2f, 1, 1), (1.8f, 1.08f, 0.9f), (2.4f, 1, 1));
            })
            .Moves("hit", a =>
            {
                PieceMoves.Shudder(a, 0.467f);
                a.Squash("base", 0, 0.16f, 0.467f);
                rig.Change(a, (0, "dizzy"));
                a.Flash(0.3f);
            });
    }

    private static void Flap(Movement a, float seconds)
    {
        // Two rises in one round, at a quarter and three quarters of it: at 0.6 and 1.8 for 2.4
        // seconds. The wings below get opposite angles and the same timing, so they beat as mirror
        // images.
        a.Move("base", (0, 0, 0), (seconds / 4, 0, 7), (seconds / 2, 0, 0), (seconds * 3 / 4, 0, 7), (seconds, 0, 0));
        a.Sway("wing-left", 16, seconds, 8);
        a.Sway("wing-right", -16, seconds, 8);
    }
}
