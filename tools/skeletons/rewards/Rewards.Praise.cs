/*
 * Builds the two effects that play behind a word of praise: a turning fan of rays and a burst of
 * stars. Both give each copy of a single part its own bone at the centre, and both end at
 * PraiseTime, so they can run side by side.
 */
namespace Velvet.Tools.Skeletons;

public sealed partial class Rewards
{
    private const float PraiseTime = 1.633f;

    /// <summary>
    /// The beam starts at 130,130, where the ray's bone sits, and fades towards its far end, so
    /// turning the bone swings it around the centre.
    /// </summary>
    private const string Ray = """
        <defs><linearGradient id="beam" x1="0" y1="1" x2="0" y2="0"><stop offset="0" stop-color="#fff6c0"/><stop offset=".55" stop-color="#ffd75a" stop-opacity=".55"/><stop offset="1" stop-color="#ffd75a" stop-opacity="0"/></linearGradient></defs>
        <g id="ray"><path d="M130 130 113 2H147Z" fill="url(#beam)"/></g>
        """;

    /// <summary>Rays that fan out behind a word of praise, as wide as that is.</summary>
    private static Rig PraiseLight(Part ray)
    {
        const int rays = 14;
        var rig = new Rig("Effects/Skel/PraiseLight", 130, 130, 260, 260);
        rig.Bone("root", null, 130, 130);
        rig.Bone("fan", "root", 130, 130);
        string[] names = [.. Enumerable.Range(0, rays).Select(i => $"ray{i}")];
        foreach (var (i, name) in names.Index())
        {
            rig.Bone(name, "fan", 130, 130);
            rig.Slot(name, name, blend: "additive");
            rig.Skin().Region(name, ray);
            // 14 rays stand about 25.7 degrees apart.
            rig.Pose(name, i * 360f / rays);
        }
        rig.Animation("show", a =>
        {
            // Stretching the root more in width than in height makes the fan oval; the fan turns
            // inside that stretch, so the oval itself stays level.
            a.Scale("root", (0, 0.6f, 0.3f), (0.2f, 5.4f, 2.9f), (0.34f, 4.9f, 2.6f), (1.35f, 5.2f, 2.8f), (PraiseTime, 5.8f, 3.1f));
            a.Rotate("fan", (0, 0), (PraiseTime, 50));
            foreach (var name in names) a.Tint(name, (0, "FFFFFF00"), (0.12f, "FFFFFFC0"), (1.3f, "FFFFFFA0"), (PraiseTime, "FFFFFF00"));
        });
        return rig;
    }

    /// <summary>Stars that fly out from behind the word on all sides.</summary>
    private static Rig PraiseStars(Part star)
    {
        const int stars = 12;
        var rig = new Rig("Effects/Skel/PraiseStars", 130, 130, 260, 260);
        rig.Bone("root", null, 130, 130);
        foreach (var i in Enumerable.Range(0, stars))
        {
            rig.Bone($"star{i}", "root", 130, 130);
            rig.Slot($"star{i}", $"star{i}");
            rig.Skin().Region($"star{i}", star);
        }
        rig.Animation("show", a =>
        {
            foreach (var i in Enumerable.Range(0, stars))
            {
                // SinCos returns the sine first. Star 0 flies at 15 degrees, to about x 454 and y
                // 67.
                var (up, right) = MathF.SinCos((i + 0.5f) * MathF.Tau / stars);
                // Even stars fly higher and are larger; the starts are staggered by 0, 0.05 and
                // 0.1 seconds.
                var (x, y, start, size) = (right * 470, up * (i % 2 == 0 ? 260 : 200), i % 3 * 0.05f, i % 2 == 0 ? 0.34f : 0.22f);
                // The second key lies 0.05 after the start, so it follows the first even when
                // start is 0. At the end the stars sink by 160.
                a.Move($"star{i}", (0, 0, 0), (start + 0.05f, 0, 0), (start + 0.45f, x, y), (1.2f, x * 1.08f, y * 1.08f), (PraiseTime, x * 1.1f, y - 160));
                a.Scale($"star{i}", (0, 0.02f, 0.02f), (start + 0.05f, 0.02f, 0.02f), (start + 0.35f, size * 1.3f, size * 1.3f), (1.2f, size, size), (PraiseTime, 0.02f, 0.02f));
                a.Rotate($"star{i}", (0, 0), (start + 0.45f, right > 0 ? -140 : 140), (PraiseTime, right > 0 ? -200 : 200));
            }
        });
        return rig;
    }
}
