/*
 * Poses the heroine's bones for her usual stand and registers four everyday animations on the rig:
 * idle, happy, wave and think. Stand gives the angles, and the keys in Move count from there, so 0
 * means the stand itself. These four begin and end their keyed bones in that stand, which lets one
 * follow another without a jump. Breathe, Swing, Express and Blink write the keys that movements
 * have in common, for trunk, hair, skirt and face, and the performances on stage use the last
 * three as well.
 */
using System.Linq;

namespace Velvet.Tools.Skeletons;

public sealed partial class Heroine
{
    /// <summary>How she stands at ease, one hand on her hip; every movement begins and ends like this.</summary>
    private static void Stand(Rig rig)
    {
        rig.Pose("head", 3, -12);
        rig.Pose("hips", 3);
        rig.Pose("spine", -3);
        rig.Pose("chest", -3);
        foreach (var skirt in new[] { "skirt-left", "skirt-middle", "skirt-right" }) rig.Pose(skirt, -3);
        // The arm keys of the movements are added to these angles: wave's 32 on arm-right ends at
        // 42 + 32 = 74. A change here shifts the raised arms too, also those in the Arms poses.
        rig.Pose("arm-right", 42);
        rig.Pose("forearm-right", -79);
        rig.Pose("hand-right", -24);
        rig.Pose("arm-left", -9);
        rig.Pose("forearm-left", 12);
        // Thigh, shin and foot add up to 0 in each leg: -1 + 0 + 1 here, -5 + 12 - 7 on the right.
        // A change to one has to be made up in the others, or the foot tilts.
        rig.Pose("thigh-left", -1);
        rig.Pose("shin-left", 0);
        rig.Pose("foot-left", 1);
        rig.Pose("thigh-right", -5);
        rig.Pose("shin-right", 12);
        rig.Pose("foot-right", -7);
    }

    private static void Move(Rig rig)
    {
        rig.Animation("idle", a =>
        {
            const float seconds = 6;
            Breathe(a, seconds, 2);
            Blink(a, 0.9f, 3.4f, 3.75f);
            a.Rotate("head", (0, 0), (1.6f, -3), (3, -2.5f), (4.4f, 2), (6, 0));
            a.Move("gaze", (0, 0, 0), (1.8f, 0, 0), (2, 4, 0), (2.9f, 4, 0), (3.05f, 0, 0), (6, 0, 0));
            foreach (var side in Sides) a.Sway("arm-" + side, 1.2f, seconds, 1, 0.2f);
        });
        rig.Animation("happy", a =>
        {
            const float seconds = 2;
            // Two jumps, 90 high at 0.4 and 70 high at 1. The keys at 0.14 and 0.76 hold her on
            // the ground while the scale below squashes her for the leap.
            a.Move("body", (0, 0, 0), (0.14f, 0, 0), (0.4f, 0, 90), (0.64f, 0, 0), (0.76f, 0, 0), (1, 0, 70), (1.24f, 0, 0), (2, 0, 0));
            a.Scale("body", (0, 1, 1), (0.14f, 1.03f, 0.96f), (0.3f, 0.98f, 1.03f), (0.4f, 1, 1), (0.64f, 1, 1), (0.74f, 1.03f, 0.96f), (0.88f, 0.98f, 1.03f), (1, 1, 1), (1.24f, 1, 1), (1.34f, 1.02f, 0.97f), (1.5f, 1, 1), (2, 1, 1));
            // The shadow hangs on the root and not on the body, so it stays on the ground; it only
            // grows fainter at the top of each jump, less so for the lower second one.
            a.Tint("shadow", (0, "FFFFFFFF"), (0.14f, "FFFFFFFF"), (0.4f, "FFFFFF80"), (0.64f, "FFFFFFFF"), (0.76f, "FFFFFFFF"), (1, "FFFFFF90"), (1.24f, "FFFFFFFF"), (2, "FFFFFFFF"));
            a.Rotate("shin-left", (0, 0), (0.16f, 0), (0.42f, -9), (0.62f, 0), (0.78f, 0), (1.02f, -14), (1.22f, 0), (2, 0));
            a.Rotate("shin-right", (0, 0), (0.16f, 0), (0.42f, 13), (0.62f, 0), (0.78f, 0), (1.02f, 8), (1.22f, 0), (2, 0));
            a.Rotate("arm-left", (0, 0), (0.14f, 10), (0.4f, -120), (0.7f, -105), (1, -122), (1.3f, -100), (1.8f, 0), (2, 0));
            a.Rotate("forearm-left", (0, 0), (0.4f, -20), (1.3f, -26), (1.8f, 0), (2, 0));
            a.Rotate("arm-right", (0, 0), (0.14f, -10), (0.4f, 84), (0.7f, 70), (1, 86), (1.3f, 64), (1.8f, 0), (2, 0));
            a.Rotate("forearm-right", (0, 0), (0.4f, 96), (1.3f, 102), (1.8f, 0), (2, 0));
            a.Rotate("hand-right", (0, 0), (0.4f, 24), (1.3f, 24), (1.8f, 0), (2, 0));
            a.Rotate("head", (0, 0), (0.4f, -6), (1, 4), (2, 0));
            foreach (var side in Sides) a.Show("hand-" + side, (0, "hand"), (0.22f, "open"), (1.6f, "hand"));
            Express(a, "laugh", "happy", 0.2f, 1.7f);
            Swing(a, seconds, 2, 5);
        });
        rig.Animation("wave", a =>
        {
            const float seconds = 2.6f;
            a.Breathe("chest", seconds, 1, 0.012f);
            a.Rotate("arm-right", (0, 0), (0.35f, 32), (2.1f, 32), (2.5f, 0), (2.6f, 0));
            // Forearm and hand swing on the same beats, 0.3 seconds apart from 0.6 to 1.8; move a
            // key in one list and its partner has to follow.
            a.Rotate("forearm-right", (0, 0), (0.35f, 160), (0.6f, 172), (0.9f, 144), (1.2f, 172), (1.5f, 144), (1.8f, 170), (2.1f, 156), (2.5f, 0), (2.6f, 0));
            a.Rotate("hand-right", (0, 0), (0.35f, 24), (0.6f, 34), (0.9f, 10), (1.2f, 34), (1.5f, 10), (1.8f, 34), (2.1f, 20), (2.5f, 0), (2.6f, 0));
            a.Rotate("head", (0, 0), (0.5f, -6), (2, -5), (2.6f, 0));
            a.Show("hand-right", (0, "hand"), (0.18f, "open"), (2.3f, "hand"));
            Express(a, "laugh", null, 0.25f, 2.2f);
            Blink(a, 1.3f);
            Swing(a, seconds, 1, 2);
        });
        rig.Animation("think", a =>
        {
            const float seconds = 4;
            a.Breathe("chest", seconds, 1, 0.012f);
            a.Rotate("arm-right", (0, 0), (0.4f, -58), (3.4f, -58), (3.9f, 0), (4, 0));
            a.Rotate("forearm-right", (0, 0), (0.4f, -82), (3.4f, -82), (3.9f, 0), (4, 0));
            a.Rotate("hand-right", (0, 0), (0.4f, 48), (3.4f, 48), (4, 0));
            a.Rotate("head", (0, 0), (0.5f, 5), (1.8f, 6), (2.1f, -4), (3.3f, -4), (4, 0));
            a.Show("hand-right", (0, "hand"), (0.22f, "point"), (3.6f, "hand"));
            // The sleeve has to change its place together with arm and hand, or it would be parted
            // from them. This happens at 0.1, before the hand is near her face; the second call
            // names no slots and comes while the arm sinks.
            a.Order(0.1f, [.. new[] { "arm-right", "hand-right", "sleeve-right" }.Select(slot => (slot, 8))]);
            a.Order(3.8f);
            // The gaze crosses from one side to the other between 1.8 and 2, under the blink that
            // starts at 1.85.
            a.Move("gaze", (0, 0, 0), (0.5f, 5, 4), (1.8f, 5, 4), (2, -5, 4), (3.3f, -5, 4), (3.5f, 0, 0), (4, 0, 0));
            Express(a, "think", null, 0.3f, 3.5f);
            Blink(a, 1.85f);
            Swing(a, seconds, 1, 2);
        });
    }

    /// <summary>The chest rises, the shoulders with it, and hair and skirt follow late.</summary>
    private static void Breathe(Movement a, float seconds, int times)
    {
        // Only the chest takes the number of breaths: idle's 2 in 6 seconds make 3 seconds each,
        // while spine, hair and skirt sway once.
        a.Breathe("chest", seconds, times, 0.012f);
        a.Sway("spine", 0.7f, seconds, 1, 0.4f);
        Swing(a, seconds, 1, 2);
    }

    /// <summary>
    /// Scales one angle for each kind of bone: 5 degrees give 3 to the hair, 7.5 to its tips and
    /// 3.5 to the skirt's sides. The tips have the largest delay, so they trail behind the hair.
    /// </summary>
    private static void Swing(Movement a, float seconds, int times, float degrees)
    {
        foreach (var side in Sides)
        {
            a.Sway("hair-" + side, degrees * 0.6f, seconds, times, 0.1f);
            a.Sway("tips-" + side, degrees * 1.5f, seconds, times, 0.9f);
            a.Sway("skirt-" + side, degrees * 0.7f, seconds, times, 0.2f);
        }
    }

    /// <summary>
    /// Changes the face at one time and back at another. The brows need 0.12 seconds each way, so
    /// the span must be longer than that, and the movement must last at least 0.12 beyond its end.
    /// </summary>
    private static void Express(Movement a, string mouth, string? lids, float from, float to)
    {
        a.Show("mouth", (0, "smile"), (from, mouth), (to, "smile"));
        foreach (var side in Sides) a.Move("brow-" + side, (0, 0, 0), (from, 0, 0), (from + 0.12f, 0, 7), (to, 0, 7), (to + 0.12f, 0, 0));
        // Without lids the eyes are left alone, so that the movement can call Blink; both write
        // the keys of the same slots.
        if (lids is null) return;
        a.Show("lids", (0, "open"), (from, lids), (to, "open"));
        foreach (var slot in new[] { "eyes", "iris" }) a.Show(slot, (0, slot), (from, null), (to, slot));
    }

    /// <summary>
    /// Each blink takes 0.18 seconds. The times must rise and lie further apart than that, since
    /// the keys are joined in the order given: 3.4 is open again at 3.58, before idle's next one at
    /// 3.75.
    /// </summary>
    private static void Blink(Movement a, params float[] times)
    {
        var lids = times.SelectMany(t => new (float, string?)[] { (t, "half"), (t + 0.05f, "closed"), (t + 0.13f, "half"), (t + 0.18f, "open") });
        a.Show("lids", [.. lids.Prepend((0, "open"))]);
        // Eyes and iris are gone only while the lids are shut: a blink at 0.9 hides them from 0.95
        // to 1.03.
        foreach (var slot in new[] { "eyes", "iris" })
            a.Show(slot, [.. times.SelectMany(t => new (float, string?)[] { (t + 0.05f, null), (t + 0.13f, slot) }).Prepend((0, slot))]);
    }
}
