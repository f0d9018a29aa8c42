using System.Linq;

namespace Velvet.Tools.Skeletons;

public sealed partial class Heroine
{
    private static void Move(Rig rig)
    {
        rig.Animation("idle", a =>
        {
            const float seconds = 6;
            Breathe(a, seconds, 2);
            Blink(a, 0.9f, 3.4f, 3.75f);
            a.Rotate("head", (0, 0), (1.6f, 2.5f), (3, 2), (4.4f, -2), (6, 0));
            a.Move("gaze", (0, 0, 0), (1.8f, 0, 0), (2, 4, 0), (2.9f, 4, 0), (3.05f, 0, 0), (6, 0, 0));
            Stand(a, seconds);
        });
        rig.Animation("happy", a =>
        {
            a.Move("body", (0, 0, 0), (0.12f, 0, -6), (0.34f, 0, 70), (0.56f, 0, 0), (0.66f, 0, -5), (0.88f, 0, 48), (1.08f, 0, 0), (1.6f, 0, 0));
        });
    }

    private static void Breathe(Movement a, float seconds, int times)
    {
        a.Breathe("chest", seconds, times, 0.012f);
    }

    private static void Stand(Movement a, float seconds)
    {
        foreach (var side in Sides)
        {
            var way = side == "left" ? 1 : -1;
            a.Sway("hair-" + side, 1.5f, seconds, 1, 0.1f);
            a.Sway("tips-" + side, 3, seconds, 1, 0.9f);
            a.Sway("arm-" + side, 1.5f * way, seconds, 1);
            a.Sway("skirt-" + side, 1.2f, seconds, 1, 0.2f);
        }
    }

    private static void Blink(Movement a, params float[] times)
    {
        var keys = times.SelectMany(t => new (float, string?)[] { (t, "half"), (t + 0.05f, "closed"), (t + 0.13f, "half"), (t + 0.18f, "open") });
        a.Show("lids", [.. keys.Prepend((0, "open"))]);
        foreach (var slot in new[] { "eyes", "iris" })
            a.Show(slot, [.. times.SelectMany(t => new (float, string?)[] { (t + 0.05f, null), (t + 0.13f, slot) }).Prepend((0, slot))]);
    }
}
