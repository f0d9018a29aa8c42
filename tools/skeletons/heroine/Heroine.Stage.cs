/*
 * Registers six longer performances on the rig, each written by a method of its own that fills a
 * Movement with keys. Take moves both arms through the named poses in Arms, while body, head,
 * hands and face get their keys directly or from Swing, Express, Blink and Eye. The lists in a
 * method share one clock, so a leap, a raised arm and an open mouth meet only because their times
 * agree. The arm poses are turns away from the usual stand and depend on its angles.
 */
namespace Velvet.Tools.Skeletons;

/// <summary>What she does on stage, once in a story.</summary>
public sealed partial class Heroine
{
    /// <summary>Where both arms can be: by how much upper and lower arm turn away from her usual stand, left and right.</summary>
    private sealed record Arms(float Left, float LeftLower, float Right, float RightLower)
    {
        /// <summary>
        /// No turn at all, which leaves the arms as the usual stand has them, the right hand on her
        /// hip.
        /// </summary>
        public static readonly Arms AtEase = new(0, 0, 0, 0);
        /// <summary>
        /// The stand is uneven, so even poses need uneven numbers. Here the right arm comes to 42 -
        /// 38 = 4 and -79 + 84 = 5, the left to -9 + 2 = -7 and 12 - 8 = 4: both hang nearly
        /// straight.
        /// </summary>
        public static readonly Arms Down = new(2, -8, -38, 84);
        public static readonly Arms Folded = new(10, 152, -44, -84);
        public static readonly Arms Open = new(-21, -88, -12, 154);
        /// <summary>
        /// Added to the stand, the upper arms reach -113 and 112, close to a mirror image.
        /// </summary>
        public static readonly Arms High = new(-104, -28, 70, 104);

        /// <summary>One hand beside her face.</summary>
        public static readonly Arms Greeting = new(0, 0, 6, 200);
    }

    /// <summary>
    /// The names are the keys by which the rig knows these animations; each method sets its own
    /// length.
    /// </summary>
    private static void Perform(Rig rig)
    {
        rig.Animation("rain-turn", Turn);
        rig.Animation("party", Celebrate);
        rig.Animation("parade-walk", Walk);
        rig.Animation("first-line", Hum);
        rig.Animation("roof-wave", WaveWings);
        rig.Animation("big-song", Sing);
    }

    /// <summary>She leaps up and keeps both arms in the air, again and again.</summary>
    private static void Celebrate(Movement a)
    {
        const float seconds = 8, down = 7.2f;
        // High with the elbows bent more and the upper arms a little lower, for the beats between.
        var low = Arms.High with { Left = -88, LeftLower = -54, Right = 54, RightLower = 130 };
        // Twelve beats follow the first High at 0.55, half a second apart, from 1.05 to 6.55. Odd
        // ones are low and even ones high, so the last is High again and leads into Open at 7.2.
        // More beats must still end before that, as the times have to rise.
        Take(a, seconds, [
            (0.1f, Arms.AtEase), (0.22f, Arms.Down), (0.36f, Arms.Open), (0.55f, Arms.High),
            .. Enumerable.Range(1, 12).Select(beat => (0.55f + beat * 0.5f, beat % 2 == 0 ? Arms.High : low)),
            (down, Arms.Open), (down + 0.25f, Arms.Down), (seconds - 0.1f, Arms.AtEase)]);
        a.Move(
            "body",
            (0, 0, 0),
            (0.2f, 0, 0),
            (0.5f, 0, 90),
            (0.8f, 0, 0),
            (0.95f, 0, 0),
            (1.2f, 0, 60),
            (1.5f, 0, 0),
            (3.5f, 0, 0),
            (3.75f, 0, 50),
            (4, 0, 0),
            (seconds, 0, 0));
        a.Scale(
            "body",
            (0, 1, 1),
            (0.2f, 1.03f, 0.96f),
            (0.4f, 0.98f, 1.03f),
            (0.55f, 1, 1),
            (0.85f, 1.02f, 0.97f),
            (1.1f, 1, 1),
            (3.5f, 1.02f, 0.98f),
            (3.75f, 1, 1),
            (seconds, 1, 1));
        a.Rotate("head", (0, 0), (0.5f, -6), (1.5f, 5), (2.5f, -5), (3.5f, 5), (4.5f, -5), (5.5f, 4), (6.5f, -3), (seconds, 0));
        foreach (var side in Sides)
        {
            a.Show("hand-" + side, (0, "hand"), (0.36f, "open"), (down + 0.1f, "hand"));
            // Her eyes laugh twice, from 0.3 to 2.6 and from 4.25 to 6.8, each time through a
            // short half-closed shape.
            Eye(a, side, (0, "open"), (0.25f, "half"), (0.3f, "happy"), (2.6f, "open"), (4.2f, "half"), (4.25f, "happy"), (6.8f, "open"));
        }
        a.Show("mouth", (0, "smile"), (0.25f, "laugh"), (down, "smile"));
        Swing(a, seconds, 4, 4);
    }

    /// <summary>Two turns on the spot with flying skirts; she stops and is dry.</summary>
    private static void Turn(Movement a)
    {
        const float seconds = 3.2f;
        Take(a, seconds, (0.1f, Arms.AtEase), (0.5f, Arms.Down), (1, Arms.Open), (2, Arms.Open), (2.5f, Arms.Down), (2.9f, Arms.AtEase));
        // The turn is a flat trick: the width goes from 1 to -1 and back, twice, and she is seen
        // edge-on whenever it passes 0. It must end at 1, or she would stay mirrored.
        a.Scale(
            "body",
            (0, 1, 1),
            (0.4f, 1.02f, 0.97f),
            (0.7f, 1, 1.02f),
            (1.05f, -1, 1.02f),
            (1.4f, 1, 1.02f),
            (1.75f, -1, 1.02f),
            (2.15f, 1, 1.02f),
            (2.4f, 1.02f, 0.98f),
            (2.7f, 1, 1),
            (seconds, 1, 1));
        // The skirt's sides fly out in opposite directions and swing on when she stops: for 16 the
        // keys are 16, 19.2, then -6.4, 3.2 and 0. Swing isn't called here, because it writes to
        // the same two bones.
        foreach (var (skirt, angle) in new[] { ("skirt-left", -16f), ("skirt-right", 16f) })
            a.Rotate(skirt, (0, 0), (0.5f, 0), (0.95f, angle), (1.95f, angle * 1.2f), (2.25f, -angle * 0.4f), (2.6f, angle * 0.2f), (2.9f, 0), (seconds, 0));
        Express(a, "laugh", "happy", 0.6f, 2.7f);
    }

    /// <summary>She comes towards us, nearly treads on her hem, and carries on as if it had been planned.</summary>
    private static void Walk(Movement a)
    {
        const float seconds = 5;
        // She starts small and raised, as if further away, and reaches full size and the ground
        // together at 3.2. So this one does not begin in the usual stand.
        a.Scale("body", (0, 0.84f, 0.84f), (3.2f, 1, 1), (seconds, 1, 1));
        // The height rises and falls with the steps while it sinks as a whole. The drop from 28 to
        // 8 at 1.8 is the stumble, which chest, arms, head and mouth answer between 1.7 and 1.85.
        a.Move(
            "body",
            (0, 0, 34),
            (0.3f, 0, 40),
            (0.6f, 0, 26),
            (0.9f, 0, 34),
            (1.2f, 0, 20),
            (1.5f, 0, 28),
            (1.8f, 0, 8),
            (2.2f, 0, 14),
            (2.5f, 0, 6),
            (2.8f, 0, 12),
            (3.2f, 0, 0),
            (seconds, 0, 0));
        a.Rotate("hips", (0, 0), (0.3f, 4), (0.9f, -5), (1.5f, 5), (1.8f, 7), (2.2f, -2), (2.8f, 4), (3.3f, 0), (seconds, 0));
        // The chest turns against the hips, 4 with -4 and -5 with 5, which keeps her upright; only
        // in the stumble does it go much further, to -13.
        a.Rotate("chest", (0, 0), (0.3f, -4), (0.9f, 5), (1.5f, -5), (1.75f, -13), (2.2f, 2), (2.8f, -4), (3.3f, 0), (seconds, 0));
        foreach (var (side, sign) in new[] { ("left", 1f), ("right", -1f) })
        {
            a.Rotate("thigh-" + side, (0, 0), (0.3f, 4 * sign), (0.9f, -4 * sign), (1.5f, 4 * sign), (2.2f, -4 * sign), (2.8f, 3 * sign), (3.3f, 0), (seconds, 0));
            a.Sway("skirt-" + side, 5, seconds, 4, 0.2f);
        }

        // The first pose is at 0, so she enters with her arms already down.
        Take(a, seconds, (0, Arms.Down), (1.6f, Arms.Down), (1.85f, Arms.Open), (2.4f, Arms.Down), (3.4f, Arms.Down), (3.9f, Arms.AtEase));
        a.Rotate("head", (0, 0), (1.6f, 0), (1.8f, 7), (2.4f, -3), (3.4f, -4), (4.4f, 0), (seconds, 0));
        a.Show("mouth", (0, "smile"), (1.7f, "surprised"), (2.3f, "smile"), (3.2f, "laugh"), (4.6f, "smile"));
        Blink(a, 0.8f, 2.35f, 4);
    }

    /// <summary>A line, out loud: shy at first, then with both arms, until she notices them.</summary>
    private static void Hum(Movement a)
    {
        const float seconds = 5.4f;
        a.Breathe("chest", seconds, 2, 0.02f);
        Take(
            a,
            seconds,
            (0.2f, Arms.AtEase),
            (0.8f, Arms.Folded),
            (2, Arms.Folded),
            (2.3f, Arms.Down),
            (2.7f, Arms.Open),
            (3.9f, Arms.High),
            (4.3f, Arms.High),
            (4.5f, Arms.Open),
            (4.75f, Arms.Down),
            (5.2f, Arms.AtEase));
        a.Rotate("head", (0, 0), (0.8f, 6), (2, 5), (2.8f, -6), (4.2f, -8), (4.6f, 7), (5.2f, 0), (seconds, 0));
        a.Show("mouth", (0, "smile"), (1, "think"), (2.3f, "surprised"), (2.9f, "laugh"), (3.3f, "surprised"), (3.8f, "laugh"), (4.5f, "think"), (5.1f, "smile"));
        Eye(a, "left", (0, "open"), (0.7f, "half"), (0.75f, "closed"), (2.4f, "happy"), (4.3f, "half"), (4.35f, "open"));
        // The sides have separate keys because the right eye peeps out from 1.55 to 1.95 while the
        // left stays closed. From 2.4 both are alike again.
        Eye(
            a,
            "right",
            (0, "open"),
            (0.7f, "half"),
            (0.75f, "closed"),
            (1.5f, "half"),
            (1.55f, "open"),
            (1.95f, "closed"),
            (2.4f, "happy"),
            (4.3f, "half"),
            (4.35f, "open"));
        Swing(a, seconds, 2, 3);
    }

    /// <summary>She waves with a finger, then with a hand, then with both wings.</summary>
    private static void WaveWings(Movement a)
    {
        const float seconds = 4.8f;
        Take(
            a,
            seconds,
            (0.1f, Arms.AtEase),
            (0.4f, Arms.Down),
            (0.8f, Arms.Greeting),
            (2, Arms.Greeting),
            (2.3f, Arms.Open),
            (2.6f, Arms.High),
            (2.9f, Arms.Open),
            (3.2f, Arms.High),
            (3.5f, Arms.Open),
            (3.8f, Arms.High),
            (4, Arms.Open),
            (4.25f, Arms.Down),
            (4.6f, Arms.AtEase));
        // The hand does the small waving while the arm rests in Greeting until 2; its shape
        // changes from finger to open hand at 1.3, in the middle of it.
        a.Rotate("hand-right", (0, 0), (0.8f, 20), (1, 34), (1.2f, 10), (1.4f, 34), (1.6f, 8), (1.8f, 34), (2, 16), (2.6f, 24), (4.2f, 24), (4.6f, 0), (seconds, 0));
        a.Show("hand-right", (0, "hand"), (0.6f, "point"), (1.3f, "open"), (4.2f, "hand"));
        a.Show("hand-left", (0, "hand"), (2.3f, "open"), (4.2f, "hand"));
        // The hops peak at 2.6, 3.2 and 3.8, just when Take reaches High.
        a.Move("body", (0, 0, 0), (2.3f, 0, 0), (2.6f, 0, 26), (2.9f, 0, 0), (3.2f, 0, 26), (3.5f, 0, 0), (3.8f, 0, 20), (4.1f, 0, 0), (seconds, 0, 0));
        a.Show("mouth", (0, "smile"), (1.3f, "laugh"), (4.4f, "smile"));
        Blink(a, 0.5f, 2.2f, 4.3f);
        Swing(a, seconds, 3, 5);
    }

    /// <summary>One long breath into the dark, then she sings, and winks at the last note.</summary>
    private static void Sing(Movement a)
    {
        const float seconds = 6;
        // The chest is keyed by hand and not by Breathe, since the breaths are uneven: a deep one
        // until 1.3, let out by 1.8 as she begins, and a smaller one at 3.6 before the high note.
        a.Scale("chest", (0, 1, 1), (1.3f, 1.02f, 1.05f), (1.8f, 1, 1), (3.6f, 1.01f, 1.03f), (4.6f, 1, 1), (seconds, 1, 1));
        Take(
            a,
            seconds,
            (0.2f, Arms.AtEase),
            (0.7f, Arms.Down),
            (1.4f, Arms.Down),
            (2.2f, Arms.Open),
            (3.6f, Arms.Open),
            (4.2f, Arms.High),
            (4.8f, Arms.High),
            (5, Arms.Open),
            (5.25f, Arms.Down),
            (5.7f, Arms.AtEase));
        a.Rotate("head", (0, 0), (1.3f, 3), (2.2f, -6), (3.4f, 5), (4.3f, -9), (4.8f, -8), (5.5f, 0), (seconds, 0));
        a.Show(
            "mouth",
            (0, "smile"),
            (0.8f, "think"),
            (1.7f, "surprised"),
            (2.3f, "laugh"),
            (2.7f, "surprised"),
            (3.3f, "laugh"),
            (3.7f, "surprised"),
            (4.9f, "laugh"),
            (5.8f, "smile"));
        Eye(a, "left", (0, "open"), (1.7f, "half"), (1.75f, "happy"), (4.8f, "half"), (4.85f, "open"));
        // Like the left eye up to 4.85; then the right one closes alone from 5.1 to 5.55, and that
        // is the wink.
        Eye(
            a,
            "right",
            (0, "open"),
            (1.7f, "half"),
            (1.75f, "happy"),
            (4.8f, "half"),
            (4.85f, "open"),
            (5.05f, "half"),
            (5.1f, "closed"),
            (5.55f, "half"),
            (5.6f, "open"));
        foreach (var side in Sides) a.Show("hand-" + side, (0, "hand"), (1.9f, "open"), (5.1f, "hand"));
        Swing(a, seconds, 3, 4);
    }

    /// <summary>Takes both arms from one pose to the next.</summary>
    private static void Take(Movement a, float seconds, params (float Time, Arms Pose)[] keys)
    {
        // Holds the last pose to the end of the movement: Turn's key at 2.9 is repeated at 3.2.
        // There must be at least one key, in rising order, with the last one before the end.
        var all = keys.Append((Time: seconds, Pose: keys[^1].Pose)).ToList();
        // Likewise the first pose holds from 0 until its own time, unless it already starts there.
        if (all[0].Time > 0) all.Insert(0, (0, all[0].Pose));
        // All four bones get the same times, so upper and lower arm reach a pose together. The
        // hands are not touched and are free for keys of their own.
        a.Rotate("arm-left", [.. all.Select(key => (key.Time, key.Pose.Left))]);
        a.Rotate("forearm-left", [.. all.Select(key => (key.Time, key.Pose.LeftLower))]);
        a.Rotate("arm-right", [.. all.Select(key => (key.Time, key.Pose.Right))]);
        a.Rotate("forearm-right", [.. all.Select(key => (key.Time, key.Pose.RightLower))]);
    }
}
