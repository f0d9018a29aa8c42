/*
 * Builds three animated rigs from drawings held as SVG text: a letter that comes out of its
 * envelope, a photograph that slides over it, and a round sign with a heart and blinking bulbs.
 * Make returns them; each builder parses its drawing, hangs the named parts on bones and then adds
 * one animation. The letter and the photograph are separate rigs that share one drawing, one
 * canvas size and one length, LetterTime, so their keys have to be changed together.
 */
namespace Velvet.Tools.Skeletons;

/// <summary>Moments of the house on the hill: the tailor's last letter with its photograph, and a casino that only the gallery knows.</summary>
public sealed class MapScenes : Family
{
    /// <summary>As long as it takes to read.</summary>
    private const float LetterTime = 24;

    /// <summary>The paper has a hem: he was a tailor.</summary>
    private const string Letter = """
        <svg xmlns="http://www.w3.org/2000/svg" width="900" height="1200" viewBox="0 0 900 1200">
          <defs>
            <linearGradient id="paper" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fffaf0"/><stop offset="1" stop-color="#ffe6cf"/></linearGradient>
            <linearGradient id="cover" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#ffb0cf"/><stop offset="1" stop-color="#ef6aa6"/></linearGradient>
            <linearGradient id="sea" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#c9c4cc"/><stop offset="1" stop-color="#6f6874"/></linearGradient>
          </defs>
          <g id="back"><path d="M110 620H790V1080Q790 1110 760 1110H140Q110 1110 110 1080Z" fill="#d94f8d"/></g>
          <g id="paper"><g filter="url(#soft-8-a85c70-60)"><rect x="150" y="120" width="600" height="860" rx="18" fill="url(#paper)"/></g>
            <rect x="172" y="142" width="556" height="816" rx="10" fill="none" stroke="#e05a92" stroke-width="5" stroke-dasharray="18 12" stroke-linecap="round"/>
            <path d="M230 640H670M230 700H640M230 760H660M230 820H560" stroke="#b98aa8" stroke-width="9" stroke-linecap="round" opacity="0.700"/>
            <path d="M470 890Q510 850 540 890T620 880" fill="none" stroke="#e05a92" stroke-width="8" stroke-linecap="round"/></g>
          <g id="front"><g filter="url(#soft-8-8c2c60-70)"><path d="M110 640L450 880L790 640V1080Q790 1110 760 1110H140Q110 1110 110 1080Z" fill="url(#cover)"/></g>
            <path d="M120 1100L400 850M780 1100L500 850" stroke="#c84685" stroke-width="5" stroke-linecap="round" opacity="0.500"/></g>
          <g id="photo"><g filter="url(#soft-8-50384c-70)"><rect x="240" y="190" width="420" height="400" rx="8" fill="#fffdf8"/></g><rect x="262" y="212" width="376" height="310" fill="url(#sea)"/>
            <path d="M262 430H638V522H262Z" fill="#575060"/><path d="M400 420L520 420L500 456H420Z" fill="#2f2a34"/><path d="M455 270V414L386 414Z" fill="#f3f0f4"/><path d="M465 290V414L524 414Z" fill="#d8d3da"/>
            <circle cx="580" cy="270" r="24" fill="#eceaee"/></g>
        </svg>
        """;

    /// <summary>
    /// The one bulb is drawn at the top of the ring, 325 above the centre at 450, 450 and so midway
    /// between the plum disc's radius of 300 and the gold one's 350. CasinoRig turns copies of it
    /// about that centre, so moving it here moves the whole ring.
    /// </summary>
    private const string Sign = """
        <svg xmlns="http://www.w3.org/2000/svg" width="900" height="900" viewBox="0 0 900 900">
          <defs>
            <linearGradient id="gold" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#ffe88a"/><stop offset="1" stop-color="#f2990e"/></linearGradient>
            <linearGradient id="plum" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#8a3fb8"/><stop offset="1" stop-color="#4b1d7a"/></linearGradient>
          </defs>
          <g id="board"><g filter="url(#soft-14-2a0c38-80)"><circle cx="450" cy="450" r="350" fill="url(#gold)"/></g><circle cx="450" cy="450" r="300" fill="url(#plum)"/></g>
          <g id="heart"><g filter="url(#soft-9-8c1040-80)"><path d="M450 620C250 500 270 330 370 330C420 330 450 370 450 390C450 370 480 330 530 330C630 330 650 500 450 620Z" fill="#ff4f84"/></g>
            <path d="M340 400Q350 364 384 362" fill="none" stroke="#fff" stroke-width="14" stroke-linecap="round" opacity="0.800"/></g>
          <g id="bulb"><circle cx="450" cy="125" r="24" fill="#fff6cf"/><circle cx="450" cy="125" r="40" fill="#ffe27a" opacity="0.500" filter="url(#blur-8)"/></g>
        </svg>
        """;

    /// <summary>
    /// Has to be even, since bulbs blink by the parity of their number: with 15, bulbs 14 and 0
    /// would stand side by side and light together.
    /// </summary>
    private const int Bulbs = 16;

    public override string Page => "Map/scenes";

    public override IEnumerable<Rig> Make() => [LetterRig(), PhotoRig(), CasinoRig()];

    private static Rig LetterRig()
    {
        var parts = Drawing.Parse(Letter, "letter/");
        var rig = new Rig("Map/Letter", 450, 600, 900, 1200);
        rig.Bone("root", null, 450, 600);
        // The names stand in drawing order: the paper has to come after the back and before the
        // front to look tucked into the envelope.
        foreach (var name in new[] { "back", "paper", "front" })
        {
            // The paper's bone lies on its lower edge, 120 + 860 = 980, so scaling its height
            // moves the top while the foot stays in the envelope.
            rig.Bone(name, "root", 450, name == "paper" ? 980 : 600);
            rig.Slot(name, name);
            rig.Skin().Region(name, parts[name]);
        }
        rig.Animation("animation", static a =>
        {
            a.Scale("root", (0, 0.2f, 0.2f), (0.4f, 1.08f, 1.08f), (0.6f, 1, 1), (LetterTime - 0.6f, 1, 1), (LetterTime, 0.1f, 0.1f));
            // At 0.38 of its height the paper is about 327 tall and its top lies near 653, just
            // below the back's upper edge at 620, so it looks folded away. It is folded again at
            // 23.2 seconds, before the root begins to shrink at 23.4.
            a.Scale("paper", (0, 0.94f, 0.38f), (0.8f, 0.94f, 0.38f), (1.7f, 1, 1.04f), (2, 1, 1), (LetterTime - 1.6f, 1, 1), (LetterTime - 0.8f, 0.94f, 0.38f));
            a.Rotate("paper", (0, 0), (1.8f, -2), (6, 1.5f), (12, -1), (18, 1.5f), (LetterTime - 1.6f, 0));
        });
        return rig;
    }

    /// <summary>A photograph of a boat, which slides over the letter and sways there.</summary>
    private static Rig PhotoRig()
    {
        var rig = new Rig("Map/LetterPhoto", 450, 600, 900, 1200);
        rig.Bone("root", null, 450, 600);
        // The middle of the photograph as drawn, 240 + 420 / 2 and 190 + 400 / 2, so it sways
        // about its own centre.
        rig.Bone("photo", "root", 450, 390);
        rig.Slot("photo", "photo");
        rig.Skin().Region("photo", Drawing.Parse(Letter, "photo/")["photo"]);
        rig.Animation("animation", static a =>
        {
            // The photograph waits with its middle at 1350 on a canvas 900 wide until the paper
            // has unfolded at 2 seconds. It is gone again at 22.4, the moment at which the paper
            // starts to fold.
            a.Move("photo", (0, 900, -200), (2.2f, 900, -200), (2.9f, -10, 0), (3.1f, 0, 0), (LetterTime - 2.2f, 0, 0), (LetterTime - 1.6f, 900, -200));
            a.Rotate("photo", (0, 30), (2.2f, 30), (3, -6), (8, -2), (14, -7), (LetterTime - 2.2f, -4));
        });
        return rig;
    }

    private static Rig CasinoRig()
    {
        var parts = Drawing.Parse(Sign, "casino/");
        var rig = new Rig("CasinoSkel", 450, 450, 900, 900);
        rig.Bone("root", null, 450, 450);
        rig.Bone("heart", "root", 450, 480);
        rig.Slot("board", "root");
        rig.Skin().Region("board", parts["board"]);
        rig.Slot("heart", "heart");
        rig.Skin().Region("heart", parts["heart"]);
        for (var i = 0; i < Bulbs; i++)
        {
            rig.Bone($"bulb{i}", "root", 450, 450);
            rig.Slot($"bulb{i}", $"bulb{i}", blend: "additive");
            rig.Skin().Region($"bulb{i}", parts["bulb"]);
        }
        rig.Animation("animation", static a =>
        {
            a.Scale("root", (0, 0.2f, 0.2f), (0.3f, 1.1f, 1.1f), (0.45f, 1, 1));
            a.Hop("heart", 30, 1, times: 3);
            for (var i = 0; i < Bulbs; i++)
            {
                // Sixteen bulbs stand 22.5 degrees apart, so bulb 4 is a quarter of the way round.
                // One key at 0 is enough, because the angle does not change.
                var angle = 360f * i / Bulbs;
                a.Rotate($"bulb{i}", (0, angle));
                // Seven keys half a second apart fill 3 seconds. Steps 0 and 6 have the same
                // parity, so the end matches the beginning when the animation repeats. Bulb 0
                // starts bright and is dim at 0.5, bulb 1 the other way round.
                a.Tint($"bulb{i}", [.. Enumerable.Range(0, 7).Select(step => (step * 0.5f, (step + i) % 2 == 0 ? "FFFFFFFF" : "FFFFFF30"))]);
            }
        });
        return rig;
    }
}
