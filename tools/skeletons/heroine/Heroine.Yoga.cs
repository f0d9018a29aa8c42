/*
 * Writes the keys of three morning stretches, Tree, Reach and StandUp, into the Movement that each
 * is handed. A key is a time in seconds and what a bone or picture has then. Tree and StandUp
 * leave the raising of both arms to Lift, which places its keys around two moments they choose;
 * Reach moves one arm by itself. The bones keyed here start at rest and are back at rest by the
 * last key, so that a stretch begins and ends without a jump.
 */
namespace Velvet.Tools.Skeletons;

/// <summary>Stretching in the morning.</summary>
public sealed partial class Heroine
{
    /// <summary>A tree with doubts: one foot at the other knee, hands above her head, and a wobble that nearly ends it.</summary>
    private static void Tree(Movement a)
    {
        const float seconds = 3.6f;
        a.Move("body", (0, 0, 0), (0.7f, -14, 0), (3, -14, 0), (3.5f, 0, 0), (seconds, 0, 0));
        a.Rotate("body", (0, 0), (0.9f, 0), (1.3f, 2.5f), (1.7f, -3), (2.05f, 4), (2.4f, -2), (2.8f, 0), (seconds, 0));
        a.Rotate("thigh-left", (0, 0), (0.7f, -1), (3, -1), (3.5f, 0), (seconds, 0));
        // Turns add up along the leg, as the shin hangs on the thigh and the foot on the shin: 62
        // - 136 leaves the shin at -74, and 30 more leaves the foot at -44. Change one and those
        // below it turn too.
        a.Rotate("thigh-right", (0, 0), (0.7f, 62), (3, 62), (3.5f, 0), (seconds, 0));
        a.Rotate("shin-right", (0, 0), (0.7f, -136), (3, -136), (3.5f, 0), (seconds, 0));
        a.Rotate("foot-right", (0, 0), (0.7f, 30), (3, 30), (3.5f, 0), (seconds, 0));
        Lift(a, 0.3f, 2.9f, seconds);
        // The key at 1.2 keeps her eyes still until the wobble starts; without it they would drift
        // from the first moment.
        a.Move("gaze", (0, 0, 0), (1.2f, 0, 0), (1.3f, -5, 2), (1.7f, 5, 2), (2.1f, -5, 2), (2.5f, 0, 0), (seconds, 0, 0));
        a.Show("mouth", (0, "smile"), (1.3f, "surprised"), (2.5f, "smile"));
        Blink(a, 0.5f, 2.7f);
        Swing(a, seconds, 2, 3);
    }

    /// <summary>She leans far over to one side, sees something there, and forgets to stretch.</summary>
    private static void Reach(Movement a)
    {
        const float seconds = 3.4f;
        // Each bone hangs on the one before, so the lean adds up: 5 - 17 - 17 - 6 is -35 at the
        // neck, and 8% more at 1.5. The legs hang on the body, not the hips, and don't lean with
        // them.
        foreach (var (bone, angle) in new[] { ("hips", 5f), ("spine", -17), ("chest", -17), ("neck", -6) })
            a.Rotate(bone, (0, 0), (0.9f, angle), (1.5f, angle * 1.08f), (2.6f, angle), (3.2f, 0), (seconds, 0));
        a.Move("body", (0, 0, 0), (0.9f, -16, 0), (2.6f, -16, 0), (3.2f, 0, 0), (seconds, 0, 0));
        foreach (var side in Sides)
        {
            // Thigh and foot turn by opposite amounts, so the soles stay level while the legs
            // slant.
            a.Rotate("thigh-" + side, (0, 0), (0.9f, 1.2f), (2.6f, 1.2f), (3.2f, 0), (seconds, 0));
            a.Rotate("foot-" + side, (0, 0), (0.9f, -1.2f), (2.6f, -1.2f), (3.2f, 0), (seconds, 0));
        }

        a.Rotate("arm-left", (0, 0), (0.15f, 10), (0.4f, -40), (0.9f, -140), (1.5f, -146), (2.3f, -140), (2.8f, -40), (3.1f, 6), (seconds, 0));
        a.Rotate("forearm-left", (0, 0), (0.15f, -20), (0.4f, -110), (0.9f, -52), (1.5f, -46), (2.3f, -56), (2.8f, -100), (3.1f, -16), (seconds, 0));
        // The forearm shortens while it swings past us, once on the way up and once on the way
        // down. The hand bone takes no scale from it and keeps its size.
        a.Scale(
            "forearm-left",
            (0, 1, 1),
            (0.15f, 1, 1),
            (0.26f, 0.45f, 1),
            (0.32f, 0.45f, 1),
            (0.44f, 1, 1),
            (2.76f, 1, 1),
            (2.88f, 0.45f, 1),
            (2.94f, 0.45f, 1),
            (3.06f, 1, 1),
            (seconds, 1, 1));
        a.Rotate("head", (0, 0), (0.9f, -4), (1.5f, -4), (1.7f, -11), (2.5f, -11), (3.2f, 0), (seconds, 0));
        a.Move("face", (0, 0, 0), (1.5f, 0, 0), (1.7f, 4, -4), (2.5f, 4, -4), (3.1f, 0, 0), (seconds, 0, 0));
        // The eyes set off first, at 1.45, then head and face at 1.5, and the mouth follows at
        // 1.6. Keep that order, or she no longer seems to notice something.
        a.Move("gaze", (0, 0, 0), (1.45f, 0, 0), (1.6f, 5, -5), (2.5f, 5, -5), (2.7f, 0, 0), (seconds, 0, 0));
        a.Show("mouth", (0, "smile"), (1.6f, "surprised"), (2.1f, "laugh"), (3.1f, "smile"));
        foreach (var side in Sides) Eye(a, side, (0, "open"), (0.7f, "half"), (0.76f, "closed"), (1.42f, "half"), (1.48f, "open"));
        Swing(a, seconds, 1, 4);
    }

    /// <summary>She stands up taller than before.</summary>
    private static void StandUp(Movement a)
    {
        const float seconds = 2.4f;
        // She gets wider as she sinks, 1.025 by 0.965, and narrower as she rises. The tallest pose
        // lasts until 1.5, when Lift begins to lower her arms.
        a.Scale("body", (0, 1, 1), (0.4f, 1.025f, 0.965f), (1, 0.985f, 1.035f), (1.5f, 0.985f, 1.035f), (2.1f, 1, 1), (seconds, 1, 1));
        a.Scale("chest", (0, 1, 1), (1, 1.03f, 1), (1.5f, 1.03f, 1), (2.1f, 1, 1), (seconds, 1, 1));
        Lift(a, 0.2f, 1.5f, seconds);
        a.Rotate("head", (0, 0), (0.4f, 3), (1, -4), (1.5f, -4), (2.2f, 0), (seconds, 0));
        a.Show("mouth", (0, "smile"), (0.9f, "laugh"), (2.1f, "smile"));
        foreach (var side in Sides) Eye(a, side, (0, "open"), (0.5f, "half"), (0.6f, "happy"), (1.6f, "open"));
        Swing(a, seconds, 1, 4);
    }

    /// <summary>Hands join above her head, coming towards us on their way, and go back to where they were.</summary>
    private static void Lift(Movement a, float from, float to, float seconds)
    {
        // Keys must stay in order of time: from lies above 0, to is no earlier than from + 0.6,
        // and seconds is later than to + 0.58, the end of the last shortening below. Tree has 2.9
        // + 0.58 = 3.48 of 3.6.
        a.Rotate("arm-left", (0, 0), (from, 12), (from + 0.25f, -30), (from + 0.6f, -146), (to, -146), (to + 0.35f, -30), (to + 0.55f, 5), (seconds, 0));
        a.Rotate("forearm-left", (0, 0), (from, -30), (from + 0.25f, -120), (from + 0.6f, -34), (to, -34), (to + 0.35f, -110), (to + 0.55f, -20), (seconds, 0));
        // The right arm's angles are not the left's with the sign turned, 112 against -146 at the
        // top, so each side has to be tuned by itself.
        a.Rotate("arm-right", (0, 0), (from, -36), (from + 0.25f, -16), (from + 0.6f, 112), (to, 112), (to + 0.35f, -12), (to + 0.55f, -36), (seconds, 0));
        a.Rotate("forearm-right", (0, 0), (from, 84), (from + 0.25f, 194), (from + 0.6f, 112), (to, 112), (to + 0.35f, 186), (to + 0.55f, 80), (seconds, 0));
        a.Rotate("hand-right", (0, 0), (from + 0.25f, 24), (to + 0.35f, 24), (seconds, 0));
        foreach (var side in Sides)
            a.Scale("forearm-" + side, [
                (0, 1, 1),
                .. new[] { from, to + 0.33f }.SelectMany(t => new[] { (t, 1f, 1f), (t + 0.1f, 0.45f, 1f), (t + 0.15f, 0.45f, 1f), (t + 0.25f, 1f, 1f) }),
                (seconds, 1, 1),
            ]);
    }
}
