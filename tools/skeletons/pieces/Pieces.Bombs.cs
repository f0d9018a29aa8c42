using Velvet.Popups;
using static System.FormattableString;

namespace Velvet.Tools.Skeletons;

public sealed partial class Pieces
{
    private static readonly string[] Rainbow = ["ff4d6d", "ff9f2e", "ffe03d", "4fd15a", "2fb2ff", "a566ff"];

    private static readonly string[] BombLooks = ["brick0_heng", "brick0_shu", "bomb_square", "brick_color", "bomb_cross"];

    private static Rig Bombs()
    {
        var rig = CellRig("Level/Elements/SkelNewBomb");
        var parts = Drawing.Parse(Sheet(BombParts()), "bomb/");

        rig.Bone("root", null, 100, 100);
        rig.Bone("base", "root", 100, 164);
        rig.Bone("body", "base", 100, 100);
        rig.Bone("core", "body", 100, 100);
        rig.Bone("face", "body", 100, 100);
        rig.Bone("spark", "body", 151, 44);
        rig.Bone("ring", "root", 100, 100);
        rig.Bone("halo", "root", 100, 100);

        rig.Slot("halo", "halo", null, blend: "additive");
        rig.Slot("ring", "ring");
        rig.Slot("body", "body");
        rig.Slot("core", "core");
        rig.Slot("gloss", "face");
        rig.Slot("spark", "spark");
        rig.Slot("flash", "body", null, blend: "additive");

        foreach (var look in BombLooks)
            foreach (var fromColorBomb in new[] { false, true })
            {
                var skin = rig.Skin(look + (fromColorBomb ? "_cai" : ""));
                skin.Region("body", parts[look]);
                skin.Region("flash", parts[look])["color"] = "FFFFFF88";
                if (look == "bomb_square") skin.Region("spark", parts["spark"]);
                if (look == "brick_color") skin.Region("core", parts["swirl"]);
                if (look == "brick_color") skin.Region("gloss", parts["glass"]);
                if (fromColorBomb) skin.Region("ring", parts["ring"]);
            }

        rig.Skin().Region("halo", parts["halo"]);
        MoveOnBoard(rig, []);
        rig.Animation("Bomb_still", a =>
        {
            a.Breathe("base", 3, 2, 0.04f);
            a.Spin("core", 3, 1);
            a.Spin("ring", 3, -1);
            a.Scale("spark", [.. Enumerable.Range(0, 13).Select(i => (i * 0.25f, i % 2 == 0 ? 0.85f : 1.25f, i % 2 == 0 ? 0.85f : 1.25f))]);
            a.Spin("spark", 3, 2);
            a.Sway("body", 3, 3);
        });
        foreach (var (suffix, _, _) in Directions.Append(("", 0, 0)))
        {
            rig.Copy("hint" + suffix, "Bomb_hint" + suffix);
            if (suffix != "") rig.Copy("dropped" + suffix, "Bomb_dropped" + suffix);
        }

        rig.Animation("explode", a =>
        {
            a.Burst("root", 0.4f, 1.5f);
            Flash(a, 0.4f);
        });
        rig.Animation("explode_square_2", a =>
        {
            a.Breathe("root", 0.3f, 2, 0.12f);
            a.Sway("body", 5, 0.3f, 2);
            Glow(a, 0.3f);
        });
        return rig;
    }

    private static string BombParts() => $"""
        <defs>
          <linearGradient id="tube" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fffafd"/><stop offset="0.550" stop-color="#ffe3f0"/><stop offset="1" stop-color="#e3a6cb"/></linearGradient>
          <linearGradient id="tubeUp" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#fffafd"/><stop offset="0.550" stop-color="#ffe3f0"/><stop offset="1" stop-color="#e3a6cb"/></linearGradient>
          <linearGradient id="nose" gradientUnits="userSpaceOnUse" x1="0" y1="50" x2="0" y2="150"><stop offset="0" stop-color="#ff8a5c"/><stop offset="0.500" stop-color="#ff3d5e"/><stop offset="1" stop-color="#c81456"/></linearGradient>
          <linearGradient id="noseUp" gradientUnits="userSpaceOnUse" x1="56" y1="20" x2="150" y2="180"><stop offset="0" stop-color="#ff8a5c"/><stop offset="0.500" stop-color="#ff3d5e"/><stop offset="1" stop-color="#c81456"/></linearGradient>
          <linearGradient id="gold" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fff3a0"/><stop offset="0.500" stop-color="#ffc72e"/><stop offset="1" stop-color="#f08a12"/></linearGradient>
          <radialGradient id="night" cx="0.380" cy="0.280" r="0.850"><stop offset="0" stop-color="#7a58a8"/><stop offset="0.450" stop-color="#3b2363"/><stop offset="1" stop-color="#1a0b35"/></radialGradient>
          <radialGradient id="glass" cx="0.360" cy="0.260" r="0.850"><stop offset="0" stop-color="#ffffff" stop-opacity="0.550"/><stop offset="0.350" stop-color="#ffffff" stop-opacity="0.050"/><stop offset="0.750" stop-color="#2a0a50" stop-opacity="0.080"/><stop offset="1" stop-color="#2a0a50" stop-opacity="0.600"/></radialGradient>
          <linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#2a9df4"/><stop offset="1" stop-color="#a5ecff"/></linearGradient>
        </defs>
        <g id="brick0_heng">{Rocket(false)}{Window}</g>
        <g id="brick0_shu">{Rocket(true)}{Window}</g>
        <g id="bomb_cross"><g transform="translate(100 100) scale(0.980) translate(-100 -100)">{Rocket(true)}<g filter="url(#blur-5)" opacity="0.350"><rect x="52" y="76" width="96" height="66" rx="16" fill="#5a0a3c"/></g>{Rocket(false)}
          <g filter="url(#soft-4-b35a00-70)"><circle cx="100" cy="100" r="30" fill="url(#gold)"/></g>
          <path d="M100 81L105.600 93L118.500 94.500L108.900 103.400L111.500 116.200L100 109.700L88.500 116.200L91.100 103.400L81.500 94.500L94.400 93Z" fill="#fff" stroke="#fff" stroke-width="4" stroke-linejoin="round"/></g></g>
        <g id="bomb_square">
          <path d="M126 64C132 46 142 42 151 44" fill="none" stroke="#e9c9a0" stroke-width="9" stroke-linecap="round"/>
          <path d="M126 64C132 46 142 42 151 44" fill="none" stroke="#b88a55" stroke-width="9" stroke-linecap="butt" stroke-dasharray="3 7"/>
          <g filter="url(#soft-9-ff5fb0-22)"><circle cx="96" cy="112" r="58" fill="url(#night)"/></g>
          <g filter="url(#soft-4-8a4a10-70)"><rect x="103" y="50" width="38" height="22" rx="8" fill="url(#gold)" transform="rotate(32 122 61)"/></g>
          <ellipse cx="74" cy="86" rx="17" ry="10" fill="#fff" opacity="0.850" transform="rotate(-38 74 86)" filter="url(#blur-1.5)"/><circle cx="57" cy="107" r="4.500" fill="#fff" opacity="0.700"/>
          <path d="M96 92L102.500 105.500L117.500 107.200L106.300 117.400L109.400 132.200L96 124.700L82.600 132.200L85.700 117.400L74.500 107.200L89.500 105.500Z" fill="url(#gold)" stroke="url(#gold)" stroke-width="7" stroke-linejoin="round" filter="url(#soft-2-a85000-60)"/>
        </g>
        <g id="brick_color"><g filter="url(#soft-5-1a0540-70)"><circle cx="100" cy="100" r="69" fill="#fff6fb"/></g></g>
        <g id="swirl">{string.Concat(Enumerable.Range(0, 6).Select(Blade))}<circle cx="100" cy="100" r="15" fill="#fff"/></g>
        <g id="glass"><circle cx="100" cy="100" r="63" fill="url(#glass)"/><ellipse cx="74" cy="66" rx="21" ry="11" fill="#fff" opacity="0.850" transform="rotate(-38 74 66)" filter="url(#blur-1.5)"/><circle cx="53" cy="88" r="5" fill="#fff" opacity="0.800"/>
          <g filter="url(#soft-3-b35a00-60)"><path d="M100 76L107.600 91.500L124.700 93.800L112.300 105.700L115.300 122.700L100 114.600L84.700 122.700L87.700 105.700L75.300 93.800L92.400 91.500Z" fill="url(#gold)" stroke="#fffbe0" stroke-width="5" stroke-linejoin="round"/></g></g>
        <g id="spark"><path d="M151 18L156.500 33.500L170.100 24.900L163.500 39.700L177 44L161.500 49.500L170.100 63.100L155.300 56.500L151 70L145.500 54.500L131.900 63.100L138.500 48.300L125 44L140.500 38.500L131.900 24.900L146.700 31.500Z" fill="#ff8a1e" stroke="#ff8a1e" stroke-width="3" stroke-linejoin="round"/><circle cx="151" cy="44" r="11" fill="#ffe45c" filter="url(#blur-2)"/><circle cx="151" cy="44" r="6" fill="#fffdf0"/></g>
        <g id="ring">{string.Concat(Enumerable.Range(0, 6).Select(Arc))}</g>
        <g id="halo"><circle cx="100" cy="100" r="64" fill="#fff3b0" opacity="0.800" filter="url(#blur-14)"/></g>
        """;

    private const string Window = """<g filter="url(#soft-3-a85000-60)"><circle cx="100" cy="100" r="24" fill="url(#gold)"/></g><circle cx="100" cy="100" r="15.500" fill="url(#sky)"/><ellipse cx="95" cy="93" rx="6.500" ry="4" fill="#fff" opacity="0.900" transform="rotate(-30 95 93)"/>""";

    /// <summary>A striped tube with a nose at both ends, lying or standing; the light stays above.</summary>
    private static string Rocket(bool upright)
    {
        var (turn, nose, tube) = upright ? ("rotate(90 100 100)", "noseUp", "tubeUp") : ("rotate(0)", "nose", "tube");
        var box = upright ? """x="67" y="48" width="66" height="104" """ : """x="48" y="67" width="104" height="66" """;
        return $"""
            <g filter="url(#soft-6-7a0a3c-50)"><g fill="url(#{nose})" stroke="url(#{nose})" stroke-width="8" stroke-linejoin="round"><path transform="{turn}" d="M54 60C34 68 26 84 21 100C26 116 34 132 54 140Z"/><path transform="{turn}" d="M146 60C166 68 174 84 179 100C174 116 166 132 146 140Z"/></g></g>
            <g filter="url(#soft-6-8a2a6c-60)"><rect {box}rx="10" fill="url(#{tube})"/><g transform="{turn}" fill="#ff4f9a" opacity="0.850"><path d="M61 67H73L65 133H53Z"/><path d="M135 67H147L139 133H127Z"/></g></g>
            """;
    }

    private static string Blade(int i)
    {
        var (outerX, outerY) = Around(i * 60, 63);
        var (nextX, nextY) = Around(i * 60 + 60, 63);
        var (bendX, bendY) = Around(i * 60 - 42, 40);
        var (backX, backY) = Around(i * 60 + 18, 40);
        return Invariant($"""<path d="M100 100Q{bendX:0.0} {bendY:0.0} {outerX:0.0} {outerY:0.0}A63 63 0 0 1 {nextX:0.0} {nextY:0.0}Q{backX:0.0} {backY:0.0} 100 100Z" fill="#{Rainbow[i]}"/>""");
    }

    private static string Arc(int i)
    {
        var (fromX, fromY) = Around(i * 60 - 2, 73);
        var (toX, toY) = Around(i * 60 + 62, 73);
        return Invariant($"""<path d="M{fromX:0.0} {fromY:0.0}A73 73 0 0 1 {toX:0.0} {toY:0.0}" fill="none" stroke="#{Rainbow[i]}" stroke-width="17" filter="url(#blur-1.5)"/>""");
    }

    private static (float X, float Y) Around(float degrees, float radius)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return (Middle + radius * cos, Middle + radius * sin);
    }
}
