/*
 * Builds one rig of a steaming cup on a tray, in which a skin chooses the cup and what lies
 * beneath it. Make first sets up the bones and slots that the skins share, then parses a drawing
 * for each entry of Cups and fills the slots "below" and "cup" under that entry's skin name. The
 * tray and the steam belong to the default skin and so look the same with each cup. Two animations
 * follow: one in which the cup breathes while Rise lets the wisps float up in turn, and a short
 * squash of the cup. The animations name bones and slots but no skin, so a new entry in Cups needs
 * no new keys.
 */
namespace Velvet.Tools.Skeletons;

/// <summary>A tray with tea, poured as it is drunk where the player's language is spoken: one skin for each language with pictures of its own.</summary>
public sealed class Tea : Family
{
    /// <summary>
    /// Length of the steaming animation. It has to exceed the end of the last wisp, which starts at
    /// 2 * 0.45 = 0.9 and is gone at 0.9 + 2.2 = 3.1; a shorter length would put the closing key of
    /// its tint before the key that fades it out.
    /// </summary>
    private const float Seconds = 3.2f;
    /// <summary>
    /// Bound to the numbers in Rise. A fourth wisp would start at 1.35 and fade until 3.55, past
    /// the end at 3.2, and the sideways offsets, which are centred on wisp 1, would no longer be
    /// even.
    /// </summary>
    private const int Wisps = 3;

    /// <summary>Each cup stands on the same spot of the tray, and what lies below it belongs to its skin.</summary>
    private static readonly (string Skin, string Colours, string Below, string Cup)[] Cups =
    [
        (
            "en",
            """
            <linearGradient id="china" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#ffeaf2"/><stop offset="0.350" stop-color="#ffffff"/><stop offset="1" stop-color="#f3c3da"/></linearGradient>
            <linearGradient id="tea" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#a8541c"/><stop offset="1" stop-color="#d98a3c"/></linearGradient>
            """,
            """
            <g filter="url(#soft-5-c06a98-80)"><ellipse cx="150" cy="226" rx="98" ry="22" fill="url(#china)"/></g><ellipse cx="150" cy="222" rx="88" ry="17" fill="none" stroke="#f2b23a" stroke-width="3"/>
            """,
            """
            <path d="M214 142C262 128 268 186 204 190" fill="none" stroke="#e9a9c8" stroke-width="15" stroke-linecap="round"/><path d="M214 141C258 128 262 182 204 187" fill="none" stroke="#fff4f9" stroke-width="8" stroke-linecap="round"/>
            <g filter="url(#soft-6-c06a98-80)"><path d="M76 122H224C224 178 196 220 172 222H128C104 220 76 178 76 122Z" fill="url(#china)"/></g>
            <ellipse cx="150" cy="122" rx="74" ry="17" fill="#f2b23a"/><ellipse cx="150" cy="122" rx="70" ry="14" fill="#fff6fa"/><ellipse cx="150" cy="125" rx="64" ry="10.500" fill="url(#tea)"/>
            <path d="M118 182C104 176 98 166 100 158M172 176C186 172 194 162 194 154" fill="none" stroke="#5fb56a" stroke-width="4" stroke-linecap="round"/>
            <path d="M100 158q-12 -2 -10 -12q12 0 10 12zM194 154q2 -12 14 -10q0 10 -14 10z" fill="#7ccf7c"/>
            <circle cx="146" cy="176" r="20" fill="#ff86ba"/><path d="M146 160a16 16 0 0 1 15 19a15 15 0 0 1 -27 5a12 12 0 0 1 13 -19a9 9 0 0 1 5 14" fill="none" stroke="#e04488" stroke-width="4" stroke-linecap="round"/>
            """),
        (
            "ja",
            """
            <linearGradient id="clay" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#3f66c4"/><stop offset="0.320" stop-color="#6f98ec"/><stop offset="1" stop-color="#263f92"/></linearGradient>
            <linearGradient id="tea" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#78a83a"/><stop offset="1" stop-color="#b9dc6a"/></linearGradient>
            <clipPath id="body"><path d="M92 84H208V196Q206 224 180 226H120Q94 224 92 196Z"/></clipPath>
            """,
            """
            <g filter="url(#soft-4-5c2f14-50)"><ellipse cx="150" cy="228" rx="88" ry="17" fill="#c98a52"/></g><path d="M84 226Q150 240 216 226" fill="none" stroke="#a8683a" stroke-width="3" stroke-linecap="round"/>
            """,
            """
            <g filter="url(#soft-7-14245c-60)"><path d="M92 84H208V196Q206 224 180 226H120Q94 224 92 196Z" fill="url(#clay)"/></g>
            <g clip-path="url(#body)" fill="none" stroke="#f4f8ff" stroke-width="4" stroke-opacity="0.900">
              <g><circle cx="92" cy="206" r="25"/><circle cx="92" cy="206" r="14"/><circle cx="150" cy="206" r="25"/><circle cx="150" cy="206" r="14"/><circle cx="208" cy="206" r="25"/><circle cx="208" cy="206" r="14"/></g></g>
            <g fill="#ffc9e2"><circle cx="128" cy="134" r="7"/><circle cx="141" cy="143" r="7"/><circle cx="136" cy="158" r="7"/><circle cx="120" cy="158" r="7"/><circle cx="115" cy="143" r="7"/><circle cx="180" cy="118" r="4.500"/><circle cx="188" cy="124" r="4.500"/><circle cx="185" cy="133" r="4.500"/><circle cx="175" cy="133" r="4.500"/><circle cx="172" cy="124" r="4.500"/></g><circle cx="128" cy="148" r="5" fill="#ffd75a"/><circle cx="180" cy="126" r="3" fill="#ffd75a"/>
            <ellipse cx="150" cy="84" rx="58" ry="14" fill="#8fb0f4"/><ellipse cx="150" cy="86" rx="52" ry="10.500" fill="#2c4796"/><ellipse cx="150" cy="88" rx="49" ry="8" fill="url(#tea)"/>
            """),
        (
            "ko",
            """
            <linearGradient id="jade" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#8fcfb2"/><stop offset="0.320" stop-color="#cdf2df"/><stop offset="1" stop-color="#5aa389"/></linearGradient>
            <linearGradient id="tea" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#d8851c"/><stop offset="1" stop-color="#ffc75a"/></linearGradient>
            """,
            """
            <g filter="url(#soft-5-2c6a55-70)"><ellipse cx="150" cy="227" rx="92" ry="19" fill="url(#jade)"/></g><ellipse cx="150" cy="223" rx="80" ry="13" fill="none" stroke="#f4fff9" stroke-width="2.500" stroke-opacity="0.800"/>
            """,
            """
            <g filter="url(#soft-7-2c6a55-80)"><path d="M72 124H228C226 176 194 206 178 210V222Q150 230 122 222V210C106 206 74 176 72 124Z" fill="url(#jade)"/></g>
            <g transform="translate(22 36) scale(0.850)"><g fill="#fffdf6"><path d="M108 166C118 150 134 148 150 160C166 148 182 150 192 166C176 162 164 166 154 178L150 192L146 178C136 166 124 162 108 166Z"/></g>
            <path d="M150 162Q152 146 162 144" fill="none" stroke="#fffdf6" stroke-width="5" stroke-linecap="round"/><path d="M162 144L174 147" stroke="#e88a3a" stroke-width="3.500" stroke-linecap="round"/><circle cx="161" cy="143" r="4.500" fill="#e8506a"/><path d="M146 184L140 202M154 184L156 202" stroke="#3f7a66" stroke-width="3" stroke-linecap="round"/></g>
            <ellipse cx="150" cy="124" rx="78" ry="18" fill="#dff8eb"/><ellipse cx="150" cy="126" rx="71" ry="14" fill="#6cb398"/><ellipse cx="150" cy="128" rx="66" ry="11" fill="url(#tea)"/>
            <g fill="#fffbe8"><circle cx="128" cy="126" r="4"/><circle cx="134" cy="129" r="4"/><circle cx="126" cy="131" r="4"/></g><circle cx="129" cy="129" r="2.500" fill="#f2b23a"/>
            """),
        (
            "ar",
            """
            <linearGradient id="brass" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#f0b53a"/><stop offset="0.320" stop-color="#ffeaa0"/><stop offset="1" stop-color="#c87a1a"/></linearGradient>
            <linearGradient id="tea" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#f0b83a"/><stop offset="1" stop-color="#b06a10"/></linearGradient>
            <linearGradient id="pane" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#ffffff" stop-opacity="0.850"/><stop offset="0.250" stop-color="#e0fbf4" stop-opacity="0.350"/><stop offset="1" stop-color="#bfe8f0" stop-opacity="0.700"/></linearGradient>
            """,
            """
            <g filter="url(#soft-5-7a3c08-80)"><ellipse cx="150" cy="227" rx="98" ry="21" fill="url(#brass)"/></g><ellipse cx="150" cy="223" rx="84" ry="14" fill="none" stroke="#b8680f" stroke-width="3" stroke-dasharray="2 9" stroke-linecap="round"/>
            """,
            """
            <path d="M96 104H204L196 206Q194 224 178 224H122Q106 224 104 206Z" fill="#f4fffb" fill-opacity="0.550"/><path d="M99 124H201L194 204Q192 217 176 217H124Q108 217 106 204Z" fill="url(#tea)"/>
            <ellipse cx="150" cy="124" rx="51" ry="9" fill="#ffd978"/><path d="M96 104H204L196 206Q194 224 178 224H122Q106 224 104 206Z" fill="url(#pane)" fill-opacity="0.450"/>
            <path d="M102 158H198L197 174H103Z" fill="#d4315f"/><path d="M102 156H198M103 176H197" stroke="url(#brass)" stroke-width="5"/>
            <g fill="#ffe48a"><path d="M150 156L160 166L150 176L140 166Z"/><path d="M122 158L130 166L122 174L114 166Z"/><path d="M178 158L186 166L178 174L170 166Z"/></g>
            <ellipse cx="150" cy="104" rx="54" ry="11" fill="none" stroke="#fffbe8" stroke-width="5"/>
            <path d="M150 122Q156 98 172 84" fill="none" stroke="#3f9a4c" stroke-width="4" stroke-linecap="round"/>
            <g filter="url(#soft-3-1c6a30-70)"><path d="M170 88C166 68 180 56 196 56C196 74 188 88 170 88Z" fill="#66c86a"/><path d="M158 104C142 98 138 82 144 70C158 76 166 90 158 104Z" fill="#7fd97c"/><path d="M162 100C172 90 190 92 200 102C188 110 172 110 162 100Z" fill="#55b85e"/></g>
            <path d="M112 116L116 196" stroke="#ffffff" stroke-width="6" stroke-linecap="round" stroke-opacity="0.750"/>
            """),
        (
            "tr",
            """
            <linearGradient id="china" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#fff0f0"/><stop offset="0.350" stop-color="#ffffff"/><stop offset="1" stop-color="#f0c0c4"/></linearGradient>
            <linearGradient id="tea" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#b3200c"/><stop offset="0.350" stop-color="#f0642a"/><stop offset="1" stop-color="#8c1208"/></linearGradient>
            """,
            """
            <g filter="url(#soft-5-a83c48-80)"><ellipse cx="150" cy="227" rx="98" ry="21" fill="url(#china)"/></g><ellipse cx="150" cy="223" rx="86" ry="15" fill="none" stroke="#dc2f45" stroke-width="7" stroke-dasharray="13 9"/>
            <g filter="url(#soft-2-8a8aa0-80)"><rect x="196" y="208" width="21" height="17" rx="4" fill="#ffffff"/><rect x="84" y="210" width="20" height="16" rx="4" fill="#ffffff"/></g>
            """,
            """
            <path d="M104 84H196C198 124 174 138 174 160C174 184 192 192 188 212Q184 224 166 224H134Q116 224 112 212C108 192 126 184 126 160C126 138 102 124 104 84Z" fill="#ffffff" fill-opacity="0.600"/>
            <path d="M109 102H191C188 128 168 140 168 160C168 184 185 194 182 208Q178 216 164 216H136Q122 216 118 208C115 194 132 184 132 160C132 140 112 128 109 102Z" fill="url(#tea)"/>
            <ellipse cx="150" cy="102" rx="41" ry="7.500" fill="#ff8c4a"/><ellipse cx="150" cy="84" rx="46" ry="9.500" fill="none" stroke="#fff6e0" stroke-width="5"/><path d="M104 84A46 9.500 0 0 0 196 84" fill="none" stroke="#f2b23a" stroke-width="3.500"/>
            <path d="M116 98C116 122 134 134 138 152M124 204C124 192 136 186 138 174" fill="none" stroke="#ffffff" stroke-width="6" stroke-linecap="round" stroke-opacity="0.700"/>
            """),
        (
            "cn",
            """
            <linearGradient id="china" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#eef3ff"/><stop offset="0.350" stop-color="#ffffff"/><stop offset="1" stop-color="#c3d0ee"/></linearGradient>
            """,
            """
            <g filter="url(#soft-5-5c6ca8-80)"><ellipse cx="150" cy="227" rx="94" ry="20" fill="url(#china)"/></g><ellipse cx="150" cy="223" rx="82" ry="14" fill="none" stroke="#dc2f45" stroke-width="4"/>
            """,
            """
            <g filter="url(#soft-7-5c6ca8-80)"><path d="M70 126H230C222 184 190 216 174 222H126C110 216 78 184 70 126Z" fill="url(#china)"/></g>
            <ellipse cx="150" cy="126" rx="80" ry="13" fill="#a9b8de"/><path d="M71 128A80 13 0 0 0 229 128" fill="none" stroke="#dc2f45" stroke-width="5" stroke-linecap="round"/>
            <path d="M114 190C100 186 92 176 92 166M186 190C200 186 208 176 208 166" fill="none" stroke="#3f8f5a" stroke-width="4" stroke-linecap="round"/><path d="M92 168q-10 -8 -4 -18q10 6 4 18zM208 168q-6 -12 4 -18q6 10 -4 18z" fill="#5fb56a"/>
            <g fill="#f04a62"><circle cx="150" cy="160" r="13"/><circle cx="168" cy="173" r="13"/><circle cx="161" cy="193" r="13"/><circle cx="139" cy="193" r="13"/><circle cx="132" cy="173" r="13"/></g><circle cx="150" cy="179" r="13" fill="#ff9aa8"/><circle cx="150" cy="179" r="6" fill="#ffd75a"/>
            <g filter="url(#soft-6-5c6ca8-80)"><path d="M78 116C84 84 116 72 150 72C184 72 216 84 222 116Q150 132 78 116Z" fill="url(#china)"/></g><path d="M86 108Q150 124 214 108" fill="none" stroke="#dc2f45" stroke-width="4" stroke-linecap="round"/>
            <g filter="url(#soft-3-8c1028-80)"><ellipse cx="150" cy="68" rx="19" ry="11" fill="#f04a62"/></g>
            """),
    ];

    /// <summary>
    /// What the skins have in common, drawn on the same 300 by 300 canvas as the cups so that the
    /// coordinates agree. The tray's top is centred at 235, a little above the saucers' middle at
    /// about 227, and the wisp runs from 130 at its foot up to 32.
    /// </summary>
    private const string Tray = """
        <svg xmlns="http://www.w3.org/2000/svg" width="300" height="300" viewBox="0 0 300 300">
          <defs><linearGradient id="wood" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#ffb3d2"/><stop offset="1" stop-color="#e86aa4"/></linearGradient></defs>
          <g id="tray"><ellipse cx="150" cy="262" rx="128" ry="20" fill="#5a1c50" fill-opacity="0.280" filter="url(#blur-6)"/><g filter="url(#soft-6-a02c6c-70)"><ellipse cx="150" cy="240" rx="136" ry="34" fill="url(#wood)"/></g><ellipse cx="150" cy="235" rx="122" ry="26" fill="#fff1e2"/></g>
          <g id="steam"><path d="M150 130C134 110 166 96 150 72C140 56 156 46 152 32" fill="none" stroke="#dcbcec" stroke-width="10" stroke-linecap="round" filter="url(#blur-3)"/></g>
        </svg>
        """;

    public override string Page => "Map/tea";

    /// <summary>
    /// The order of the steps matters: a slot needs its bone, and slots are drawn in the order in
    /// which they are added, here tray, below, steam and cup. The animations come last, when the
    /// bones and slots they name exist.
    /// </summary>
    public override IEnumerable<Rig> Make()
    {
        // The origin, 150 and 240, is the middle of the tray as drawn, and the root bone stands on
        // the same point, so the rig is placed by its tray and not by the corner of its canvas.
        var rig = new Rig("Map/Tea", 150, 240, 300, 300);
        rig.Bone("root", null, 150, 240);
        // Stands at the foot of the cup, where the saucers are centred within a point or two.
        // Breathing and squashing therefore move the rim while the foot keeps its place; a bone at
        // the cup's middle would lift the foot off the saucer or push it through.
        rig.Bone("cup", "root", 150, 226);
        var tray = Drawing.Parse(Tray, "tea/");
        rig.Slot("tray", "root");
        rig.Skin().Region("tray", tray["tray"]);
        // Hangs on the root and not on the cup's bone, so that a saucer and whatever lies on it
        // keep still while the cup breathes. It is added without a picture here; the loop over
        // Cups supplies one for each skin.
        rig.Slot("below", "root");
        for (var i = 0; i < Wisps; i++)
        {
            // At the foot of the wisp as drawn, so that it grows upwards when scaled. As a child
            // of the cup's bone it also follows the rim when the cup breathes or is squashed.
            rig.Bone($"steam{i}", "cup", 150, 130);
            // Clear at rest, and this matters twice: wisps 1 and 2 have no key before 0.45 and 0.9
            // seconds, so until then they show this colour, and the animation "served" has no
            // steam keys at all. With a visible colour here all three would hang over the cup in a
            // still picture.
            rig.Slot($"steam{i}", $"steam{i}", color: "FFFFFF00");
            // One picture serves all the wisps; they differ only by the keys that Rise gives them.
            rig.Skin().Region($"steam{i}", tray["steam"]);
        }
        // Comes after the steam so that the cup is drawn over it. The wisps begin 20 below their
        // drawn place, hence partly behind the cup, and seem to rise out of it.
        rig.Slot("cup", "cup");
        // Each round fills the same two slots under another skin name. The skins may differ in
        // anything that is drawn, but the cup has to stand on the foot at about 150, 226 and have
        // its rim near the start of the steam, since bones and keys are shared.
        foreach (var (skin, colours, below, cup) in Cups)
        {
            // Each cup becomes a document of its own, so ids such as "china" or "tea" can recur
            // from cup to cup with other colours. The ids "below" and "cup" given to the groups
            // here are the ones by which the parts are looked up next, and they are also the names
            // of the slots. The path differs by skin, which keeps equally named parts of different
            // cups apart.
            var parts = Drawing.Parse(
                $"""<svg xmlns="http://www.w3.org/2000/svg" width="300" height="300" viewBox="0 0 300 300">"""
                    + $"""<defs>{colours}</defs><g id="below">{below}</g><g id="cup">{cup}</g></svg>""",
                $"tea/{skin}/");
            // A cup's two pictures go to two slots, not one, because the steam has to be drawn
            // between them and because only the cup itself moves with its bone.
            foreach (var slot in new[] { "below", "cup" })
            {
                rig.Skin(skin).Region(slot, parts[slot]);
                // A skin only replaces what a slot shows already, so the first cup is also shown without a skin.
                if (skin == Cups[0].Skin) rig.Skin().Region(slot, parts[slot]);
            }
        }
        // The steaming movement, meant to be repeated: its keys begin and end with each wisp
        // clear, so the jump back to the start does not show in the steam.
        rig.Animation("animation", static a =>
        {
            // Given the same length as the steam, so that both start anew together.
            a.Breathe("cup", Seconds, 1, 0.02f);
            for (var i = 0; i < Wisps; i++) Rise(a, i);
        });
        // Touches the cup's bone alone. The tray and what lies below the cup stay as they are, and
        // the wisps remain clear because nothing tints them here.
        rig.Animation("served", static a => a.Squash("cup", 0, 0.16f, 0.5f));
        return [rig];
    }

    /// <summary>One wisp after another: each is gone before the movement begins anew.</summary>
    private static void Rise(Movement a, int wisp)
    {
        // Wisps start 0.45 seconds apart, at 0, 0.45 and 0.9. Each lives for 2.2 seconds, so they
        // overlap and there is steam in the air for nearly the whole length.
        var (name, start) = ($"steam{wisp}", wisp * 0.45f);
        // Fades in over 0.8 seconds and out over the next 1.4. Wisp 1 is clear at 0.45, full at
        // 1.25 and clear again at 2.65. The last key changes nothing to see, but it carries the
        // tint of each wisp to the full length of the animation.
        a.Tint(name, (start, "FFFFFF00"), (start + 0.8f, "FFFFFFFF"), (start + 2.2f, "FFFFFF00"), (Seconds, "FFFFFF00"));
        // Subtracting 1 puts wisp 0 to the left, wisp 1 in the middle and wisp 2 to the right:
        // they start at -24, 0 and 24 and drift apart to -32, 0 and 32 while they climb 64, from
        // -20 to 44.
        a.Move(name, (start, (wisp - 1) * 24, -20), (start + 2.2f, (wisp - 1) * 32, 44));
        // Starts narrow and at half height, then spreads as it thins out. The times equal those of
        // the move, so growth and climb end together, just when the tint has reached clear.
        a.Scale(name, (start, 0.7f, 0.5f), (start + 2.2f, 1.2f, 1));
    }
}
